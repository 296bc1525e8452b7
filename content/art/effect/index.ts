/*
 * Draws lights and small particles and lists them by name. The helpers draw around the origin and
 * know nothing of the picture's size; the entries frame them with `centred`. A larger radius in a
 * helper therefore needs a larger frame in its entry, or the edge is cut off.
 */
import { cloud } from '../bg/nature';
import {
  area,
  around,
  artSet,
  blurred,
  box,
  centred,
  clear,
  ellipse,
  gloss,
  hole,
  line,
  P,
  put,
  slant,
  solid,
  spot,
  star,
  type Tone,
} from '../kit';

/** Beams behind a reward, to be turned slowly. */
const rays = (colour: string): string => {
  // A beam is a triangle from the centre, 14 degrees wide. Twelve of them at steps of 30 close the
  // circle with gaps of 16, so a turn by 30 looks the same as none.
  const beam = (i: number): string => {
    const [a, b] = [around(i * 30 - 7, 236), around(i * 30 + 7, 236)];
    return `M0 0L${a.join(' ')}L${b.join(' ')}Z`;
  };
  // The beams become one path. The two specks added to it at opposite corners stretch its bounding
  // box to the full 480 square.
  const beams = Array.from({ length: 12 }, (_, i) => beam(i)).join('');
  return area(
    `${beams}M-240 -240h.01M240 240h.01`,
    spot([colour, 8], [clear(colour, 0.5), 48], [clear(colour, 0), 92]),
  );
};

/**
 * Fades to nothing at the rim, so the radius of 148 leaves no visible edge inside the frame of
 * 300.
 */
const glow = (colour: string): string =>
  area(ellipse(0, 0, 148), spot([clear(colour, 0.95), 0], [clear(colour, 0.4), 45], [clear(colour, 0), 100]));

/**
 * The star's points, 28 long, stick out of the halo of 22 and come within 2 of the frame's edge.
 */
const sparkle = (colour: string): string =>
  area(ellipse(0, 0, 22), spot(clear(colour, 0.7), clear(colour, 0))) +
  area(star(0, 0, 28, 6, 4, 1), '#ffffff');

const strip = ({ light, base, dark }: Tone): string =>
  solid('M-12 -7Q0 -13 12 -7V7Q0 1 -12 7Z', slant(light, base, dark), { line: 0, depth: 3 });

const puff = (): string =>
  solid(`${ellipse(0, 0, 34)}`, spot('#ffffff', '#f3e3cf'), { line: 0, depth: 8, shade: 0.12 });

/**
 * Nearly clear up to 60 percent of the radius and whiter towards the rim, which makes the disc
 * look like a hollow ball.
 */
const bubble = (): string =>
  area(ellipse(0, 0, 40), spot(['#ffffff10', 60], ['#ffffffa0', 100])) +
  line(ellipse(0, 0, 40), 3, '#ffffff', 0.9) +
  gloss('M-27 -10Q-23 -23 -11 -28', 6, 0.95);

/** Glows and particles. They are soft, so they are stored small and scaled up. */
export default artSet({
  scale: 1,
  pictures: {
    rays: () => centred(480, 480, rays('#fff6c4')),
    glow: () => centred(300, 300, glow('#fff2a8')),
    glow_blue: () => centred(300, 300, glow('#a8e4ff')),
    glow_purple: () => centred(300, 300, glow('#e3c0ff')),
    // Circle and hole share one path and leave a band 14 wide. The 12 units between it and the
    // frame give the blur room to run out.
    ring: () =>
      centred(200, 200, `<path d="${ellipse(0, 0, 88)}${hole(0, 0, 74)}" fill="#ffffff" ${blurred(3)}/>`),
    sparkle: () => centred(60, 60, sparkle('#fff3a8')),
    star: () =>
      centred(
        40,
        40,
        solid(star(0, 1, 17, 9, 5, 4), slant(P.gold.light, P.gold.base), { line: 3.5, depth: 3 }),
      ),
    heart: () =>
      centred(
        44,
        44,
        solid(
          'M0 17Q-21 4 -18 -8Q-15 -18 -6 -16Q-1 -15 0 -9Q1 -15 6 -16Q15 -18 18 -8Q21 4 0 17Z',
          slant(P.red.light, P.red.base),
          { line: 3.5, depth: 3 },
        ),
      ),
    puff: () => centred(80, 80, puff()),
    bubble: () => centred(90, 90, bubble()),
    drop: () =>
      centred(
        32,
        44,
        solid('M0 -19Q15 3 11 11Q0 25 -11 11Q-15 3 0 -19Z', slant(P.sky.light, P.blue.base), {
          line: 3.5,
          depth: 3,
        }),
      ),
    ...Object.fromEntries(
      [P.red, P.gold, P.green, P.blue, P.purple, P.pink].map((tone, i) => [
        `confetti_${i + 1}`,
        () => centred(30, 24, strip(tone)),
      ]),
    ),
    paper: () => centred(20, 20, area(box(-7, -7, 14, 14, 2), '#ffffff')),
    cloud: () => centred(240, 120, put(0, 14, cloud())),
  },
});
