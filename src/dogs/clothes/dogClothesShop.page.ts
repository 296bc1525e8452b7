/*
 * Describes the clothes pop-up: both tabs' contents, the tab bar and the named timelines that code
 * plays on the page, such as `loop` and `switchTab` from the view and `dogTurn` from the draw
 * panel.
 */
import { move, popup, sway, tabs, timeline } from '#ui/kit';
import { dogAssets } from '../kit';
import { drawTab } from './layout/drawTab';
import { Id } from './layout/ids';
import { SLOT_X, wardrobeTab } from './layout/wardrobeTab';

/**
 * The view extends the class of the same path, `ui.game.petBreed.dogClothesShopUI`, so the two
 * must change together.
 */
export const path = 'game/petBreed/dogClothesShop';
export const assets = [...dogAssets, 'game/dogs.atlas', 'game/commonDog/clothes.atlas'];

const fadeIn = { alpha: move(0.2, [10, 1]), y: move(16, [10, 0, 'quadOut']) };
/**
 * A slot slides to the middle until 24 and fades out by 32; the flash peaks at 28 and so covers
 * the change.
 */
const merge = (from: number) => ({ x: move(from, [24, SLOT_X.middle, 'backIn']), alpha: move(1, [24, 1], [32, 0]) });

/** The clothes draw and the wardrobe. */
export default popup({
  width: 690,
  height: 1156,
  colour: 'pink',
  props: { centerY: 26 },
  title: { cn: '狗狗服装店', en: 'Dog Boutique' },
  close: { right: -8 },
  child: [
    drawTab,
    wardrobeTab,
    tabs(
      { width: 560, centerX: 0, bottom: 6 },
      { var: 'tabDraw', label: { cn: '抽服装', en: 'Draw' } },
      { var: 'tabWardrobe', label: { cn: '衣橱', en: 'Wardrobe' } },
    ),
  ],
  animations: [
    timeline('loop', {
      [Id.Dog]: { rotation: sway(-2, 2) },
      [Id.Rays]: { rotation: move(0, [180, 30]) },
      [Id.Bulbs]: { alpha: move(1, [45, 0], [90, 1], [135, 0], [180, 1]) },
    }),
    timeline('switchTab', { [Id.Draw]: fadeIn, [Id.Wardrobe]: fadeIn }),
    timeline('dogTurn', { [Id.Dog]: { scaleX: move(0.2, [16, 1, 'backOut']) } }),
    timeline('compose', {
      [Id.LeftSlot]: merge(SLOT_X.left),
      [Id.RightSlot]: merge(SLOT_X.right),
      [Id.Flash]: { alpha: move(0, [20, 0], [28, 1], [46, 0]) },
    }),
  ],
});
