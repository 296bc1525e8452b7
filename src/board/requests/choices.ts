import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { GameMessageMgr } from '#net/GameMessageMgr';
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
  const report = (selfGold: number, otherGold: number, success = true) =>
    notify('SHARE_GIFT_RETURN', { success, selfGold, otherGold });
  const options = turnRequest('share_gift', () => report(0, 0, false));
  GameMessageMgr.ask(
    'social/share_gift',
    { player_id },
    (gift) => report(gift.self_gold, gift.other_gold),
    options,
  );
}

export function sendReqDamageOther(player_id: string): void {
  const options = turnRequest('damage_other', () => notify('DAMAGE_OTHER_RETURN', doneBy()));
  GameMessageMgr.ask(
    'social/damage_other',
    { player_id },
    (damage) => notify('DAMAGE_OTHER_RETURN', doneBy(damage)),
    options,
  );
}

export function sendReqSuperDamageOther(player_id: string): void {
  const report = (damage?: Damage, super_reward_list: readonly ItemAmount[] = []) =>
    notify('SUPER_DAMAGE_OTHER_RETURN', { ...doneBy(damage), super_reward_list });
  const options = turnRequest('super_damage_other', () => report());
  GameMessageMgr.ask(
    'social/super_damage_other',
    { player_id },
    (damage) => report(damage, damage.super_reward_list),
    options,
  );
}

export function sendReqChooseDog(guess: { player_id: string; dog_name: string }): void {
  const options = turnRequest('guess_dog', () => notify('GUESS_NAME_RETURN'));
  GameMessageMgr.ask('social/guess_dog', guess, (result) => notify('GUESS_NAME_RETURN', result), options);
}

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
