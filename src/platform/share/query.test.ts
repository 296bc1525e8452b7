/*
 * Checks how `getquery` treats malformed and repeated pairs.
 */
import { expect, test } from 'vitest';
import { getquery } from './query';

test('a query keeps only whole pairs, and the last value of each key', () => {
  // "b" has no "=" and "c=2=3" has two.
  expect(getquery('a=1&b&c=2=3&a=4')).toEqual({ a: '4' });
});
