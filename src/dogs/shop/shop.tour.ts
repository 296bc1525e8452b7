/*
 * Brings the dog shop to four states for the tour: the free bag, the paid bag, the odds and a ten
 * draw. Each stop builds its own yard through openShop, so none depends on another.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import type { TourStops } from '#tools/tour/stops';
import { tourYard } from '#tools/tour/tourYard';
import { DogShopView } from './DogShopView';
import { PET_GIFT_BAG_TYPE } from './GiftBag';

async function openShop(bag = PET_GIFT_BAG_TYPE.ADVANCE_BAG) {
  // The 3 tickets and 1280 diamonds cover the ten draw below, which costs 462 diamonds on top of
  // the tickets.
  const game = await tourYard(undefined, {
    diamond_cnt: 1280,
    bag: { [T.COMMON_PET_TICKET]: 3 },
    dog_shop: { free_day: 0, free_cnt: 0, paid_cnt: 7, progress: 7 },
    breed_locks: { unlocked: { 1005: 1, 1008: 2, 1010: 3 }, achieve_level: 7, play_days: 9, last_day: 0 },
  });
  notify('SHOW_DOG_SHOP_VIEW', bag);
  const view = await game.opened(DogShopView);
  await game.advance(600);
  return { game, view };
}

export default {
  'dogShop/free': () => openShop(PET_GIFT_BAG_TYPE.ORDIRNARY_BAG),
  'dogShop/paid': () => openShop(),
  'dogShop/odds': async () => tap((await openShop()).view.btnShopTips),
  'dogShop/ten': async () => {
    const { game, view } = await openShop();
    tap(view.buyBtn10);
    await game.advance(3000);
  },
} satisfies TourStops;
