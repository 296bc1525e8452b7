import { box, centredAt, image, label, list, moved, type Piece, type Props } from '#ui/kit';
import { move } from '#ui/kit/motion';
import { grow, MIDDLE, type Motion, shrink } from './celebration';

/** Node ids of the single gift without a tray, and of the rows of many gifts. */
const [BARE, MANY] = [31, 41];
const slotId = (count: number, place: number): number => 40 + count * 10 + place;
const flashId = (count: number, place: number): number => slotId(count, place) + 5;

/** A tray with its item, the amount written over its lower edge. */
export function gift(size: number, props: Props<'Image'>): Piece {
  return image(
    'game/common/slot.png',
    { width: size, height: size, ...props },
    { type: 'ItemIcon', props: { name: 'imgItem', side: size * 0.7, centerX: 0, centerY: -size * 0.06 } },
    label('number', '', {
      name: 'labelNum',
      fontSize: Math.round(size * 0.21),
      stroke: 9,
      align: 'center',
      left: -10,
      right: -10,
      bottom: -size * 0.08,
    }),
  );
}

/** Gifts side by side. Each emits a ring of light when it appears. */
export function giftBox(name: string, count: number, size: number, gap: number, ...more: Piece[]): Piece {
  const slots = Array.from({ length: count }, (_, i) => {
    const place = centredAt((i - (count - 1) / 2) * (size + gap), 0);
    return [
      moved(flashId(count, i), image('game/effect/ring.png', { ...place, alpha: 0, blendMode: 'lighter' })),
      moved(slotId(count, i), gift(size, { ...place, name: `item${count === 1 ? 2 : i + 1}` })),
    ];
  });
  return box({ var: name, x: 360, y: MIDDLE, visible: false }, ...slots.flat(), ...more);
}

/** A single gift, larger than on a tray: `itemImg` and its amount `contentLabel`. */
export function bareGift(): Piece {
  const icon = { var: 'itemImg', side: 210, centerX: 0, y: -20, anchorY: 0.5 };
  return moved(
    BARE,
    box(
      { var: 'boxBare', ...centredAt(0, 0), width: 680, height: 0 },
      image('game/effect/glow.png', { ...centredAt(340, -10), width: 420, height: 420, blendMode: 'lighter' }),
      { type: 'ItemIcon', props: icon },
      label('number', '', { var: 'contentLabel', fontSize: 60, stroke: 12, left: 0, right: 0, y: 72, align: 'center' }),
    ),
  );
}

/** Any number of gifts, four in a row: `listGifts`. */
export function manyGifts(): Piece {
  const cell = box({ width: 160, height: 168 }, gift(144, { ...centredAt(80, 78), name: 'gift' }));
  const place = { ...centredAt(360, MIDDLE), width: 640, columns: 4 };
  return moved(MANY, list({ var: 'listGifts', ...place, visible: false }, cell));
}

export const manyGiftsClose: Motion = { [MANY]: shrink() };

const FIRST = 11;
const APART = 6;

export function giftsOpen(count: number): Motion {
  const motion: Motion = count === 1 ? { [BARE]: grow(FIRST) } : {};
  for (let i = 0; i < count; i++) {
    const start = FIRST + i * APART;
    const size = move(0.5, [start + 5, 0.5], [start + 24, 2, 'quadOut']);
    motion[slotId(count, i)] = grow(start);
    motion[flashId(count, i)] = {
      scaleX: size,
      scaleY: size,
      alpha: move(0, [start + 4, 0], [start + 5, 0.9], [start + 24, 0]),
    };
  }
  return motion;
}

export function giftsClose(count: number): Motion {
  const nodes = Array.from({ length: count }, (_, i) => slotId(count, i));
  return Object.fromEntries([...nodes, ...(count === 1 ? [BARE] : [])].map((node) => [node, shrink()]));
}
