import type { Keyframe } from '#engine';

/** One segment of a rotation: the clockwise angle, and the speed at its end in degrees per second. */
type Turn = readonly [degrees: number, speed: number];
/** A pause, in seconds. */
type Rest = { readonly rest: number };

export type Part = Turn | Rest;

const FRAMES_A_SECOND = 60;
/** The keyframe interval while the speed changes. */
const STEP = 3;

/**
 * Keyframes for a looping wheel rotation. Speed changes evenly within a segment: `[40, 0]` brakes over 40 degrees,
 * `[40, 120]` accelerates, and `[280, 120]` holds that speed. The segments must add up to whole circles, so that the
 * loop is seamless.
 */
export function spin(...parts: readonly Part[]): Keyframe[] {
  const keyframes: Keyframe[] = [{ index: 0, value: 0 }];
  let frame = 0;
  let angle = 0;
  let speed = parts.findLast(isTurn)![1];
  const reach = (index: number, value: number) =>
    keyframes.push({ index: round(index), value: round(value) });

  for (const part of parts) {
    if (!isTurn(part)) {
      frame += part.rest * FRAMES_A_SECOND;
      reach(frame, angle);
      continue;
    }
    const [degrees, end] = part;
    const frames = ((2 * degrees) / (speed + end)) * FRAMES_A_SECOND;
    if (!(frames > 0))
      throw new Error(`a wheel at speed ${speed} can't reach speed ${end} over ${degrees} degrees`);
    for (let at = STEP; speed !== end && at < frames - 1; at += STEP) {
      const average = speed + ((end - speed) * at) / frames / 2;
      reach(frame + at, angle + (average * at) / FRAMES_A_SECOND);
    }
    frame += frames;
    angle += degrees;
    speed = end;
    reach(frame, angle);
  }
  if (angle % 360 !== 0) throw new Error(`a rotation of ${angle} degrees doesn't end at its start`);
  return keyframes;
}

function isTurn(part: Part): part is Turn {
  return 'length' in part;
}

function round(value: number): number {
  return Math.round(value * 100) / 100;
}
