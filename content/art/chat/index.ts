/*
 * Draws the small pieces of the chat, mail and notice pages, and takes the larger landscapes from
 * the scenery module. The helpers return bare shapes around an origin or within a known size; the
 * export wraps each in a picture of that size when it is called. Pieces with their origin in the
 * middle go through centred, and the others through picture.
 */
import { figure } from '../dogs/figure';
import { head } from '../dogs/head';
import { looks } from '../dogs/looks';
import { mail } from '../icons/places';
import { heart } from '../icons/signs';
import { starIcon } from '../icons/wealth';
import {
  area,
  artSet,
  both,
  box,
  centred,
  clear,
  down,
  ellipse,
  gloss,
  line,
  P,
  picture,
  put,
  slant,
  solid,
  star,
} from '../kit';
import { bottle, meadow, sea, waves } from './scenery';

const menuButton = (): string =>
  solid(ellipse(0, 0, 28), down(P.white, P.sand.base), { line: 4, depth: 6 }) +
  [-13, 0, 13].map((x) => area(ellipse(x, 0, 4.5), P.ink)).join('');

/**
 * The outer put moves nothing; it groups the handle, the body and the bell so that they tilt
 * together.
 */
const horn = (): string =>
  put(
    0,
    0,
    solid(box(-15, 4, 10, 17, 4), P.red.dark, { line: 3, depth: 2 }) +
      solid('M-22 -7H-10L16 -19V19L-10 7H-22Q-26 0 -22 -7Z', down(P.gold.light, P.gold.dark), {
        line: 3.5,
        depth: 4,
      }) +
      solid(ellipse(16, 0, 6, 19), P.red.base, { line: 3.5, depth: 3 }),
    { turn: -12 },
  );

/** The striped edge of an airmail letter. */
const airmail = (): string =>
  Array.from({ length: 14 }, (_, i) =>
    area(`M${i * 41 + 12} 2h28l-10 14h-28Z`, i % 2 ? P.blue.base : P.red.base),
  ).join('');

/**
 * The teeth are white circles centred on or next to the paper's edge. The white box then covers
 * their inner halves, and the outer halves remain as the perforation. The shadow box reaches 5
 * farther right and 6 farther down than the paper.
 */
function stamp(): string {
  const teeth = [-36, -18, 0, 18, 36].map(
    (at) =>
      both(0, area(ellipse(43, at, 7), P.white)) + area(ellipse(at, -44, 7) + ellipse(at, 44, 7), P.white),
  );
  const face = put(0, 8, head(figure(looks.corgi, { mood: 'happy', line: 11 })), { scale: 0.24 });
  return put(
    0,
    0,
    area(box(-44, -44, 92, 94, 6), clear(P.ink, 0.2)) +
      teeth.join('') +
      area(box(-43, -44, 86, 88), P.white) +
      area(box(-36, -37, 72, 74, 4), P.sky.base) +
      face,
    { turn: 7 },
  );
}

/** A dog that looks over the message box, between two letters. */
const postdog = (): string =>
  put(70, 116, mail(), { turn: -18, scale: 0.9 }) +
  put(330, 116, mail(), { turn: 16, scale: 0.9 }) +
  put(200, 104, head(figure(looks.shiba, { mood: 'laughing', line: 9 })), { scale: 0.62, turn: -5 }) +
  put(304, 44, heart(), { scale: 0.4, turn: 16 });

function laurel(): string {
  // The leaf grows upward from its root at the origin, so the turns below swing it around its
  // root.
  const leaf = solid('M0 0Q-22 -28 0 -62Q22 -28 0 0Z', down(P.gold.light, P.gold.dark), {
    line: 4,
    depth: 5,
  });
  // The inner put moves a pair of leaves to the foot of a ring of radius 180, and the outer one
  // swings it around the ring's centre. The first pair, at 124, lands at about -149, -101, the tip
  // of the stem; the last, at 10, stays just left of the foot.
  const pairs = [0, 1, 2, 3, 4, 5, 6].map((i) =>
    put(0, 0, put(0, 180, put(0, 0, leaf, { turn: -125 }) + put(0, 0, leaf, { turn: -65, scale: 0.85 })), {
      turn: 124 - i * 19,
    }),
  );
  // Only the left branch is built, and both mirrors it. The star comes last and covers the place
  // where the branches meet.
  return (
    both(0, line('M0 180A180 180 0 0 1 -149 -101', 6, P.gold.deep) + pairs.join('')) +
    put(0, 186, starIcon(), { scale: 0.9 })
  );
}

const bigStar = (): string =>
  solid(star(0, 6, 104, 62), slant(P.gold.light, P.gold.base, P.gold.dark), { line: 7, depth: 14 }) +
  gloss('M-22 -46L-6 -72', 8);

/** The illustrations of the private chat, the mail, the bottle and the notices. */
export default artSet({
  pictures: {
    meadow: () => picture(624, 176, meadow()),
    btn_menu: () => centred(64, 64, menuButton()),
    // The 24 in the last argument is more than the 22 units that a rounded end takes, 1 of margin
    // and 21 of radius.
    strip: () =>
      picture(
        64,
        44,
        area(box(1, 1, 62, 42, 21), P.ink) + line(box(1.5, 1.5, 61, 41, 20), 2, P.gold.light, 0.7),
        '0,24,0,24',
      ),
    horn: () => centred(58, 58, horn()),
    airmail: () => picture(576, 18, airmail()),
    stamp: () => centred(112, 112, stamp()),
    postdog: () => picture(400, 170, postdog()),
    // The sea and the waves have the same size and frame, so the waves can be laid exactly over
    // the sea with the bottle in between.
    sea: () => picture(552, 226, sea()),
    waves: () => picture(552, 226, waves()),
    bottle: () => centred(240, 170, bottle()),
    laurel: () => centred(500, 500, laurel()),
    big_star: () => centred(220, 212, bigStar()),
  },
});
