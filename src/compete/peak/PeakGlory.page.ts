import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, image, label, move, moved, type Piece, sparkle, timeline, twinkle } from '#ui/kit';
import { contestant } from './layout/contestant';

export const path = 'game/dogBattle/PeakGlory';
export const bundle = 'PeakArenaMainRank';

/** Around the champion. */
const SPARKLES = [
  [232, 236],
  [486, 214],
  [208, 352],
  [520, 338],
] as const;
const LIGHT = SPARKLES.length;

/** Turns behind the champion. */
const light = moved(
  LIGHT,
  image('game/effect/rays.png', { x: 360, y: 282, width: 460, height: 460, alpha: 0.5, anchorX: 0.5, anchorY: 0.5 }),
) as Piece;

/** Where the best eight stand on the terraces of the summit: the middle and the upper edge of their avatars. */
const SEATS = [
  [360, 216, 132],
  [360, 504, 102],
  [142, 504, 102],
  [578, 504, 102],
  [92, 776, 96],
  [271, 776, 96],
  [449, 776, 96],
  [628, 776, 96],
] as const;
/** Names stand below the golden edge of a terrace. */
const EDGE = 42;

const place = ([x, y, size]: (typeof SEATS)[number], i: number): Piece =>
  contestant({ name: `boxPlayer0${i + 1}`, x, y, size, gap: EDGE, visible: false });

const empty = ([x, y, size]: (typeof SEATS)[number]): Piece => image('game/peak/seat.png', { x: x - size / 2, y, width: size, height: size });

/** The summit on which the best of the last season stand. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    light,
    box({ var: 'boxNothing' }, ...SEATS.map(empty)),
    box({ var: 'boxPlayers' }, ...SEATS.map(place)),
    ...SPARKLES.map(([x, y], i) => sparkle(i, x, y)),
    image(
      'game/common/chip.png',
      { centerX: 0, y: 1020, width: 540, height: 52 },
      label('number', '', { var: 'time', left: 20, right: 20, top: 8, fontSize: 24, stroke: 0, align: 'center' }),
    ),
  ],
  animations: [
    timeline('shine', {
      [LIGHT]: { rotation: move(0, [180, 45]) },
      ...Object.fromEntries(SPARKLES.map((_, i) => [i, twinkle(i)])),
    }),
  ],
} satisfies PageLayout<Words>;
