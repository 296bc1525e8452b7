/*
 * Checks colour filters by arithmetic on their matrix and offset, so nothing is rendered. One test
 * fixes the order in which steps compose, the other compares several settings with the identity
 * matrix.
 */
import { expect, it } from 'vitest';
import { ColorFilter } from './filters';

const IDENTITY = [1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1];

/** Applies a filter to a colour. */
function apply({ matrix, offset }: ColorFilter, color: number[]): number[] {
  return [0, 1, 2, 3].map((row) =>
    Number(color.reduce((sum, part, i) => sum + part * matrix[row * 4 + i]!, offset[row]!).toFixed(3)),
  );
}

it('composes steps in the order of preConcat and postConcat', () => {
  const half = new ColorFilter([0.5, 0, 0, 0, 0.1, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0]);
  const double = new ColorFilter().setScale(2, 2, 2, 1);
  const color = [0.4, 0.2, 0, 1];
  // Red 0.4 through `half` twice is 0.3, then 0.25. Doubling first gives 0.8, 0.5, 0.35; doubling
  // last gives 0.5.
  expect(apply(new ColorFilter().setConcat(half, half).preConcat(double), color)).toEqual([0.35, 0.4, 0, 1]);
  expect(apply(new ColorFilter().setConcat(half, half).postConcat(double), color)).toEqual([0.5, 0.4, 0, 1]);
  // Here a filter is combined with itself, so red grows fourfold. This changes `double`, so it
  // must come last.
  expect(apply(double.preConcat(double), color)).toEqual([1.6, 0.8, 0, 1]);
});

it.each<[string, ColorFilter]>([
  ['full saturation', new ColorFilter().setSaturation(1)],
  ['a turn about no axis', new ColorFilter().setRotate(3, 70)],
  ['a whole turn', new ColorFilter().setRotate(1, 360)],
  ['YUV and back', new ColorFilter().setRGB2YUV().postConcat(new ColorFilter().setYUV2GRB())],
])('leaves colours unchanged with %s', (_, { matrix }) => {
  for (const [i, value] of IDENTITY.entries()) expect(matrix[i]).toBeCloseTo(value, 3);
});
