import { box, image, label, type Piece } from '#ui/kit';
import { contestant } from './contestant';
import { sparkles, summitLight } from './shine';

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

export const glory: Piece = box(
  { var: 'boxPeak', width: 720, height: 1280 },
  summitLight,
  box({ name: 'boxNothing' }, ...SEATS.map(empty)),
  ...SEATS.map(place),
  ...sparkles,
  image(
    'game/common/chip.png',
    { centerX: 0, y: 1020, width: 540, height: 52 },
    label('number', '', { var: 'labGloryTime', left: 20, right: 20, top: 8, fontSize: 24, stroke: 0, align: 'center' }),
  ),
);
