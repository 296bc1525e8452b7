/*
 * Checks `ScrollBox` through `Panel`, with simulated touches and time moved by `clock`. Before
 * each test a panel 300 high gets twenty blocks of 100, so the content is 2000 long and can scroll
 * by 1700. The blocks count their clicks, which shows whether a touch was taken as a tap or as a
 * drag. A drag here loses its first 10 units before the content follows, and the expected
 * positions include that.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { Node } from '../display/Node';
import { drag, press, tap, touch } from '../input/testing';
import { clock } from '../kernel/Clock';
import { stage } from '../Stage';
import { Button } from './Button';
import { Panel } from './Panel';

let panel: Panel;
let clicks: number;

function addBlock(parent: Panel, y: number, height: number): Node {
  return parent.addChild(new Node()).pos(0, y).size(200, height);
}

beforeEach(() => {
  panel = stage.addChild(new Panel()).size(200, 300);
  clicks = 0;
  for (let i = 0; i < 20; i++) addBlock(panel, i * 100, 100).onClick({}, () => clicks++);
  clock.tick(16);
});

afterEach(() => stage.destroyChildren());

it('measures its content synchronously, and scrolls within it', () => {
  expect([panel.contentHeight, panel.scrollMax]).toEqual([2000, 1700]);
  addBlock(panel, panel.contentHeight, 50);
  expect([panel.contentHeight, panel.scrollMax]).toEqual([2050, 1750]);
  panel.scrollValue = 9999;
  expect(panel.scrollValue).toBe(1750);
  panel.slideTo(100, 200);
  clock.advance(100);
  expect(panel.scrollValue).toBeLessThan(1750);
  clock.advance(200);
  expect(panel.scrollValue).toBe(100);

  const cells = [...panel.children];
  // Taking all the blocks out and back within one frame must not reset the position, although the
  // content is briefly empty.
  for (const cell of cells) cell.removeSelf();
  for (const cell of cells) panel.addChild(cell);
  clock.tick(16);
  expect(panel.scrollValue).toBe(100);
  panel.destroyChildren();
  clock.tick(16);
  expect([panel.scrollValue, panel.scrollMax]).toEqual([0, 0]);

  // Content of 100 fits in 300 and isn't clipped, so a point at 350 counts as shown. At 400 the
  // panel clips, and the point is outside.
  const text = panel.addChild(new Node()).size(200, 100);
  clock.tick(16);
  expect(panel.shows(0, 350)).toBe(true);
  text.height = 400;
  clock.tick(16);
  expect(panel.shows(0, 350)).toBe(false);
});

it('follows a drag without clicking, glides on and comes to rest', () => {
  let rests = 0;
  panel.on('scrollRest', {}, () => rests++);
  drag(panel, 0, -120, 6);
  expect([panel.scrollValue, clicks, rests]).toEqual([110, 0, 0]);
  const before = panel.scrollValue;
  clock.advance(100);
  const early = panel.scrollValue - before;
  clock.advance(4000);
  expect(early).toBeGreaterThan(50);
  expect(panel.scrollValue).toBeGreaterThan(before + 300);
  expect(rests).toBe(1);
  expect(Number.isInteger(panel.scrollValue)).toBe(true);

  const at = panel.scrollValue;
  touch('down', { x: 50, y: 200 });
  touch('move', { x: 50, y: 150 });
  // Holding still for 200 ms uses up the speed of the drag, so the release starts no glide and 50
  // - 10 = 40 remains.
  clock.advance(200);
  touch('up', { x: 50, y: 150 });
  clock.advance(500);
  expect(panel.scrollValue).toBe(at + 40);
});

it('stops on a tap, which then clicks nothing', () => {
  let rests = 0;
  panel.on('scrollRest', {}, () => rests++);
  drag(panel, 0, -200, 5);
  clock.advance(50);
  // Stops the glide, so the release that follows doesn't count as a tap on a block.
  touch('down', { x: 50, y: 150 });
  const stopped = panel.scrollValue;
  touch('up', { x: 50, y: 150 });
  clock.advance(500);
  expect([Math.abs(panel.scrollValue - stopped) < 1, clicks, rests]).toEqual([true, 0, 1]);
  tap(panel);
  expect(clicks).toBe(1);
});

it('overscrolls by at most the elastic distance, and springs back in time', () => {
  panel.elasticDistance = 50;
  panel.elasticBackTime = 150;
  const letGo = press(panel);
  touch('move', { x: 100, y: 250 });
  const short = panel.scrollValue;
  // The resistance grows: a pull of 90 shows as 90 * 50 / 140 = 32, and one of 1990 as 48.8, still
  // short of 50.
  touch('move', { x: 100, y: 2150 });
  const far = panel.scrollValue;
  expect(short).toBeLessThan(-25);
  expect(far).toBeLessThan(short);
  expect(far).toBeGreaterThan(-50);
  letGo();
  clock.advance(200);
  expect(panel.scrollValue).toBe(0);

  panel.elasticDistance = 0;
  drag(panel, 0, 100);
  expect(panel.scrollValue).toBe(0);

  panel.elasticDistance = 50;
  panel.scrollValue = panel.scrollMax - 100;
  // The fling starts 50 before the end and runs past it. `Glide` limits the spring's speed so that
  // the peak stays within `elasticDistance`.
  drag(panel, 0, -60, 2);
  let furthest = 0;
  for (let i = 0; i < 60; i++) {
    clock.tick(16);
    furthest = Math.max(furthest, panel.scrollValue - panel.scrollMax);
  }
  expect(furthest).toBeGreaterThan(5);
  expect(furthest).toBeLessThanOrEqual(50);
  expect(panel.scrollValue).toBe(panel.scrollMax);
});

it('lets the direction of a drag decide between nested scrollers', () => {
  const inner = addBlock(panel, 0, 100).addChild(new Panel()).size(200, 100);
  inner.scrollDirection = 'horizontal';
  inner.addChild(new Node()).size(1000, 100);
  clock.tick(16);
  drag(inner, -60, -20, 3);
  expect([inner.scrollValue > 0, panel.scrollValue]).toEqual([true, 0]);
  clock.advance(3000);
  const at = inner.scrollValue;
  drag(inner, -20, -60, 3);
  expect([inner.scrollValue, panel.scrollValue > 0]).toEqual([at, true]);
});

it('follows the finger inside a scaled and rotated parent, and not at all when disabled', () => {
  panel.scale(0.5).rotation = 90;
  panel.pos(300, 0);
  // Turned by 90 degrees, a move to the right scrolls forward. The 10 units are lost on the
  // screen, and the rest is divided by the scale: (60 - 10) / 0.5 = 100.
  drag(panel, 60, 0, 3);
  expect(panel.scrollValue).toBe(100);
  clock.advance(3000);
  panel.scrollValue = 0;
  panel.dragEnabled = false;
  drag(panel.children[1]!, 60, 0, 3);
  expect(panel.scrollValue).toBe(0);
});

it('keeps what a finger holds in place when content is added above it', () => {
  panel.scrollValue = 500;
  touch('down', { x: 50, y: 200 });
  touch('move', { x: 50, y: 180 });
  expect(panel.scrollValue).toBe(510);
  for (const child of panel.children) child.y += 100;
  addBlock(panel, 0, 100);
  // Moves the position during the drag: 510 becomes 610, and the next 10 units lead to 620. A drag
  // that kept its old start would give 520.
  panel.scrollValue += 100;
  touch('move', { x: 50, y: 170 });
  expect(panel.scrollValue).toBe(620);
  touch('cancel', { x: 50, y: 170 });
});

it('releases a pressed button when the drag begins, and the button keeps its own scale', () => {
  const button = panel.addChild(new Button()).pos(0, 20).size(100, 60);
  button.scaleX = -1;
  button.x = 100;
  button.onClick({}, () => clicks++);
  touch('down', { x: 2, y: 50 });
  clock.advance(100);
  expect([button.squeeze, button.scaleX, button.pivotX]).toEqual([button.pressScale, -1, 0]);
  // The squeeze is centred and separate from `scaleX` and `pivotX`, so it leaves both as they were
  // set.
  expect(Math.round(button.localToGlobal({ x: 50, y: 30 }).x)).toBe(50);
  touch('up', { x: 2, y: 50 });
  expect(clicks).toBe(1);
  touch('down', { x: 50, y: 50 });
  // A move of 30 is enough to begin a drag, which lets go of the button while the finger is still
  // down.
  touch('move', { x: 50, y: 20 });
  clock.advance(300);
  expect([button.squeeze, clicks]).toEqual([1, 1]);
  touch('up', { x: 50, y: 20 });
});
