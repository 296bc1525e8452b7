/*
 * Checks the list, copy, random and throttle helpers by their results. The throttle test moves
 * time by hand through the engine's clock. The random test has no fixed seed and relies on 500
 * draws to hit all three values.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine';
import { binarySearch, removeArrayElement } from './lists';
import { fastDeepClone } from './objects';
import { getRandomInt, getRandomNumStr, shuffle } from './random';
import { throttle } from './throttle';

test('a threshold is found for every key', () => {
  const rowOf = (key: number) => binarySearch([0, 50, 50, 100], key);
  // Of two equal thresholds the later index wins, so 50 gives 2.
  expect([-1, 0, 49, 50, 99, 100, 1000].map(rowOf)).toEqual([-1, 0, 0, 2, 2, 3, 3]);
  expect(binarySearch([], 1)).toBe(-1);
});

test('only the given element is removed from a list', () => {
  const list = [1, 2, 1];
  removeArrayElement(list, 1);
  // 3 isn't in the list; splicing at the -1 from indexOf would remove the last element instead.
  removeArrayElement(list, 3);
  expect(list).toEqual([2, 1]);
});

test('random numbers include both bounds, and shuffling keeps every element', () => {
  const thrown = new Set(Array.from({ length: 500 }, () => getRandomInt(1, 3)));
  expect([...thrown].sort()).toEqual([1, 2, 3]);
  const list = [1, 2, 3, 4, 5];
  expect([shuffle(list).sort(), list]).toEqual([list, [1, 2, 3, 4, 5]]);
  expect(getRandomNumStr(32)).toMatch(/^\d{32}$/);
});

test('a deep copy shares nothing with the original', () => {
  const row = { items: [{ id: 1 }] };
  const copy = fastDeepClone(row);
  copy.items[0]!.id = 2;
  expect(row.items[0]!.id).toBe(1);
});

test('a throttled function runs once per window, by default at its start', () => {
  const calls = (options?: { leading?: boolean; trailing?: boolean }) => {
    const ran: string[] = [];
    const start = clock.now;
    const call = throttle((name: string) => ran.push(`${name} at ${clock.now - start}`), 500, options);
    for (const at of [0, 100, 400, 500, 600]) {
      clock.tick(start + at - clock.now);
      call(String(at));
    }
    // The clock jumps from 600 to 1600 in one step, so a call still held back reports 1600.
    clock.tick(1000);
    return ran;
  };
  expect(calls()).toEqual(['0 at 0', '500 at 500']);
  // An empty options object runs both edges: 400 replaces 100 while waiting, and later 600
  // replaces 500.
  expect(calls({})).toEqual(['0 at 0', '400 at 500', '600 at 1600']);
  expect(calls({ leading: false })).toEqual(['400 at 500', '600 at 1600']);
});
