import type { Keyframe, LayoutAnimation } from '#engine';

/** Ids of the popup nodes that timelines animate. Pages number their own nodes from 10. */
export const MASK = 1;
export const FRAME = 2;

/** How dark the mask is. */
export const MASK_ALPHA = 0.62;
/** How dark the `nightMask` is. */
export const NIGHT_ALPHA = 0.88;

const FRAME_RATE = 60;

/** Keyframes for one property: the start value, then a frame, value and easing for each step. */
export function move(from: number, ...steps: [frame: number, value: number, ease?: string][]): Keyframe[] {
  return [
    { index: 0, value: from },
    ...steps.map(([index, value, tweenMethod]) => ({ index, value, ...(tweenMethod && { tweenMethod }) })),
  ];
}

/** The same keyframes for width and height. */
export const scaled = (size: Keyframe[]) => ({ scaleX: size, scaleY: size });

/** To and fro within 180 frames. */
export const sway = (from: number, to: number) => move(from, [90, to, 'quadInOut'], [180, from, 'quadInOut']);

/** Builds a timeline from keyframes, keyed by node id and property. */
export function timeline(name: string, nodes: Record<number, Record<string, Keyframe[]>>): LayoutAnimation {
  return {
    name,
    frameRate: FRAME_RATE,
    nodes: Object.entries(nodes).map(([target, keyframes]) => ({ target: Number(target), keyframes })),
  };
}

/** The window scales up, overshoots and settles, in 230 ms. */
export function openTimeline(name = 'open', dark = MASK_ALPHA): LayoutAnimation {
  const size = move(0.7, [14, 1, 'backOut']);
  return timeline(name, {
    [MASK]: { alpha: move(0, [8, dark]) },
    [FRAME]: { ...scaled(size), alpha: move(0, [4, 1]) },
  });
}

/** A quick close, in 130 ms. */
export function closeTimeline(name = 'close', dark = MASK_ALPHA): LayoutAnimation {
  const size = move(1, [8, 0.8, 'quadIn']);
  return timeline(name, {
    [MASK]: { alpha: move(dark, [8, 0]) },
    [FRAME]: { ...scaled(size), alpha: move(1, [3, 1], [8, 0]) },
  });
}
