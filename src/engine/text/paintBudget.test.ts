/*
 * Checks which labels get painted in a frame, on a fake clock that moves only when `paintAll` adds
 * a whole budget after a label. Within a frame, the first request for time sees 0 of 8 ms used and
 * passes; the next sees at least 8 and fails.
 */
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { device } from '../host/device';
import { clock } from '../kernel/Clock';
import { Label } from './Label';
import { paintBudget } from './paintBudget';

let now = 0;
let labels: Label[];
beforeEach(({ task }) => {
  vi.spyOn(Date, 'now').mockImplementation(() => now);
  // Equal texts would share a texture between tests.
  labels = ['a', 'b', 'c', 'd'].map((text) => new Label(text + task.id));
});

/** Each text uses up a frame's budget. */
function paintAll(): void {
  for (const { display } of labels) {
    display.prepare(null as never);
    now += paintBudget.ms;
  }
}

function drawFrame(): void {
  clock.tick(16);
  paintBudget.limit(paintAll);
}

const painted = () => labels.map(({ display }) => !display.isEmpty);

it('spreads new texts over frames, even behind a text that changes in every frame', () => {
  drawFrame();
  expect(painted()).toEqual([true, false, false, false]);
  // This repaint must not use up the turn of the second label.
  labels[0]!.text = 'counting';
  drawFrame();
  expect(painted()).toEqual([true, true, false, false]);
});

it('never leaves a changed text waiting, even if it was about to be sharpened', () => {
  // Outside a frame there is no limit, so all four start out painted.
  paintAll();
  labels.unshift(new Label('new'));
  // The new label, now in front, uses up the time before the two emptied ones are reached.
  labels[1]!.text = '';
  labels[2]!.display.settle(2);
  labels[2]!.text = '';
  drawFrame();
  expect(painted()).toEqual([true, false, false, true, true]);
});

it('paints every text of a screenshot, even on a low-end device', () => {
  device.isPerformanceLevelLow = true;
  // The device object is shared, so it is restored even if the test fails.
  onTestFinished(() => {
    device.isPerformanceLevelLow = false;
  });
  drawFrame();
  paintAll();
  expect(painted()).toEqual([true, true, true, true]);
});
