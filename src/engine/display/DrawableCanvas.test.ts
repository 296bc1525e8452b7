/*
 * Feeds touches to a canvas by hand to check which points it records, then checks its centring.
 */
import { expect, it } from 'vitest';
import { Touch } from '../input/Touch';
import { DrawableCanvas } from './DrawableCanvas';
import { Node } from './Node';

it('records strokes between press and release', () => {
  const canvas = new DrawableCanvas().pos(10, 0).scale(2);
  // Takes a point on the canvas and applies its scale and position: 20, 10 becomes stage point 50,
  // 20.
  const at = (type: 'press' | 'move', x: number, y: number) => new Touch(type, 10 + x * 2, y * 2, 0);
  canvas.init();
  canvas.mouseDown(at('press', 10, 10));
  canvas.mouseUp();
  expect([canvas._points, canvas._drawDone]).toEqual([[], false]);
  canvas.mouseDown(at('press', 10, 10));
  canvas.event('move', at('move', 20, 10));
  canvas.event('move', at('move', 20, 30));
  canvas.mouseOut();
  canvas.event('move', at('move', 0, 0));
  expect([canvas._points, canvas._drawDone]).toEqual([[20, 10, 20, 30], true]);
  // The finger is still down, so coming back starts a new line; after the release below it no
  // longer does.
  canvas.mouseOver(at('move', 5, 5));
  canvas.event('move', at('move', 6, 5));
  canvas.mouseUp();
  canvas.mouseOver(at('move', 7, 5));
  canvas.event('move', at('move', 8, 5));
  expect(canvas._points.slice(4)).toEqual([6, 5]);
});

it('centres itself where it fits', () => {
  const canvas = new DrawableCanvas().size(600, 500).pos(7, 8);
  new Node().size(720, 400).addChild(canvas);
  canvas.adjustCenter();
  // The width leaves (720 - 600) / 2 = 60, but 500 doesn't fit in 400, so y stays.
  expect([canvas.x, canvas.y]).toEqual([60, 8]);
});
