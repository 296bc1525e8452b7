import { host } from '../host/Host';
import { clock } from '../kernel/Clock';

/** Frames a second: as fast as the display, half of that, or none. */
export type FrameRate = 'fast' | 'slow' | 'sleep';

/** Shortest time between two frames. Displays are never quite on time, so a little less than 1/30 s. */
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
