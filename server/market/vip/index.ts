import { BOUGHT_OR_ORDERED } from '#config/TextId';
import { BREED_VIP_ID, SMALL_VIP_ID, VIP_GOODS_ID } from '#market/enums';
import { constant } from '#server/constant';
import type { Feature } from '#server/Feature';
import { regenerate } from '#server/player/strength';
import { Refused, textReason } from '#server/refusals';
import { DAY, toSeconds } from '#server/time/days';
import type { Seller } from '../goods/Seller';

const MONTH_DAYS = 30;
const AD_FREE_DAYS = 7;
const HIGHEST_LEVEL = 3;

/** A card that adds days to one of the player's end times. */
function card(
  goodsId: number,
  end: 'vip_end_time' | 'breed_vip_end_time' | 'ad_free_end_time',
  days: number,
): Seller {
  return {
    sells: (id) => id === goodsId,
    limit: 0,
    deliver({ server, player }) {
      player[end] = Math.max(player[end], toSeconds(server.time.now())) + toSeconds(days * DAY);
      return [];
    },
  };
}

const month = card(VIP_GOODS_ID, 'vip_end_time', MONTH_DAYS);

/** The monthly card rises a level each time it is renewed before it ends. */
const monthlyCard: Seller = {
  ...month,
  check({ server, player }) {
    const daysLeft = (player.vip_end_time * 1000 - server.time.now()) / DAY;
    if (daysLeft > constant(server, 'VIP_BUY_MAX_REMAIN_DAYS', daysLeft))
      throw new Refused(textReason(BOUGHT_OR_ORDERED));
  },
  deliver(purchase) {
    const { server, player } = purchase;
    // The strength of the time before is earned at the old rate.
    regenerate(server, player);
    const level = player.vip_end_time * 1000 > server.time.now() ? player.month_card_lv : 0;
    player.month_card_lv = Math.min(level + 1, HIGHEST_LEVEL);
    return month.deliver!(purchase);
  },
};

export const vip: Feature = {
  newPlayer: () => ({ ad_free_end_time: 0 }),
  sellers: [
    monthlyCard,
    card(BREED_VIP_ID, 'breed_vip_end_time', MONTH_DAYS),
    card(SMALL_VIP_ID, 'ad_free_end_time', AD_FREE_DAYS),
  ],
};
