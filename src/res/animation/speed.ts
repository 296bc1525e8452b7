import { layoutOf, Timeline, type View } from '#engine';

/** Plays a timeline `rate` times as fast as it was written. */
export function resetFrameAnimationInterval(timeline: Timeline, rate: number): void {
  timeline.rate = rate;
}

/** Plays all timelines of a page `rate` times as fast as they were written. */
export function changeViewAnimSpeed(page: View, rate: number): void {
  for (const { name } of layoutOf(page._viewUIPath ?? '')?.animations ?? []) {
    const timeline = page[name as keyof View];
    if (timeline instanceof Timeline) resetFrameAnimationInterval(timeline, rate);
  }
}
