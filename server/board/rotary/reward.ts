import { KnifeHitType } from '#board/turn/enums';
import { crownRewardId, knifeCoinsName, starBonusOf, withStarBonus } from '#board/turn/rules';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { constant } from '#server/constant';
import type { GameServer } from '#server/GameServer';
import { propValue } from '#server/player/buffs';
import { rewardItems } from '#server/player/inventory';
import { afterSkills } from '#server/player/skills';
import type { PlayerState } from '#server/State';
import { dayOf } from '#server/time/days';
import type { DealtBox } from './deal';
import { crownsOf, takenBy } from './hits';

const WHOLE = 10_000;
/** The strength that cleared wheels refund each day: more than anybody earns by hand. */
const MOST_REFUNDED = 1000;

/**
 * The reward of a finished wheel: the coins for its crowns, which the client has already shown, and a bonus for the knives
 * that hit. A cleared wheel also refunds its strength, up to a daily limit.
 */
export function rewardOf(server: GameServer, player: PlayerState, box: DealtBox): ItemAmount[] {
  const crowns = takenBy(box.knife_list).length * coinsPerCrown(server, player, box);
  const coins = { type: T.COIN, amount: Math.floor(crowns + coinsForKnives(server, player, box)) };
  return isCleared(server, box) ? [coins, ...refund(server, player, box.use_tili)] : [coins];
}

function refund(server: GameServer, { refunded }: PlayerState, strength: number): ItemAmount[] {
  const day = dayOf(server.time.now());
  if (refunded.day !== day) Object.assign(refunded, { day, strength: 0 });
  const amount = Math.min(strength, MOST_REFUNDED - refunded.strength);
  refunded.strength += amount;
  return amount > 0 ? [{ type: T.STRENGTH, amount }] : [];
}

export function isCleared(server: GameServer, box: DealtBox): boolean {
  return takenBy(box.knife_list).length === crownsOf(server, box).length;
}

function coinsPerCrown(server: GameServer, player: PlayerState, { use_tili }: DealtBox): number {
  const [reward] = rewardItems(server, crownRewardId(use_tili));
  const coins = withBonuses(server, player, reward?.amount ?? 0);
  const gain = Math.floor((coins * propValue(server, player, 'rotary_crown_gain')) / 100);
  return coins + (coins * cardPercent(server, player)) / 100 + gain;
}

/** The bonus per knife grows with the number of hits. */
function coinsForKnives(server: GameServer, player: PlayerState, { knife_list, use_tili }: DealtBox): number {
  const coins = constant(server, knifeCoinsName(use_tili), []);
  const hits = knife_list.filter(({ hit_type }) => hit_type !== KnifeHitType.KNIFE).length;
  return withBonuses(server, player, coins[Math.min(Math.max(hits, 1), coins.length) - 1] ?? 0);
}

/** Adds the player's star and skill bonuses. */
function withBonuses(server: GameServer, player: PlayerState, coins: number): number {
  const percent = starBonusOf(server.table('buff/star_buff'), player.star);
  const withStars = withStarBonus(coins, percent, server.table('buff/buff'));
  return Math.floor((withStars * afterSkills(server, player, 'ROTARY_CROWN_BUFF', WHOLE)) / WHOLE);
}

/** The monthly card's bonus, in percent. */
function cardPercent(server: GameServer, player: PlayerState): number {
  if (player.vip_end_time <= server.time.now() / 1000) return 0;
  return server.table('buff/vip_crown_gold')[player.month_card_lv]?.iPercent ?? 0;
}
