import { isEnded, type Node } from '#engine';

/** Lets a tween drive a value displayed on a node. The setter displays the value and returns what to store. */
export class TimeLineWrapper<T extends Node = Node> {
  private shown = 0;

  constructor(
    private target: T | null,
    private readonly setter: (value: number, target: T) => number,
  ) {}

  get value(): number {
    return this.shown;
  }
  set value(value: number) {
    if (this.target && !isEnded(this.target)) this.shown = this.setter(value, this.target);
  }

  destroy(): void {
    this.target = null;
  }
}
