/*
 * Composes two kinds of scene, a garden and a night stage, from fragments that framed joins and
 * puts inside one bordered box. The arrays given to framed run from back to front, so moving an
 * entry changes what covers what. Both scenes are 604 wide and place their two cushions
 * symmetrically about x 302, and the stars, petals and clouds derive their places from the loop
 * index.
 */
import { bush, chance, cloud, many } from '../bg/nature';
import {
  area,
  around,
  box,
  clear,
  down,
  ellipse,
  line,
  lumps,
  P,
  type Picture,
  picture,
  put,
  shade,
  smooth,
  solid,
  spot,
  star,
  type Tone,
} from '../kit';
import { HEART, pad } from './props';

const [WIDTH, MIDDLE] = [604, 302];

/**
 * The box is inset by 3 so that the outer half of its line, 2.5 of 5, stays within the picture.
 */
function framed(height: number, sky: string, scene: string[]): Picture {
  return picture(
    WIDTH,
    height,
    solid(box(3, 3, WIDTH - 6, height - 6, 26), sky, { line: 5, shade: 0.08, inside: scene.join('') }),
  );
}

/**
 * The petals are outlined together first and filled afterwards, so the fill hides the strokes
 * between them and the outer contour remains.
 */
function rose(x: number, y: number, { light, base, dark }: Tone, size: number): string {
  const petals = [0, 72, 144, 216, 288].map((angle) => ellipse(...around(angle, 8), 8)).join('');
  return put(x, y, line(petals, 4, dark) + area(petals, base) + area(ellipse(0, 0, 6), light), {
    scale: size,
  });
}

/** A garden at sunset, with an arch of roses and a cushion for each parent. */
export function arbor(): Picture {
  // Maps 0 to 1 onto -90 to 90 degrees of the arch's own circle, with centre (302, 236) and radius
  // 196. The arc below runs from 302 - 196 = 106 to 498, so change both together or the flowers
  // leave the arch.
  const along = (part: number) => around(-90 + part * 180, 196, MIDDLE, 236);
  const arch = 'M106 290V236A196 196 0 0 1 498 236V290';
  const leaves = many(23, (i) =>
    put(
      ...along(i / 22),
      solid(ellipse(0, 0, 24, 14), i % 2 ? P.green.base : P.green.dark, { line: 3, depth: 3 }),
      { turn: i * 67 },
    ),
  );
  // Dividing by 12, one less than the count, puts the first and last rose on the ends of the arc;
  // index 6 is the middle one and is larger.
  const roses = many(13, (i) => rose(...along(i / 12), [P.pink, P.red, P.sand][i % 3]!, i === 6 ? 1.5 : 1.1));
  const petals = many(12, (i) =>
    put(20 + chance(i) * 564, 30 + chance(i + 40) * 200, area(HEART, P.white, 0.7), {
      scale: 0.06 + chance(i + 9) * 0.05,
      turn: i * 13 - 70,
    }),
  );
  return framed(362, down('#ffb9d2', '#ffe0cf', '#fff4cf'), [
    area(ellipse(MIDDLE, 220, 220), spot('#fffde8', '#fffde800')),
    put(70, 70, cloud('#ffffff', '#ffe1ea'), { scale: 0.5, opacity: 0.9 }),
    put(540, 84, cloud('#ffffff', '#ffe1ea'), { scale: 0.42, opacity: 0.9 }),
    petals,
    area(ellipse(120, 280, 240, 66) + ellipse(500, 284, 240, 78), '#bfe396'),
    line(arch, 22) + line(arch, 14, P.cream),
    leaves + roses,
    put(26, 286, bush(P.green, P.pink.light), { scale: 0.7 }),
    put(578, 286, bush(P.green, P.pink.light), { scale: 0.7 }),
    area(`M0 280Q${MIDDLE} 256 ${WIDTH} 280V362H0Z`, down('#b4ea72', '#72c44c')),
    area('M286 268H318L346 362H258Z', P.sand.base),
    put(138, 330, pad(P.blue), { scale: 0.9 }),
    put(466, 330, pad(P.pink), { scale: 0.9 }),
  ]);
}

/** A stage under the stars: a platform for each parent, and between them a shining heart for the target grade. */
export function nightStage(night: Tone, light: Tone): Picture {
  const stars = many(34, (i) =>
    area(
      star(chance(i) * WIDTH, chance(i + 50) * 270, 4 + chance(i + 7) * 7, 2, 4, 0.5),
      P.white,
      0.5 + chance(i + 3) / 2,
    ),
  );
  // Widens from 28 at the top to 232 at y 370; the calls use 124 and 480, the x of the two
  // platforms.
  const beam = (x: number) =>
    area(
      `M${x - 14} 0H${x + 14}L${x + 116} 370H${x - 116}Z`,
      down(clear(light.light, 0.5), clear(light.light, 0.04)),
    );
  const clouds = many(7, (i) =>
    area(
      smooth(lumps([i * 100, 340 - (i % 2) * 18], 84, 52, 8, 8, i)),
      shade(night.base, i % 2 ? 0.25 : 0.45),
    ),
  );
  return framed(410, down(shade(night.deep, -0.55), night.deep, night.base), [
    stars,
    beam(124) + beam(480),
    clouds,
    area(`M0 356Q${MIDDLE} 330 ${WIDTH} 356V410H0Z`, down(night.dark, night.deep)),
    area(ellipse(MIDDLE, 130, 190), spot(clear(light.light, 0.85), clear(light.light, 0))),
    put(MIDDLE, 130, solid(HEART, down(P.white, light.light, light.base), { line: 6, depth: 12 }), {
      scale: 1.02,
    }),
    put(124, 376, pad(light), { scale: 0.86 }),
    put(480, 376, pad(light), { scale: 0.86 }),
  ]);
}
