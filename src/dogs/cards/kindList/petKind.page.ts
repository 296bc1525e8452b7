/*
 * Lays out the popup that PetTypeListView fills, with two boxes on the same sheet of which the
 * view shows one. `boxPet` stacks the featured dog, the clothes strip and the list of places;
 * `boxMyPet` has a hint above a list with send buttons. Parts that occur once carry a `var` and
 * become fields of the view. Parts inside a cell carry a `name`, because they repeat for each row
 * and are looked up with `getChildByName`, so renaming either breaks the view.
 */
import { box, button, colors, emptyState, image, label, list, type Piece, panel, popup, row } from '#ui/kit';
import { dogAssets, dogRow, purityRing, worthBarOnly } from '../../kit';
import { CARD_WIDTH, centred, SHEET, traitPlate } from '../layout/parts';

/**
 * Corresponds to `ui.game.petBreed.petKindUI`, the class that the view extends.
 */
export const path = 'game/petBreed/petKind';
export const bundle = 'PetBreedInfo';
export const assets = dogAssets;

/**
 * The sheet's 604 less the 12 that `dogList` leaves on either side.
 */
const ROW = 580;
const HEIGHT = 1040;
/**
 * Comes to 926, the space that the lists fill down to the bottom.
 */
const SHEET_HEIGHT = HEIGHT - 114;

/**
 * `petItem` and `noBest` share this row, and the view shows just one of them. The empty labels get
 * their text in `updateBestPet`.
 */
const featured = row(
  'gold',
  { width: SHEET, height: 250 },
  box(
    { var: 'petItem', width: SHEET, height: 250 },
    image('game/effect/rays.png', { x: -10, y: -26, width: 250, height: 250 }),
    { type: 'Image', props: { var: 'imgBest', x: 24, y: 8, width: 172, height: 172 } },
    label('heading', '', { var: 'labBest', x: 212, y: 22, width: 240, fontSize: 36 }),
    label('heading', '', { var: 'labIncome', x: 212, y: 72, width: 250, fontSize: 26, color: colors.gold }),
    traitPlate({ var: 'imgTezhi', x: 210, y: 118, width: 134 }, { var: 'labTezhi' }),
    label('caption', { cn: '元老', en: 'Eldest' }, { x: 354, y: 125, width: 96 }),
    purityRing({ var: 'boxPb', x: 456, y: 24, scaleX: 0.9, scaleY: 0.9 }),
    worthBarOnly({ var: 'part3', x: 24, y: 188, width: 556 }),
  ),
  emptyState({ cn: '还没有这个品种的成犬', en: 'No adult of this breed yet' }, { var: 'noBest', centerX: 0 }),
);

/**
 * Starts 6 below the featured row and ends at 340, which leaves 8 before the list at 348.
 * `boxClothes` and `noClothes` overlap, since at most one is visible. The view moves `textname`
 * and `text` away from 104 while clothes are closed.
 */
const clothes = box(
  { y: 256, width: SHEET, height: 84 },
  image(
    'game/common/slot.png',
    { var: 'boxClothes', x: 8, width: 84, height: 84, mouseEnabled: true },
    { type: 'ItemIcon', props: { var: 'imgClothes', side: 60, centerX: 0, centerY: -2 } },
  ),
  image('game/commonDog/trait/icon_trait_7.png', { var: 'noClothes', x: 12, y: 2, width: 76, height: 80 }),
  label('heading', '', { var: 'textname', x: 104, y: 10, width: 200, fontSize: 24 }),
  label('caption', '', { var: 'text', x: 104, y: 44, width: 200 }),
  button('secondary', { cn: '获取', en: 'Get' }, { var: 'btnHuoqu', size: 'small', x: 312, y: 14, width: 110 }),
  label('heading', '', { var: 'num', right: 10, y: 26, width: 160, align: 'right', fontSize: 26 }),
);

/** Covers a row that stands for a free or a locked place. */
const place = row(
  'off',
  { name: 'nothing', width: ROW, height: 150, visible: false },
  { type: 'Image', props: { name: 'head', x: 27, y: 22, width: 94, height: 94, alpha: 0.45 } },
  image('game/icons/lock.png', { name: 'iconLock', x: 36, y: 30, width: 78, height: 78 }),
  label('heading', '', { name: 'text', x: 140, y: 54, width: 290, fontSize: 26, color: colors.faint }),
  button('primary', { cn: '去配对', en: 'Mate' }, { name: 'btnGoTo', size: 'small', right: 16, y: 44, width: 120 }),
);

/**
 * `place` has to be a direct child, as the renderer finds it by name among the cell's children and
 * hides the others when it shows it.
 */
const dogCell = dogRow(
  { width: ROW },
  image('game/icons/star.png', { name: 'imgStar', x: 474, y: 16, width: 46, height: 46 }),
  label('heading', '', { name: 'labStar', x: 524, y: 22, fontSize: 28 }),
  button('calm', { cn: '详情', en: 'View' }, { name: 'btnInfo', size: 'small', right: 16, y: 70, width: 110 }),
  place,
);

const sendCell = dogRow(
  { width: ROW },
  button('primary', { cn: '发送', en: 'Send' }, { name: 'btnSend', size: 'small', right: 16, y: 44, width: 110 }),
);

function dogList(name: string, top: number, cell: Piece): Piece {
  // A lower start gives a shorter list: from 348 the panel is 578 high and its list 558, from 50
  // they are 876 and 856.
  const height = SHEET_HEIGHT - top;
  return panel(
    { y: top, width: SHEET, height },
    list({ var: name, x: 12, y: 10, width: ROW, height: height - 20, gapY: 4, extraCellOffset: 20 }, cell),
  );
}

/** The adults of one kind with the free and locked places, or the adults that can be shown to a chat partner. */
export default popup({
  width: CARD_WIDTH,
  height: HEIGHT,
  colour: 'green',
  title: { var: 'labkind' },
  close: { var: 'btnBack' },
  mask: { var: 'balck' },
  props: { centerY: 30 },
  child: [
    box({ var: 'boxPet' }, featured, clothes, dogList('petList', 348, dogCell)),
    box(
      { var: 'boxMyPet', width: SHEET },
      label('body', { cn: '选一只狗狗给好友看看', en: 'Choose a dog to show your friend' }, { ...centred, y: 6 }),
      dogList('myPetList', 50, sendCell),
    ),
  ],
});
