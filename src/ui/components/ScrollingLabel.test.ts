/*
 * Steps two scrolling labels through the clock frame by frame and compares position, width, mask
 * and text offset with expected numbers. A label reacts to a new text only when the clock runs, so
 * `clock.tick(0)` has to come between setting a text and checking the result.
 */
import { expect, it } from 'vitest';
import { ANI_FRAME_INTERVAL, clock } from '#engine';
import { FloattingLabel } from './FloattingLabel';
import { RollScreenLabel } from './RollScreenLabel';

/** Advances the clock by `count` animation frames. */
const intervals = (count: number) => clock.advance(count * ANI_FRAME_INTERVAL, ANI_FRAME_INTERVAL);

it('a long text scrolls in a loop, and a short one stays in place', () => {
  const label = new FloattingLabel().size(200, 30).pos(300, 50);
  Object.assign(label, { anchorX: 0.5, fontSize: 20, text: 'short' });
  clock.tick(0);
  const still = [label.x, label.width, label.anchorX, label.mask, label.textX];
  expect(still).toEqual([300, 200, 0.5, null, 0]);

  // Width 200 and anchor 0.5 at x 300 put the left edge at 300 - 100 = 200. The second text must
  // keep that edge and the window of 200, although the first has already widened the label.
  for (const text of ['狗'.repeat(20), '狗'.repeat(30)]) {
    label.text = text;
    clock.tick(0);
    expect([label.x, label.width, label.anchorX, label.maskWidth]).toEqual([200, label.textWidth, 0, 200]);
  }
  expect(label.textWidth).toBe(600);
  intervals(54);
  expect(label.textX).toBe(0);
  intervals(251);
  expect(label.textX).toBeCloseTo(-250, 0);
  intervals(280);
  expect(label.textX).toBe(-500);
  intervals(35);
  expect(label.textX).toBe(0);

  label.text = 'short';
  clock.tick(0);
  expect([label.x, label.width, label.anchorX, label.mask, label.textX]).toEqual(still);
});

it('a text scrolls once from right to left at the given speed', () => {
  const label = new RollScreenLabel().size(600, 30);
  let finished = 0;
  label.on('EVENT_ROLL_FINISH', label, () => finished++);
  Object.assign(label, { fontSize: 20, speed: 3 });
  label.speed = 0;
  label.text = '狗'.repeat(15);
  clock.tick(0);
  expect([label.textX, label.mask !== null]).toEqual([600, true]);
  // The way is 600 + 300 = 900 units, or 300 frames at speed 3, because setting a speed of 0 is
  // ignored.
  intervals(299);
  expect([Math.round(label.textX), finished]).toEqual([-297, 0]);
  intervals(2);
  expect([label.textX, finished]).toEqual([-300, 1]);

  label.text = '狗'.repeat(15);
  intervals(400);
  expect(finished).toBe(1);
  label.event('change');
  clock.tick(0);
  intervals(100);
  // This restart destroys the run begun 100 frames earlier, so just one more finish is counted.
  label.event('change');
  intervals(301);
  expect(finished).toBe(2);
});
