import { type Label, type Timeline, tween } from '#engine';
import { makeSplitNumberText } from '#util/text/numberTexts';

/** A whole number on a label, which can count to a new value. */
export class Counter {
  private shown = 0;
  private counting: Timeline | null = null;

  constructor(private readonly label: Label) {}

  get value(): number {
    return this.shown;
  }
  set value(value: number) {
    this.shown = Math.trunc(value);
    this.label.text = makeSplitNumberText(this.shown);
  }

  /** Without a duration, the value shows at once. */
  show(value: number, ms = 0): void {
    this.counting?.destroy();
    if (ms > 0) this.counting = tween(this as Counter, { value }, ms, undefined, this.label);
    else this.value = value;
  }
}
