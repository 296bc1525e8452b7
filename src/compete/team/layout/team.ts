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
export function strength(name: string, skin: PicturePath, props: Props<'Image'>, text: Props<'Label'> = {}): Piece {
  return image(
    skin,
    { height: 58, ...props },
    image('game/icons/fight.png', { name: 'icon', x: -10, y: -6, width: 70, height: 70 }),
    label('number', '', { var: name, ...CENTRED, left: 62, top: 7, height: 44, fontSize: 34, ...text }),
  );
}

/** The buttons above a team. */
export const header: Piece[] = [
  { type: 'Button', props: { var: 'btnBack', skin: 'game/common/btn_back.png', x: 16, y: 20 } },
  button('calm', '', { var: 'btnCheck', size: 'small', right: 14, y: 30, width: 142 }),
];
