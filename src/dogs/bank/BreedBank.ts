import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { clock } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { breedArgs } from '../model/tables';
import {
  BANK_STORAGE_TYPE_LIST,
  type BankLevelRow,
  bankIncome,
  type IdleWindow,
  idleTime,
  maxIdleTime,
  type StorageType,
  type TopUpRow,
} from './rules';

declare module '#config/Tables' {
  interface Tables {
    'breed_pet/pet_bank_level': readonly BankLevelRow[];
    'breed_pet/pet_bank_buy': readonly TopUpRow[];
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Sent every second, and when an idle window changes. */
    EVENT_MODIFY_BANK_CUR_IDLE_TIME: void;
    EVENT_MODIFY_BANK_LEVEL: { doAni: boolean };
    EVENT_MODIFY_BANK_BUY_CNT: void;
    /** A store is full. Repeated at intervals until it is collected. */
    EVENT_COIN_OVERFLOW_REMIND: void;
    EVENT_DOGFOOD_OVERFLOW_REMIND: void;
  }
}

export enum PET_BANK_IDLE_TIME_STATUS {
  UNAVAILABLE,
  AVAILABLE,
  OVERFLOW,
}

const REMINDERS = {
  ALL_COIN: 'EVENT_COIN_OVERFLOW_REMIND',
  ALL_DOGFOOD: 'EVENT_DOGFOOD_OVERFLOW_REMIND',
} as const;

/** The earnings bank, which fills with coins and dog food while the player is away. It is empty until loaded. */
export class BreedBank {
  static readonly getInstance = perPlayer(() => new BreedBank());

  bankLevel = 1;
  /** How often idle time was bought today. */
  bankBuyCnt = 0;
  /** Whether a collection is under way, so that the stores may already be empty. */
  isClaiming = false;
  private readonly windows: { [S in StorageType]?: IdleWindow } = {};
  /** When the next reminder of a full store is due, by the frame clock. */
  private readonly nextReminder = { ALL_COIN: 0, ALL_DOGFOOD: 0 };

  updateAllBankIdleTimestamp(storage: { readonly [S in StorageType]?: IdleWindow }): void {
    Object.assign(this.windows, storage);
    clock.loop(1000, this, this.calcBankReward);
    this.calcBankReward();
  }

  updateBankLevel(level: number, doAni = false): void {
    this.bankLevel = level;
    notify('EVENT_MODIFY_BANK_LEVEL', { doAni });
  }

  updateBankBuyCnt(count: number): void {
    this.bankBuyCnt = count;
    notify('EVENT_MODIFY_BANK_BUY_CNT');
  }

  /** In seconds; not capped. */
  getBankIdleTime(store: StorageType): number {
    const window = this.windows[store];
    return window ? idleTime(window, Now() / 1000) : 0;
  }

  getBankMaxIdleTime(): number {
    return maxIdleTime(breedArgs(), PlayerProxy.getCurPlayerProxy().vip.breedVIPSeconds > 0);
  }

  getBankRewardStatus(idle: number): PET_BANK_IDLE_TIME_STATUS {
    return idle < this.getBankMaxIdleTime()
      ? PET_BANK_IDLE_TIME_STATUS.AVAILABLE
      : PET_BANK_IDLE_TIME_STATUS.OVERFLOW;
  }

  isOverflow(store: StorageType): boolean {
    return this.getBankIdleTime(store) >= this.getBankMaxIdleTime();
  }

  /** Per second. */
  getBankCoinRate(): number {
    return bankIncome(this.levelRow, 'ALL_COIN', 1);
  }
  getBankDogfoodRate(): number {
    return bankIncome(this.levelRow, 'ALL_DOGFOOD', 1);
  }

  getBankCoin(): number {
    return this.held('ALL_COIN', this.getBankIdleTime('ALL_COIN'));
  }
  getBankDogfood(): number {
    return this.held('ALL_DOGFOOD', this.getBankIdleTime('ALL_DOGFOOD'));
  }
  getBankMaxDogfood(): number {
    return this.held('ALL_DOGFOOD', this.getBankMaxIdleTime());
  }

  get levelRow(): BankLevelRow | undefined {
    return getGeneralConfig('breed_pet/pet_bank_level')?.find((row) => row.iBankLevel === this.bankLevel);
  }

  private held(store: StorageType, idle: number): number {
    return Math.floor(bankIncome(this.levelRow, store, Math.min(idle, this.getBankMaxIdleTime())));
  }

  private calcBankReward(): void {
    notify('EVENT_MODIFY_BANK_CUR_IDLE_TIME');
    for (const store of BANK_STORAGE_TYPE_LIST) {
      if (!this.isOverflow(store)) this.nextReminder[store] = 0;
      else if (clock.now >= this.nextReminder[store]) {
        this.nextReminder[store] = clock.now + breedArgs().COLLECT_TIPS_OCCUR_INTERVAL * 60_000;
        notify(REMINDERS[store]);
      }
    }
  }
}
