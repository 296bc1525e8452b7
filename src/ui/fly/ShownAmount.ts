import { type Timeline, tween } from '#engine';

/** The duration of the count-up after a gain arrives. */
const COUNT_MS = 500;

/**
 * The number that a counter displays. It always settles on the server's figure: coins still in flight are subtracted
 * temporarily, and optimistic gains are removed when the server responds.
 *
 *     const coins = new ShownAmount(bar, (value) => (bar.coinsValue = value));
 *     coins.set(player.coin, 500);
 *
 *     const landed = coins.differ(-gain);   // confirmed by the server, but still in flight
 *     const answered = coins.differ(score); // not confirmed yet; call it on a rejection too
 */
export class ShownAmount {
  private figure = 0;
  private shown = 0;
  private readonly differences = new Set<{ by: number }>();
  private readonly holds = new Set<object>();
  private counting: Timeline | null = null;

  constructor(
    private readonly owner: object,
    private readonly write: (value: number) => void,
  ) {}

  /** The displayed value. Count animations write to it. */
  get value(): number {
    return this.shown;
  }
  set value(value: number) {
    this.shown = value;
    this.write(value);
  }

  /** Sets the server's figure, counting up or down to it over `ms`. */
  set(figure: number, ms = 0): void {
    this.figure = figure;
    this.settle(ms);
  }

  /** Offsets the displayed value from the server's figure until the returned function is called. */
  differ(by: number): () => void {
    const difference = { by };
    this.differences.add(difference);
    this.settle(0);
    return () => {
      if (this.differences.delete(difference)) this.settle(COUNT_MS);
    };
  }

  /** Keeps the displayed value until the returned function is called, whatever the server reports. */
  hold(): () => void {
    const hold = {};
    this.holds.add(hold);
    return () => {
      if (this.holds.delete(hold)) this.settle(COUNT_MS);
    };
  }

  private settle(ms: number): void {
    if (this.holds.size > 0) return;
    let target = this.figure;
    for (const { by } of this.differences) target += by;
    this.counting?.destroy();
    if (ms > 0) this.counting = tween(this as ShownAmount, { value: target }, ms, undefined, this.owner);
    else this.value = target;
  }
}
