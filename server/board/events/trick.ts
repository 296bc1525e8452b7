/*
 * Lets a player trick another one, with one blow for the plain item and two for the super item.
 * Using either item lists the candidates through `offer`, and the matching request runs
 * `playTrick`, which settles shields, furniture and coins in that order and tells the victim. The
 * super request also adds a skipped level and a further reward.
 */
import type { Damage } from '#board/requests/eventWire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { COINS_TAKEN, FURNITURE_DAMAGED, SHIELD_TAKEN } from '#config/TextId';
import type { Actor, Feature } from '#server/Feature';
import { damageFurniture } from '#server/home/building/damage';
import { give, pay } from '#server/player/inventory';
import { textReason } from '#server/refusals';
import { postSystemMessage } from '#server/social/messages/post';
import { MsgType } from '#social/model/enums';
import { countDeed, offerTargets, spendOn } from './targets';

const SUPER_REWARD = 2906;

/** Trick or treat at another player's home. A super trick counts twice, and skips a level of the level board. */
export const trick: Feature = {
  neighbours: {
    shields: ({ server, player }) => {
      player.shield_cnt = server.random.int(0, 3);
    },
  },

  itemUses: {
    [T.DAMAGE_ITEM]: (session) => offer(session, T.DAMAGE_ITEM),

    // The super trick is named after the player with the most stars.
    [T.SUPER_DAMAGE_ITEM]: (session) => {
      // The comparison is strict, so among players with equal stars the first in the list wins.
      const best = [...session.server.state.allPlayers()].reduce((a, b) => (b.star > a.star ? b : a));
      const { user_id: first_rank_id, name: first_rank_name, gender, month_card_lv } = best;
      return {
        ...offer(session, T.SUPER_DAMAGE_ITEM),
        first_rank_id,
        first_rank_name,
        gender,
        month_card_lv,
      };
    },
  },

  handlers: {
    'social/damage_other': ({ player_id }, session) => playTrick(session, T.DAMAGE_ITEM, player_id, 1),

    'social/super_damage_other': ({ player_id }, session) => {
      const damage = playTrick(session, T.SUPER_DAMAGE_ITEM, player_id, 2);
      // Comes after `playTrick`, so a refused target earns no level. The skip is only noted here;
      // the next query of the level board adds it to the main level.
      session.player.levels.skipped++;
      return { ...damage, super_reward_list: give(session.server, session.player, SUPER_REWARD) };
    },
  },
};

function offer(actor: Actor, item: number) {
  const { suggested, ...lists } = offerTargets(actor, item, 'tricks');
  return { isKept: true, damage_list: suggested, ...lists } as const;
}

/** Each blow takes a shield, or else damages a piece of furniture, or else takes a few coins. */
function playTrick(actor: Actor, item: number, playerId: unknown, blows: number): Damage {
  const { server, player } = actor;
  const victim = spendOn(actor, item, playerId);
  const { TRICK_GOLD, TRICK_SHIELDED_GOLD, TRICK_LOSE_GOLD } = server.table('rotary/event_args');
  // Shields absorb blows first. With two blows against one shield, `shields` is 1 and one blow
  // goes on to the furniture.
  const shields = Math.min(blows, victim.shield_cnt);
  // Calls `damageFurniture` once for each blow that no shield stopped, and counts the calls that
  // returned something. The rest fall on the coins.
  const furniture = Array.from({ length: blows - shields }, () =>
    damageFurniture(server, victim, player),
  ).filter(Boolean).length;
  // Capped by what the victim holds, so the payment below can't ask for more coins than there are.
  const lost = Math.min(victim.coin, (blows - shields - furniture) * TRICK_LOSE_GOLD);
  // The winnings don't depend on the loss: a blow past the shields earns `TRICK_GOLD` even if the
  // victim has no coins. Two blows against one shield earn `TRICK_SHIELDED_GOLD` + `TRICK_GOLD`.
  const won = shields * TRICK_SHIELDED_GOLD + (blows - shields) * TRICK_GOLD;
  // Shields are paid as the item `T.SUGAR`. This has to come before the reply, which reads
  // `shield_cnt` as what is left.
  pay(server, victim, [
    { type: T.SUGAR, amount: shields },
    { type: T.COIN, amount: lost },
  ]);
  give(server, player, [{ type: T.COIN, amount: won }]);
  countDeed(player, victim, 'tricks');
  postSystemMessage(actor, victim, noticeOf(furniture, lost));
  return {
    damage_furnish_cnt: furniture,
    damage_get_gold: won,
    damage_lose_gold: lost,
    damage_lose_sugar: shields,
    left_sugar_cnt: victim.shield_cnt,
  };
}

/** The message that tells the victim of the worst blow. */
function noticeOf(furniture: number, coins: number) {
  // The order is the ranking: after a super trick that took a shield and broke furniture, only the
  // furniture is reported.
  if (furniture > 0) return { type: MsgType.damage_furniture, msg: textReason(FURNITURE_DAMAGED) };
  if (coins > 0) return { type: MsgType.damage_money, msg: textReason(COINS_TAKEN, { val0: coins }) };
  return { type: MsgType.damege_sugar, msg: textReason(SHIELD_TAKEN) };
}
