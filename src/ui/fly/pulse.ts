import { ANI_FRAME_INTERVAL, type Node, Timeline } from '#engine';

const BEAT = 3 * ANI_FRAME_INTERVAL;

/** Pulses a counter's icon when something arrives. It always returns to its original scale. */
export function pulse(icon: Node, scale: number, beats: number): void {
  if (icon.destroyed) return;
  const timeline = new Timeline(icon);
  for (let beat = 0; beat < beats; beat++) {
    timeline.append(icon, { scaleX: scale, scaleY: scale }, BEAT);
    timeline.append(icon, { scaleX: 1, scaleY: 1 }, BEAT);
  }
  timeline.play();
}
