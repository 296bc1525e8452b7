import { COIN_GIFT_REWARD, CoinClaim, coinMultiplier, freeThousandGold } from '#board/events/rules';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { UsedItem } from '#player/requests/items';
import { whole } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import { starsReached } from '#server/gates/index';
import { amountOf, requireItems, rewardItems } from '#server/player/inventory';
import type { ItemHandler } from '#server/player/items';

const isRaised = ({ int_args }: UsedItem) => int_args?.[0] === CoinClaim.RAISED;

/** Taking the base amount counts as a refusal, which raises the next offer. */
const claimCoins: ItemHandler = (session, item) => {
  const { server, player } = session;
  // Claiming in parts would multiply the refusals and the chances of the gift.
  whole(item.amount, amountOf(server, player, item.type));
  const times = isRaised(item)
    ? Math.max(1, coinMultiplier(server.table('ad/award'), player.refuse_ad_cnt))
    : 1;
  player.refuse_ad_cnt = isRaised(item) ? 0 : player.refuse_ad_cnt + 1;
  const gift = isRaised(item) && winsGift(session) ? rewardItems(server, COIN_GIFT_REWARD) : [];
  return { reward: [{ type: T.COIN, amount: item.amount * times }, ...gift] };
};

/** Coins that an ad, a share or a purchase multiplies. */
export const coins: Feature = {
  itemUses: {
    [T.AD_COIN]: claimCoins,
    [T.SHARE_COIN]: claimCoins,

    [T.THOUSAND_COIN]: ({ server }, item) => {
      const amount = item.amount * freeThousandGold(constant(server, 'THOUSANDS_COINS_NUMBER', 0));
      return { reward: [{ type: T.COIN, amount }] };
    },
  },

  sellers: [
    {
      sells: (id, server) => id === constant(server, 'THOUSAND_GOLD_ID', 0),
      check: ({ server, player }) => requireItems(server, player, [{ type: T.THOUSAND_COIN, amount: 1 }]),
      deliver: ({ player }) => void delete player.bag[T.THOUSAND_COIN],
    },
  ],
};

function winsGift({ server, player }: Actor): boolean {
  const stars = constant(server, '100_TIMES_GIFT_UPGRADE_STAR', Number.POSITIVE_INFINITY);
  return (
    starsReached(player) >= stars && server.random.chance(server.table('rotary/event_args').COIN_GIFT_CHANCE)
  );
}
