import { area, artSet, centred, clear, ellipse, P, spot, type Tone } from '../kit';

const glow = ({ light, base }: Tone): string =>
  area(ellipse(0, 0, 148), spot([light, 0], [clear(base, 0.55), 45], [clear(base, 0), 100]));

/** The glow behind each kind of dog, by the kind's last two digits. It is blurry, so a low resolution is enough. */
export default artSet({
  scale: 0.5,
  pictures: Object.fromEntries(
    [P.gold, P.sky, P.pink, P.green, P.purple, P.orange, P.sky, P.pink, P.purple, P.gold].map(
      (tone, index) => [`${String(index + 1).padStart(2, '0')}019`, () => centred(300, 300, glow(tone))],
    ),
  ),
});
