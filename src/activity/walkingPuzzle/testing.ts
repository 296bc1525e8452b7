import type { Point } from '#engine';
import { touch } from '#engine/input/testing';
import { type Cell, IdToPos, Move, pointArrWidth, type Walk } from './rules';
import type { WalkingDogView } from './WalkingDogView';

/** Where a dot is on the stage. */
export function placeOf({ pointCanvas }: WalkingDogView, id: number): Point {
  const cell = pointCanvas.width / pointArrWidth;
  const [x, y] = IdToPos(id);
  return pointCanvas.localToGlobal({ x: (x + 0.5) * cell, y: (y + 0.5) * cell });
}

/** Drags a finger over the board, from dot to dot. */
export function dragAlong(view: WalkingDogView, dots: readonly number[]): void {
  const places = dots.map((id) => placeOf(view, id));
  touch('down', places[0]!);
  for (const place of places.slice(1)) touch('move', place);
  touch('up', places.at(-1)!);
}

/** A path in the form in which it is sent to the server. */
export function toCells(dots: readonly number[]): Cell[] {
  return dots.map((id) => {
    const [x, y] = IdToPos(id);
    return [x + 1, y + 1];
  });
}

/** Finds a way on to the end, as the dots still to visit. Only for small puzzles: it tries every path. */
export function wayOn(walk: Walk): number[] | undefined {
  for (const [dx, dy] of [
    [1, 0],
    [0, 1],
    [-1, 0],
    [0, -1],
  ] as const) {
    const path = [...walk.curPointsArr];
    const { status, endPoint } = walk.addPointAuto(dx, dy);
    const rest = status === Move.SOLVED ? [] : status === Move.ENTERED ? wayOn(walk) : undefined;
    walk.curPointsArr = path;
    if (rest) return [endPoint!, ...rest];
  }
  return undefined;
}
