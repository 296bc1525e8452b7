/** Layout pieces that the accessory pages share. `parts.ts` fills them. */
import { bar, box, image, type Piece, type Props } from '#ui/kit';
import { gradeEmblem } from '../kit';

export const accessoryAssets = ['game/Accessories.atlas', 'game/dogToys.atlas', 'game/dogGrades.atlas'];
export const centred = { left: 10, right: 10, align: 'center' } as const;

/** An item in the frame of its level, 130 square, with the level's emblem on its corner. */
export function itemTile(props: Props<'Box'>, ...more: Piece[]): Piece {
  return box(
    { name: 'boxAcc', width: 130, height: 130, ...props },
    image('game/common/slot.png', { name: 'imgFrame', width: 130, height: 130 }),
    { type: 'ItemIcon', props: { name: 'imgItem', side: 100, centerX: 0, centerY: -4 } },
    gradeEmblem(92, { name: 'imgLevel', x: 108, y: 100 }),
    ...more,
  );
}

/** The fragments towards the next level. */
export function fragmentBar(props: Props<'Image'>): Piece {
  return bar('green', { name: 'progress', ...props }, { name: 'proNum', value: 0 }, { name: 'Num' });
}
