/*
 * Renders the pictures of all dog sets and the cat set, and fails with the names of those that
 * have nearly opaque pixels on an outer row or column.
 */
import { Resvg } from '@resvg/resvg-js';
import { expect, test } from 'vitest';
import cats from '#content/art/cats/index';
import type { Picture } from '#content/art/kit/index';
import { documentOf } from '#tools/art/draw';
import dogs from './index';

/** Whether anything is drawn on the image's border, where it would look cut off. */
function touchesBorder(svg: string): boolean {
  const { pixels, width, height } = new Resvg(svg, { fitTo: { mode: 'zoom', value: 0.4 } }).render();
  // The fourth byte of a pixel is its alpha. The threshold of 200 out of 255 lets faint shadows
  // and soft edges touch the border.
  const solid = (x: number, y: number): boolean => pixels[(y * width + x) * 4 + 3]! > 200;
  const across = Array.from({ length: width }, (_, x) => solid(x, 0) || solid(x, height - 1));
  const down = Array.from({ length: height }, (_, y) => solid(0, y) || solid(width - 1, y));
  return across.some(Boolean) || down.some(Boolean);
}

test('no dog or cat is cut off by its image bounds', () => {
  const drawings = [...dogs, cats].flatMap((set) => Object.entries<() => Picture>(set.pictures));
  const cut = drawings.filter(([, draw]) => touchesBorder(documentOf(draw())));
  expect(cut.map(([name]) => name)).toEqual([]);
});
