/*
 * Tour stops that bring the game to a board event screen, or to a later step of it, and leave it
 * there. Stops that start from a bag item go through eventOf, which creates the game and waits
 * until one of the event views is visible. The others start a plain game and send the notification
 * themselves. Taps and time steps come strictly after that wait, because the buttons are looked up
 * on views that must already exist.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { sdkPlatform } from '#platform/sdkPlatform';
import { findView } from '#scene/view/openView';
import { neighboursOf } from '#server/neighbours/index';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { EventView } from './EventView';
import { SuperRedbagView } from './redBag/SuperRedbagView';
import { SuperEventView } from './superTrick/SuperEventView';
import { rowButton } from './testing';

/** Enters the board with an item in the bag, and waits until its event has opened. */
async function eventOf(type: number, amount = 1) {
  const game = await tourGame({ star: 160, bag: { [type]: amount } });
  // The item type decides which of the three views opens, so any visible one ends the wait. The
  // optional chaining covers a view that has not been created yet.
  await game.until(() =>
    [findView(EventView), findView(SuperEventView), findView(SuperRedbagView)].some((page) => page?.visible),
  );
  await game.advance(1200);
  return game;
}

async function trick(shields: number, ms: number) {
  const game = await eventOf(T.DAMAGE_ITEM);
  // Each neighbour gets the same shield count before the tap, so the outcome does not depend on
  // which player the tapped row shows. The treat stop passes 3 and the damage stop passes 0.
  for (const neighbour of neighboursOf(game.server!)) neighbour.shield_cnt = shields;
  tap(rowButton(findView(EventView)!.treat1, 1));
  await game.advance(ms);
}

async function wonItem(type: number) {
  const game = await tourGame({ star: 60 });
  await game.advance(1500);
  notify('SHOW_OTHER_EVENT', { type, amount: 2 });
  await game.until(() => findView(EventView)?.visible === true);
  // The won-item timelines end faded out, so a long wait here would leave nothing to see.
  await game.advance(600);
}

export default {
  'events/gift': () => eventOf(T.GIFT_ITEM),
  'events/gift/result': async () => {
    const game = await eventOf(T.GIFT_ITEM);
    tap(rowButton(findView(EventView)!.gift1, 0));
    await game.advance(3600);
  },
  'events/trick/treat': () => trick(3, 5000),
  'events/trick/damage': () => trick(0, 5000),
  'events/trick/super': () => eventOf(T.SUPER_DAMAGE_ITEM),
  'events/guess': () => eventOf(T.GUESS_ITEM),
  'events/guess/result': async () => {
    const game = await eventOf(T.GUESS_ITEM);
    // The guess layout builds this name from its option number, so box2 is the second of the three
    // names.
    tap(findView(EventView)!.option.getChildByName('box2'));
    await game.advance(1500);
  },
  'events/coins': () => eventOf(T.AD_COIN, 1200),
  'events/thousand': async () => {
    const game = await tourGame({ star: 60 });
    // Replaced before the notification is sent, so that code reading it while the event opens
    // already gets true.
    sdkPlatform()!.payable = () => true;
    notify('SHOW_OTHER_EVENT', { type: T.THOUSAND_COIN, amount: 1 });
    await game.until(() => findView(EventView)?.visible === true);
    await game.advance(1200);
  },
  'events/item': () => wonItem(T.PUZZLE_FRAG_5),
  'events/redbag': () => eventOf(T.SUPER_RED_BAG),
  'events/redbag/open': async () => {
    const game = await eventOf(T.SUPER_RED_BAG);
    tap(findView(SuperRedbagView)!.btnOpen);
    await game.advance(1000);
  },
  'events/redbag/help': async (language) => {
    const game = await tourGame({ star: 60 });
    // Index 4 needs at least five neighbours on the server; with fewer, the destructuring throws.
    const { name, icon, gender } = neighboursOf(game.server!)[4]!;
    const words = language === 'en' ? 'Let’s open it together!' : '一起来拆红包吧！';
    const reward_list = [
      { type: T.COIN, amount: 10_000 },
      { type: T.STRENGTH, amount: 5 },
    ];
    notify('SHOW_SUPER_REDBAG_HELP', { name, icon, gender, words, reward_list });
    await game.opened(SuperRedbagView);
    await game.advance(800);
  },
} satisfies TourStops;
