/**
 * Tracks which player or tab a page is showing, so that a late response about an earlier one isn't drawn.
 *
 *     private readonly player = new CurrentSubject<string>();
 *
 *     show(player_id: string): void {
 *       this.player.set(player_id);
 *       GameMessageMgr.ask(this, 'profile/basic_info', { player_id }, this.player.only(this.draw));
 *     }
 *
 * Store the data of a response outside the wrapped callback, so that it is kept either way.
 */
export class CurrentSubject<K extends string | number> {
  private key: K | undefined;

  /** Sets the subject that the page now shows. */
  set(key: K): void {
    this.key = key;
  }

  is(key: K): boolean {
    return key === this.key;
  }

  /** Wraps a callback so that it only runs if the page still shows the current subject. */
  only<O, A extends unknown[]>(draw: (this: O, ...args: A) => unknown): (this: O, ...args: A) => void {
    const { key } = this;
    const isCurrent = () => key === this.key;
    return function (...args) {
      if (isCurrent()) draw.apply(this, args);
    };
  }
}
