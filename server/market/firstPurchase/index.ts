/*
 * Offers one gift a month for paying. The `paid` hook records the month of a payment, the reward
 * handler copies it to `claimed`, and `stateOf` derives the state by comparing both with the
 * current month, so a new month needs no reset.
 */
import { BOUGHT_OR_ORDERED } from '#config/TextId';
import type { FirstPurchaseInfo } from '#market/wire';
import type { Actor, Feature } from '#server/Feature';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { monthOf } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    /** The last months in which the player paid, and claimed the gift for it. */
    first_purchase: { paid: number; claimed: number };
  }
}

const REWARD = 20_090;
const [CLOSED, OFFERED, CLAIMABLE, CLAIMED] = [0, 1, 2, 3];

/** A gift for the first payment of each month, while its switch is on. */
export const firstPurchase: Feature = {
  newPlayer: () => ({ first_purchase: { paid: 0, claimed: 0 } }),

  paid: (payer) => {
    const { server, player } = payer;
    const month = monthOf(server.time.now());
    if (player.first_purchase.paid === month) return;
    // Stored before `stateOf` runs, because that reads it. It is stored even while the switch is
    // off, so switching it on later in the same month makes the gift claimable.
    player.first_purchase.paid = month;
    if (stateOf(payer) === CLAIMABLE)
      server.push(player.user_id, 'market/month_first_purchase', infoOf(payer));
  },

  handlers: {
    'market/query_month_first_purchase_info': (_, session) => infoOf(session),
    'market/query_month_first_purchase_reward': (_, session) => {
      const { server, player } = session;
      if (stateOf(session) !== CLAIMABLE) throw new Refused(textReason(BOUGHT_OR_ORDERED));
      player.first_purchase.claimed = player.first_purchase.paid;
      return { reward_list: [give(server, player, REWARD)] };
    },
  },
};

function stateOf({ server, player }: Actor): number {
  if (!server.table('module_switch/switch_info_simple').FIRST_PURCHASE_PACKAGE_OPEN) return CLOSED;
  const month = monthOf(server.time.now());
  // Checked before `paid`, since both fields hold this month after a claim. A gift paid for but
  // left unclaimed lapses: next month neither field matches, and the state is `OFFERED` again.
  if (player.first_purchase.claimed === month) return CLAIMED;
  return player.first_purchase.paid === month ? CLAIMABLE : OFFERED;
}

const infoOf = (actor: Actor): FirstPurchaseInfo => ({
  reward_info: [{ state: stateOf(actor) }],
  pack_id_str: String(REWARD),
});
