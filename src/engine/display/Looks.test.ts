/*
 * Checks the effects that a node delegates to `Looks`, mainly how they end: which side of a mask
 * or layer is destroyed first must not matter to the other.
 */
import { expect, it } from 'vitest';
import { clock } from '../kernel/Clock';
import { ColorFilter } from './filters';
import { Graphics } from './Graphics';
import { Node } from './Node';

it('masks a node, and destroys the mask with it', () => {
  const node = new Node().size(100, 100);
  const mask = new Graphics().circle(50, 50, 20);
  node.mask = mask;
  expect([node.clip!.contains(50, 50), node.clip!.contains(5, 5)]).toEqual([true, false]);
  // `clip` was assigned once, with the mask, so it has to follow later redrawing. The pie covers 0
  // to 90 degrees, which is right and down, as y grows downwards.
  mask.clear().pie(0, 0, 100, 0, 90);
  expect([node.clip!.contains(30, 30), node.clip!.contains(30, -30)]).toEqual([true, false]);
  mask.clear();
  expect(node.clip!.contains(50, 50)).toBe(false);
  // The parentless mask sits in the node's display container but not in `children`, so only the
  // new node counts.
  node.addChild(new Node());
  expect(node.children.length).toBe(1);
  node.destroy();
  expect(mask.destroyed).toBe(true);
  const shown = new Node();
  const gone = new Graphics();
  shown.mask = gone;
  gone.destroy();
  expect([shown.mask, shown.clip]).toEqual([null, null]);
});

it('sets and clears grey, filters and blending independently', () => {
  const node = new Node();
  const darkening = new ColorFilter().setScale(0.5, 0.5, 0.5, 1);
  Object.assign(node, { gray: true, filters: [darkening], blendMode: 'lighter' });
  expect([node.gray, node.filters, node.blendMode, node.mouseEnabled]).toEqual([
    true,
    [darkening],
    'lighter',
    undefined,
  ]);
  Object.assign(node, { gray: false, filters: null, blendMode: 'normal' });
  expect([node.gray, node.filters, node.blendMode]).toEqual([false, [], 'normal']);
});

it('survives the destruction of a layer and of its erasers', () => {
  const page = new Node();
  page.cacheAs = 'bitmap';
  const eraser = page.addChild(new Node()).addChild(new Graphics().rect(0, 0, 10, 10));
  eraser.blendMode = 'destination-out';
  clock.tick(16);
  page.destroy();
  // The page was made a layer in the previous tick; `setLayer` has to ignore it now that it is
  // destroyed.
  clock.tick(16);
  expect(eraser.destroyed).toBe(true);
});
