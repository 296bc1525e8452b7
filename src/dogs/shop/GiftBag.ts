import { getGeneralConfig } from '#config/getGeneralConfig';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { getRewardShowById } from '#config/rewards';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { MarketMgr } from '#market/MarketMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

export enum PET_GIFT_BAG_TYPE {
  NONE,
  /** The day's free bag. */
  ORDIRNARY_BAG,
  /** The paid bag. */
  ADVANCE_BAG,
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Requests the dog shop's counters. */
    REQ_PET_PAID_INFO: void;
    EVNET_PAID_PROGRESS_CHANGE: void;
  }
}

const { NONE, ORDIRNARY_BAG, ADVANCE_BAG } = PET_GIFT_BAG_TYPE;
const STORAGE_KEY = 'CUR_PET_GIFT_BAG';
const UNKNOWN = -1;

/** Which gift bag the yard offers, the dog shop's counters, and the progress towards its reward. */
export class GiftBag {
  static readonly getInstance = perPlayer(() => new GiftBag());

  /** The free dogs taken today. */
  private freePetNum = UNKNOWN;
  private paidPetNum = 0;
  private curPetBag = NONE;
  private progress: [done: number, target: number] = [0, 1];
  private progressReward: { icon: string; amount: string }[] = [];

  /** Chooses the bag to offer. There is none until the counters have loaded. */
  genPetGiftBag(): PET_GIFT_BAG_TYPE {
    const canPay = canRecharge() || (ModuleSwitchMgr.isModuleOpen('IN_APP_PURCHASE_OPEN') && diamonds() > 0);
    if (this.freePetNum === 0) this.curPetBag = ORDIRNARY_BAG;
    else this.curPetBag = this.freePetNum > 0 && canPay ? ADVANCE_BAG : NONE;
    LocalStorageMgr.setItem(STORAGE_KEY, this.curPetBag || '');
    if (this.freePetNum === UNKNOWN) notify('REQ_PET_PAID_INFO');
    return this.curPetBag;
  }

  /** The bag on offer: the chosen one, or that of an earlier session if it still fits. */
  getCurPetBag(): PET_GIFT_BAG_TYPE {
    if (this.curPetBag !== NONE) return this.curPetBag;
    const stored = Number(LocalStorageMgr.getItem(STORAGE_KEY));
    if (stored === ORDIRNARY_BAG && this.freePetNum === 0) return ORDIRNARY_BAG;
    if (stored !== ADVANCE_BAG || this.freePetNum <= 0) return NONE;
    const cost = getGeneralConfig('pet_market/paid_args')?.COST_GEM_PRO ?? Number.POSITIVE_INFINITY;
    return canRecharge() || diamonds() >= cost ? ADVANCE_BAG : NONE;
  }

  setDayFreePetNum(count = 0): void {
    // A new day brings the free bag back.
    if (count !== this.freePetNum) this.curPetBag = NONE;
    this.freePetNum = count;
  }
  addDayFreePetNum(): void {
    this.freePetNum = Math.max(0, this.freePetNum) + 1;
  }

  setPaidPetNum(count = 0): void {
    this.paidPetNum = count;
  }
  addPaidPetNum(count: number): void {
    this.paidPetNum += count;
  }
  getPaidPetNum(): number {
    return this.paidPetNum;
  }

  setPaidProgress(done: number, target: number, rewardId: number): void {
    this.progress = [done, target];
    this.progressReward = getRewardShowById(rewardId) ?? [];
    notify('EVNET_PAID_PROGRESS_CHANGE');
  }
  getPaidProgress(): [done: number, target: number] {
    return [...this.progress];
  }
  getPaidProgressReward(): readonly { icon: string; amount: string }[] {
    return this.progressReward;
  }
}

function canRecharge(): boolean {
  return MarketMgr.getInstance().platform_enable_recharge();
}

function diamonds(): number {
  return PlayerProxy.getCurPlayerProxy().bag.diamond_cnt;
}
