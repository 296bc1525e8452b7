import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { YARD_COOLING_DOWN, YARD_WORTH_GAP } from '#config/TextId';
import { VisitRecordType } from '#dogs/visits/enums';
import { isWin } from '#dogs/visits/rules';
import type { StealResult } from '#dogs/visits/wire';
import type { Actor } from '#server/Feature';
import { amountOf, give, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { nowOf, takeFrom } from '../bank/stores';
import { addRecord } from './records';
import { isCoolingDown, isFairMatch, stealState } from './yards';

/** The odds of the first spin, the second, and all later ones. */
const ODDS = [0.5, 0.7, 0.9];
/** What a theft takes of each store. */
const SHARE = 0.05;
const CONSOLATION = [{ type: T.COIN, amount: 100 }];

/** One spin of the wheel. An alarm bell stops the first, and is used up by that. */
export function steal(thief: Actor, owner: Actor): StealResult {
  const { server, player } = thief;
  const owner_id = owner.player.user_id;
  if (player.outings.open_try?.owner_id !== owner_id) endTry(thief);
  if (isCoolingDown(thief, owner_id)) throw new Refused(textReason(YARD_COOLING_DOWN));
  if (!isFairMatch(player, owner.player)) throw new Refused(textReason(YARD_WORTH_GAP));

  const spins = player.outings.open_try?.spins ?? 0;
  const spin = { threshold: ODDS[spins] ?? ODDS.at(-1)!, random_result: server.random.next() };
  const isBlocked = spins === 0 && amountOf(server, owner.player, T.ALARM_BELL) > 0;
  player.outings.open_try = { owner_id, spins: spins + 1, time: nowOf(thief) };
  const outcome = isBlocked ? ringBell(thief, owner) : isWin(spin) ? takeLoot(thief, owner) : undefined;
  if (outcome) endTry(thief);
  return {
    ...spin,
    is_alarm_bell_blocked: Number(isBlocked),
    reward_list: [],
    ...outcome,
    ...stealState(player, owner.player),
  };
}

/**
 * Ends the open attempt, if any. Its cooldown runs from the last spin, since a player who has walked away may not come back
 * for days.
 */
export function endTry(thief: Actor): void {
  const { outings } = thief.player;
  if (!outings.open_try) return;
  const { owner_id, time } = outings.open_try;
  const running = outings.thefts.filter((theft) => isCoolingDown(thief, theft.owner_id));
  outings.thefts = [...running, { owner_id, time }];
  outings.open_try = null;
}

function ringBell(thief: Actor, owner: Actor): Partial<StealResult> {
  pay(owner.server, owner.player, [{ type: T.ALARM_BELL, amount: 1 }]);
  addRecord(thief, owner.player, VisitRecordType.AlarmBellBlocked);
  return { reward_list: give(thief.server, thief.player, CONSOLATION) };
}

function takeLoot(thief: Actor, owner: Actor): Partial<StealResult> {
  const [coins, food] = [takeFrom(owner, 'ALL_COIN', SHARE), takeFrom(owner, 'ALL_DOGFOOD', SHARE)];
  const loot = [coins.item, food.item].filter(({ amount }) => amount > 0);
  if (loot.length > 0) addRecord(thief, owner.player, VisitRecordType.Stolen, loot);
  return {
    reward_list: give(thief.server, thief.player, loot),
    reduce_idle_time_dict: { ALL_COIN: coins.seconds, ALL_DOGFOOD: food.seconds },
  };
}
