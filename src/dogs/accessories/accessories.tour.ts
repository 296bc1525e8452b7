/*
 * Maps the names of tour stops to functions that bring a prepared game to the page to be looked
 * at. They build on one another: `openDraw` opens the draw page with a fixed collection,
 * `showUpgrades` makes ten draws from there, and the stops add the last taps. A stop is done once
 * its page has opened or the clock has been moved to the wanted moment.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { tap } from '#engine/input/testing';
import { useTestPayment } from '#market/testPayment/testPayment';
import { sdkPlatform } from '#platform/sdkPlatform';
import { newCollection } from '#server/dogs/accessories/collection';
import { guideFlagsDone } from '#server/hud/guides/progress';
import { weekOf } from '#server/time/days';
import type { TourStops } from '#tools/tour/stops';
import { tourYard, yardHub } from '#tools/tour/tourYard';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { DogAccessoryCollectionView } from './collection/DogAccessoryCollectionView';
import { DogAccessoryShopView } from './draw/DogAccessoryShopView';
import { DogAccessoryGiftView } from './gift/DogAccessoryGiftView';
import { DogAccessoryGuideView } from './guide/DogAccessoryGuideView';
import { DogAccessoryTicketShopView } from './tickets/DogAccessoryTicketShopView';
import { DogAccessoryUpgradeView } from './upgrade/DogAccessoryUpgradeView';
import type { ShowKind } from './wire';

const DOGS = [{ type: '1001', evaluate: 7 }];

async function openDraw(kind: ShowKind = 'accessory') {
  // Starts from an empty collection and replaces just its fragments, which are counted by item
  // key.
  const owned = (fragments: Record<number, number>) => ({
    ...newCollection(),
    fragments,
  });
  // The tickets are chosen for the stops: 12 pay for ten accessory draws, while 7 are three short
  // for ten toy draws, which brings up the question about diamonds.
  const game = await tourYard(DOGS, {
    star: 250,
    diamond_cnt: 1860,
    bag: { [T.ACCESSORY_TICKET]: 12, [T.TOY_TICKET]: 7 },
    collections: {
      accessory: owned({ 1: 2, 2: 5, 4: 11, 5: 20, 7: 40, 9: 70 }),
      toy: owned({ 1001: 2, 1002: 5, 1003: 1, 1004: 11, 1005: 4, 1007: 20, 1008: 1, 1009: 8 }),
    },
  });
  // Marks this week's free tickets as taken. Otherwise a reward pop-up would cover the page and
  // the counts would no longer be 12 and 7. It has to be done before the page is opened.
  for (const collection of Object.values(game.player.collections))
    collection.ticket_week = weekOf(game.server!.time.now());
  tap(yardHub().boxAccessories);
  const view = await game.opened(DogAccessoryShopView);
  if (kind === 'toy') tap(view.btnRight);
  await game.advance(600);
  return { game, view };
}

async function showUpgrades() {
  const { game, view } = await openDraw();
  tap(view.buyBtn10);
  // The upgrade page follows from the reward pop-up's closing, so waiting for it without this step
  // would get nowhere.
  (await game.opened(CommonGetAwardView)).closeView();
  return { game, view: await game.opened(DogAccessoryUpgradeView) };
}

export default {
  'accessories/draw': () => openDraw(),
  'accessories/draw/toy': () => openDraw('toy'),
  'accessories/draw/short': async () => {
    const { game, view } = await openDraw('toy');
    tap(view.buyBtn10);
    await game.advance(900);
  },
  'accessories/draw/ten': async () => {
    const { game, view } = await openDraw();
    tap(view.buyBtn10);
    await game.advance(3000);
  },
  'accessories/new': async () => (await showUpgrades()).game.advance(2000),
  'accessories/upgraded': async () => {
    const { game, view } = await showUpgrades();
    // Closes the new items. The upgraded ones come after that, so the time below covers both the
    // closing and the next page.
    tap(view.Btn1);
    await game.advance(2600);
  },
  'accessories/collection': async () => {
    const { game, view } = await openDraw();
    tap(view.btnBook);
    await game.opened(DogAccessoryCollectionView);
  },
  'accessories/collection/toy': async () => {
    const { game, view } = await openDraw('toy');
    tap(view.btnBook);
    await game.opened(DogAccessoryCollectionView);
  },
  'accessories/tickets': async () => {
    const { game, view } = await openDraw('toy');
    tap(view.imgTicket.getChildByName('add_gems_btn'));
    await game.opened(DogAccessoryTicketShopView);
  },
  'accessories/gift': async () => {
    const { game, view } = await openDraw();
    useTestPayment(sdkPlatform()!);
    tap(view.btnMsg);
    await game.opened(DogAccessoryGiftView);
  },
  'accessories/guide': async () => {
    // No tap is needed, as the introduction comes up by itself on entering the yard. The other
    // guides are marked as done so that they don't come instead.
    const game = await tourYard(DOGS, { star: 170, guide: { ...guideFlagsDone, guide_dog_accessory: 0 } });
    await game.opened(DogAccessoryGuideView);
  },
} satisfies TourStops;
