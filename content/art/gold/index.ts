import { paw } from '../icons/wealth';
import { area, artSet, centred, ellipse, gloss, P, type Picture, shade, slant, solid } from '../kit';

const FRAMES = 10;
const RADIUS = 32;
/** Half of the coin's thickness. */
const RIM = 6;

/** A coin rotated about its vertical axis by a fraction of a half turn. Both faces look the same. */
function turned(part: number): Picture {
  const angle = part * Math.PI;
  const width = Math.abs(Math.cos(angle));
  const rx = Math.max(RADIUS * width, 1);
  const rim = RIM * Math.sin(angle);
  // The face that is seen lies on the left of the rim until the coin stands edge on, then on the right.
  const face = (part <= 0.5 ? -1 : 1) * rim;
  const [left, right] = [-rim - 0.5, rim + 0.5];
  const body = `M${left} ${-RADIUS}A${rx} ${RADIUS} 0 0 0 ${left} ${RADIUS}H${right}A${rx} ${RADIUS} 0 0 0 ${right} ${-RADIUS}Z`;
  // It flashes as it turns through the light.
  const { light, base, dark, deep } = P.gold;
  const lit = part > 0.55 && part < 0.85 ? 0.45 : 0;
  const front =
    solid(ellipse(face, 0, rx, RADIUS), slant(shade(light, lit), shade(base, lit), dark), {
      line: width > 0.3 ? 3 : 0,
      depth: 5 * width,
      light: 0.9,
    }) +
    (width > 0.3
      ? area(ellipse(face, 0, rx * 0.72, RADIUS * 0.72), slant(dark, base)) +
        `<g transform="translate(${face} 0) scale(${width * 0.9} .9)">${paw(deep, 1)}</g>` +
        gloss(`M${face - rx * 0.72} -12Q${face - rx * 0.6} -21 ${face - rx * 0.3} -25`, 5 * width, 0.95)
      : '');
  return centred(76, 76, solid(body, deep, { line: 6, depth: 4 }) + front);
}

/** The frames of the spinning coin, in playback order. */
export default artSet({
  scale: 1.5,
  pictures: Object.fromEntries(
    Array.from({ length: FRAMES }, (_, i) => [`coin_${i}`, () => turned(i / FRAMES)]),
  ),
});
