/*
 * Draws the pieces of the walking puzzle, which are stones, the paths between them and the board,
 * and adds the hill as a set of its own. The colours in dots are turned into a stone and a path
 * apiece, and the red bone pair is added by hand.
 */
import { backdrop } from '../bg/scenes';
import { bone, paw } from '../icons/wealth';
import {
  area,
  artSet,
  box,
  centred,
  clear,
  ellipse,
  P,
  type Picture,
  picture,
  put,
  solid,
  type Tone,
} from '../kit';
import { hill } from './hill';

const stone = (tone: Tone, sign: string): Picture =>
  centred(
    80,
    80,
    area(ellipse(0, 6, 34), clear(P.ink, 0.18)) +
      solid(ellipse(0, 0, 31), tone.base, { line: 5, depth: 7, light: 0.8 }) +
      sign,
  );

/** A path that is stretched between two dots. Its ends stay round. */
const path = (tone: Tone): Picture =>
  picture(
    60,
    30,
    area(box(0, 0, 60, 30, 15), P.ink) +
      area(box(4, 4, 52, 22, 11), tone.base) +
      area(box(10, 7, 40, 6, 3), tone.light),
    '0,20,0,20',
  );

const SIZE = 672;
const CELL = 92;
/**
 * What is left of the board on each side: (672 - 644) / 2 = 14.
 */
const RIM = (SIZE - 7 * CELL) / 2;

/** A mown lawn of 7 by 7 squares in a wooden frame. */
function lawn(): Picture {
  const squares = Array.from({ length: 49 }, (_, i) => {
    // Counts along the rows, so i = 8 is column 1 of row 1. Its sum of 2 is even, and it gets a
    // lighter square at 106, 106, whereas i = 1 stays empty.
    const [x, y] = [i % 7, Math.floor(i / 7)];
    return (x + y) % 2
      ? ''
      : area(box(RIM + x * CELL, RIM + y * CELL, CELL, CELL, 14), clear('#ffffff', 0.2));
  });
  return picture(
    SIZE,
    SIZE,
    solid(box(3, 3, SIZE - 6, SIZE - 6, 40), P.wood.base, { line: 6, depth: 12, light: 0.9 }) +
      area(box(RIM - 2, RIM - 2, 7 * CELL + 4, 7 * CELL + 4, 28), '#a5dc68') +
      squares.join(''),
  );
}

const dots = { blue: P.blue, pink: P.pink, gold: P.gold, purple: P.purple };
/**
 * Builds keys such as dot_blue and line_gold. The value is a function, so nothing is drawn until
 * it is called.
 */
const each = (name: string, draw: (tone: Tone) => Picture) =>
  Object.fromEntries(Object.entries(dots).map(([colour, tone]) => [`${name}_${colour}`, () => draw(tone)]));

/** The daily walk: its stepping stones and paths, and the hill on which it takes place. */
export default [
  artSet({
    name: 'walkingPuzzle',
    pictures: {
      ...each('dot', (tone) => stone(tone, put(0, -2, paw('#ffffff', 1.25)))),
      ...each('line', path),
      dot_bone: () => stone(P.red, put(0, 0, bone(), { scale: 0.5 })),
      line_bone: () => path(P.red),
      lawn,
    },
  }),
  artSet({ name: 'walkingHill', files: 'jpg', scale: 1.75, pictures: { hill: () => backdrop(hill()) } }),
];
