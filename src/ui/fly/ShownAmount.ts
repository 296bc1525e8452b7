import { type Timeline, tween } from '#engine';

const COUNT_MS = 500;

/**
 * A counter's number. It always comes to rest on the server's figure: coins that are still flying are held back from it,
 * and what was shown before the server has agreed is taken back with its answer.
 *
 *     const coins = new ShownAmount(bar, (value) => (bar.coinsValue = value));
 *     coins.set(player.coin, true);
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

  /** Takes the server's figure, and counts up or down to it if asked to. */
  set(figure: number, counts = false): void {
    this.figure = figure;
    this.settle(counts);
  }

  /** Shows more, or less, than the server's figure, until the function that it returns is called. */
  differ(by: number): () => void {
    const difference = { by };
    this.differences.add(difference);
    this.settle(false);
    return () => {
      if (this.differences.delete(difference)) this.settle(true);
    };
  }

  private settle(counts: boolean): void {
    let target = this.figure;
    for (const { by } of this.differences) target += by;
    this.counting?.destroy();
    if (counts)
      this.counting = tween(this as ShownAmount, { value: target }, COUNT_MS, undefined, this.owner);
    else this.value = target;
  }
}
