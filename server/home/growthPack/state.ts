/*
 * Keeps the growth packs' state for each player and derives from it what the handlers and the
 * seller share. `restock` ties the weekly counts to a week number, `soldThisWeek` and `isSoldOut`
 * add them up, and `diaryData` turns the state into the client's form. The sums are right for the
 * current week only once `restock` has run in it.
 */
import {
  GIFTPACK_VERSION,
  GrowthGiftpackPurchaseState,
  PACK_TYPES,
  type PackHistory,
} from '#home/growthDiary/rules';
import type { DiaryData } from '#home/growthDiary/wire';
import type { Actor } from '#server/Feature';
import { starsReached } from '#server/gates/index';
import { startOfWeek, toSeconds, weekOf } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    growth_pack: GrowthPackState;
  }
}

interface GrowthPackState {
  /** The week that the packs' `sold_counts` belong to. */
  week: number;
  /**
   * Grows over all weeks, as `restock` leaves it alone.
   */
  total_sold_counts: number;
  /**
   * 1 until the client turns the tips off, then 0.
   */
  show_tips: number;
  /** The last day on which the diary opened by itself. */
  popped_day: number;
  /**
   * One entry for each of `PACK_TYPES`, in the same order, as the packs are looked up by position.
   */
  sign_in_history: PackHistory[];
}

export const newGrowthPack = (): GrowthPackState => ({
  week: 0,
  total_sold_counts: 0,
  show_tips: 1,
  popped_day: 0,
  sign_in_history: PACK_TYPES.map(() => ({
    purchase_state: GrowthGiftpackPurchaseState.NotPurchased,
    sold_counts: 0,
    sign_in_counts: 0,
    next_valid_timestamp: 0,
  })),
});

/** Restocks the packs each week. Sign-in days that are still running go on. */
export function restock({ server, player: { growth_pack: state } }: Actor): void {
  // Compares weeks instead of counting them, so several missed weeks take one reset. Only
  // `sold_counts` is cleared, because paid sign-in days outlast the week.
  const week = weekOf(server.time.now());
  if (state.week === week) return;
  state.week = week;
  for (const history of state.sign_in_history) history.sold_counts = 0;
}

export const soldThisWeek = ({ player }: Actor): number =>
  player.growth_pack.sign_in_history.reduce((sum, { sold_counts }) => sum + sold_counts, 0);

export const isSoldOut = (actor: Actor): boolean =>
  soldThisWeek(actor) >= actor.server.table('growth_diary/args').GIFT_SOLDOUT_COUNT;

export function diaryData(actor: Actor): DiaryData {
  const { week, total_sold_counts, show_tips, sign_in_history } = actor.player.growth_pack;
  // Taken from the week of the stock, not from the clock, and sent in seconds.
  const next_refresh_timestamp = toSeconds(startOfWeek(week + 1));
  const record = {
    star: starsReached(actor.player),
    sold_counts: soldThisWeek(actor),
    total_sold_counts,
    show_tips,
    next_refresh_timestamp,
    sign_in_history,
  };
  return { growth_giftpack: { [GIFTPACK_VERSION]: record } };
}
