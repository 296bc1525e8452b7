/*
 * Makes five buildings and five shields and names them by level. Small helpers draw walls, roofs,
 * doors, windows and flags from plain coordinates; the buildings stack them from back to front.
 * Two lists fix which building and which tone belong to a level, and the exported records hold
 * functions that draw when called.
 */
import { bush as greenBush } from '../bg/nature';
import { cottage } from '../entries/emblems';
import { kennel } from '../icons/places';
import {
  area,
  box,
  centred,
  down,
  ellipse,
  gloss,
  line,
  P,
  type Picture,
  put,
  solid,
  type Tone,
} from '../kit';

// A family's level: a building that grows grander on a shield whose colour rises with it.

const lit = ({ light, base, dark }: Tone): string => down(light, base, dark);
/**
 * Takes the top left corner, unlike roof and door, which take the middle of their base, and
 * windowAt, which takes its centre.
 */
const wall = (x: number, y: number, w: number, h: number): string =>
  solid(box(x, y, w, h, 4), down(P.cream, P.sand.base), { line: 5, depth: 5 });
const roof = (x: number, y: number, half: number, height: number, tone: Tone): string =>
  solid(`M${x} ${y - height}L${x + half} ${y}H${x - half}Z`, lit(tone), { line: 5, depth: 4 });
/**
 * The arch is a half circle of radius half, so height has to be larger than half to leave straight
 * sides. For door(0, 37, 8, 22) the sides run from 37 up to 23 and the arch tops out at 15.
 */
const door = (x: number, bottom: number, half: number, height: number): string =>
  solid(
    `M${x - half} ${bottom}V${bottom - height + half}A${half} ${half} 0 0 1 ${x + half} ${bottom - height + half}V${bottom}Z`,
    down(P.choco.light, P.choco.base),
    { line: 4, depth: 3 },
  );
const windowAt = (x: number, y: number): string =>
  solid(box(x - 5, y - 6, 10, 12, 4), lit(P.sky), { line: 3.5, depth: 0, shade: 0 });
/**
 * y is the foot of the pole, which rises 17 from there; the flag points right.
 */
const pennant = (x: number, y: number, tone: Tone): string =>
  line(`M${x} ${y}V${y - 17}`, 4) +
  solid(`M${x + 1} ${y - 18}L${x + 16} ${y - 12}L${x + 1} ${y - 6}Z`, lit(tone), { line: 3.5, depth: 2 });

/** A pavilion with pillars among bushes. */
const pavilion = (): string =>
  put(-35, 34, greenBush(P.green, P.pink.light), { scale: 0.24 }) +
  [-24, -8, 8, 24]
    .map((x) => solid(box(x - 4, -8, 8, 42, 3), down(P.white, P.sand.base), { line: 4, depth: 3 }))
    .join('') +
  solid(box(-34, 30, 68, 10, 4), lit(P.sand), { line: 4.5, depth: 3 }) +
  solid('M0 -42Q12 -20 40 -10Q38 0 30 0H-30Q-38 0 -40 -10Q-12 -20 0 -42Z', lit(P.teal), {
    line: 5,
    depth: 5,
  }) +
  solid(ellipse(0, -43, 6), lit(P.gold), { line: 4, depth: 2 });

/** A manor with two wings. */
const manor = (): string =>
  wall(-42, -2, 30, 40) +
  wall(12, -2, 30, 40) +
  roof(-27, 0, 20, 18, P.blue) +
  roof(27, 0, 20, 18, P.blue) +
  wall(-17, -16, 34, 54) +
  roof(0, -14, 25, 26, P.red) +
  windowAt(-29, 16) +
  windowAt(29, 16) +
  windowAt(0, -2) +
  door(0, 37, 8, 22);

/** A castle with three towers and flags. */
function castle(): string {
  // Three merlons, 13 apart. They share a path with the wall block and reach 3 into it (-2 to 8
  // against its top at 5), so no gap opens between them.
  const battlement = [-20, -7, 6].map((x) => box(x, -2, 9, 10, 2)).join('');
  return (
    pennant(-31, -28, P.red) +
    pennant(31, -28, P.red) +
    pennant(0, -42, P.gold) +
    wall(-12, -22, 24, 40) +
    roof(0, -20, 18, 24, P.purple) +
    solid(`${battlement}${box(-22, 5, 44, 34, 3)}`, down(P.cream, P.sand.base), { line: 5, depth: 5 }) +
    wall(-42, -8, 22, 47) +
    wall(20, -8, 22, 47) +
    roof(-31, -6, 17, 24, P.purple) +
    roof(31, -6, 17, 24, P.purple) +
    windowAt(-31, 12) +
    windowAt(31, 12) +
    door(0, 38, 10, 24)
  );
}

/**
 * The position is the level: the kennel becomes level1 and the castle level5. Inserting an entry
 * renames those after it. TONES runs in parallel and needs the same length for each building to
 * have a shield.
 */
const BUILDINGS = [kennel, cottage, pavilion, manor, castle];
const TONES = [P.green, P.teal, P.blue, P.purple, P.gold];
const SHIELD = 'M-46 -44Q0 -58 46 -44Q52 -42 52 -34V10Q50 40 0 58Q-50 40 -52 10V-34Q-52 -42 -46 -44Z';

const building = (draw: () => string) => (): Picture => centred(96, 108, put(0, 8, draw(), { scale: 0.94 }));

/**
 * The light band is stroked along the shield's own edge, so half of its 18 units fall inside the
 * outline. The pale triangle brightens the upper left.
 */
const shield = (tone: Tone) => (): Picture =>
  centred(
    120,
    124,
    solid(SHIELD, lit(tone), {
      line: 6,
      depth: 8,
      inside: area('M-60 -70H60L-60 40Z', P.white, 0.16) + line(SHIELD, 18, tone.light, 0.8),
    }) + gloss('M-36 -34Q-20 -40 -4 -41', 6, 0.9),
  );

/**
 * Keys count from 1, so index 0 of TONES, green, ends up as shield1. The two prefixes keep the
 * keys apart when both records are spread into one set.
 */
const byLevel = <T>(name: string, values: readonly T[]): Record<string, T> =>
  Object.fromEntries(values.map((value, i) => [`${name}${i + 1}`, value]));

export const buildings = byLevel('level', BUILDINGS.map(building));
export const shields = byLevel('shield', TONES.map(shield));
