/*
 * Lets a player send another one a red bag in two steps. Using the item stores and returns the
 * candidates; the `social/share_gift` request then names one of them. `spendOn` ties the steps
 * together, and it runs before any coins move, so a refused choice changes no balance.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { RED_BAG_SENT } from '#config/TextId';
import type { Feature } from '#server/Feature';
import { sendRedBag } from '#server/home/events/redBags';
import { heldBuffs } from '#server/player/buffs';
import { give } from '#server/player/inventory';
import { textReason } from '#server/refusals';
import { postSystemMessage } from '#server/social/messages/post';
import { MsgType } from '#social/model/enums';
import { countDeed, offerTargets, spendOn } from './targets';

/** A red bag for another player. It waits in their home; the giver gets coins at once, more with a leaderboard perk. */
export const gift: Feature = {
  itemUses: {
    [T.GIFT_ITEM]: (session) => {
      const { suggested, ...lists } = offerTargets(session, T.GIFT_ITEM, 'gifts');
      return { isKept: true, share_list: suggested, ...lists };
    },
  },

  handlers: {
    'social/share_gift': ({ player_id }, session) => {
      const { server, player } = session;
      const target = spendOn(session, T.GIFT_ITEM, player_id);
      const { GIFT_GOLD, GIFT_OTHER_GOLD: other_gold, GIFT_PERK_PERCENT } = server.table('rotary/event_args');
      // The best perk counts, not the sum of them. The leading 0 covers a player without buffs,
      // for whom `Math.max` would otherwise return -Infinity. A base of 1001 with a bonus of 25
      // would give floor(1251.25) = 1251.
      const bonus = Math.max(
        0,
        ...heldBuffs(server, player).map(({ sub_id }) => GIFT_PERK_PERCENT[sub_id] ?? 0),
      );
      const self_gold = Math.floor((GIFT_GOLD * (100 + bonus)) / 100);
      give(server, player, [{ type: T.COIN, amount: self_gold }]);
      sendRedBag(session, target, other_gold);
      countDeed(player, target, 'gifts');
      postSystemMessage(session, target, {
        type: MsgType.share_redpack,
        msg: textReason(RED_BAG_SENT, { val0: other_gold }),
      });
      return { self_gold, other_gold };
    },
  },
};
