import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

const KEY = 'LOCAL_STRENGTH_COSTTIME';

/** The strength cost of a throw, which the device remembers for each player. */
export class ThrowCost {
  /** Strength that the server has already charged for the wheel in play. */
  curgame_use_tili = 0;
  private times: number | undefined;

  /** 1 or 2. */
  get strengthCostTimes(): number {
    this.times ??= LocalStorageMgr.getUserJSON<{ value?: number }>(KEY)?.value === 2 ? 2 : 1;
    return this.times;
  }
  set strengthCostTimes(times: number) {
    this.times = times;
    LocalStorageMgr.setUserJSON(KEY, { value: times });
  }
}
