/*
 * Brings the game to four sights of the dog clothes: a yard of dressed dogs, a turning wheel, a
 * wardrobe with two clothes picked, and a reveal. The helpers build on each other, from
 * `dressedYard` through `openPage` to `pickTwo`, and each stop starts a yard of its own.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { tap } from '#engine/input/testing';
import { giveClothes } from '#server/dogs/clothes/wardrobe';
import type { TourStops } from '#tools/tour/stops';
import { tourYard, yardHub } from '#tools/tour/tourYard';
import { DrawPetClothesView } from './DrawPetClothesView';
import { GetPetClothesView } from './reveal/GetPetClothesView';
import { Wardrobe } from './Wardrobe';

/**
 * The ids '1001' to '1010'.
 */
const KINDS = Array.from({ length: 10 }, (_, i) => String(1001 + i));
/**
 * The first id must occur at least twice, since `pickTwo` picks two copies of it for the
 * composition.
 */
const CLOTHES = [65104, 65104, 65104, 65205, 65303, 65402, 65501, 65604, 65703, 65802, 65905, 66003];

async function dressedYard() {
  const dogs = KINDS.map((type) => ({ type, evaluate: 6 }));
  const game = await tourYard(dogs, { star: 130, bag: { [T.PET_CLOTHES_TICKET]: 3 } });
  for (const id of CLOTHES) giveClothes({ server: game.server!, player: game.player }, id);
  Wardrobe.getInstance().reloadWithDogs();
  await game.advance(1000);
  return game;
}

async function openPage() {
  const game = await dressedYard();
  tap(yardHub().boxPetClothes);
  return { game, view: await game.opened(DrawPetClothesView) };
}

async function pickTwo() {
  const { game, view } = await openPage();
  tap(view.tabWardrobe);
  await game.advance(400);
  // The wardrobe is sorted by level-up value and then by type, so equal clothes are neighbours and
  // `first + 1` is another copy.
  const first = Wardrobe.getInstance()
    .getWardrobeInfo()!
    .clothes.findIndex(({ type }) => type === CLOTHES[0]);
  for (const index of [first, first + 1]) {
    tap(view.listClothes.getCell(index)!.getChildByName('tile')!);
    await game.advance(400);
  }
  return { game, view };
}

export default {
  'clothes/lawn': dressedYard,
  'clothes/draw': async () => {
    const { game, view } = await openPage();
    tap(view.btnDraw);
    // Short enough that the wheel is still turning.
    await game.advance(700);
  },
  'clothes/wardrobe': pickTwo,
  'clothes/reveal': async () => {
    const { game, view } = await pickTwo();
    tap(view.btnCompose);
    await game.opened(GetPetClothesView);
    await game.advance(2200);
  },
} satisfies TourStops;
