/**
 * Remembers whom or what a page shows, so that a late answer about another draws nothing.
 *
 *     private readonly player = new CurrentSubject<string>();
 *
 *     show(player_id: string): void {
 *       this.player.set(player_id);
 *       GameMessageMgr.ask(this, 'profile/basic_info', { player_id }, this.player.only(this.draw));
 *     }
 *
 * Data that the answer brings is kept before, whatever is on show.
 */
export class CurrentSubject<K extends string | number> {
  private key: K | undefined;

  /** The page shows this from now on. */
  set(key: K): void {
    this.key = key;
  }

  is(key: K): boolean {
    return key === this.key;
  }

  /** The same function, silent while the page shows something else than now. */
  only<O, A extends unknown[]>(draw: (this: O, ...args: A) => unknown): (this: O, ...args: A) => void {
    const { key } = this;
    const isCurrent = () => key === this.key;
    return function (...args) {
      if (isCurrent()) draw.apply(this, args);
    };
  }
}
