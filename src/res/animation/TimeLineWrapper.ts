import { isEnded, type Node } from '#engine';

/** A value shown on a node that a tween can drive: the setter shows it and gives back what is kept. */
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
