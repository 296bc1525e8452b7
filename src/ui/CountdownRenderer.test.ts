/*
 * Drives countdowns on simulated time and checks the label text, the rendered values and the
 * timers left behind. The wall clock is replaced with the engine clock's own time, so a deadline
 * taken from `Now()` comes nearer only as a test advances that clock. The replacement is made
 * once, before the tests run.
 */
import { expect, it } from 'vitest';
import { Now } from '#core/serverTime';
import { clock, Handler, Label } from '#engine';
import { CountdownRenderer } from './CountdownRenderer';

clock.wallTime = () => clock.now;
/** Advances in 100 ms frames, so that ticks fall on round numbers. */
const advance = (ms: number) => clock.advance(ms, 100);

it('renders at once and on every tick, renders 0 once at the end, and can restart from its end handler', () => {
  const label = new Label();
  const countdown = new CountdownRenderer(label);
  const drawn: number[] = [];
  const draw = (_: Label | null, time: number) => drawn.push(time);
  const again = Handler.once(null, () => countdown.resetAndStart(Now() + 1000));
  countdown.resetAndStart(Now() + 2500, draw, 1000, again);
  advance(2900);
  expect(drawn).toEqual([2500, 1500, 500]);
  // The tick at 3000 ms is 500 ms past the deadline, so it renders 0 instead of -500. The end
  // handler then restarts without a render function: the label takes over and `drawn` grows no
  // further.
  advance(200);
  expect([drawn, label.text, countdown.isLooping]).toEqual([[2500, 1500, 500, 0], '00:00:01', true]);
  advance(1100);
  expect([label.text, countdown.isLooping]).toEqual(['00:00:00', false]);
});

it('formats the whole seconds left, with no limit on hours', () => {
  const label = new Label();
  const countdown = new CountdownRenderer(label);
  for (const [left, text] of [
    [3_600_000 - 1, '00:59:59'],
    [50 * 3_600_000, '50:00:00'],
    [-5, '00:00:00'],
  ] as const) {
    countdown.resetAndStart(Now() + left);
    expect(label.text).toBe(text);
  }
});

it('accepts new values while running, and stops with its node or on request', () => {
  const timers = clock.timerCount;
  const label = new Label();
  const countdown = new CountdownRenderer(label);
  const ended: string[] = [];
  countdown.resetAndStart(Now() + 10_000);
  countdown.set(
    Now() + 1000,
    null,
    50,
    Handler.once(null, () => ended.push('end')),
  );
  // The loop is already running, so this does nothing and the 1000 ms interval stays. A 50 ms tick
  // would have shown 00:00:00 by 900 ms.
  countdown.start();
  advance(900);
  expect(label.text).toBe('00:00:10');
  advance(200);
  expect([label.text, ended]).toEqual(['00:00:00', ['end']]);

  countdown.resetAndStart(Now() + 10_000);
  countdown.stop();
  countdown.stop();
  expect(clock.timerCount).toBe(timers);
  countdown.start();
  label.destroy();
  advance(1100);
  expect([countdown.isLooping, clock.timerCount]).toEqual([false, timers]);
});

it('refreshes at the deadline, and backs off until the server sends a new one', () => {
  const label = new Label();
  const countdown = new CountdownRenderer(label);
  const start = Now();
  const asked: number[] = [];
  let next = start;
  const refresh = (deadline: number) =>
    countdown.refreshAt(deadline, () => {
      asked.push(Now() - start);
      // The reply repeats a past deadline, so the pending retry is kept and the pauses run 2000,
      // 4000, then 8000 ms.
      clock.once(100, {}, () => refresh(next));
    });
  refresh(start + 1000);
  advance(16_000);
  expect([asked, label.text]).toEqual([[1000, 3000, 7000, 15_000], '00:00:00']);
  // The retry at 31,000 ms receives this deadline at 31,100 and shows the 8900 ms left as 8
  // seconds.
  next = start + 40_000;
  advance(16_000);
  expect([asked.length, label.text]).toEqual([5, '00:00:08']);
  label.destroy();
  advance(60_000);
  expect(asked.length).toBe(5);
});
