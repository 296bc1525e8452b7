/*
 * Paints a wide street scene with houses, flags, flowers and four dogs. Houses are drawn on their
 * own origin and set on a common ground line, and the whole is stacked from the sky forwards, each
 * layer hiding the lower edge of the one behind.
 */
import { banner, dog } from '../banners/pieces';
import { bush, chance, cloud, flower, many, tree } from '../bg/nature';
import { looks } from '../dogs/looks';
import { area, box, down, ellipse, line, P, type Picture, put, solid, type Tone } from '../kit';

/**
 * The hill, the lawn and the path repeat 604 and 196 as plain numbers, so a new size must be
 * changed there too.
 */
const [WIDTH, HEIGHT] = [604, 196];
const GROUND = 150;

/** A house 84 wide that stands on its origin, with a door, two windows and a chimney. */
function house(wall: Tone, roof: Tone, tall = 62): string {
  // x is the left edge. Heights count from the top of the wall, so a taller house gains wall below
  // its windows: they end at -30 for 62 and at -42 for 74. With x at -31 and 17, both stand 5 from
  // the door.
  const pane = (x: number): string =>
    solid(box(x, -tall + 12, 18, 20, 5), down(P.sky.light, P.sky.base), { line: 3.5, depth: 0, shade: 0 }) +
    line(`M${x + 9} ${-tall + 13}V${-tall + 31}`, 2.5, P.ink, 0.6);
  // The chimney's lower end lies within the roof's area, so it has to be painted before the roof.
  return (
    solid(box(16, -tall - 40, 13, 30, 3), down(P.wood.light, P.wood.dark), { line: 4, depth: 3 }) +
    solid(box(-38, -tall, 76, tall, 5), down(wall.light, wall.base), { line: 4.5, depth: 6 }) +
    solid(`M-8 0V-22Q-8 -32 2 -32Q12 -32 12 -22V0Z`, down(P.choco.light, P.choco.base), {
      line: 3.5,
      depth: 3,
    }) +
    pane(-31) +
    pane(17) +
    solid(
      `M-40 ${-tall + 6}L-30 ${-tall - 32}Q0 ${-tall - 40} 30 ${-tall - 32}L40 ${-tall + 6}Q0 ${-tall - 2} -40 ${-tall + 6}Z`,
      down(roof.light, roof.base, roof.dark),
      {
        line: 4.5,
        depth: 6,
      },
    )
  );
}

/** A string of small flags from one point to another. */
function bunting(from: number, to: number, y: number): string {
  const colours = [P.red, P.gold, P.teal, P.pink, P.blue];
  // The string's curve has its control point 32 below the ends, which makes it sag 16 in the
  // middle. This sine has the same depth there and 0 at both ends, so the flags follow the string
  // closely.
  const sag = (part: number): number => y + Math.sin(part * Math.PI) * 16;
  const flags = many(9, (i) => {
    // The half step keeps flags off the ends: the first hangs at 1/18 of the way, the last at
    // 17/18.
    const part = (i + 0.5) / 9;
    const x = from + (to - from) * part;
    return area(`M${x - 8} ${sag(part)}H${x + 8}L${x} ${sag(part) + 17}Z`, colours[i % 5]!.base);
  });
  return line(`M${from} ${y}Q${(from + to) / 2} ${y + 32} ${to} ${y}`, 3, P.cream) + flags;
}

/** Neighbours and their dogs in front of their houses. */
export function street(): Picture {
  // A house without a fourth value spreads two arguments into house, so its height falls back to
  // 62.
  const houses: [x: number, wall: Tone, roof: Tone, tall?: number][] = [
    [78, P.sand, P.red],
    [196, P.pink, P.purple, 74],
    [408, P.sky, P.blue, 74],
    [526, P.gold, P.teal],
  ];
  // The houses stand at 150, but the lawn painted after them begins between 141 and 146, which
  // hides their base lines. The flowers take x from chance(0) to chance(11) and y from chance(20)
  // to chance(31); as these inputs don't overlap, the two coordinates aren't tied to each other.
  // The dogs come last and stand in front of the rest.
  return banner(
    WIDTH,
    HEIGHT,
    down('#7fd0f7', '#d9f4ff'),
    put(120, 40, cloud(), { scale: 0.4 }) +
      put(480, 34, cloud(), { scale: 0.34 }) +
      area(`M0 128Q150 78 302 112T604 96V196H0Z`, '#a9e08f') +
      put(302, GROUND - 8, tree(P.green), { scale: 0.74 }) +
      houses.map(([x, ...look]) => put(x, GROUND, house(...look))).join('') +
      area(
        `M0 ${GROUND - 4}Q302 ${GROUND - 14} 604 ${GROUND - 4}V196H0Z`,
        down(P.green.light, P.green.base),
      ) +
      area(`M212 196Q268 158 302 ${GROUND - 8}Q336 158 392 196Z`, P.sand.base) +
      put(24, GROUND + 14, bush(P.green, P.pink.light), { scale: 0.3 }) +
      put(584, GROUND + 14, bush(P.green, P.gold.light), { scale: 0.3 }) +
      bunting(112, 300, 26) +
      bunting(304, 492, 26) +
      many(12, (i) =>
        put(20 + chance(i) * 564, GROUND + 16 + chance(i + 20) * 26, flower(i % 2 ? P.white : P.pink.light), {
          scale: 0.4,
        }),
      ) +
      area(ellipse(302, GROUND + 34, 150, 8), P.green.deep, 0.2) +
      dog(140, 186, looks.corgi, 0.25) +
      dog(240, 188, looks.shiba, 0.27) +
      dog(364, 188, looks.samoyed, 0.27) +
      dog(466, 186, looks.pug, 0.25),
  );
}
