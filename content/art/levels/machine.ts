/*
 * Draws the booth and the glow of its bulbs as two pictures of equal size. Both read the same list
 * of bulb positions, so a glow laid over the booth lands on its bulb. The booth is painted from
 * back to front, with the awning last.
 */
import { many } from '../bg/nature';
import {
  area,
  box,
  clear,
  clip,
  down,
  ellipse,
  P,
  type Picture,
  type Point,
  picture,
  solid,
  spot,
} from '../kit';

const [WIDTH, HEIGHT] = [640, 860];
const STRIPES = 9;
/**
 * The awning spans 8 to 632, so nine stripes share 624 units, about 69.3 each.
 */
const STRIPE = (WIDTH - 16) / STRIPES;

/** The bulbs down both sides and along the bottom. */
const BULBS: readonly Point[] = [
  ...Array.from({ length: 10 }, (_, i): Point[] => [
    [38, 214 + i * 66],
    [602, 214 + i * 66],
  ]).flat(),
  ...Array.from({ length: 7 }, (_, i): Point => [110 + i * 70, 826]),
];

function awning(): string {
  // The outline has reached the right end, so these arcs run back leftwards, one stripe each, from
  // 632 to 8.
  const scallops = many(STRIPES, () => `a${STRIPE / 2} 30 0 0 1 ${-STRIPE} 0`);
  const shape = `M8 130Q20 20 320 8Q620 20 632 130${scallops}Z`;
  const stripes = many((STRIPES - 1) / 2, (i) => {
    // Picks every second stripe: i = 0 starts at about 77.3. Four cream bands leave red at both
    // ends.
    const x = 8 + (2 * i + 1) * STRIPE;
    // Pulls the top towards the middle at 320 to 30% of its distance, which makes the stripes fan
    // out downwards.
    const top = (at: number) => 320 + (at - 320) * 0.3;
    return area(`M${top(x)} 0H${top(x + STRIPE)}L${x + STRIPE} 130V170H${x}V130Z`, P.cream);
  });
  // The stripes cover part of the outline, so the shape is drawn once more with a transparent
  // fill.
  return (
    solid(shape, down(P.red.light, P.red.base), { line: 7 }) +
    clip(shape, stripes) +
    solid(shape, clear(P.white, 0), { line: 7 })
  );
}

const shelf = (i: number): string => {
  // Columns alternate and rows change after two: i = 2 gives the lower left place, (189, 696).
  const [x, y] = [i % 2 ? 451 : 189, i > 1 ? 696 : 432];
  return (
    area(ellipse(x, y - 70, 120, 110), spot(clear('#ffe9a8', 0.4), clear('#ffe9a8', 0))) +
    area(ellipse(x, y, 92, 16), clear('#1d0f3a', 0.45))
  );
};

/** The lottery's booth: a striped awning over a lit stage for four chests. */
export const machine = (): Picture =>
  picture(
    WIDTH,
    HEIGHT,
    solid(box(16, 110, 608, 742, 52), down(P.gold.light, P.gold.dark), { line: 7 }) +
      solid(box(60, 150, 520, 652, 30), down('#4a2b86', P.purple.dark), { line: 5, shade: 0, light: 0 }) +
      many(4, shelf) +
      BULBS.map(([x, y]) => solid(ellipse(x, y, 10), P.orange.base, { line: 3, depth: 2 })).join('') +
      awning(),
  );

/** The booth's bulbs when they are lit. */
export const machineLights = (): Picture =>
  picture(
    WIDTH,
    HEIGHT,
    BULBS.map(([x, y]) => area(ellipse(x, y, 22), spot(['#ffffff', 30], clear('#fff3b0', 0)))).join(''),
  );
