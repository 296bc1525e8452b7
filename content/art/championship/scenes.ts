/*
 * Composes the two wide tournament banners from shared dogs, icons and scenery. Both are single
 * strings of shapes in which later parts cover earlier ones, so the order of the terms decides
 * what is in front. The race goes from the sky to the nearest runner; the tug of war goes from the
 * hills to the dogs, and then to the rope they hold.
 */
import { banner, dog, sparkles, sunburst } from '../banners/pieces';
import { cloud, flower, many } from '../bg/nature';
import { jump } from '../dogs/jump';
import { looks } from '../dogs/looks';
import { trophy } from '../icons/gifts';
import { starIcon } from '../icons/wealth';
import { area, box, clear, down, ellipse, line, P, type Picture, put, solid, spot } from '../kit';

const [WIDTH, HEIGHT] = [612, 260];
/** How much lower the family tournament's scene is. */
const RAISED = 34;

/** A lane of light that rises to the finish. */
const lane = (y: number, colour: string): string => {
  // Starts at x -20 and ends at 640, so the ends of the line stay outside the 612 wide banner. The
  // lane at 214 climbs to 174 at x 400 and to 102 at its end.
  const way = `M-20 ${y}Q220 ${y + 22} 400 ${y - 40}T640 ${y - 112}`;
  return line(way, 30, colour, 0.4) + line(way, 5, P.white, 0.65);
};

/** The stars that a runner leaves behind. */
const trail = (x: number, y: number, size: number): string =>
  [0, 1, 2]
    .map((i) =>
      put(x - 58 - i * 30, y - 18 + i * 9, starIcon(), { scale: size * (0.5 - i * 0.12), turn: i * 24 }),
    )
    .join('');

/**
 * A chequered flag of 4 by 3 squares, 44 wide and 33 high. Squares with an even sum of column and
 * row are dark, which makes neighbours differ.
 */
const flags = many(4, (column) =>
  many(3, (row) => area(box(column * 11, row * 11, 11, 11), (column + row) % 2 ? P.white : P.ink)),
);

/** Dogs race up lanes of starlight. The biggest star waits at the finish. */
export function race(): Picture {
  // Runners are drawn from the farthest to the nearest and grow from 0.26 to 0.32. Each trail
  // comes just before its dog, so the dog covers the nearest star.
  return banner(
    WIDTH,
    HEIGHT,
    down('#2a2f78', '#5a55b0', '#c27fc0', '#ffc59a'),
    sparkles(WIDTH, 150, 22, '#fff8d0') +
      put(64, 44, area(ellipse(0, 0, 26), '#fff3c4') + area(ellipse(11, -7, 23), '#3c3f8c')) +
      put(506, 84, sunburst(0, 0, 150)) +
      area(ellipse(506, 84, 92), spot(clear(P.gold.light, 0.8), clear(P.gold.light, 0))) +
      put(506, 82, starIcon(), { scale: 1.55, turn: 8 }) +
      line('M562 170V74', 8, P.ink) +
      line('M562 170V74', 4, P.cream) +
      put(562, 74, flags) +
      lane(176, '#ffd25e') +
      lane(214, '#ff9fc0') +
      lane(252, '#8fdcff') +
      trail(392, 128, 0.9) +
      dog(398, 160, looks.husky, 0.26, { drawing: jump }) +
      trail(262, 182, 1) +
      dog(268, 210, looks.corgi, 0.29, { drawing: jump }) +
      trail(122, 220, 1.1) +
      dog(128, 248, looks.shiba, 0.32, { drawing: jump }),
  );
}

const knot = (x: number): string => solid(ellipse(x, 0, 8, 11), P.sand.base, { line: 4, depth: 3 });

/** Two teams of dogs pull a rope, with the cup between them. The upper corners stay free for buttons. */
export function tugOfWar(): Picture {
  // The curve's middle lies at (192 + 2 * 206 + 192) / 4 = 199, which is where the knot is put.
  // Change the two together.
  const rope = 'M84 192Q306 206 528 192';
  const scene =
    put(306, 92, sunburst(0, 0, 190)) +
    put(210, 76, cloud(), { scale: 0.28 }) +
    put(400, 66, cloud(), { scale: 0.24 }) +
    area('M0 140Q150 110 306 128T612 120V260H0Z', P.green.light) +
    area('M0 186Q306 146 612 186V260H0Z', P.green.base) +
    put(306, 118, trophy(), { scale: 1.15 }) +
    dog(84, 226, looks.golden, 0.28) +
    dog(184, 228, looks.shiba, 0.28) +
    dog(428, 228, looks.husky, 0.28) +
    dog(528, 226, looks.collie, 0.28) +
    line(rope, 12, P.ink) +
    line(rope, 7, P.sand.light) +
    put(306, 199, knot(0)) +
    many(5, (i) => put(250 + i * 28, 250 - (i % 2) * 8, flower(i % 2 ? P.pink.light : P.white)));
  // The scene is laid out for the full height of 260, then moved up by 34 into a banner of 226.
  // Its ground still ends exactly at the bottom edge, while the top 34 units fall outside the
  // banner.
  return banner(WIDTH, HEIGHT - RAISED, down(P.sky.dark, P.sky.base, P.sky.light), put(0, -RAISED, scene));
}
