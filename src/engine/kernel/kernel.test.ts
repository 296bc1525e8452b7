/*
 * Runs the clock, the event dispatcher and stored callbacks through their public methods and
 * checks which callbacks ran. Time moves when a test calls `tick` or `advance`, so exact
 * milliseconds can be asserted. Each test creates its own objects, and claims are kept by owner,
 * so nothing carries over.
 */
import { describe, expect, it } from 'vitest';
import { takeErrors } from '../host/headless.setup';
import { Clock } from './Clock';
import { EventDispatcher } from './EventDispatcher';
import { Handler } from './Handler';
import { claimCount, release } from './ownership';

describe('clock', () => {
  it('runs timers that are due together in scheduling order, once each', () => {
    const clock = new Clock();
    const ran: string[] = [];
    // Returns a new function each time. Timers are keyed by owner and method, so a shared function
    // under the null owner would leave only the last timer pending.
    const record = (what: string) => () => ran.push(what);
    clock.once(100, null, record('b'));
    clock.once(50, null, record('a'));
    clock.once(100, null, record('c'));
    // NaN compares false with everything, so a due time of NaN would never be reached; such delays
    // must become an immediate run.
    for (const delay of [0, -5, Number.NaN, undefined as unknown as number])
      clock.once(delay, null, record('now'));
    clock.tick(0);
    expect(ran.splice(0)).toEqual(['now', 'now', 'now', 'now']);
    clock.tick(500);
    clock.tick(500);
    expect(ran).toEqual(['a', 'b', 'c']);
    expect(clock.timerCount).toBe(0);
  });

  it('replaces the pending timer of the same owner and method, but not an end-of-frame call', () => {
    const clock = new Clock();
    const owner = {
      count: 0,
      add(by: number) {
        this.count += by;
      },
    };
    clock.loop(100, owner, owner.add, 1);
    clock.loop(200, owner, owner.add, 10);
    clock.callLater(owner, owner.add, 100);
    clock.callLater(owner, owner.add, 1000);
    clock.advance(450);
    // The second loop is due at 200 and 400 ms and adds 10 each time; the second end-of-frame call
    // adds 1000. What they replaced adds nothing.
    expect(owner.count).toBe(1020);
    release(owner);
    clock.advance(1000);
    expect(owner.count).toBe(1020);
    expect(clock.timerCount).toBe(0);
  });

  it('skips the periods that a late loop missed and stays on schedule', () => {
    const clock = new Clock();
    const at: number[] = [];
    clock.loop(100, null, () => at.push(clock.now));
    // Due at 100 but reached at 350, the loop runs once and moves three periods on to 400, not to
    // 450.
    clock.tick(350);
    clock.tick(50);
    clock.tick(50);
    expect(at).toEqual([350, 400]);
  });

  it('does not count the time in the background towards a timeout', () => {
    const clock = new Clock();
    const ran: string[] = [];
    clock.timeout(10_000, null, () => ran.push('gave up'));
    clock.once(10_000, null, () => ran.push('later'));
    clock.tick(3_600_000);
    // The timeout is still pending after 8900 ms more but over after 9100, so the hour-long tick
    // counts as roughly one second.
    clock.advance(8900);
    expect(ran).toEqual(['later']);
    clock.advance(200);
    expect(ran).toEqual(['later', 'gave up']);
  });

  // The columns are the lateness, the expected runs and the time left until the next run. At 1150
  // ms, three runs advance the due time one period each to 400, the fourth advances it four to 800
  // and the fifth four more to 1200, which is 50 ms ahead.
  it.each([
    [250, 3, 50],
    [1050, 5, 50],
  ])('catches up %d ms in %d runs with loopAll', (late, runs, ahead) => {
    const clock = new Clock();
    let count = 0;
    clock.loopAll(100, null, () => count++);
    clock.tick(100 + late);
    expect(count).toBe(runs);
    clock.tick(ahead - 1);
    expect(count).toBe(runs);
    clock.tick(1);
    expect(count).toBe(runs + 1);
  });

  it('accepts delays beyond what a browser timer can hold', () => {
    const clock = new Clock();
    let runs = 0;
    clock.once(2 ** 33, null, () => runs++);
    clock.tick(2 ** 32);
    expect(runs).toBe(0);
    clock.tick(2 ** 32);
    expect(runs).toBe(1);
  });

  it('reports a throwing callback and continues the frame', () => {
    const clock = new Clock();
    let after = 0;
    clock.once(0, null, () => {
      throw new Error('broken');
    });
    clock.once(0, null, () => after++);
    clock.tick(16);
    expect(after).toBe(1);
    expect(takeErrors()).toEqual([new Error('broken')]);
  });
});

describe('events', () => {
  it('removes listeners with their owner, fired or not, and leaks no claim', () => {
    const dispatcher = new EventDispatcher();
    const owner = {
      calls: 0,
      handle() {
        this.calls++;
      },
    };
    dispatcher
      .on('resize', owner, owner.handle)
      .on('resize', owner, owner.handle)
      .once('added', owner, owner.handle);
    dispatcher.event('resize');
    expect(owner.calls).toBe(1);
    release(owner);
    // False needs both types to have no listeners left, so the `once` listener that never fired
    // must be gone too.
    expect(dispatcher.event('resize') || dispatcher.event('added')).toBe(false);

    dispatcher.on('resize', owner, owner.handle);
    dispatcher.offAll();
    expect(claimCount(owner)).toBe(0);
  });

  it('does not run a listener that was dropped during the event', () => {
    const dispatcher = new EventDispatcher();
    const second = {
      calls: 0,
      handle() {
        this.calls++;
      },
    };
    // The event loops over the list as it was at the start, so it still reaches the second
    // listener; the check against the current list skips it.
    dispatcher.on('resize', {}, () => dispatcher.off('resize', second, second.handle));
    dispatcher.on('resize', second, second.handle);
    dispatcher.event('resize');
    expect(second.calls).toBe(0);
  });
});

it('disables a handler once it is used up or cleared, or its owner is destroyed', () => {
  const owner = {
    destroyed: false,
    got: [] as unknown[],
    take(a: number, b: string) {
      this.got.push([a, b]);
    },
  };
  const once = Handler.once(owner, owner.take, 1);
  once.run('x');
  once.run('y');
  const many = Handler.many(owner, owner.take, 2);
  many.run('x');
  // The flag alone stops the handler, which holds no claim that `release` could end.
  owner.destroyed = true;
  many.run('y');
  expect(owner.got).toEqual([
    [1, 'x'],
    [2, 'x'],
  ]);
});
