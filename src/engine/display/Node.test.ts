/*
 * Checks the display tree without rendering: drawing order, constraints and anchors, coordinate
 * conversion, and destruction. The expected positions combine several settings, so a change to how
 * one is applied shows up in the others.
 */
import { expect, it } from 'vitest';
import { stage } from '../Stage';
import { drawOrder } from './arrange';
import { Image } from './Image';
import { Node } from './Node';

const named = (name: string, zOrder = 0) => Object.assign(new Node(), { childName: name, zOrder });

it('draws siblings by z-order, then by insertion, and moves a re-added one to the front of its z-order', () => {
  const parent = new Node();
  const [a, b, c, low] = [named('a'), named('b', 5), named('c'), named('low', -1)];
  for (const child of [a, b, c, low]) parent.addChild(child);
  const order = () =>
    drawOrder(parent)
      .map((child) => child.childName)
      .join(' ');
  const drawn = () =>
    parent.display.children.map((one) => parent.children.find((n) => n.display === one)!.childName).join(' ');
  expect(order()).toBe('low a c b');
  parent.addChild(a);
  expect(order()).toBe('low c a b');
  // With all z-orders equal, insertion order decides. Adding `a` again moved it to the end of
  // `children`, so it is now last.
  b.zOrder = low.zOrder = 0;
  expect(order()).toBe('b c low a');
  expect(drawn()).toBe('b c low a');
});

it('keeps constraints to its parent through size changes, anchors and scale', () => {
  const parent = new Node().size(100, 100);
  const child = parent.addChild(new Node().size(20, 10));
  child.anchorX = child.anchorY = 0.5;
  child.right = 5;
  child.centerY = 10;
  // x is where the anchor lies: the right edge is at 100 - 5 = 95, and half the width of 20 before
  // it is 85. Vertically, the centre 50 plus the offset 10 gives 60.
  expect([child.x, child.y]).toEqual([85, 60]);
  parent.size(200, 200);
  expect([child.x, child.y]).toEqual([185, 110]);
  child.scale(2);
  child.width = 30;
  // Scaled, the child is 60 wide, so its middle is 30 before the right edge at 195.
  expect(child.x).toBe(165);
  child.left = 0;
  // With both `left` and `right` set, the width follows from the parent, 200 - 0 - 5, and replaces
  // the 30 set before.
  expect(child.width).toBe(195);
});

it('keeps its anchor and its constraints while its content grows', () => {
  const parent = new Node().size(200, 100);
  const box = parent.addChild(new Node());
  box.anchorX = 0.5;
  box.centerX = 0;
  const inner = box.addChild(new Node()).addChild(new Node().size(30, 10));
  expect([box.x, box.display.pivot.x]).toEqual([100, 15]);
  inner.width = 50;
  expect([box.x, box.display.pivot.x]).toEqual([100, 25]);
  box.anchorX = undefined;
  inner.width = 60;
  // Without an anchor, x is the left edge again: (200 - 60) / 2 = 70.
  expect(box.x).toBe(70);
});

it('converts points through pivot, scale and rotation', () => {
  const parent = new Node().pos(100, 0);
  const child = parent.addChild(new Node().size(10, 10).pos(50, 50).scale(2));
  child.pivotX = 5;
  child.rotation = 450;
  expect(child.rotation).toBeCloseTo(450);
  const point = child.localToGlobal({ x: 15, y: 0 });
  // Relative to the pivot the point is (10, 0), scaled (20, 0), and turned by 450 degrees, the
  // same as 90, (0, 20). Adding the child's origin at (150, 50) gives (150, 70).
  expect([point.x, point.y].map(Math.round)).toEqual([150, 70]);
  const back = child.globalToLocal(point);
  expect([back.x, back.y].map(Math.round)).toEqual([15, 0]);
});

it('destroys its children and removes its listeners when destroyed', () => {
  const bus = new Node();
  const parent = new Node();
  const child = parent.addChild(new Node());
  let calls = 0;
  // The child owns this listener although it is registered on `bus`, which survives; destroying
  // the child has to remove it there.
  bus.on('resize', child, () => calls++);
  parent.destroy();
  bus.event('resize');
  expect([child.destroyed, calls, parent.children.length]).toEqual([true, 0, 0]);
});

it('tolerates use after destruction, reports it once and leaks nothing', () => {
  const late: Node[] = [];
  stage.on('SHOULD_DESTROY_SPRITE_EVENT', late, (node) => late.push(node));
  const image = new Image();
  image.destroy();
  image.x = 5;
  image.size(10, 10);
  stage.addChild(image).addChild(new Node());
  expect([late[0] === image, image.visible]).toEqual([true, false]);
  // Using the destroyed image put it back on the stage and gave it a child; this undoes both
  // without a second report.
  image.endLateUse();
  expect([stage.children.length, image.children.length, late.length]).toEqual([0, 0, 1]);
});
