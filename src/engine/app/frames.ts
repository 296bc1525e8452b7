import { host } from '../host/Host';
import { clock } from '../kernel/Clock';

/** The frame rate: the display's own, 30 fps, or paused. */
export type FrameRate = 'fast' | 'slow' | 'sleep';

/** Minimum time between two frames. `slow` is a little under 1/30 s to allow for display jitter. */
const PAUSE: Record<FrameRate, number> = { fast: 0, slow: 1000 / 30 - 4, sleep: Number.POSITIVE_INFINITY };

export const frames: { rate: FrameRate } = { rate: 'fast' };

/** Advances the clock with every frame of the display. */
export function driveFrames(): void {
  let last: number | undefined;
  const step = (time: number) => {
    host.nextFrame?.(step);
    if (last === undefined) last = time;
    if (time - last < PAUSE[frames.rate]) return;
    const delta = time - last;
    last = time;
    clock.tick(delta);
  };
  host.nextFrame?.(step);
}
