/*
 * Sends the player's choice in an event, such as whom to trick or which name to guess, and reports
 * the outcome as a notification. The exported functions pass their item type, request name and
 * arguments to spend, which syncs the item and then runs the caller's callback. That callback gets
 * no result when the request fails, so listeners hear of the outcome either way and the event can
 * end.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { ArgsOf, ReplyOf, RequestName } from '#net/Requests';
import type { Damage, GuessResult } from './eventWire';
import { turnRequest } from './turnRequest';

declare module '#core/Notifications' {
  interface Notifications {
    // The result of the player's choice. On failure nothing changed, and the event ends.
    SHARE_GIFT_RETURN: { success: boolean; selfGold: number; otherGold: number };
    DAMAGE_OTHER_RETURN: DamageDone;
    SUPER_DAMAGE_OTHER_RETURN: DamageDone & { super_reward_list: readonly ItemAmount[] };
    /** Undefined if the guess failed. */
    GUESS_NAME_RETURN: GuessResult | undefined;
  }
}

export interface DamageDone {
  success: boolean;
  damageFurnitCount: number;
  getGold: number;
  loseGold: number;
  loseSugar: number;
  leftSugar: number;
}

export function sendReqShareGift(player_id: string): void {
  spend(T.GIFT_ITEM, 'social/share_gift', { player_id }, (gift) =>
    notify('SHARE_GIFT_RETURN', {
      success: gift !== undefined,
      selfGold: gift?.self_gold ?? 0,
      otherGold: gift?.other_gold ?? 0,
    }),
  );
}

export function sendReqDamageOther(player_id: string): void {
  spend(T.DAMAGE_ITEM, 'social/damage_other', { player_id }, (damage) =>
    notify('DAMAGE_OTHER_RETURN', doneBy(damage)),
  );
}

export function sendReqSuperDamageOther(player_id: string): void {
  spend(T.SUPER_DAMAGE_ITEM, 'social/super_damage_other', { player_id }, (damage) =>
    notify('SUPER_DAMAGE_OTHER_RETURN', {
      ...doneBy(damage),
      super_reward_list: damage?.super_reward_list ?? [],
    }),
  );
}

export function sendReqChooseDog(guess: { player_id: string; dog_name: string }): void {
  spend(T.GUESS_ITEM, 'social/guess_dog', guess, (result) => notify('GUESS_NAME_RETURN', result));
}

/** Sends the choice for which an event item is spent. `report` gets the result, or nothing if the request failed. */
function spend<N extends RequestName>(
  item: number,
  name: N,
  choice: ArgsOf<N>,
  report: (result?: ReplyOf<N>) => void,
): void {
  // Both the reply and, through turnRequest, a refusal end up here; a refusal passes no result.
  // The item is synced first on either path, so its amount is requested anew even after a failure.
  const end = (result?: ReplyOf<N>) => {
    notify('REQ_SYNC_PROP', [item]);
    report(result);
  };
  GameMessageMgr.ask(name, choice, end, turnRequest(name, end));
}

/**
 * Success means that a reply came, whatever its amounts. A reply with damage_get_gold 300 and
 * zeros elsewhere gives success true and getGold 300; without a reply, success is false and the
 * amounts are 0.
 */
function doneBy(damage?: Damage): DamageDone {
  return {
    success: damage !== undefined,
    damageFurnitCount: damage?.damage_furnish_cnt ?? 0,
    getGold: damage?.damage_get_gold ?? 0,
    loseGold: damage?.damage_lose_gold ?? 0,
    loseSugar: damage?.damage_lose_sugar ?? 0,
    leftSugar: damage?.left_sugar_cnt ?? 0,
  };
}
