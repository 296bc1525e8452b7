import type { Keyframe, LayoutAnimation } from '#engine';

/** The nodes of a popup that its timelines move; pages number their own from 10. */
export const MASK = 1;
export const FRAME = 2;

/** How dark the mask is. */
export const MASK_ALPHA = 0.62;

const FRAME_RATE = 60;

/** A value on its way: where it starts, where it is by which frame. */
export function move(from: number, ...steps: [frame: number, value: number, ease?: string][]): Keyframe[] {
  return [
    { index: 0, value: from },
    ...steps.map(([index, value, tweenMethod]) => ({ index, value, ...(tweenMethod && { tweenMethod }) })),
  ];
}

/** A timeline of nodes by their numbers and properties. */
export function timeline(name: string, nodes: Record<number, Record<string, Keyframe[]>>): LayoutAnimation {
  return {
    name,
    frameRate: FRAME_RATE,
    nodes: Object.entries(nodes).map(([target, keyframes]) => ({ target: Number(target), keyframes })),
  };
}

/** The frame jumps forward, a little too far, and settles, in 230 ms. */
export function openTimeline(name = 'open'): LayoutAnimation {
  const size = move(0.7, [14, 1, 'backOut']);
  return timeline(name, {
    [MASK]: { alpha: move(0, [8, MASK_ALPHA]) },
    [FRAME]: { scaleX: size, scaleY: size, alpha: move(0, [4, 1]) },
  });
}

/** Gone before one waits for it: 130 ms. */
export function closeTimeline(name = 'close'): LayoutAnimation {
  const size = move(1, [8, 0.8, 'quadIn']);
  return timeline(name, {
    [MASK]: { alpha: move(MASK_ALPHA, [8, 0]) },
    [FRAME]: { scaleX: size, scaleY: size, alpha: move(1, [3, 1], [8, 0]) },
  });
}
