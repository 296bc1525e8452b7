import { touch } from '#engine/input/testing';
import { IdToPos, pointArrWidth } from './rules';
import type { WalkingDogView } from './WalkingDogView';

/** Drags a finger over the board, from dot to dot. */
export function dragAlong({ pointCanvas }: WalkingDogView, dots: readonly number[]): void {
  const cell = pointCanvas.width / pointArrWidth;
  const places = dots.map((id) => {
    const [x, y] = IdToPos(id);
    return pointCanvas.localToGlobal({ x: (x + 0.5) * cell, y: (y + 0.5) * cell });
  });
  touch('down', places[0]!);
  for (const place of places.slice(1)) touch('move', place);
  touch('up', places.at(-1)!);
}
