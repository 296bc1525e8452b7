/*
 * Sets up the stops of the tour that show dog levels: the page as it opens, with its filter in
 * use, and with the result of a level. Each stop builds its own yard, so none depends on another.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { tap } from '#engine/input/testing';
import type { TourStops } from '#tools/tour/stops';
import { tourYard, yardHub } from '#tools/tour/tourYard';
import { PetLevelView } from './PetLevelView';

async function openLevels() {
  const dogs = [
    { type: '1002', evaluate: 9, level: 9 },
    { type: '1001', evaluate: 8, level: 4 },
    { type: '1004', evaluate: 7 },
  ];
  // The first dog's step to level 10 takes 4 white bones, 2 yellow ones and 6 dog food, so these
  // amounts cover it.
  const game = await tourYard(dogs, {
    bag: { [T.WHITE_BONE_SS]: 24, [T.YELLOW_BONE_SSS]: 3, [T.NormalDogFood]: 40 },
  });
  tap(yardHub().boxPetLevel);
  return { game, view: await game.opened(PetLevelView) };
}

export default {
  'dogShop/levels': () => openLevels(),
  'dogShop/levels/filter': async () => {
    const { game, view } = await openLevels();
    tap(view.btnDogSelection);
    tap(view.list.getCell(1)!);
    tap(view.btnUp);
    await game.advance(450);
  },
  'dogShop/levels/result': async () => {
    const { game, view } = await openLevels();
    tap(view.btnUp);
    await game.advance(1500);
  },
} satisfies TourStops;
