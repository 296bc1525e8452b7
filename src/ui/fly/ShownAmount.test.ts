/*
 * Drives `ShownAmount` with the engine's clock. Every case starts from a displayed 1000, and
 * `label` holds the last value written.
 */
import { beforeEach, expect, it } from 'vitest';
import { clock } from '#engine';
import { ShownAmount } from './ShownAmount';

let label: number;
let coins: ShownAmount;

beforeEach(() => {
  coins = new ShownAmount({}, (value) => {
    label = value;
  });
  coins.set(1000);
});

it('holds a gain back while its coins fly, and then counts up to the server figure', () => {
  const landed = coins.differ(-200);
  coins.set(1200);
  expect(label).toBe(1000);
  landed();
  // Half of the 500 ms count has passed, so the value is strictly between both ends.
  clock.advance(250);
  expect(label).toBeGreaterThan(1000);
  expect(label).toBeLessThan(1200);
  clock.advance(300);
  expect(label).toBe(1200);
});

it.each([
  ['refused', 1000],
  ['counted', 1150],
])('an optimistic amount settles on the server’s figure when it has been %s', (_, figure) => {
  const answered = coins.differ(150);
  expect(label).toBe(1150);
  coins.set(figure);
  answered();
  // A second call changes nothing, because the offset is already gone.
  answered();
  clock.advance(600);
  expect(label).toBe(figure);
});

it('a new figure replaces a running count, and other offsets are kept', () => {
  coins.differ(50);
  const landed = coins.differ(-200);
  landed();
  clock.advance(100);
  // Replaces the running count to 1050. The offset of 50 still applies, so the new target is 750.
  coins.set(700, 500);
  clock.advance(600);
  expect(label).toBe(750);
});

it('a held amount stays as it is until the last hold ends', () => {
  const [first, second] = [coins.hold(), coins.hold()];
  coins.set(1500);
  first();
  // Ending the first hold twice must not end the second.
  first();
  expect(label).toBe(1000);
  second();
  clock.advance(600);
  expect(label).toBe(1500);
});
