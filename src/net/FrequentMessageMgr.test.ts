/*
 * Checks the throttle for frequent requests on a wall clock set by hand, first by name, then by
 * name and arguments.
 */
import { beforeEach, expect, test } from 'vitest';
import { setLocalServerTimeDiff } from '#core/serverTime';
import { clock } from '#engine';
import { frequent_request_args_precheck, frequent_request_precheck } from './FrequentMessageMgr';

let now = 1_000_000;
beforeEach(() => {
  // The throttle's notes outlive a test; 100 seconds more put them out of reach.
  now += 100_000;
  clock.wallTime = () => now;
  setLocalServerTimeDiff(0);
});

test('blocks a request for exactly the block time after the last one that passed', () => {
  // 500 is still blocked, 501 passes and starts a new block, so 600 comes 99 ms into it.
  const passes = [0, 400, 500, 501, 600].map((ms) => {
    clock.wallTime = () => now + ms;
    return frequent_request_precheck('UPDATE_FAMILY_READ_INDEX_TIME', 500);
  });
  expect(passes).toEqual([true, false, false, true, false]);
  expect(frequent_request_precheck('GET_WALKING_DOG_HINT_TIME')).toBe(true);
  // A shift of the server time lifts the block.
  setLocalServerTimeDiff(-60);
  expect(frequent_request_precheck('UPDATE_FAMILY_READ_INDEX_TIME', 500)).toBe(true);
});

test('throttles different arguments separately', () => {
  const ask = (args: unknown) => frequent_request_args_precheck('SYNC_PROP_ARGS', args, 500);
  const circle: unknown[] = [];
  // An array that contains itself has no JSON text; it passes both times.
  circle.push(circle);
  expect([[1, 2], [2, 1], [1, 2], circle, circle].map(ask)).toEqual([true, true, false, true, true]);
});
