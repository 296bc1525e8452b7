import { notify } from '#core/GameFacade';
import { type Button, type Label, type Node, repeatWhileHeld } from '#engine';

/** The parts of a `stepper` in a layout. */
interface StepperBox extends Node {
  getChildByName(name: 'content'): Label;
  getChildByName(name: 'btnLeft' | 'btnRight'): Button;
}

const REPEAT_MS = 250;

/** Steps through a few options with two arrows, from the last to the first and back. Holding an arrow repeats it. */
export class Stepper<T extends string | number> {
  private index = 0;

  constructor(
    private readonly box: StepperBox,
    private readonly options: readonly T[],
  ) {
    for (const [name, by] of [
      ['btnLeft', -1],
      ['btnRight', 1],
    ] as const) {
      const button = box.getChildByName(name);
      const step = () => this.step(by);
      button.onClick(box, step);
      repeatWhileHeld(button, REPEAT_MS, box, step);
    }
    this.select(0);
  }

  /** The chosen option's index. */
  get selected(): number {
    return this.index;
  }

  get value(): T {
    return this.options[this.index]!;
  }

  select(index: number): void {
    this.index = Math.max(0, index);
    this.box.getChildByName('content').text = this.value;
  }

  private step(by: -1 | 1): void {
    this.select((this.index + by + this.options.length) % this.options.length);
    notify('PLAY_EFFECT', 'ui_dialog_close');
  }
}
