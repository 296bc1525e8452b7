/*
 * Keeps the data of the one yard being visited and derives from it whether the player may steal,
 * when the cooldown ends and how long the bank has been filling. Loading a yard replaces the data
 * and starts a regular tick for the bank, while the outcome of a theft is merged into the same
 * object. Both changes are announced by the same notification. Timestamps in the yard are in
 * seconds but `Now()` is in milliseconds, so comparisons convert one of them.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { externalTextId, YARD_COOLING_DOWN, YARD_WORTH_GAP } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { clock } from '#engine';
import { pickOne } from '#util/random';
import { BANK_STORAGE_TYPE_LIST, idleTime, maxIdleTime, type StorageType } from '../bank/rules';
import { breedArgs } from '../model/tables';
import { PetVisitStealStatus } from './enums';
import { cooldownEnd, STEAL_WAITING_HOURS } from './rules';
import type { Backyard, StealResult } from './wire';

const BANK_TICK_MS = 10_000;

/** When the player may steal again after a theft, in server milliseconds. */
export function nextStealTime(lastSteal = Number.NEGATIVE_INFINITY): number {
  // The cooldown rule counts in seconds, and the factor makes its result comparable with `Now()`.
  // Without an earlier theft the start is minus infinity, so no cooldown is pending.
  return 1000 * cooldownEnd(lastSteal, ConstVal('BACKYARD_VISIT_STEAL_WAITING_TIME', STEAL_WAITING_HOURS));
}

/** The yard that was visited last, and what the player may do there. */
export class PetVisitorMgr {
  static readonly getInstance = perPlayer(() => new PetVisitorMgr());

  /**
   * Null until the first yard is loaded. Later changes, such as a like or a theft, are written
   * into this object, so anyone holding it sees them.
   */
  backyardInfo: Backyard | null = null;

  updateBackyardInfo(info: Backyard): void {
    this.backyardInfo = info;
    // The bank fills with time and not through messages, so only this tick makes an open page
    // redraw its bubbles.
    clock.loop(BANK_TICK_MS, this, this.loopRefreshVisitorBank);
    notify('UPDATE_PET_VISITOR_BACKYARD_INFO');
  }

  /** The yard's data, unless the player has moved on from this owner. */
  yardOf(ownerId: string): Backyard | null {
    // If owner B's yard was loaded before a reply about owner A arrives, this gives null and the
    // caller drops the change.
    return this.getVisitorID() === ownerId ? this.backyardInfo : null;
  }

  updateStolen(ownerId: string, result: StealResult): void {
    const yard = this.yardOf(ownerId);
    if (!yard) return;
    yard.can_steal = result.can_steal;
    yard.last_steal_timestamp = result.last_steal_timestamp;
    for (const store of BANK_STORAGE_TYPE_LIST) {
      const entry = yard.breed_pet_bank[store];
      // Only the stored part is reduced, and it may go below zero. With 100 stored and 500 from
      // `idleTime`, a reduction of 300 leaves -200, and `getBankIdleTime` gives 300 instead of
      // 600.
      if (entry) entry.acc_idle_time -= result.reduce_idle_time_dict?.[store] ?? 0;
    }
    notify('UPDATE_PET_VISITOR_BACKYARD_INFO');
  }

  getStealStatus(): PetVisitStealStatus {
    const yard = this.backyardInfo;
    if (yard?.can_steal === undefined) return PetVisitStealStatus.DisableErr;
    // The cooldown comes before the price check, so it is the reason reported when both apply. The
    // end itself still counts as cooling down.
    if (Now() <= nextStealTime(yard.last_steal_timestamp)) return PetVisitStealStatus.DisableCD;
    return yard.can_steal === 1 ? PetVisitStealStatus.Enable : PetVisitStealStatus.DisableDogprice;
  }

  isCanSteal(showTips = false): boolean {
    const status = this.getStealStatus();
    // A yard without `can_steal` is refused without a tip, even if tips are wanted.
    if (showTips && status === PetVisitStealStatus.DisableCD) tip(YARD_COOLING_DOWN, 'petvisitor');
    if (showTips && status === PetVisitStealStatus.DisableDogprice) tip(YARD_WORTH_GAP, 'petvisitor');
    return status === PetVisitStealStatus.Enable;
  }

  /** In seconds, not capped. */
  getBankIdleTime(store: StorageType): number {
    const entry = this.backyardInfo?.breed_pet_bank[store];
    return entry ? idleTime(entry, Now() / 1000) + entry.acc_idle_time : 0;
  }

  /** Never 0, so that it can be a divisor. */
  getMaxBankIdleTime(): number {
    return this.backyardInfo ? maxIdleTime(breedArgs(), this.backyardInfo.is_breed_vip === true) : 1;
  }

  /** The id of the yard's owner. */
  getVisitorID(): string | null {
    return this.backyardInfo?.user_info.player_id ?? null;
  }

  /** What the owner says to the player's like. */
  getRandomLikeFeedbackText(): string {
    return randomText(ConstVal('BACKYARD_VISIT_ADMIRE_TEXT_1'));
  }

  /** What a visitor said with their like. */
  getRandomVisitorLikeText(): string {
    return randomText(ConstVal('BACKYARD_VISIT_ADMIRE_TEXT_2'));
  }

  private loopRefreshVisitorBank(): void {
    // The tick stays silent while no yard is held or its data lacks the VIP flag.
    if (this.backyardInfo?.is_breed_vip !== undefined) notify('UPDATE_PET_VISITOR_BANK');
  }
}

function randomText(ids: readonly number[] = []): string {
  // An absent or empty list gives an empty text, as there would be nothing to pick from.
  return ids.length > 0 ? GameLanguage.getTextById(externalTextId(pickOne(ids))) : '';
}
