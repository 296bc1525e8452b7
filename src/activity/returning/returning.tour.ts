/*
 * Brings a tour game to four stops of this feature: the greeting, the recharge tasks, the gift and
 * the sweeping of a home. A stop prepares the server's state, has the client load it, opens the
 * page or starts the effect, and then lets time pass so that the picture can settle.
 */
import { notify } from '#core/GameFacade';
import { useTestPayment } from '#market/testPayment/testPayment';
import { sdkPlatform } from '#platform/sdkPlatform';
import type { PlayerState } from '#server/State';
import { dayOf } from '#server/time/days';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { tourHome } from '#tools/tour/tourHome';
import { RetRewardRecommendView } from './RetRewardRecommendView';
import { ReturnPlayerRechargeView } from './ReturnPlayerRechargeView';
import { ReturnRewardGiftView } from './ReturnRewardGiftView';

/**
 * Twelve days before 5 January 2026, which is 24 December 2025.
 */
const seen_day = dayOf(Date.UTC(2026, 0, 5)) - 12;

async function comeBack(state: Partial<PlayerState> = {}): Promise<TourGame> {
  // `state` is spread last, so a stop can override the stars or the last day seen.
  const game = await tourGame({ star: 90, seen_day, ...state });
  useTestPayment(sdkPlatform()!);
  return game;
}

export default {
  'activity/return': async () => {
    const game = await tourGame({ star: 90, seen_day }, { board: 'classic' });
    await game.opened(ReturnRewardGiftView);
    await game.advance(700);
  },
  'activity/return/recharge': async () => {
    const game = await comeBack();
    // With 12 paid and task 1 claimed before the reload, the list shows a claimed row too.
    game.player.returning.paid = 12;
    game.ask('recharge_activity/get_reward', { task_id: 1 });
    notify('GET_RETURN_PLAYER_DATA');
    notify('SHOW_PLAYER_RECHARGE_VIEW', {});
    await game.opened(ReturnPlayerRechargeView);
    // Longer than the 500 ms in which the bars fill.
    await game.advance(1500);
  },
  'activity/return/gift': async () => {
    const game = await comeBack();
    game.ask('back_flow_play/unconditional_active_back_flow_recommend_gift', {});
    // The page opens only if the manager holds a gift on offer, so the activated gift is loaded
    // first.
    notify('BACK_FLOW_RECOMMAND_GIFT_INFO');
    await game.advance(500);
    notify('SHOW_QUERY_BACK_RECOMMAND_VIEW');
    await game.opened(RetRewardRecommendView);
    await game.advance(1000);
  },
  'activity/return/sweeping': async () => {
    const game = await tourHome(1020401, { star: 12 });
    const pos_list = Object.keys(game.server!.table('home/pos_kind')).filter(
      (pos) => game.server!.table('home/pos_kind')[pos]?.iClean === 1,
    );
    // Three places are enough to show the effect.
    notify('DO_RET_REWARD_CLEAN', { pos_list: pos_list.slice(0, 3) });
    await game.advance(1200);
  },
} satisfies TourStops;
