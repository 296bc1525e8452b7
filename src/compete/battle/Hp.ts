import { ANI_FRAME_INTERVAL, type Label, type ProgressBar, type Timeline, tween } from '#engine';

/** How long the number counts down, and how long the bar takes. */
const COUNT_MS = 12 * ANI_FRAME_INTERVAL;
const BAR_MS = 5 * ANI_FRAME_INTERVAL;

interface HpNodes {
  bar: ProgressBar;
  /** Follows the bar slowly and shows what was just lost. */
  lostBar: ProgressBar;
  number: Label;
}

/** A dog's HP: the true value, and the bars and the number that follow it. */
export class Hp {
  private shownValue = 0;
  private count: Timeline | null = null;

  constructor(
    private readonly nodes: HpNodes,
    private value: number,
    readonly max: number,
  ) {
    this.shown = value;
    nodes.number.text = `${thousands(value)}K`;
    nodes.bar.value = nodes.lostBar.value = value / max;
  }

  get left(): number {
    return this.value;
  }

  /** The number that is still counting down. */
  get shown(): number {
    return this.shownValue;
  }
  set shown(value: number) {
    this.shownValue = value;
    this.nodes.number.text = value <= 0 ? '0' : `${thousands(value)}K`;
  }

  /** `settled` runs once the number has counted down, unless the dog is hit again meanwhile. */
  lose(amount: number, settled: () => void): void {
    const { bar, lostBar, number } = this.nodes;
    this.value -= amount;
    const value = Math.max(0, this.value) / this.max;
    tween(bar, { value }, BAR_MS);
    tween(lostBar, { value }, COUNT_MS);
    this.count?.destroy();
    this.count = tween(this as { shown: number }, { shown: this.value }, COUNT_MS, undefined, number);
    this.count.once('complete', number, settled);
  }
}

const thousands = (value: number): number => Math.floor(value / 1000);
