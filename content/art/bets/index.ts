import { banner, dog, sparkles, sunburst } from '../banners/pieces';
import { looks } from '../dogs/looks';
import { coin } from '../icons/wealth';
import {
  area,
  artSet,
  both,
  box,
  clear,
  down,
  ellipse,
  line,
  P,
  type Picture,
  put,
  solid,
  spot,
} from '../kit';

const [WIDTH, HEIGHT] = [612, 200];

/** A cone of light from above. */
const spotlight = (x: number, turn: number, colour: string): string =>
  put(x, -12, area('M-10 0H10L78 240H-78Z', down(clear(colour, 0.75), clear(colour, 0))), { turn });

/** Coins in a heap, its middle at the origin. */
const heap = (): string =>
  [
    [-34, 0],
    [0, 4],
    [34, 0],
    [-17, -22],
    [17, -22],
    [0, -44],
  ]
    .map(([x, y]) => put(x!, y!, coin(), { scale: 0.42 }))
    .join('');

/** Two dogs face each other in the ring, and the coins lie between them. */
const ring = (): Picture =>
  banner(
    WIDTH,
    HEIGHT,
    down('#2c2a6b', '#7a4fb0'),
    spotlight(160, -6, '#ffe9a8') +
      spotlight(452, 6, '#a8e4ff') +
      sparkles(WIDTH, 90, 14, P.gold.light) +
      sunburst(306, 110, 130) +
      area(ellipse(306, 196, 330, 44), '#e0a15f') +
      area(ellipse(306, 190, 320, 36), '#f4c17e') +
      both(
        WIDTH,
        solid(box(20, 92, 14, 96, 5), down(P.red.light, P.red.dark), { line: 4, depth: 3 }) +
          line('M34 112Q120 122 210 118', 6, P.cream) +
          line('M34 142Q110 154 190 150', 6, P.cream),
      ) +
      dog(168, 186, looks.husky, 0.42, { mood: 'angry' }) +
      put(612, 0, `<g transform="scale(-1 1)">${dog(168, 186, looks.shiba, 0.42, { mood: 'angry' })}</g>`) +
      area(ellipse(306, 178, 70, 12), spot(clear(P.ink, 0.3), clear(P.ink, 0))) +
      put(306, 164, heap()),
  );

/** The ring in which the championship's bets are placed. */
export default artSet({ pictures: { ring } });
