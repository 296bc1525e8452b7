import { clock, FRAME_MS, loader } from '#engine';

/** Simulated milliseconds after which `until` gives up. */
const TIMEOUT_MS = 60_000;

/** Runs one frame. Files load in real time, so the clock waits for them: every run shows the same moment. */
export async function nextFrame(ms = FRAME_MS): Promise<void> {
  while (loader.loading > 0) await new Promise((resolve) => setTimeout(resolve, 2));
  clock.tick(ms);
}

/** Lets simulated time pass. */
export async function advance(ms: number): Promise<void> {
  for (let left = ms; left > 0; left -= FRAME_MS) await nextFrame(Math.min(left, FRAME_MS));
}

/** Runs frames until the condition gives something truthy, and returns that. */
export async function until<T>(condition: () => T): Promise<NonNullable<T>> {
  for (const end = clock.now + TIMEOUT_MS; clock.now < end; await nextFrame()) {
    const result = condition();
    if (result) return result;
  }
  throw new Error(`Timed out waiting for ${condition}`);
}
