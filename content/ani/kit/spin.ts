import type { Keyframe } from '#engine';

/** A part of a wheel's way: how far it turns, clockwise, and the degrees a second that it has in the end. */
type Turn = readonly [degrees: number, speed: number];
/** It stands still for so many seconds. */
type Rest = { readonly rest: number };

export type Part = Turn | Rest;

const FRAMES_A_SECOND = 60;
/** While the speed changes there is a keyframe after each of these. */
const STEP = 3;

/**
 * The rotation of a wheel that does the same again and again. It changes its speed evenly along the way: `[40, 0]` brakes
 * within 40 degrees, `[40, 120]` speeds up, `[280, 120]` goes on like that. The parts make whole circles, so that the
 * last one leads to the first.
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
    if (!(frames > 0)) throw new Error(`a wheel with the speed ${speed} can't turn by ${degrees} to ${end}`);
    for (let at = STEP; speed !== end && at < frames - 1; at += STEP) {
      const average = speed + ((end - speed) * at) / frames / 2;
      reach(frame + at, angle + (average * at) / FRAMES_A_SECOND);
    }
    frame += frames;
    angle += degrees;
    speed = end;
    reach(frame, angle);
  }
  if (angle % 360 !== 0) throw new Error(`a wheel that has turned by ${angle} doesn't meet its start`);
  return keyframes;
}

function isTurn(part: Part): part is Turn {
  return 'length' in part;
}

function round(value: number): number {
  return Math.round(value * 100) / 100;
}
