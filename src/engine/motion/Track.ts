import type { Ease } from './eases';

export type Target = Record<string, unknown>;

/** One change of a value, in milliseconds from the start of the timeline. */
interface Step {
  readonly start: number;
  readonly end: number;
  readonly to: unknown;
  readonly ease: Ease;
  from: unknown;
}

/** The rounding tolerance, in milliseconds, for sums of frame durations. */
export const NEAR = 1e-6;

/** One property of one target, and the steps that it goes through. */
export class Track {
  /** The timeline that has taken over this property. */
  yieldedTo: { isPlaying: boolean } | null = null;

  private readonly steps: Step[] = [];
  /** The value before the first step, read when that step first begins. */
  private base: unknown;
  private ready = false;
  private begun = false;
  /** The step applied last, and whether it had reached its end value. */
  private index = -1;
  private settled = false;

  constructor(
    readonly target: object,
    readonly property: string,
  ) {}

  /** Steps are sorted by start time. On a tie the shorter goes first, so that it sets the start value of the longer. */
  add(start: number, end: number, to: unknown, ease: Ease): void {
    let at = this.steps.length;
    while (at > 0 && comesAfter(this.steps[at - 1]!, start, end)) at--;
    this.steps.splice(at, 0, { start, end, to, ease, from: undefined });
    this.ready = false;
  }

  /** Forces the next `show` to write the value even if it hasn't changed. */
  restart(): void {
    if (!this.yieldedTo?.isPlaying) this.yieldedTo = null;
    this.settled = false;
  }

  /** Writes the value at `time` to the target. An end value is written only once, not in every frame. */
  show(time: number): void {
    const { steps } = this;
    let { index } = this;
    while (index + 1 < steps.length && steps[index + 1]!.start <= time + NEAR) index++;
    while (index >= 0 && steps[index]!.start > time + NEAR) index--;
    const final = index < 0 || time >= steps[index]!.end - NEAR;
    if (this.settled && final && index === this.index) return;
    this.index = index;
    this.settled = final;
    if (index < 0 && !this.begun) return;
    if (!this.ready) this.prepare();
    (this.target as Target)[this.property] = this.valueAt(index, time);
  }

  private prepare(): void {
    if (!this.begun) this.base = (this.target as Target)[this.property];
    this.begun = this.ready = true;
    for (const [index, step] of this.steps.entries()) step.from = this.valueAt(index - 1, step.start);
  }

  private valueAt(index: number, time: number): unknown {
    if (index < 0) return this.base;
    const { start, end, from, to, ease } = this.steps[index]!;
    if (time >= end - NEAR) return to;
    if (time <= start) return from;
    if (typeof from !== 'number' || typeof to !== 'number') return from;
    return from + (to - from) * ease((time - start) / (end - start));
  }
}

function comesAfter(step: Step, start: number, end: number): boolean {
  return step.start > start + NEAR || (step.start > start - NEAR && step.end > end + NEAR);
}
