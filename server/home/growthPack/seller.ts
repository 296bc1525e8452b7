/*
 * Sells the packs whose goods id stands in the growth table. `check` applies the limits, and
 * `deliver` moves the pack's history to a fresh run of sign-in days, tells the client and returns
 * what was given. The counts that it raises are the ones that `check` reads at the next purchase
 * and that `restock` clears.
 */
import { PACK_SOLD_OUT } from '#config/TextId';
import { extraRewardId, PACK_TYPES, GrowthGiftpackPurchaseState as State } from '#home/growthDiary/rules';
import type { GameServer } from '#server/GameServer';
import { starsReached } from '#server/gates/index';
import type { Seller } from '#server/market/goods/Seller';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { pushOrKeep } from '#server/streams/pushOrKeep';
import { diaryData, isSoldOut } from './state';

/**
 * Table rows and `sign_in_history` are both read by this one number, so a pack's type has to equal
 * its position in `PACK_TYPES`.
 */
const rowOf = (server: GameServer, type: number) => server.table('growth_diary/newgrowth_base')[type]!;
/**
 * Gives -1 for goods that are no growth pack, which `sells` turns into false.
 */
const typeOf = (server: GameServer, id: number): number =>
  PACK_TYPES.findIndex((type) => rowOf(server, type).iGoodsID === id);

/** Sells the growth packs: each purchase brings an extra reward and starts the pack's sign-in days. */
export const packSeller: Seller = {
  sells: (id, server) => typeOf(server, id) >= 0,

  check: (purchase) => {
    const { server, player, id } = purchase;
    const type = typeOf(server, id);
    // Two limits hold: `iTime` for this pack, and `isSoldOut` for all packs together.
    const isUsedUp = player.growth_pack.sign_in_history[type]!.sold_counts >= rowOf(server, type).iTime;
    if (isUsedUp || isSoldOut(purchase)) throw new Refused(textReason(PACK_SOLD_OUT));
  },

  deliver: (purchase) => {
    const { server, player, id } = purchase;
    const { growth_pack: state } = player;
    const type = typeOf(server, id);
    const history = state.sign_in_history[type]!;
    // Chosen before the counter goes up, so it depends on the purchases before this one.
    const extra = extraRewardId(server.table('growth_diary/newgrowth_add'), {
      star: starsReached(player),
      total_sold_counts: state.total_sold_counts,
    });
    // The days start again, so those that an earlier purchase has left are paid now.
    const daysLeft =
      history.purchase_state === State.Purchased
        ? rowOf(server, type).arrSignIn.slice(history.sign_in_counts)
        : [];
    // Has to follow `daysLeft`, which reads the old count: with 3 of 7 days signed in, `slice(3)`
    // pays the other 4 before the count returns to 0.
    Object.assign(history, {
      purchase_state: State.Purchased,
      sold_counts: history.sold_counts + 1,
      sign_in_counts: 0,
      next_valid_timestamp: 0,
    });
    state.total_sold_counts++;
    // Comes after the counts have changed, so that the pushed data includes this purchase.
    pushOrKeep(server, player, 'growth_diary/update_data', { client_data: diaryData(purchase) });
    return [...(extra ? [extra] : []), ...daysLeft].flatMap((rewardId) => give(server, player, rewardId));
  },
};
