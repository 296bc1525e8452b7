import { badge, box, button, image, label, type Piece, type Props, row } from '#ui/kit';

export const CELL = { width: 144, height: 176 };

/** A reward of stars, 32 high: up to three of them, or one and a number. */
export function stars(props: Props<'Box'>): Piece {
  return box(
    { name: 'stars', width: 96, height: 32, ...props },
    image('game/home/icon_star_1.png', { name: 'starImg', scaleX: 0.44, scaleY: 0.44 }),
    label('number', '', { name: 'starMore', x: 34, y: 2, fontSize: 24, stroke: 5 }),
  );
}

/** The card of one colour or set piece. */
export function lookCell(): Piece {
  const card = { left: 2, right: 2, top: 0, bottom: 0 };
  const foot = { left: 8, right: 8, align: 'center', fontSize: 22, stroke: 5 } as const;
  return box(
    CELL,
    row('plain', card),
    row('gold', { name: 'img_selected', ...card }),
    { type: 'ItemIcon', props: { name: 'imageFurnitiure', side: 124, centerX: 0, centerY: -24 } },
    stars({ x: 10, y: 8 }),
    image('game/icons/lock.png', { name: 'lockImg', width: 40, height: 40, right: 8, top: 84 }),
    image('game/icons/red_bag.png', { name: 'setNameImg', width: 40, height: 40, left: 8, top: 84 }),
    image(
      'game/home/btn_use.png',
      { name: 'img_labelBg', width: 150, height: 58, scaleX: 0.8, scaleY: 0.72, centerX: 0, bottom: 12 },
      image('game/icons/coin.png', { name: 'goldImg', x: 6, y: 2, width: 46, height: 50 }),
      label('number', '', { name: 'coinLabel', ...foot, fontSize: 28, top: 9 }),
    ),
    badge({ name: 'iconRed', right: -2, top: 0, width: 34, height: 34, visible: false }),
  );
}

/** A corner of a second bubble, which shows below the first. */
const pointer = box(
  { width: 60, height: 60, centerX: 0, bottom: 0 },
  row('own', {
    width: 70,
    height: 70,
    anchorX: 0.5,
    anchorY: 0.5,
    x: 30,
    y: 36,
    scaleX: 0.6,
    scaleY: 0.6,
    rotation: 45,
  }),
);

/** The price of a locked look and the button that pays it. Its origin is the tip of its pointer. */
export function unlockBox(member: string): Piece {
  const amount = { x: 46, y: 4, width: 120, fontSize: 28, align: 'center' } as const;
  const price = (name: string, labelName: string, top: number) =>
    box(
      { name, width: 170, height: 44, centerX: 0, top },
      image('game/icons/coin.png', { name: 'icon', width: 44, height: 44 }),
      label('number', '', { name: labelName, ...amount }),
    );
  return box(
    { var: member, width: 220, height: 160, anchorX: 0.5, anchorY: 1, mouseEnabled: true, visible: false },
    pointer,
    row('own', { left: 0, right: 0, top: 0, bottom: 10 }),
    price('boxPrice', 'labNum', 14),
    price('boxHaozhaiTicket', 'labHaozhaiNum', 58),
    button(
      'primary',
      { cn: '解锁', en: 'Unlock' },
      { name: 'unlockBtn', size: 'small', width: 176, centerX: 0, bottom: 32 },
    ),
  );
}
