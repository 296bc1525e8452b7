/*
 * Tests the time loops, the strength countdown and the badge timers by moving a simulated clock
 * instead of waiting. The command is registered once, so notifications reach the same loop manager
 * that the first test calls directly. That manager outlives each test, so loops must be removed
 * before the next one.
 */
import { afterEach, beforeAll, beforeEach, expect, it } from 'vitest';
import { notify } from '#core/GameFacade';
import type { NotificationName } from '#core/Notifications';
import { Now } from '#core/serverTime';
import { tryRedPointCheckTimer } from '#core/time/redPointTimers';
import { TimeLoopMgr } from '#core/time/TimeLoopMgr';
import { clock } from '#engine';
import { recordNotifications } from '#testing/notifications';
import { GameTimeLoopCommand } from './GameTimeLoopCommand';

let received: ReturnType<typeof recordNotifications>;
const count = (name: NotificationName) => received.filter(([one]) => one === name).length;

beforeAll(() => {
  // Ties wall time to the simulated clock, so that advancing the clock moves both together.
  clock.wallTime = () => 1_000_000 + clock.now;
  GameTimeLoopCommand.register();
});
beforeEach(() => {
  received = recordNotifications(
    'USER_STRENGTH_INFO',
    'EVENT_STRENGTH_PROGRESS_UPDATE',
    'PULL_RED_POINT_DATA',
  );
});
afterEach(() => notify('STOP_STRENGTH_LOOP'));

it('runs due loops in order and skips missed runs', () => {
  const ran: string[] = [];
  const loops = TimeLoopMgr.getInstance();
  const callback = () => {
    ran.push('first');
    loops.removeTimeLoop('second');
  };
  loops.addTimeLoop('first', { delay: 1000, callback });
  loops.addTimeLoop('second', { delay: 1000, callback: () => ran.push('second') });
  // The name is already taken, so this add must leave the existing loop and its callback
  // unchanged.
  loops.addTimeLoop('first', { delay: 1, callback: () => ran.push('never') });
  clock.tick(1000);
  expect(ran).toEqual([]);
  // This spans several delays of 1000 ms but gives one run, and the 900 ms after it are too short
  // for another.
  clock.tick(4500);
  clock.tick(900);
  expect(ran).toEqual(['first']);
  loops.removeTimeLoop('first');
  expect(loops.hasTimeLoop('first')).toBe(false);
});

it('updates single fields of a loop, and ignores new loops while stopped', () => {
  const ran: string[] = [];
  const add = () =>
    notify('ADD_TIME_LOOP', { name: 'news', delay: 1000, callback: () => ran.push('old'), last_time: Now() });
  add();
  notify('UPDATE_TIME_LOOP', { name: 'news', delay: 0, callback: () => ran.push('new') });
  clock.tick(1000);
  clock.tick(1);
  notify('STOP_LOOP');
  add();
  clock.tick(2000);
  notify('START_LOOP');
  add();
  clock.tick(2000);
  notify('REMOVE_TIME_LOOP', 'news');
  clock.tick(2000);
  // Ending with 'old' shows that the loop added after the restart is in force, not the updated one
  // from before the stop.
  expect(ran).toEqual(['new', 'old']);
});

it('counts down to the next strength point and requests it, retrying with growing delays', () => {
  notify('UPDATE_OR_START_STRENGTH_LOOP', { lastTime: Now(), nextTime: Now() + 300_000 });
  clock.advance(60_100, 100);
  expect(received.at(-1)).toEqual([
    'EVENT_STRENGTH_PROGRESS_UPDATE',
    { progress: expect.closeTo(0.2, 1), remainTime: expect.closeTo(240, -1) },
  ]);
  clock.advance(241_000, 100);
  // The request is due one second after the 300 s countdown. It comes last because the progress
  // loop is removed before it is sent.
  expect([count('USER_STRENGTH_INFO'), received.at(-1)]).toEqual([1, ['USER_STRENGTH_INFO']]);
  // Retries follow after 15 s and another 30 s, so 50 s hold two of them; the next would take 60 s
  // more.
  clock.advance(50_000, 100);
  expect(count('USER_STRENGTH_INFO')).toBe(3);
  notify('STOP_STRENGTH_LOOP');
  clock.advance(600_000, 1000);
  expect(count('USER_STRENGTH_INFO')).toBe(3);
});

it('refreshes a badge once, at the most recently scheduled time', () => {
  tryRedPointCheckTimer(10, 'mail');
  clock.advance(5000);
  // Moves the badge's time from 10 s to 15 s, so nothing has been sent at 14 s.
  tryRedPointCheckTimer(10, 'mail');
  tryRedPointCheckTimer(0, 'order');
  clock.advance(9000);
  expect(count('PULL_RED_POINT_DATA')).toBe(0);
  clock.advance(30_000);
  expect(received).toEqual([['PULL_RED_POINT_DATA', 'mail']]);
});
