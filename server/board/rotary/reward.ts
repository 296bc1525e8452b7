import { KnifeHitType } from '#board/turn/enums';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { constant } from '#server/constant';
import type { GameServer } from '#server/GameServer';
import { propValue } from '#server/player/buffs';
import { rewardItems } from '#server/player/inventory';
import { afterSkills } from '#server/player/skills';
import type { PlayerState } from '#server/State';
import type { DealtBox } from './deal';
import { crownsOf, takenBy } from './hits';

/** What a crown brings, on a wheel for one strength and on one for two. */
const CROWN_REWARD = 201;
const CROWN_REWARD_DOUBLE = 203;
const WHOLE = 10_000;

/**
 * What a finished wheel brings: the coins of its crowns, as the client has shown them, and some more for every knife that
 * hit. A wheel without a crown left gives back the strength that it has cost.
 */
export function rewardOf(server: GameServer, player: PlayerState, box: DealtBox): ItemAmount[] {
  const crowns = takenBy(box.knife_list).length * coinsPerCrown(server, player, box);
  const coins = { type: T.COIN, amount: Math.floor(crowns + coinsForKnives(server, player, box)) };
  return isCleared(server, box) ? [coins, { type: T.STRENGTH, amount: box.use_tili }] : [coins];
}

export function isCleared(server: GameServer, box: DealtBox): boolean {
  return takenBy(box.knife_list).length === crownsOf(server, box).length;
}

function coinsPerCrown(server: GameServer, player: PlayerState, { use_tili }: DealtBox): number {
  const [reward] = rewardItems(server, use_tili === 2 ? CROWN_REWARD_DOUBLE : CROWN_REWARD);
  const coins = grown(server, player, reward?.amount ?? 0);
  const gain = Math.floor((coins * propValue(server, player, 'rotary_crown_gain')) / 100);
  return coins + (coins * cardPercent(server, player)) / 100 + gain;
}

/** The more knives have hit, the more each of them brings. */
function coinsForKnives(server: GameServer, player: PlayerState, { knife_list, use_tili }: DealtBox): number {
  const coins = constant(server, use_tili === 2 ? 'GOLD_FUNDERMENTAL_DOUBLE' : 'GOLD_FUNDERMENTAL', []);
  const hits = knife_list.filter(({ hit_type }) => hit_type !== KnifeHitType.KNIFE).length;
  return grown(server, player, coins[Math.min(Math.max(hits, 1), coins.length) - 1] ?? 0);
}

/** With what the player's stars and skills add. */
function grown(server: GameServer, player: PlayerState, coins: number): number {
  const isOn = (server.table('buff/buff').star_buff?.iInit ?? 0) > 0;
  const reached = Object.entries(server.table('buff/star_buff')).findLast(
    ([stars]) => Number(stars) <= player.star,
  );
  const percent = isOn ? (reached?.[1]?.iPercent ?? 0) : 0;
  const withStars = Math.floor((coins * (100 + percent)) / 100);
  return Math.floor((withStars * afterSkills(server, player, 'ROTARY_CROWN_BUFF', WHOLE)) / WHOLE);
}

/** What the monthly card adds, in percent. */
function cardPercent(server: GameServer, player: PlayerState): number {
  if (player.vip_end_time <= server.time.now() / 1000) return 0;
  return server.table('buff/vip_crown_gold')[player.month_card_lv]?.iPercent ?? 0;
}
