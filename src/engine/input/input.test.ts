/*
 * Pushes host pointer events through the shared `pointer` and checks which nodes hear what, and in
 * which order. Listeners write to one shared log, which each expectation reads and empties. The
 * `touch`, `tap`, `press` and `drag` helpers run a frame per event, while events given straight to
 * `pointer.push` wait for the next `clock.tick`, so several can fall into one frame. Stage, clock
 * and pointer are shared by all the tests, so a test must end its presses and restore the device
 * flags it changes.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { Node } from '../display/Node';
import { device } from '../host/device';
import { takeErrors } from '../host/headless.setup';
import { clock } from '../kernel/Clock';
import type { Events } from '../kernel/Events';
import { stage } from '../Stage';
import { isTapPending } from './afterTap';
import { holdClicks } from './clicks';
import { HitAreaWithHole, HitRect } from './hitAreas';
import { hitTest } from './hitTest';
import { pointer } from './pointer';
import { drag, press, tap, touch } from './testing';

const log: string[] = [];
const takeLog = () => log.splice(0).join(' ');

/**
 * The size is fixed at 100 by 100, so a plain tap lands at the parent's origin plus (x + 50, y +
 * 50).
 */
function add(name: string, x: number, y: number, parent: Node = stage): Node {
  const node = parent.addChild(new Node().pos(x, y).size(100, 100));
  node.childName = name;
  return node;
}

/**
 * Listening for any of these types except `pressEnd` also makes the node touchable, so a node
 * given only that one would not be hit.
 */
function logAll(
  node: Node,
  ...types: ('press' | 'release' | 'click' | 'rightclick' | 'pressEnd' | 'over' | 'out')[]
) {
  for (const type of types)
    node.on(type as keyof Events, {}, () => void log.push(`${node.childName}.${type}`));
}

afterEach(() => {
  stage.destroyChildren();
  stage.offAll();
  log.length = 0;
});

it('sends a press to the hit node and its ancestors, and a click to the nodes common to press and release', () => {
  const panel = add('panel', 0, 0).size(300, 100);
  const [a, b] = [add('a', 0, 0, panel), add('b', 100, 0, panel)];
  for (const node of [a, b, panel]) logAll(node, 'press', 'release', 'click');
  stage.on('STAGE_CLICK_EVENT', {}, ({ stageX, stageY }) => void log.push(`${stageX},${stageY}`));

  tap(a);
  expect(takeLog()).toBe('a.press panel.press a.release panel.release a.click panel.click 50,50');
  // The press chain starts at `a` and the release chain at `b`. Only `panel` and the stage are in
  // both, so neither button is clicked.
  drag(a, 100, 0, 1);
  expect(takeLog()).toBe('a.press panel.press b.release panel.release panel.click 150,50');
  // The press hits no node, so its chain is empty and shares nothing with the release. Without a
  // common node, the stage click is not sent either.
  touch('down', { x: 400, y: 400 });
  touch('up', { x: 50, y: 50 });
  expect(takeLog()).toBe('a.release panel.release');
});

it('keeps a stopped event from ancestors, but not from observers and not from the stage click', () => {
  const panel = add('panel', 0, 0);
  const button = add('button', 0, 0, panel);
  logAll(panel, 'press', 'click');
  button.on('press', {}, (touch) => touch.stopPropagation());
  button.on('click', {}, (touch) => touch.stopPropagation());
  // Observers run in a pass of their own before bubbling starts, so stopping the press at the
  // button can't silence them.
  panel.on('anyPress', {}, () => void log.push('seen'));
  stage.on('anyRelease', {}, () => void log.push('let go'));
  stage.on('STAGE_CLICK_EVENT', {}, () => void log.push('clicked'));
  tap(button);
  expect(takeLog()).toBe('seen let go clicked');
});

it('continues after a listener throws, and stops at a destroyed node', () => {
  const consoleError = vi.spyOn(console, 'error').mockImplementation(() => {});
  const panel = add('panel', 0, 0);
  const button = add('button', 0, 0, panel);
  logAll(panel, 'click');
  const stacks: string[] = [];
  stage.on('LOG_ERROR_STACK', {}, ([stack]) => void stacks.push(stack!));
  stage.on('STAGE_CLICK_EVENT', {}, () => void log.push('clicked'));
  const error = new Error('broken');
  button.onClick({}, () => {
    throw error;
  });
  tap(button);
  expect([takeLog(), takeErrors(), stacks, consoleError.mock.calls]).toEqual([
    'panel.click clicked',
    [error],
    [error.stack],
    [['send_event_error']],
  ]);
  consoleError.mockRestore();

  // This throw happens outside the per-node guard and ends the dispatch. The tap must still not
  // stay pending: `press.ended` has already run, and `runForTap` restores its flag in a `finally`.
  stage.once('STAGE_CLICK_EVENT', {}, () => {
    throw error;
  });
  // Bubbling ends at the destroyed panel, so its click listener stays silent, but the stage click
  // still follows.
  button.offAll('click').onClick({}, () => panel.destroy());
  tap(button);
  expect([takeLog(), takeErrors(), isTapPending()]).toEqual(['clicked', [error], false]);
});

it('finds the topmost node through masks, holes, z-order, mirroring and rotation', () => {
  const at = (x: number, y: number) => hitTest(stage, x, y)?.childName;
  const back = add('back', 0, 0).size(400, 400);
  const front = add('front', 100, 100);
  back.mouseEnabled = front.mouseEnabled = true;
  expect([at(99, 150), at(100, 150), at(500, 0)]).toEqual(['back', 'front', undefined]);
  back.zOrder = 1;
  expect(at(150, 150)).toBe('back');
  back.zOrder = 0;

  // Mirrored about its origin at x = 100, the node now covers x from 50 to 100 and, at double
  // height, y from 100 to 300.
  front.scale(-0.5, 2);
  expect([at(101, 150), at(99, 299), at(51, 299), at(49, 299)]).toEqual(['back', 'front', 'front', 'back']);
  // A quarter turn about (100, 100) swings the node to the left, over x from 0 to 100 and y from
  // 100 to 200.
  front.scale(1).rotation = 90;
  expect([at(50, 150), at(150, 150)]).toEqual(['front', 'back']);
  // With a zero scale the conversion to local coordinates divides 0 by 0. The resulting NaN must
  // not count as a hit.
  front.scale(0);
  expect(at(100, 100)).toBe('back');

  front.scale(1).rotation = 0;
  front.clip = new HitRect(0, 0, 50, 100);
  expect([at(149, 150), at(151, 150)]).toEqual(['front', 'back']);
  front.clip = null;
  // Hit areas use local coordinates: on the stage the area spans 0 to 300 and the hole 100 to 200,
  // so (150, 150) falls through to `back`.
  front.hitArea = new HitAreaWithHole(new HitRect(-100, -100, 300, 300), new HitRect(0, 0, 100, 100));
  expect([at(10, 10), at(150, 150)]).toEqual(['front', 'back']);

  front.hitArea = null;
  const inner = add('inner', 50, 50, front);
  inner.mouseEnabled = true;
  front.mouseThrough = true;
  expect([at(110, 110), at(160, 160)]).toEqual(['back', 'inner']);
  // Unlike `mouseThrough`, which skips only the node itself, this shuts out its children too, so
  // `inner` can't be hit any more.
  front.mouseEnabled = false;
  expect(at(160, 160)).toBe('back');
});

it('treats a lost pointer as a release without a click, and ignores a second finger', () => {
  const button = add('button', 0, 0);
  logAll(button, 'press', 'release', 'click', 'pressEnd');
  touch('down', { x: 50, y: 50 });
  pointer.push({ kind: 'down', id: 2, x: 60, y: 60, button: 0 });
  pointer.push({ kind: 'up', id: 2, x: 60, y: 60, button: 0 });
  touch('cancel', { x: 50, y: 50 });
  expect(takeLog()).toBe('button.press button.release button.pressEnd');

  touch('down', { x: 50, y: 50 });
  // After 3000 ms of silence, more than `LOST_AFTER`, the second finger's press first ends the old
  // one without a click, then starts its own. Before that limit its events are ignored, as above.
  clock.advance(3000);
  pointer.push({ kind: 'down', id: 2, x: 60, y: 60, button: 0 });
  pointer.push({ kind: 'up', id: 2, x: 60, y: 60, button: 0 });
  clock.tick(16);
  expect(takeLog()).toBe(
    'button.press button.release button.pressEnd button.press button.release button.pressEnd button.click',
  );
  // A right press sends neither `press` nor `release`, and its click arrives as `rightclick`, for
  // which nothing listens yet.
  pointer.push({ kind: 'down', id: 1, x: 50, y: 50, button: 2 });
  pointer.push({ kind: 'up', id: 1, x: 50, y: 50, button: 2 });
  clock.tick(16);
  expect(takeLog()).toBe('');
  logAll(button, 'rightclick');
  pointer.push({ kind: 'down', id: 1, x: 50, y: 50, button: 2 });
  pointer.push({ kind: 'up', id: 1, x: 50, y: 50, button: 2 });
  clock.tick(16);
  expect(takeLog()).toBe('button.rightclick');
});

it('queues touches on a low-end device until input is enabled, then sends them in order to their targets', () => {
  const button = add('button', 0, 0);
  const covered = add('covered', 0, 200);
  for (const node of [button, covered]) logAll(node, 'press', 'click');
  device.isPerformanceLevelLow = true;
  tap(button);
  tap(covered);
  tap(button);
  expect(takeLog()).toBe('');
  // The new node covers the spot of the second queued tap. That press was recorded for `covered`,
  // so it is dropped, and its release then finds no press to turn into a click.
  logAll(add('buy', 0, 200), 'press', 'click');
  pointer.playerMouseEnable = true;
  clock.tick(16);
  expect(takeLog()).toBe('button.press button.click button.press button.click');
  device.isPerformanceLevelLow = pointer.playerMouseEnable = false;
});

it('drops clicks within the throttle, while a request holds the control, and after a drag when strict', () => {
  const button = add('button', 0, 0);
  const strict = add('strict', 0, 200);
  let clicks = 0;
  const count = () => clicks++;
  button.onClick({}, count, { throttle: 500 });
  // A tap takes two frames, about 33 ms. The second click comes about 433 ms after the first and
  // is dropped; the third comes at about 567 ms and passes, because a dropped click doesn't
  // restart the throttle.
  for (const pause of [400, 100, 0]) {
    tap(button);
    clock.advance(pause);
  }
  expect(clicks).toBe(2);

  // Lets the throttle run out, so that only the hold can be what drops the next tap.
  clock.advance(500);
  const letGo = holdClicks(button, strict);
  tap(button);
  letGo();
  // Releasing twice must do no harm.
  letGo();
  expect(clicks).toBe(2);
  tap(button);
  expect(clicks).toBe(3);

  strict.onClick({}, count, { strict: true });
  // Strict clicks allow less than 10 units on each axis separately: 9 and -9 pass, while 10 on one
  // axis is a drag.
  drag(strict, 9, -9);
  expect(clicks).toBe(4);
  drag(strict, 0, 10);
  expect(clicks).toBe(4);
});

it('holds the buttons in a held box, and no others', () => {
  const row = add('row', 0, 0);
  const other = add('other', 200, 0);
  for (const button of [add('inner', 0, 0, row), other])
    button.onClick({}, () => void log.push(button.childName));
  const letGo = holdClicks(row);
  // The tap lands on `inner`, which is held because it lies inside the held row.
  tap(row);
  tap(other);
  letGo();
  tap(row);
  expect(takeLog()).toBe('other inner');
});

it('delivers every move within a frame', () => {
  const canvas = add('canvas', 0, 0);
  const xs: number[] = [];
  canvas.on('move', {}, ({ stageX }) => void xs.push(stageX));
  // The three moves share one hit test, made at the last position, yet each keeps its own
  // coordinates.
  for (const x of [10, 20, 30]) pointer.push({ kind: 'move', id: 1, x, y: 10, button: 0 });
  clock.tick(16);
  expect(xs).toEqual([10, 20, 30]);
});

it('leaves nothing pressed when its press ends elsewhere', () => {
  const button = add('button', 0, 0);
  logAll(button, 'pressEnd', 'over', 'out');
  press(button);
  touch('move', { x: 300, y: 300 });
  touch('up', { x: 300, y: 300 });
  // `pressEnd` goes to the nodes that received the press, wherever the release lands. The button
  // gets it even though the pointer left it a frame earlier.
  expect(takeLog()).toBe('button.over button.out button.pressEnd');
});
