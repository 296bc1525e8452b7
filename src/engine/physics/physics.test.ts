/*
 * Runs small physics scenes on the shared clock and compares the outcome with exact numbers. Each
 * test calls board, which builds a new page, world and wheel. The collision listeners of board
 * write to log and ends, and the first test reads these after it has advanced the clock. Several
 * tests repeat at different frame rates and expect one and the same result, so the numbers hold
 * only while physics steps don't depend on frame length.
 */
import { afterEach, expect, it } from 'vitest';
import { Node } from '../display/Node';
import { clock } from '../kernel/Clock';
import type { Body } from './Body';
import { BodyGroup } from './BodyGroup';
import { type Contact, PhysicsWorld } from './PhysicsWorld';

const CENTRE = { x: 360, y: 400 };
const RADIUS = 172;

let page: Node;
// Destroying the page also destroys its world, as the last test checks, so no world goes on
// running on the shared clock in the next test.
afterEach(() => page.destroy());

/** A turning wheel with four crowns on its rim, and knives that stick in it. */
function board() {
  page = new Node();
  const world = new PhysicsWorld(page);
  const wheel = world.circle(CENTRE.x, CENTRE.y, RADIUS, { label: 'wheel', isStatic: true });
  const group = world.addGroup(new BodyGroup('turntable'));
  world.add(wheel, group);
  for (const angle of [0, 90, 180, 270]) {
    const turn = (angle * Math.PI) / 180;
    // Angles run clockwise from the top, as the wheel's rotation does: crown 90 starts at (572,
    // 400) and reaches the bottom, where the knives arrive, near rotation 90.
    const [x, y] = [CENTRE.x + (RADIUS + 40) * Math.sin(turn), CENTRE.y - (RADIUS + 40) * Math.cos(turn)];
    world.add(world.circle(x, y, 30, { label: `crown ${angle}`, isStatic: true, isSensor: true }), group);
  }
  const log: string[] = [];
  const find = ({ a, b }: Contact, label: string) => [a, b].find((body) => body.label.startsWith(label));
  world.on('collisionStart', page, (contacts) => {
    for (const contact of contacts) {
      const crown = find(contact, 'crown');
      if (crown) {
        log.push(`${crown.label} at ${wheel.rotation.toFixed(1)}`);
        world.remove(crown);
      } else if (find(contact, 'wheel')) {
        const knife = find(contact, 'knife')!;
        // The new label matters: ends counts only contacts of a body labelled 'stuck', and a later
        // knife that touches this one matches neither branch.
        Object.assign(knife, { isStatic: true, isSensor: true, label: 'stuck' });
        world.add(knife, group);
        log.push(`stuck at ${wheel.rotation.toFixed(1)}, ${knife.y.toFixed(1)}`);
      }
    }
  });
  const ends: string[] = [];
  world.on('collisionEnd', page, (contacts) => {
    for (const contact of contacts) if (find(contact, 'stuck') && find(contact, 'wheel')) ends.push('end');
  });
  const knife = (): Body =>
    world.add(world.rectangle(CENTRE.x, 1000, 40, 100, { label: 'knife', filter: { group: -1 }, look: {} }));
  return { world, wheel, group, log, ends, knife };
}

it.each([30, 60, 120])('hits the same things at %i frames a second', (rate) => {
  const { world, wheel, group, log, ends, knife } = board();
  // The turn depends on the step's own milliseconds: a step of 16.7 ms adds 1.6 degrees, so 3000
  // ms make about 288.
  world.on('beforeUpdate', page, (ms) => group.turnTo(wheel, (wheel.rotation + ms * 0.096) % 360));
  // A little early, so that rounding never moves a throw to the next frame.
  for (const frame of [10, 22, 31, 60, 71])
    clock.once((frame * 1000) / 30 - 1, page, () => world.push(knife(), 0, -0.88));
  // Every thirtieth of a second is a frame end at all three rates, so each throw starts at the
  // same time: frame 10 is due at 332.3 ms and runs at 333.3.
  clock.advance(3000, 1000 / rate);
  // The second knife hits the crown at 78.4, flies on and sticks one step later, at 80.0.
  expect(log).toEqual([
    'stuck at 41.6, 584.8',
    'crown 90 at 78.4',
    'stuck at 80.0, 584.8',
    'stuck at 108.8, 584.8',
    'stuck at 201.6, 584.8',
    'stuck at 236.8, 584.8',
  ]);
  expect(ends).toHaveLength(5);
});

it('rotates and moves a group', () => {
  const { wheel, world, group } = board();
  const rider = world.add(world.circle(CENTRE.x, CENTRE.y - 100, 5, { isStatic: true }), group);
  // turnTo takes an absolute rotation, so the second call leaves 90, not 440. The rider goes from
  // above the centre to its right.
  for (const rotation of [350, 90]) group.turnTo(wheel, rotation);
  clock.tick(17);
  expect([rider.x, rider.y, wheel.rotation].map(Math.round)).toEqual([460, 400, 90]);
  group.moveBy(0, -5);
  expect([wheel.y, Math.round(rider.y)]).toEqual([395, 395]);
});

it.each([30, 60, 120])('runs calls at the same steps at %i frames a second', (rate) => {
  const { world } = board();
  const owner = { destroyed: false };
  const steps: number[] = [];
  let step = 0;
  world.on('beforeUpdate', owner, () => step++);
  clock.once(66, owner, () => {
    for (const ms of [0, 50, 66.7, 75, 400]) world.after(ms, owner, () => steps.push(step));
  });
  clock.advance(200, 1000 / rate);
  owner.destroyed = true;
  clock.advance(400, 1000 / rate);
  // There are five calls but four entries: the one for 400 ms is still waiting when its owner is
  // destroyed.
  expect(steps).toEqual([3, 5, 7, 7]);
});

it('draws bodies at their position, with their look', () => {
  const { knife, world } = board();
  const one = knife();
  Object.assign(one.look!, { xOffset: 33, yOffset: 30, xScale: 0.5, resScaleX: 2, opacity: 0.5, zOrder: 10 });
  one.rotation = 30;
  clock.tick(17);
  const node = one.node!;
  // The scale of 1 is xScale times resScaleX, 0.5 * 2.
  expect([node.x, node.y, node.display.pivot.x, node.scaleX, node.alpha, node.zOrder]).toEqual([
    360, 1000, 33, 1, 0.5, 10,
  ]);
  expect(node.rotation).toBeCloseTo(30);
  world.remove(one);
  expect([node.destroyed, one.node, world.has(one)]).toEqual([true, null, false]);
});

it('skips most of a stall, and stops with its page', () => {
  const { world } = board();
  let steps = 0;
  // This object is both the limit and the listener's owner. As it isn't the page, the listener can
  // only fall silent because the world stops.
  const last = { at: 8 };
  world.on('beforeUpdate', last, () => {
    steps++;
    if (steps > last.at) page.destroy();
  });
  clock.tick(5000);
  expect(steps).toBe(8);
  clock.tick(100);
  clock.tick(100);
  // The ninth step destroys the page in the middle of a 100 ms tick, and neither the rest of that
  // tick nor the next one adds a step.
  expect([steps, world.destroyed]).toEqual([9, true]);
});
