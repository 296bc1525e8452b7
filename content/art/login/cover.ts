import { cloud, many, near, rays, tuft } from '../bg/nature';
import { day } from '../bg/park';
import {
  area,
  clear,
  down,
  ellipse,
  type Picture,
  type Point,
  picture,
  put,
  smooth,
  solid,
  spot,
} from '../kit';

const WIDTH = 1200;
const HEIGHT = 1560;
/** The middle of the sky's rays. */
const SUN = { x: WIDTH / 2, y: 650 };

/** A hill over the whole width, by its height at even distances. */
function hill(heights: readonly number[], fill: string): string {
  const step = (WIDTH + 200) / (heights.length - 1);
  const crest = heights.map((y, i): Point => [i * step - 100, y]);
  const below = HEIGHT + 200;
  return solid(smooth([[-200, below], ...crest, [WIDTH + 200, below]]), fill, {
    line: 0,
    depth: 14,
    shade: 0,
    light: 0.35,
  });
}

/** The login page's sky and meadow, wide enough for a tablet. The characters are animated in front of it. */
export function cover(): Picture {
  const { leaf, lawn } = day;
  const svg =
    area(`M0 0H${WIDTH}V${HEIGHT}H0Z`, down(['#3aa5ea', 0], ['#7fd4fa', 34], ['#ffe9b8', 62])) +
    put(SUN.x, SUN.y, `<g opacity=".5">${rays('#ffffff', 16, 1250)}</g>`) +
    area(ellipse(SUN.x, SUN.y, 460), spot([clear('#fffbd8', 0.95), 25], clear('#fffbd8', 0))) +
    put(SUN.x - 340, 820, cloud(), { scale: 0.9 }) +
    put(SUN.x + 340, 800, cloud()) +
    hill([985, 985, 950, 1000, 965, 990, 955, 990, 990], down([day.middle.light, 0], [day.middle.base, 24])) +
    hill(
      [1090, 1090, 1100, 1064, 1066, 1094, 1084, 1084],
      down([lawn.light, 0], [lawn.base, 34], [lawn.dark, 100]),
    ) +
    many(36, (i) =>
      put((i * 251) % WIDTH, 1200 + ((i * 97) % 330), tuft(lawn.dark), {
        scale: 0.9 + (i % 3) * 0.2,
        opacity: 0.7,
      }),
    ) +
    [-344, 348].map((x) => put(SUN.x + x, HEIGHT, near(leaf), { scale: 1.5 })).join('');
  return picture(WIDTH, HEIGHT, svg);
}

/** A cloud that drifts by. */
export const driftingCloud = (): Picture => picture(230, 110, put(115, 70, cloud()));
