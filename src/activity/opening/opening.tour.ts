/*
 * Brings the game to the states of the opening events that the tour stops at, one for each key.
 * `open` prepares a player with dogs and some progress, moves the clock if asked, and shows the
 * page on the wanted tab; a stop then changes the state or taps further where its view needs it.
 * Each stop starts a game of its own, so their order doesn't matter.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { useTestPayment } from '#market/testPayment/testPayment';
import { sdkPlatform } from '#platform/sdkPlatform';
import { findView } from '#scene/view/openView';
import type { PlayerState } from '#server/State';
import { DAY } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { FundOfferView } from './FundOfferView';
import { OpenServerView } from './OpenServerView';
import type { TabKey } from './tabs';

/**
 * The grades run 5, 6, 7, 5, 6. Two dogs share the type 1001, which the stop for the prize relies
 * on.
 */
const DOGS = ['1001', '1001', '1002', '1003', '1004'].map((type, i) => ({ type, evaluate: 5 + (i % 3) }));

async function open(show_tab: TabKey, state: Partial<PlayerState> = {}, days = 0): Promise<TourGame> {
  const game = await tourGame({ star: 92, diamond_cnt: 500, ...state });
  useTestPayment(sdkPlatform()!);
  giveDogs(game, ...DOGS);
  if (days > 0) game.skip(days * DAY);
  // Has to follow the skipped days, which may bring prizes: a waiting dog would put its question
  // over the page.
  game.player.opening_prizes = { pet_breed: [], title_contention: [] };
  game.player.levels.main += 16;
  notify('QUERY_OPEN_SERVER_DATA', { show_tab });
  await game.opened(OpenServerView);
  await game.advance(1500);
  return game;
}

export default {
  'activity/opening/dogs': async () => {
    await open('pet_breed');
  },
  'activity/opening/prize': async () => {
    const game = await open('pet_breed');
    // Together with the two from `DOGS`, these make four of one type. The kind is then full, so
    // the prize raises the question.
    giveDogs(game, ...[6, 7].map((evaluate) => ({ type: '1001', evaluate })));
    game.player.opening_prizes.pet_breed = [{ type: 50101, amount: 1 }];
    // The page is already open and knows nothing of the prize, so it is closed and requested
    // again.
    findView(OpenServerView)!.destroy();
    notify('QUERY_OPEN_SERVER_DATA', { show_tab: 'pet_breed' });
    await game.opened(OpenServerView);
    await game.advance(1500);
  },
  'activity/opening/show': async () => {
    await open('title_contention', {}, 8);
  },
  'activity/opening/show/locked': async () => {
    const game = await open('title_contention', {}, 14);
    // Which week has a locked breed depends on the rotation, so the loop goes on until the page
    // reports one.
    while (findView(OpenServerView)!.data.title_contention!.is_unlocked) {
      game.skip(7 * DAY);
      await game.advance(3000);
    }
  },
  'activity/opening/packs': async () => {
    // One package already counts towards the extra reward, so the bar isn't empty.
    await open('super_shop', { super_shop: { counter: 1, index: 0, shown_day: 0 } });
  },
  'activity/opening/boost': async () => {
    await open('fast_promotion', { promotion_gifts: [1, 4] });
  },
  'activity/opening/fund': async () => {
    await open('growth_fund', { funds: { growth_fund: [0] } });
  },
  'activity/opening/fund/clothes': async () => {
    await open('clothes_fund');
  },
  'activity/opening/offer': async () => {
    const game = await open('clothes_fund');
    tap(findView(OpenServerView)!.btnFund);
    await game.opened(FundOfferView);
    await game.advance(500);
  },
  'activity/opening/pass': async () => {
    await open('crown_battle_cash');
  },
  'activity/opening/pass/offer': async () => {
    const game = await open('crown_battle_cash');
    tap(findView(OpenServerView)!.btnPass);
    await game.opened(FundOfferView);
    await game.advance(500);
  },
} satisfies TourStops;
