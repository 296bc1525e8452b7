/*
 * Draws the van, one wheel and the ground shadow as separate pictures, each around its own origin.
 * The van's picture holds no wheels. Inside it the order matters: gifts and driver come first, so
 * that the cab and the box cover whatever reaches behind them.
 */
import { figure } from '../dogs/figure';
import { head } from '../dogs/head';
import { looks } from '../dogs/looks';
import { gift } from '../icons/gifts';
import { paw } from '../icons/wealth';
import {
  area,
  around,
  artSet,
  box,
  centred,
  down,
  ellipse,
  gloss,
  line,
  P,
  put,
  shadow,
  slant,
  solid,
} from '../kit';

const SPRINKLES = [P.gold.base, P.white, P.teal.base, P.gold.base, P.white, P.blue.base];

/** A donut in a tyre. */
const wheel = (): string =>
  solid(ellipse(0, 0, 30), slant(P.choco.base, P.choco.deep), { depth: 5 }) +
  solid(ellipse(0, 0, 21), slant(P.pink.light, P.pink.base), { line: 4, depth: 4 }) +
  SPRINKLES.map((colour, i) => {
    // Six colours at 60 degrees each fill the circle once, so a change in their number needs a new
    // angle. The extra 35 degrees give every sprinkle the same slant to its radius.
    const [x, y] = around(i * 60, 14);
    return put(x, y, line('M-2.500 0H2.500', 4.5, colour), { turn: i * 60 + 35 });
  }).join('') +
  solid(ellipse(0, 0, 6), P.cream, { line: 4, depth: 2 });

const driver = (): string =>
  put(52, -46, head(figure(looks.shiba, { mood: 'laughing', line: 13 })), { scale: 0.42 });

const load = (): string =>
  put(-92, -108, gift(P.blue, P.gold), { scale: 0.78 }) +
  put(-28, -104, gift(P.green, P.pink), { scale: 0.62 });

const CAB = 'M8 -8H96Q108 -8 113 2L121 18Q136 22 136 38V52Q136 62 126 62H8Z';

const van = (): string =>
  load() +
  driver() +
  line('M112 0L103 -42', 7) +
  solid(CAB, down(P.red.light, P.red.base, P.red.dark), { depth: 8 }) +
  solid(ellipse(124, 36, 8, 9), P.gold.light, { line: 4, depth: 3 }) +
  gloss('M30 4H78', 6, 0.7) +
  solid(box(-136, -84, 150, 146, 20), down(P.cream, P.paper), {
    depth: 9,
    inside: area(box(-140, 24, 160, 40), P.red.base) + area(box(-140, 18, 160, 7), P.gold.base),
  }) +
  put(-61, -30, paw(P.red.base, 1.25)) +
  gloss('M-120 -58Q-118 -70 -106 -71', 7, 0.95);

/** The delivery van of the order animation. */
export default artSet({
  pictures: {
    // The body reaches from y = -84 to 62. Moved down by 38 it ends at 100, inside the half height
    // of 107, and leaves room above for the gifts.
    van: () => centred(286, 214, put(0, 38, van())),
    wheel: () => centred(70, 70, wheel()),
    shade: () => centred(290, 44, shadow(0, 0, 136, 15)),
  },
});
