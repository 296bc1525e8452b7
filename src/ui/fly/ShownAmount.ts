import { type Timeline, tween } from '#engine';

/** How long a counter takes for what has arrived. */
const COUNT_MS = 500;

/**
 * A counter's number. It always comes to rest on the server's figure: coins that are still flying are held back from it,
 * and what was shown before the server has agreed is taken back with its answer.
 *
 *     const coins = new ShownAmount(bar, (value) => (bar.coinsValue = value));
 *     coins.set(player.coin, 500);
 *
 *     const landed = coins.differ(-gain);   // counted by the server, and still in the air
 *     const answered = coins.differ(score); // scored, and not yet counted; call it on a refusal, too
 */
export class ShownAmount {
  private figure = 0;
  private shown = 0;
  private readonly differences = new Set<{ by: number }>();
  private counting: Timeline | null = null;

  constructor(
    private readonly owner: object,
    private readonly write: (value: number) => void,
  ) {}

  /** What the player sees now; a count passes through here. */
  get value(): number {
    return this.shown;
  }
  set value(value: number) {
    this.shown = value;
    this.write(value);
  }

  /** Takes the server's figure, and counts up or down to it if that may take some time. */
  set(figure: number, ms = 0): void {
    this.figure = figure;
    this.settle(ms);
  }

  /** Shows more, or less, than the server's figure, until the function that it returns is called. */
  differ(by: number): () => void {
    const difference = { by };
    this.differences.add(difference);
    this.settle(0);
    return () => {
      if (this.differences.delete(difference)) this.settle(COUNT_MS);
    };
  }

  private settle(ms: number): void {
    let target = this.figure;
    for (const { by } of this.differences) target += by;
    this.counting?.destroy();
    if (ms > 0) this.counting = tween(this as ShownAmount, { value: target }, ms, undefined, this.owner);
    else this.value = target;
  }
}
