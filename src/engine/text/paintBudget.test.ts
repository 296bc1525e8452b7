import { expect, it, vi } from 'vitest';
import { clock } from '../kernel/Clock';
import { Label } from './Label';
import { paintBudget } from './paintBudget';

it('spreads new texts over frames, but never leaves a changed text or a screenshot waiting', () => {
  let now = 0;
  vi.spyOn(Date, 'now').mockImplementation(() => now);
  const labels = ['a', 'b', 'c', 'd'].map((text) => new Label(text));
  // Each text uses up a frame's budget.
  const paintAll = () => {
    for (const { display } of labels) {
      display.prepare(null as never);
      now += paintBudget.ms;
    }
  };
  const painted = () => labels.map(({ display }) => !display.isEmpty);

  paintBudget.limit(paintAll);
  expect(painted()).toEqual([true, false, false, false]);
  clock.tick(16);
  paintBudget.limit(paintAll);
  expect(painted()).toEqual([true, true, false, false]);

  labels[0]!.text = 'e';
  labels[1]!.text = '';
  paintBudget.limit(paintAll);
  expect(painted()).toEqual([true, false, false, false]);

  paintAll();
  expect(painted()).toEqual([true, false, true, true]);
});
