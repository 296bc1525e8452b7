import { box, button, image, label, moved, type Piece, type Props, type Text } from '#ui/kit';
import { traitTile } from '../../kit';

/** The width of a card, and of its sheet. */
export const CARD_WIDTH = 660;
export const SHEET = 604;

/** The left edge of each of the four traits, and their top. */
export const TILE_X = [14, 162, 310, 458];
export const TILE_Y = 362;

export const centred = { left: 0, right: 0, align: 'center' } as const;

/** The four traits with their worths, named `btnOdds01` to `btnOdds04`. Timelines reach them from `firstId` on. */
export function traitRow(firstId = 20): Piece {
  const tiles = TILE_X.map((x, i) => {
    const tile = traitTile({ name: `btnOdds0${i + 1}`, worth: true, x: x + 66, y: 92, anchorX: 0.5, anchorY: 0.5 });
    return moved(firstId + i, tile);
  });
  return box({ var: 'part2', y: TILE_Y, width: SHEET, height: 184 }, ...tiles);
}

/** The rename and sell buttons in the lawn's lower right corner. */
export function lawnButtons(): Piece[] {
  const place = { size: 'small', y: 268, width: 120 } as const;
  return [
    button('calm', { cn: '改名', en: 'Rename' }, { var: 'btnName', x: 344, ...place }),
    button('danger', { cn: '出售', en: 'Sell' }, { var: 'btnSell', x: 470, ...place }),
  ];
}

/** The question mark beside a worth. */
export function priceButton(y: number): Piece {
  return { type: 'Button', props: { var: 'btnPrice', skin: 'game/icons/question.png', x: 474, y: y + 2, width: 58, height: 58 } };
}

/** A trait's name on its plate. */
export function traitPlate(plate: Props<'Image'>, name: Props<'Label'>, text: Text = ''): Piece {
  const word = label('number', text, { left: 14, right: 14, top: 1, height: 40, align: 'center', fontSize: 26, stroke: 6, ...name });
  return image('game/commonDog/trait/icon_label_2.png', { width: 150, height: 44, ...plate }, word);
}
