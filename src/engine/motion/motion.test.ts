/*
 * Checks easing curves, timelines and tweens by moving the shared clock by hand and then reading
 * the targets' properties. `play` shows the starting values at once, but a timeline ignores the
 * clock frame it was started in, so expected positions follow from the milliseconds advanced
 * afterwards. Listeners count the 'complete' events, and claim counts show whether a stopped
 * timeline has let go of its targets.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Node } from '../display/Node';
import { takeErrors } from '../host/headless.setup';
import { clock } from '../kernel/Clock';
import { claimCount } from '../kernel/ownership';
import { type EaseName, easeOf, eases } from './eases';
import { Timeline } from './Timeline';
import { tween } from './tween';

/** Counts the passes of a timeline. */
function passes(timeline: Timeline): () => number {
  let count = 0;
  timeline.on('complete', {}, () => count++);
  // Returns a reader instead of the number, so that a test can look at the count again after each
  // advance.
  return () => count;
}

describe('eases', () => {
  it('start at 0 and end at 1, and unknown ones are linear', () => {
    for (const [name, ease] of Object.entries(eases)) {
      // The name is part of the compared array so that a failure tells which ease broke. Both ends
      // are approximate because several curves go through floating-point sums.
      expect([name, ease(0), ease(1)]).toEqual([name, expect.closeTo(0), expect.closeTo(1)]);
    }
    // 'toString' exists on every plain object by inheritance, so this fails if the lookup accepts
    // more than own keys.
    for (const name of [undefined, 'nonsense', 'toString']) expect(easeOf(name)(0.3)).toBe(0.3);
  });

  it.each<[EaseName, number, number]>([
    ['quadOut', 0.5, 0.75],
    ['quartInOut', 0.25, 0.03125],
    ['quintIn', 0.5, 0.03125],
    ['circOut', 0.5, 0.866],
    ['backIn', 0.5, -0.0877],
    ['backOut', 0.5, 1.0877],
    ['bounceIn', 0.5, 0.2344],
    ['elasticOut', 0.3, 0.875],
  ])('%s(%d) is %d', (name, t, value) => {
    // For example, `quartInOut` at 0.25 is in its first half: (2 * 0.25) ** 4 / 2 = 0.03125.
    expect(eases[name](t)).toBeCloseTo(value, 4);
  });
});

describe('timeline', () => {
  let node: Node;
  beforeEach(() => {
    node = new Node();
  });

  it('appends at the cursor and an offset, and applies sets before the steps that start with them', () => {
    // The y step starts at 100 - 50 = 50 and ends at 150, which becomes the cursor.
    const timeline = new Timeline()
      .append(node, { x: 100 }, 100)
      .append(node, { y: 50 }, 100, 'linearNone', -50);
    expect(timeline.cursor).toBe(150);
    timeline.cursor -= 1000;
    expect(timeline.cursor).toBe(0);
    // Both scaleX steps start at 0. The 0 ms one sorts first although it was appended last, so the
    // long step runs from 1 to 3 and the 9 set below is never its start value.
    timeline.append(node, { scaleX: 3 }, 200).append(node, { scaleX: 1 }, 0, undefined, -200);
    node.scaleX = 9;
    timeline.play();
    expect(node.scaleX).toBe(1);
    clock.advance(100);
    expect([node.x, node.y, node.scaleX]).toEqual([100, expect.closeTo(25), expect.closeTo(2)]);
  });

  it('ends exactly, completes once, and restarts when played again', () => {
    const timeline = new Timeline()
      .append(node, { x: 100 }, 100, 'quadOut')
      .wait(50)
      .append(node, { x: 30 }, 50);
    const count = passes(timeline);
    timeline.play();
    clock.advance(120);
    expect([node.x, timeline.isPlaying]).toEqual([100, true]);
    timeline.play();
    // The track keeps the base value it read on the first run, so a replay starts from 0 and not
    // from the current 100.
    expect(node.x).toBe(0);
    clock.advance(199);
    expect(count()).toBe(0);
    clock.advance(500);
    expect([node.x, count(), timeline.isPlaying, claimCount(node)]).toEqual([30, 1, false, 0]);
  });

  it('plays from frames and labels: once, looped, backwards down to frame 0, and there and back', () => {
    const timeline = new Timeline(null, 10)
      .append(node, { x: 50 }, 50)
      .label('half')
      .append(node, { x: 100 }, 50);
    const count = passes(timeline);
    expect(timeline.frames).toBe(10);

    timeline.play('half', true);
    expect([node.x, timeline.frame]).toEqual([50, 5]);
    // From 50, 170 ms lead to 220: passes end at 100 and 200, and 20 ms remain. A loop restarts at
    // 0, not at the label.
    clock.advance(170, 10);
    expect([node.x, timeline.frame, count()]).toEqual([expect.closeTo(20), 2, 2]);

    timeline.playBack(4);
    expect([node.x, timeline.isReversed]).toEqual([40, true]);
    clock.advance(60, 7);
    expect([node.x, timeline.frame, count()]).toEqual([0, 0, 3]);

    // Starting backwards at frame 0 leaves nothing to play, yet 'complete' waits for the next
    // clock frame.
    timeline.playBack(0);
    expect(count()).toBe(3);
    clock.tick(1);
    expect(count()).toBe(4);

    timeline.play(0, true, 'alternate');
    // A pass lasts 200 ms here, so 130 shows 200 - 130 = 70 on the way back; 90 more wraps to 20
    // and completes once.
    clock.advance(130, 10);
    expect([node.x, timeline.isReversed]).toEqual([expect.closeTo(70), true]);
    clock.advance(90, 10);
    expect([node.x, timeline.isReversed, count()]).toEqual([expect.closeTo(20), false, 5]);
  });

  it('stops, resumes, jumps, finishes early and keeps its own rate', () => {
    const timeline = new Timeline(null, 10).append(node, { x: 100 }, 100);
    const count = passes(timeline);
    timeline.rate = 2;
    timeline.play();
    clock.advance(20, 10);
    timeline.stop();
    clock.advance(100);
    expect(node.x).toBeCloseTo(40);
    // At double rate, the 10 ms tick adds 20 to the 70 that `goto` set.
    timeline.resume().goto(7);
    clock.tick(10);
    expect(node.x).toBeCloseTo(90);
    timeline.reset();
    expect([node.x, count()]).toEqual([0, 0]);
    timeline.play();
    timeline.finish();
    clock.advance(100);
    expect([node.x, count()]).toEqual([100, 1]);
  });

  it('lets end handlers play it again or destroy it', () => {
    const timeline = new Timeline().append(node, { x: 100 }, 0);
    const received: string[] = [];
    timeline.once('complete', node, () => {
      received.push('first');
      // Replaying inside the handler puts the timeline back into the set that the clock is
      // iterating. The start-frame check keeps it from completing again in that same frame.
      timeline.play();
    });
    timeline.on('complete', node, () => {
      received.push('second');
      if (received.length > 3) timeline.destroy();
    });
    timeline.on('complete', node, () => received.push('third'));
    timeline.play();
    clock.advance(100);
    // The last entry is 'second' because destroying the timeline there removes the listeners that
    // would follow.
    expect(received).toEqual(['first', 'second', 'third', 'second']);
    expect(timeline.play().isPlaying).toBe(false);
  });

  it('stops for all targets when one is destroyed, and moves the others when played again', () => {
    const other = new Node();
    const timeline = new Timeline().append(node, { x: 100 }, 100).beside(other, { x: 100 }, 100).play();
    const count = passes(timeline);
    clock.advance(50);
    other.destroy();
    clock.advance(100);
    // Ending resets the position to frame 0 but doesn't write it, so the node stays halfway.
    expect([node.x, timeline.isPlaying, timeline.frame, count()]).toEqual([expect.closeTo(50), false, 0, 0]);
    timeline.play();
    clock.advance(100);
    expect([node.x, count()]).toEqual([100, 1]);
  });

  it('continues without a property whose setter throws', () => {
    const broken = {
      get value() {
        return 0;
      },
      set value(_: number) {
        throw new Error('no');
      },
    };
    const timeline = new Timeline().append(broken, { value: 1 }, 100).beside(node, { x: 10 }, 100).play();
    const count = passes(timeline);
    clock.advance(200);
    // One error only: the failing track is dropped at its first write, while the rest plays on.
    expect([takeErrors().length, node.x, count()]).toEqual([1, 10, 1]);
  });
});

describe('tween', () => {
  it('animates plain objects and setters, runs two tweens on one target, and rotates by the full angle', () => {
    const record = { a: 0, b: 0 };
    const node = new Node();
    tween(record, { a: 10 }, 100);
    tween(record, { b: 20 }, 200);
    tween(node, { rotation: 720 }, 100);
    clock.advance(100);
    // The second tween is halfway: 20 * 100 / 200 = 10.
    expect([record, node.rotation]).toEqual([{ a: 10, b: expect.closeTo(10) }, expect.closeTo(720)]);
  });

  it('can be ended with or without completing, and is destroyed with its owner or its target', () => {
    const ended: number[] = [];
    const owner = new Node();
    const start = (id: number) => {
      const target = new Node();
      const moving = tween(target, { x: 100 }, 100, 'quadOut', owner);
      moving.once('complete', owner, () => ended.push(id));
      return { target, moving };
    };
    const [finished, destroyed, targetless, ownerless] = [start(0), start(1), start(2), start(3)];
    // `play` has already written the start value, but only a clock move counts as having begun.
    expect(finished.moving.hasBegun).toBe(false);
    clock.tick(10);
    expect(finished.moving.hasBegun).toBe(true);
    finished.moving.finish();
    destroyed.moving.destroy();
    targetless.target.destroy();
    expect([finished.target.x, ended]).toEqual([100, [0]]);
    owner.destroy();
    clock.advance(200);
    // Only the finished tween emitted 'complete'. The last one stopped after 10 ms, at about 19,
    // when its owner was destroyed, and gave up its claim on the target.
    expect([ended, ownerless.target.x < 100, claimCount(ownerless.target)]).toEqual([[0], true, 0]);
  });
});
