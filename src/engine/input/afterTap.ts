let isFollowing = false;
let awaited = 0;

/** Whether the code that runs now follows from a tap: it was called by a listener, or by the reply to a request of one. */
export function followsTap(): boolean {
  return isFollowing;
}

/** Runs what a tap leads to. */
export function runForTap(run: () => void): void {
  const outer = isFollowing;
  isFollowing = true;
  try {
    run();
  } finally {
    isFollowing = outer;
  }
}

/** Notes that a tap waits for something, such as a reply, until the returned function is called. */
export function waitForTap(): () => void {
  let isWaiting = true;
  awaited++;
  return () => {
    if (isWaiting) awaited--;
    isWaiting = false;
  };
}

/** Whether a finger is down, or a tap is being handled or waits for something that may open a page. */
export function isTapPending(): boolean {
  return isFollowing || awaited > 0;
}
