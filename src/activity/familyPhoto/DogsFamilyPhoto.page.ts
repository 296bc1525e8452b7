/*
 * Describes the family photo page as a tree of kit pieces, plus two timelines that animate its
 * glows. Each piece with a `var` can be reached by that name from the page object, which is how
 * `Studio` and `TierBar` fill in dogs, scores and rewards. The panels are built first as
 * constants, and the page at the end puts them in order, with later pieces lying above earlier
 * ones.
 */
import { dogAssets, dogTile } from '#dogs/kit';
import {
  arrowButton,
  box,
  button,
  chip,
  image,
  label,
  list,
  middle,
  move,
  moved,
  type Piece,
  page,
  panel,
  ribbon,
  sway,
  timeline,
  yardEntry,
} from '#ui/kit';
import { award, places } from './layout';

/**
 * The other files reach this page as `ui.game.operatingActivities.DogsFamily.DogsFamilyPhotoUI`,
 * which follows this path, so the two have to change together.
 */
export const path = 'game/operatingActivities/DogsFamily/DogsFamilyPhoto';
export const bundle = 'DogsFamily';
export const assets = [...dogAssets, 'game/dogs.atlas', 'game/dogs_dark.atlas'];

/**
 * These numbers tie a piece wrapped in `moved` to its entry in a timeline, so they must differ
 * from each other.
 */
const [TARGET, FLASH] = [10, 11];
const line = { left: 0, right: 0, align: 'center' } as const;

/**
 * The bar and `boxAwards` share x 24 and width 580. `TierBar` works out the place of a reward from
 * the width of the bar but adds it to the box, so a change to one must be made to the other.
 */
const tiers = panel(
  { x: 30, y: 150, width: 660, height: 142 },
  moved(TARGET, image('game/effect/glow.png', { var: 'imgTarget', x: 604, y: 48, width: 150, height: 150, ...middle })),
  image('game/common/bar.png', { x: 20, y: 84, width: 612, height: 26 }),
  {
    type: 'ProgressBar',
    props: { var: 'rewardProgress', skin: 'game/common/bar_yellow.png', sizeGrid: '0,18,0,18', x: 24, y: 88, width: 580, height: 18, value: 0 },
  },
  box({ var: 'boxAwards', x: 24, y: 12, width: 580, height: 118 }),
  award,
);

/**
 * The page lists these after `editBox`, so the count and the score stay bright when that dark
 * layer is shown.
 */
const signs: Piece[] = [
  chip('game/icons/heart.png', { x: 30, y: 314, width: 150 }, { var: 'photoNumText' }),
  image(
    'game/common/plate_gold.png',
    { x: 250, y: 306, width: 220, height: 64 },
    label('heading', '', { var: 'dog_score', ...line, top: 9, fontSize: 36 }),
  ),
];

/**
 * The parts have a `name` rather than a `var` because the list repeats the cell, and each copy has
 * to be searched for its own parts.
 */
const cell = box(
  { width: 112, height: 168 },
  image(
    'game/common/slot.png',
    { name: 'nodog', x: 4, y: 24, width: 104, height: 128, alpha: 0.8 },
    image('game/icons/paw.png', { centerX: 0, centerY: -4, width: 52, height: 52, alpha: 0.35 }),
  ),
  image('game/common/row_gold.png', { name: 'imgSelect', y: 8, width: 112, height: 156 }),
  dogTile(
    { name: 'boxHead', x: 56, y: 88, ...middle },
    image(
      'game/common/plate_gold.png',
      { name: 'imgPoints', x: 18, y: 146, width: 124, height: 46 },
      label('heading', '', { name: 'labFen', ...line, top: 6, fontSize: 30 }),
    ),
  ),
);

/**
 * Five cells fill the list exactly: 5 * 112 plus 4 gaps of 4 is 576.
 */
const candidates = panel(
  { x: 30, y: 892, width: 660, height: 172 },
  list({ var: 'drawDogList', x: 42, y: 2, width: 576, height: 168, rows: 1, gapX: 4, scrollDirection: 'horizontal' }, cell),
  arrowButton('left', { var: 'btnLeft', x: 14, y: 86, size: 56 }),
  arrowButton('right', { var: 'btnRight', x: 646, y: 86, size: 56 }),
  label(
    'heading',
    { cn: '后院里没有能加入的狗狗了', en: 'No other dog can join right now' },
    { var: 'nothing_can_draw', ...line, top: 62, visible: false },
  ),
);

/** A photo studio: the dogs before the camera, and those that can join them. */
export default page(
  image('game/familyPhoto/studio.jpg', { var: 'photoBg', width: 1760, height: 1760, centerX: 0, centerY: 18 }),
  box(
    { var: 'main', width: 720, height: 1280, centerX: 0, centerY: 0, ...middle },
    ribbon({ cn: '狗狗全家福', en: 'Family Photo' }, { width: 520, centerX: 0, top: 16 }),
    chip('game/icons/clock.png', { width: 410, centerX: 0, top: 108, scaleX: 0.8, scaleY: 0.8 }, { var: 'activityTime' }),
    tiers,
    candidates,
    button('primary', '', { var: 'btnAdd', x: 360, y: 1108, width: 300, ...middle }),
    yardEntry({ x: 596, y: 1066, size: 84 }),
    image('game/common/black.png', { var: 'editBox', width: 4000, height: 4000, centerX: 0, centerY: 0, alpha: 0.6, visible: false }),
    ...signs,
    box({ var: 'dogFamilyPhoto', y: 330, width: 720, height: 540 }, ...places),
    button('secondary', { cn: '编辑', en: 'Edit' }, { var: 'btnEdit', size: 'small', x: 558, y: 308, width: 132 }),
    moved(FLASH, image('game/effect/glow.png', { x: 360, y: 600, width: 1500, height: 1500, ...middle, alpha: 0 })),
    { type: 'uibehavior.PetClothesImage', props: { var: 'flyDog', width: 148, height: 168, ...middle, visible: false } },
  ),
  timeline('flash', { [FLASH]: { alpha: move(1, [16, 0]) } }),
  timeline('gettarget', { [TARGET]: { scaleX: sway(0.8, 1.1), scaleY: sway(0.8, 1.1), rotation: sway(0, 40) } }),
);
