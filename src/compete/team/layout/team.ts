import type { PicturePath } from '#content/art/paths';
import { box, button, image, label, list, type Piece, type Props, type Text } from '#ui/kit';

const CELL = 144;
const CENTRED = { left: 8, right: 8, align: 'center' } as const;

const bonus = (name: string, caption: Text, y: number) =>
  image(
    'game/commonDog/trait/icon_label_tint.png',
    { name, x: 7, y, width: 130, height: 40 },
    label('number', caption, { left: 14, top: 3, width: 58, height: 34, fontSize: 20, stroke: 5 }),
    label('number', '', { name: 'labAdd', right: 12, top: 3, width: 56, height: 34, align: 'right', fontSize: 22, stroke: 5 }),
  );

/** The dogs of the edited team side by side, each above its bonuses. A tap takes a dog out. */
export function teamRow(dog: Piece, height: number, props: Props<'List'>): Piece {
  const cell = box(
    { width: CELL, height: height + 84 },
    dog,
    box(
      { name: 'boxBuff', y: height, width: CELL, height: 84 },
      bonus('labPinzhong', { cn: '品种', en: 'Kind' }, 0),
      bonus('labTezhi', { cn: '特性', en: 'Trait' }, 42),
    ),
  );
  return list(
    { var: 'list', width: 5 * CELL, height: height + 84, rows: 1, scrollDirection: 'horizontal', dragEnabled: false, selectable: true, ...props },
    cell,
  );
}

/** A team's strength on a plate. */
export function strength(name: string, skin: PicturePath, props: Props<'Image'>): Piece {
  return image(
    skin,
    { width: 290, height: 52, ...props },
    image('game/icons/fight.png', { x: -12, y: -8, width: 66, height: 66 }),
    label('number', '', { var: name, ...CENTRED, left: 56, top: 5, height: 42, fontSize: 32 }),
  );
}

/** The edited team's strength, the percentage that its bonuses make, and the button that explains them. */
export function strengthBar(props: Props<'Box'>): Piece {
  return box(
    { width: 720, height: 58, ...props },
    strength('labValue', 'game/common/chip.png', { x: 24, y: 3 }),
    image(
      'game/common/plate_gold.png',
      { var: 'boxRatio', x: 326, y: 3, width: 140, height: 52 },
      label('number', '', { var: 'labAdd', ...CENTRED, top: 5, height: 40 }),
    ),
    button('calm', '', { var: 'btnCheck', size: 'small', x: 484, width: 212 }),
  );
}
