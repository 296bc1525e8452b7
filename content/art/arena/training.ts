/*
 * Draws the dogs' training equipment as one string of SVG. Each helper draws around its own origin
 * with its feet at y = 0 and negative y pointing up, so `training` can set it on the lawn with
 * `put` at any scale. Strings are painted in the order in which they are joined, which is why
 * shadows come first.
 */
import { many } from '../bg/nature';
import { area, box, down, ellipse, line, P, put, shadow, slant, solid, type Tone } from '../kit';

/**
 * The box starts at `-height`, so the post grows upwards from the ground and is centred on `x`.
 */
const post = (x: number, height: number): string =>
  solid(box(x - 7, -height, 14, height, 5), down(P.wood.light, P.wood.dark), { line: 5, depth: 3 });

/** A bar with painted bands. */
const bar = (y: number, { base }: Tone): string =>
  solid(box(-62, y, 124, 14, 7), '#fffdf4', { line: 5, depth: 3 }) +
  many(3, (i) => area(box(-46 + i * 36, y + 2, 18, 10), base));

/**
 * The bars follow the posts so that they lie in front. They span -62 to 62, the posts' middles.
 */
const hurdle = (tone: Tone): string =>
  shadow(0, 2, 76) + post(-62, 96) + post(62, 96) + bar(-80, tone) + bar(-44, tone);

/** A ring to jump through. */
const hoop = ({ light, base, dark }: Tone): string => {
  // Stroked twice below: 30 wide in the outline colour, then 20 in the tone, which leaves 5 of
  // outline on either side.
  const ring = ellipse(0, -128, 56, 60);
  return (
    shadow(0, 2, 60) +
    post(-66, 150) +
    post(66, 150) +
    line(ring, 30) +
    line(ring, 20, base) +
    many(8, (i) => {
      // Steps of 45 degrees. For i = 2 the dot lands at (0, -68), the ring's lowest point. The
      // radii 56 and 60 must match `ring`.
      const angle = (i * Math.PI) / 4;
      return area(ellipse(56 * Math.cos(angle), -128 + 60 * Math.sin(angle), 8), light);
    }) +
    line('M-52 -150Q-44 -178 -16 -184', 5, '#ffffff', 0.7) +
    line('M52 -104Q42 -78 14 -70', 4, dark, 0.6)
  );
};

/** A cloth tunnel, seen from its opening. */
const tunnel = ({ light, base, dark, deep }: Tone): string =>
  shadow(60, 2, 130) +
  solid('M0 0V-52Q4 -104 52 -104H150Q188 -100 188 -52V0Z', down(light, base, dark), { line: 6, depth: 8 }) +
  many(3, (i) => line(`M${84 + i * 34} -102Q${102 + i * 34} -50 ${84 + i * 34} -2`, 6, dark, 0.7)) +
  solid('M-2 0V-50Q2 -104 46 -104Q90 -104 92 -50V0Z', slant(light, base), { line: 6, depth: 4 }) +
  area('M14 0V-46Q16 -86 46 -86Q74 -86 76 -46V0Z', deep);

/** Poles to run around. */
const slalom = (tones: readonly Tone[]): string =>
  tones
    .map(({ light, base }, i) =>
      put(
        i * 40,
        i * 7,
        shadow(0, 2, 16) + solid(box(-6, -92, 12, 92, 6), slant(light, base), { line: 5, depth: 3 }),
      ),
    )
    .join('');

/** What the dogs train with, far back on the lawn. */
export const training = (y: number): string =>
  put(104, y + 34, hoop(P.red), { scale: 0.92 }) +
  put(276, y + 14, hurdle(P.blue), { scale: 0.84 }) +
  put(388, y + 20, slalom([P.gold, P.pink, P.gold, P.pink]), { scale: 0.84 }) +
  put(538, y + 38, tunnel(P.purple), { scale: 0.84 });
