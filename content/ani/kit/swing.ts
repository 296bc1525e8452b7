import type { Keyframe } from '#engine';
import { move } from '#ui/kit/motion';

/** There and back again, `times` times within `frames` frames. */
export const swing = (from: number, to: number, times: number, frames: number): Keyframe[] =>
  move(
    from,
    ...Array.from({ length: times * 2 }, (_, i): [number, number, string] => [
      Math.round((frames * (i + 1)) / (times * 2)),
      i % 2 ? from : to,
      'quadInOut',
    ]),
  );
