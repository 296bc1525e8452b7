/*
 * Builds the scenes of the king dog adoption, and of the activity pages around it, that a tour can
 * stop at. Each stop starts a game of its own and drives it as a player would, with notifications
 * and taps. Most stops go through `enter`, which prepares the player and opens the adoption page;
 * `activity/list` starts from the plain game instead. A stop ends by advancing the game by a fixed
 * time after its last action, so the order of request, tap, wait and advance decides what is on
 * the screen.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { useTestPayment } from '#market/testPayment/testPayment';
import { sdkPlatform } from '#platform/sdkPlatform';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import { findView } from '#scene/view/openView';
import type { PlayerState } from '#server/State';
import { giveDogs } from '#testing/giveDogs';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { ActivityControlView } from '../framework/bar/ActivityControlView';
import { ActivityEntryView } from '../framework/list/ActivityEntryView';
import { ActivityRankView } from '../framework/ranks/ActivityRankView';
import { ActivityPopFlashSaleView } from '../framework/shop/ActivityPopFlashSaleView';
import { ActivityShopView } from '../framework/shop/ActivityShopView';
import { KingDogAdoptView } from './KingDogAdoptView';
import { KingDogTasksView } from './KingDogTasksView';

const ID = 'king_dog_adopt';

/**
 * The given state is spread last and only one level deep, so a `bag` in it would replace the eight
 * tickets, not add to them.
 */
async function enter(state: Partial<PlayerState> = {}): Promise<TourGame> {
  const bag = { [T.KING_DOG_TICKET]: 8 };
  const game = await tourGame({ star: 220, bag, ...state });
  // Added once the game exists, because the tasks count wheels from the beginning of the day and
  // not the player's total.
  game.player.wheels += 21;
  // These requests go out before the page is opened, so that its first query already finds the
  // gift offered and one draw made.
  game.ask('king_dog_adopt/show_daily_first_charge', {});
  game.ask('king_dog_adopt/draw_lottery_king_dog', {});
  game.ask('little_activity/activity_user_info', { activity_id: ID, need_cancel_red: 0 });
  notify('SHOW_LITTLE_ACTIVITY_VIEW', ID);
  await game.opened(KingDogAdoptView);
  await game.advance(1000);
  return game;
}

/** Opens what a button of the bar leads to. */
async function openFromBar<V extends BaseUIView>(
  button: 'btnRank' | 'btnDescription',
  Page?: PageClass<V>,
): Promise<void> {
  const game = await enter();
  // The bar is on the screen only once `enter` has opened the adoption, hence the assertion.
  tap(findView(ActivityControlView)![button]);
  if (Page) await game.opened(Page);
  await game.advance(1000);
}

export default {
  'activity/list': async () => {
    const game = await tourGame({ star: 220 });
    giveDogs(game, { type: '1001', evaluate: 8 });
    await game.advance(1000);
    notify('SHOW_LITTLE_ACTIVITY_ENTRY');
    await game.opened(ActivityEntryView);
    await game.advance(500);
  },
  'activity/adoption': async () => {
    await enter();
  },
  'activity/adoption/won': async () => {
    // `enter` makes a draw itself, so the tap below makes the second one after the 38 set here.
    const game = await enter({ adoption: { level: 4, draws: 38, successes: 1, gift_day: 0 } });
    tap(findView(KingDogAdoptView)!.btnAdopt);
    await game.advance(6000);
  },
  'activity/adoption/full': async () => {
    const game = await enter();
    // Six dogs of the champions' kind, given while the page is already open; the game advances
    // before the tap so that they have arrived by then.
    giveDogs(game, ...Array.from({ length: 6 }, () => ({ type: '1005', evaluate: 8 })));
    await game.advance(1000);
    tap(findView(KingDogAdoptView)!.btnAdopt);
    await game.advance(1000);
  },
  'activity/adoption/champion': async () => {
    await enter({ adoption: { level: 4, draws: 12, successes: 0, gift_day: 0 } });
  },
  'activity/adoption/tasks': async () => {
    const game = await enter();
    tap(findView(KingDogAdoptView)!.btnTask);
    await game.opened(KingDogTasksView);
    await game.advance(1000);
  },
  'activity/ranks': () => openFromBar('btnRank', ActivityRankView),
  'activity/rules': () => openFromBar('btnDescription'),
  'activity/shop': async () => {
    const game = await enter();
    // The test payment has to be in place before the shop opens.
    useTestPayment(sdkPlatform()!);
    notify('SHOW_LITTLE_ACTIVITY_SHOP', ID);
    await game.opened(ActivityShopView);
    await game.advance(500);
  },
  'activity/sale': async () => {
    const game = await enter();
    notify('SHOW_LITTLE_ACTIVITY_POP_SALE', { activity_id: ID, goodsId: 502002 });
    await game.opened(ActivityPopFlashSaleView);
    await game.advance(500);
  },
} satisfies TourStops;
