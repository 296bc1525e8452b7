/*
 * Plays a finger going once around the middle of the drawing canvas, as touches in global
 * coordinates.
 */
import { touch } from '#engine/input/testing';
import type { DonutDrawingView } from './DonutDrawingView';
import { CANVAS_SIZE } from './rules';

/** Draws a ring with the finger, `wobble` units out of round. */
export function drawRing({ spCanvas }: DonutDrawingView, radius: number, wobble = 0): void {
  // The reach swings five times in a turn: a radius of 200 with a wobble of 20 goes between 180
  // and 220.
  const at = (angle: number) => {
    const reach = radius + wobble * Math.sin(angle * 5);
    const middle = CANVAS_SIZE / 2;
    return spCanvas.localToGlobal({
      x: middle + reach * Math.cos(angle),
      y: middle + reach * Math.sin(angle),
    });
  };
  touch('down', at(0));
  // The last move is at about 6.4, just past a full turn of 6.28, so the ring closes with no gap.
  for (let angle = 0.2; angle < 2 * Math.PI + 0.2; angle += 0.2) touch('move', at(angle));
  touch('up', at(0));
}
