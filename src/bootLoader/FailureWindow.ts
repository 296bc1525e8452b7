const WINDOW_MS = 60_000;
const MAX_FAILURES = 20;

/** Counts the failures that follow a first one within a minute. */
export class FailureWindow {
  private openedAt = 0;
  private count = 0;

  /** Records a failure, and returns whether another attempt is allowed. */
  recordFailure(now: number): boolean {
    if (now - this.openedAt <= WINDOW_MS) return ++this.count <= MAX_FAILURES;
    this.openedAt = now;
    this.count = 0;
    return true;
  }
}
