/*
 * Describes the collection page as data: a summary with a progress bar and the added worth, above
 * a scrolling grid of cards. Pieces with `var` are reached as fields of the view, while those
 * inside a card have a `name` and are looked up card by card. Empty texts are filled in by the
 * view.
 */
import { bar, colors, image, label, list, popup, row } from '#ui/kit';
import { accessoryAssets, centred, fragmentBar, itemTile } from '../kit';

export const path = 'game/petBreed/AccessoriesMap';
export const bundle = 'DogAccessory';
export const assets = accessoryAssets;

/**
 * Three cards of 196 and two gaps of 9 make up the list's width of 606, so a change of one needs
 * the others. `lockText` lies over the fragment bar and is shown for items that the player doesn't
 * own.
 */
const card = row(
  'plain',
  { width: 196, height: 272 },
  itemTile({ x: 33, y: 14 }),
  label('heading', '', { name: 'labName', ...centred, top: 152, fontSize: 24 }),
  label('caption', '', { name: 'Trait', ...centred, top: 183, fontSize: 20 }),
  fragmentBar({ x: 18, y: 212, width: 160 }),
  label('caption', { cn: '尚未获得', en: 'Not found yet' }, { name: 'lockText', ...centred, top: 216 }),
);

/** Every item of a kind, below a summary of those that the player owns. */
export default popup({
  width: 690,
  height: 1110,
  colour: 'blue',
  props: { centerY: 24 },
  title: { var: 'labTitle' },
  close: { right: -8 },
  child: [
    row(
      'gold',
      { x: 12, y: 4, width: 610, height: 132 },
      image('game/Accessories/book.png', { x: 18, y: 12, width: 100, height: 100 }),
      label('heading', { cn: '已收集', en: 'Collected' }, { x: 134, y: 22, width: 150, fontSize: 26 }),
      bar('yellow', { x: 296, y: 18, width: 290 }, { var: 'proSum', value: 0 }, { var: 'numSum' }),
      label('heading', { cn: '身价加成', en: 'Added worth' }, { x: 134, y: 72, width: 150, fontSize: 26 }),
      image('game/icons/worth.png', { x: 296, y: 66, width: 44, height: 44 }),
      label('heading', '', { var: 'numValue', x: 348, y: 68, width: 236, color: colors.gold }),
    ),
    list({ var: 'listMy', x: 14, y: 144, width: 606, height: 840, columns: 3, gapX: 9, gapY: 4 }, card),
  ],
});
