import type { BUFF } from '#config/BUFF';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { clock } from '#engine';

declare module '#core/Notifications' {
  interface Notifications {
    /** This player's monthly card has expired. The shop opens at its cards when nothing else has the screen. */
    UPDATE_VIP_INFO: string;
    UPDATE_BREED_VIP_INFO: { toVip: boolean; userId: string };
    /** Opens the shop, on one of its tabs if one is named. */
    SHOW_MARKET_VIEW: string | undefined;
  }
}

/** A card's benefit, valid until a server time in seconds. */
export interface VipBuff {
  buff: BUFF;
  expire_date: number;
}

const CHECK_MS = 1000;

/** The player's monthly card and breeder's card, and their benefits. */
export class Vip {
  monthVIPLevel = 0;
  buffs: readonly VipBuff[] = [];
  private monthVIPExpire = 0;
  private breedVIPExpire = 0;

  /** Seconds until the monthly card expires; 0 or less without one. */
  get monthVIPSeconds(): number {
    return this.monthVIPExpire - Now() / 1000;
  }

  get breedVIPSeconds(): number {
    return this.breedVIPExpire - Now() / 1000;
  }

  hasBuff(buff: string): boolean {
    return this.buffs.some((held) => held.buff === buff && held.expire_date > Now() / 1000);
  }

  updateVipData(vipEndTime = 0, vipLevel = 0): void {
    this.monthVIPExpire = vipEndTime;
    this.monthVIPLevel = vipLevel;
    this.awaitEnd(this.monthVIPSeconds, this.checkMonthVip);
  }

  updateBreedVipData(vipEndTime = 0): void {
    const wasVip = this.breedVIPSeconds > 0;
    this.breedVIPExpire = vipEndTime;
    this.awaitEnd(this.breedVIPSeconds, this.checkBreedVip);
    notify('UPDATE_BREED_VIP_INFO', { toVip: !wasVip && this.breedVIPSeconds > 0, userId: playerId() });
  }

  /** Repeats the check while a card is valid: a single timer would stand still while the device sleeps. */
  private awaitEnd(seconds: number, check: () => void): void {
    clock.clear(this, check);
    if (seconds > 0) clock.loop(CHECK_MS, this, check);
  }

  private checkMonthVip(): void {
    if (this.monthVIPSeconds > 0) return;
    clock.clear(this, this.checkMonthVip);
    this.buffs = [];
    this.monthVIPLevel = this.monthVIPExpire = 0;
    notify('FIRST_GET_USER_INFO');
    notify('USER_BUFFDATA_INFO');
    notify('UPDATE_VIP_INFO', playerId());
  }

  private checkBreedVip(): void {
    if (this.breedVIPSeconds <= 0) this.updateBreedVipData();
  }
}
