import { expect, it } from 'vitest';
import { clock } from '../kernel/Clock';
import { BlurFilter } from './filters';
import { Graphics } from './Graphics';
import { Node } from './Node';

it('masks with a node of its own, which goes with it', () => {
  const node = new Node().size(100, 100);
  const mask = new Graphics().circle(50, 50, 20);
  node.mask = mask;
  expect([node.clip!.contains(50, 50), node.clip!.contains(5, 5)]).toEqual([true, false]);
  mask.clear().pie(0, 0, 100, 0, 90);
  expect([node.clip!.contains(30, 30), node.clip!.contains(30, -30)]).toEqual([true, false]);
  mask.clear();
  expect(node.clip!.contains(50, 50)).toBe(false);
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

it('keeps grey, filters and blending apart, and gives them back', () => {
  const node = new Node();
  const blur = new BlurFilter(2);
  Object.assign(node, { gray: true, filters: [blur], blendMode: 'lighter' });
  expect([node.gray, node.filters, node.blendMode, node.mouseEnabled]).toEqual([
    true,
    [blur],
    'lighter',
    undefined,
  ]);
  Object.assign(node, { gray: false, filters: null, blendMode: 'normal' });
  expect([node.gray, node.filters, node.blendMode]).toEqual([false, [], 'normal']);
});

it('survives the end of a layer and of what cuts holes in it', () => {
  const page = new Node();
  page.cacheAs = 'bitmap';
  const eraser = page.addChild(new Node()).addChild(new Graphics().rect(0, 0, 10, 10));
  eraser.blendMode = 'destination-out';
  clock.tick(16);
  page.destroy();
  clock.tick(16);
  expect(eraser.destroyed).toBe(true);
});
