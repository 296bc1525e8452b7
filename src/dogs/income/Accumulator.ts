import { Now } from '#core/serverTime';

/** Income that grows at a changing rate, until a limited time after it was last collected. Times are in seconds. */
export class Accumulator {
  /** In fixed point. */
  private earned = 0;
  private lastRewardTime = 0;
  /** The time up to which income is included in `earned`. */
  private lastAccTime = 0;

  constructor(
    private readonly scale: number,
    /** Per second. */
    private readonly rate: () => number,
    private readonly maxHours: () => number,
  ) {}

  /** What has been earned until now; not a whole number. */
  get amount(): number {
    return this.earned / this.scale + this.rate() * (this.clampedNow() - this.lastAccTime);
  }

  /** The most that it can hold at the current rate. */
  get maxStorage(): number {
    return this.maxHours() * 3600 * this.rate();
  }

  /** Starts again from the server's count, which is in fixed point and excludes the income since the collection. */
  restart(count: number, lastRewardTime: number): void {
    this.earned = count;
    this.lastRewardTime = this.lastAccTime = lastRewardTime;
    this.settle();
  }

  /** Adds the income up to now, so that a later change of the rate doesn't apply to it. */
  settle(): void {
    this.earned = this.amount * this.scale;
    this.lastAccTime = this.clampedNow();
  }

  private clampedNow(): number {
    const passed = Math.max(0, Now() / 1000 - this.lastRewardTime);
    return this.lastRewardTime + Math.min(passed, this.maxHours() * 3600);
  }
}
