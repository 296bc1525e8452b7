import { perPlayer } from '#core/playerChange';
import { clock } from '#engine';
import type { Refusal } from '#net/Requests';

/** The timeout of the turn requests in the modes with levels. */
export const TURN_TIMEOUT = 5000;
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 30_000;

/** Keeps the turn requests of all boards in order: a query waits for a pending commit, and supersedes earlier queries. */
export class TurnOrder {
  /** The number of the latest query. */
  private latest = 0;
  private pause = FIRST_PAUSE;
  private isCommitting = false;
  private waitingQuery: (() => void) | null = null;

  /** Runs `send` now, or once the pending commit has been answered. */
  query(send: () => void): void {
    this.cancel();
    if (this.isCommitting) this.waitingQuery = send;
    else send();
  }

  /** Ignores the responses to the queries so far, for example because their board is gone. */
  cancel(): void {
    this.latest++;
    this.waitingQuery = null;
    this.pause = FIRST_PAUSE;
  }

  /** Wraps a callback so that it only runs if no other turn has been requested since. */
  current<A extends unknown[]>(callback: (...args: A) => unknown): (...args: A) => void {
    const { latest } = this;
    return (...args) => {
      if (latest === this.latest) callback(...args);
    };
  }

  /** Sends a failed query again, after a pause that grows with each attempt. */
  retry(send: () => void): void {
    clock.once(this.pause, this, this.current(send));
    this.pause = Math.min(2 * this.pause, LONGEST_PAUSE);
  }

  /** Starts a commit. Returns its reply handler and its request options. */
  commit<R>(take: (reply: R) => void, refused: (refusal: Refusal) => void) {
    this.isCommitting = true;
    const answered = (handle: () => void) => {
      this.isCommitting = false;
      handle();
      if (this.waitingQuery) this.query(this.waitingQuery);
    };
    const onRefused = (refusal: Refusal) => answered(() => refused(refusal));
    return [(reply: R) => answered(() => take(reply)), { needReSend: true, onRefused }] as const;
  }
}

export const turnOrder = perPlayer(() => new TurnOrder());
