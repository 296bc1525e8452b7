/*
 * Draws the reward cards of a seven-day calendar, one set for each of three states. Days with
 * fixed goods take their art from a table of ready SVG strings, while days 3 and 7 are drawn once
 * for each kind of dog. Both paths end in the same card function, which adds the header, the
 * background and the marks of the state. The picture names are assembled from state, day and dog
 * suffix, so changing a table key also renames pictures.
 */
import { dog, sparkles, sunburst } from '../banners/pieces';
import { bush, cloud, fence, tree } from '../bg/nature';
import { looks } from '../dogs/looks';
import { ticket } from '../icons/gifts';
import { question, tick } from '../icons/signs';
import { paw } from '../icons/wealth';
import {
  area,
  artSet,
  box,
  clear,
  clip,
  down,
  ellipse,
  line,
  P,
  type Picture,
  picture,
  put,
  solid,
  type Tone,
} from '../kit';
import { coinPiles, diamondPiles, foodPiles, strengthPiles } from '../market/piles';

/** A day can be still to come, ready, or claimed. */
type State = 'ordinary' | 'optional' | 'selected';

/**
 * The header tone and the two ends of the background gradient for each state. The other
 * differences, such as the sunburst and the tick, are decided in card.
 */
const LOOKS: Record<State, { head: Tone; top: string; bottom: string }> = {
  ordinary: { head: P.blue, top: '#fffdf7', bottom: '#dff1ff' },
  optional: { head: P.orange, top: '#fffbe0', bottom: '#ffd65c' },
  selected: { head: P.grey, top: '#f6efe4', bottom: '#e2d6c4' },
};

const DAY = { w: 196, h: 228 };
const LAST_DAY = { w: 604, h: 228 };
const HEAD = 46;

/** A card with the day's name in its header and the amount at its bottom, which the page writes. */
function card({ w, h }: typeof DAY, state: State, inside: string): Picture {
  // The sheet is painted over the full card and then clipped to the rounded frame. Its order
  // matters: the sunburst lies behind the goods, and the header comes after them, so tall art
  // disappears under the header instead of covering the day's name.
  const { head, top, bottom } = LOOKS[state];
  const frame = box(5, 5, w - 10, h - 18, 26);
  const isReady = state === 'optional';
  const sheet =
    area(box(0, 0, w, h), down(top, bottom)) +
    (isReady ? put(w / 2, h / 2 + 8, sunburst(0, 0, w * 0.62)) : '') +
    put(0, 0, inside, { opacity: state === 'selected' ? 0.45 : 1 }) +
    area(box(0, 0, w, HEAD), down(head.light, head.base)) +
    area(box(0, HEAD - 5, w, 5), head.dark);
  return picture(
    w,
    h,
    area(box(5, 14, w - 10, h - 18, 28), clear(P.ink, 0.24)) +
      solid(frame, top, { line: 6, depth: 6, inside: clip(frame, sheet) }) +
      (isReady ? line(box(9, 9, w - 18, h - 26, 23), 4, P.gold.light) : '') +
      (state === 'selected' ? put(w - 40, h - 48, tick(), { scale: 0.78 }) : ''),
  );
}

/** A dog whose kind isn't known yet. */
const mystery = (scale: number): string =>
  `<filter id="veil"><feFlood flood-color="#5b3f86"/><feComposite operator="in" in2="SourceAlpha"/></filter><g filter="url(#veil)">${dog(0, 0, looks.husky, scale)}</g>` +
  put(0, -190 * scale, question(P.gold), { scale: 2.1 * scale });

/**
 * Centres a pile on a small card, at x = 98. The wide last day has its own layout and doesn't use
 * this.
 */
const pile = (svg: string): string => put(DAY.w / 2, 116, svg, { scale: 0.7 });

const dogTicket = ticket(P.gold, paw(P.gold.deep, 0.95));
const tickets =
  put(-26, 6, dogTicket, { scale: 1.2, turn: -22 }) + put(24, 12, dogTicket, { scale: 1.35, turn: 12 });

/**
 * Days 3 and 7 are absent because their cards come from FORMS. An entry for either here would
 * produce the same picture name as the form with no suffix.
 */
const GOODS: Record<number, string> = {
  1: pile(coinPiles[0]!),
  2: pile(strengthPiles[1]!),
  4: pile(diamondPiles[1]!),
  5: pile(tickets),
  6: put(70, 106, coinPiles[1]!, { scale: 0.56 }) + put(132, 132, foodPiles[1]!, { scale: 0.5 }),
};

const smallDay = (dogSvg: string): string => put(DAY.w / 2, 182, dogSvg);

/** The dog of a whole round, in its garden. */
const bigDay = (dogSvg: string): string =>
  put(150, 84, cloud(), { scale: 0.3 }) +
  put(468, 96, cloud(), { scale: 0.24 }) +
  put(28, 206, fence(17, P.wood), { scale: 0.95 }) +
  put(66, 196, tree(P.green), { scale: 0.74 }) +
  put(540, 196, tree(P.green), { scale: 0.74 }) +
  area(ellipse(302, 250, 360, 62), down(P.green.light, P.green.base)) +
  put(176, 200, bush(P.green, P.pink.light), { scale: 0.56 }) +
  put(428, 200, bush(P.green, P.white), { scale: 0.56 }) +
  sparkles(LAST_DAY.w, 120, 14, P.gold.base) +
  put(302, 206, dogSvg);

/** The kinds of the dogs, by the suffix that the page puts after the day. */
const FORMS: Record<string, (scale: number) => string> = {
  '': (scale) => dog(0, 0, looks.shiba, scale),
  _1: mystery,
  _2: (scale) => dog(0, 0, looks.poodle, scale),
  _3: (scale) => dog(0, 0, looks.husky, scale),
  _4: (scale) => dog(0, 0, looks.corgi, scale),
};

/**
 * Gives 15 pictures for a state: five goods, and five forms on two days each. The suffix follows
 * the day directly, so _2 yields icon_ordinary_3_2 and icon_ordinary_7_2. Cards are wrapped in
 * functions, so a dog is drawn only when its picture is asked for.
 */
const days = (state: State) => [
  ...Object.entries(GOODS).map(
    ([day, svg]) => [`icon_${state}_${day}`, () => card(DAY, state, svg)] as const,
  ),
  ...Object.entries(FORMS).flatMap(([form, draw]) => [
    [`icon_${state}_3${form}`, () => card(DAY, state, smallDay(draw(0.32)))] as const,
    [`icon_${state}_7${form}`, () => card(LAST_DAY, state, bigDay(draw(0.38)))] as const,
  ]),
];

/** The seven login rewards. Dogs of other kinds take their turns on days 3 and 7. */
export default artSet({
  name: 'home/sevendays',
  pictures: Object.fromEntries((['ordinary', 'optional', 'selected'] as const).flatMap(days)),
});
