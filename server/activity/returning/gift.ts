import { GIFT_STATE, type GiftInfo, isReturnGift } from '#activity/returning/wire';
import { NOT_FOR_SALE } from '#config/TextId';
import type { Actor, Feature } from '#server/Feature';
import { starsReached } from '#server/gates/index';
import { pendingCount } from '#server/market/goods/purchases';
import { Refused, textReason } from '#server/refusals';
import { DAY, dayOf, MINUTE, toSeconds } from '#server/time/days';
import { endOfReturn, isWelcome } from './returns';

/** An order that was begun in time can still be placed this long after the offer. */
const GRACE = MINUTE;

/** The paid gift that is recommended to a returning player, for a day at a time until they buy it. */
export const gift: Feature = {
  sellers: [
    {
      sells: isReturnGift,
      check(purchase) {
        const { returning } = purchase.player;
        const isOffered = purchase.server.time.now() < returning.gift_end + GRACE;
        const isPending = pendingCount(purchase, purchase.id) > 0;
        if (returning.gift_bought || isPending || !isOffered || returning.gift_id !== purchase.id)
          throw new Refused(textReason(NOT_FOR_SALE));
      },
      deliver({ player }) {
        player.returning.gift_bought = true;
        return undefined;
      },
    },
  ],

  handlers: {
    'back_flow_play/back_flow_recommend_gift_info': (_, session) => infoOf(session),

    // Follows a dog that has grown up: at most one new offer a day.
    'back_flow_play/active_back_flow_recommend_gift': (_, session) => {
      const { server, player } = session;
      const isNewDay = dayOf(player.returning.gift_start) !== dayOf(server.time.now());
      return isNewDay ? offer(session) : infoOf(session);
    },

    'back_flow_play/unconditional_active_back_flow_recommend_gift': (_, session) => offer(session),
  },
};

function infoOf(actor: Actor): GiftInfo {
  const { server, player } = actor;
  const { gift_id, gift_end, gift_bought } = player.returning;
  if (!isWelcome(actor) || gift_bought) throw new Refused('');
  const isOffered = server.time.now() < gift_end;
  return {
    state: isOffered ? GIFT_STATE.ON_OFFER : GIFT_STATE.WAITING,
    goods_id: isOffered ? gift_id : goodsFor(actor),
    end_time: toSeconds(gift_end),
  };
}

function offer(actor: Actor): GiftInfo {
  const now = actor.server.time.now();
  if (infoOf(actor).state === GIFT_STATE.WAITING) {
    const gift_end = Math.min(now + DAY, endOfReturn(actor));
    Object.assign(actor.player.returning, { gift_id: goodsFor(actor), gift_start: now, gift_end });
  }
  return infoOf(actor);
}

/** The gift for the player's stars. */
function goodsFor({ server, player }: Actor): number {
  const gifts = server.table('return_player/gifts');
  return (gifts.findLast(({ iMinStar }) => starsReached(player) >= iMinStar) ?? gifts[0]!).iGoodsID;
}
