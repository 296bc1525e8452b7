/*
 * Checks batched list filling, page-wide animation speed and the cleanup of destroyed nodes,
 * moving the clock by hand to reach each timed step.
 */
import { expect, it } from 'vitest';
import { clock, type Layout, List, Node, stage, type Timeline, useLayouts, View } from '#engine';
import { changeViewAnimSpeed } from './animation/speed';
import { CheckDestroyMgr } from './CheckDestroyMgr';
import { lazyLoadCheck, listLazyLoad } from './listLazyLoad';

it('fills a long list with two batches at once, then one per period, and cancels an earlier fill', () => {
  const list = new List<number>();
  const items = Array.from({ length: 25 }, (_, item) => item);
  const held = () => list.array.length;
  listLazyLoad(list, items, 10, 600);
  // The first ten are set directly and the first check adds ten more.
  expect(held()).toBe(20);
  clock.advance(650);
  // The last five are in, but the timer remains: only its next run notices that nothing is left.
  expect([held(), clock.has(list, lazyLoadCheck)]).toEqual([25, true]);
  clock.advance(600);
  expect([list.array, clock.has(list, lazyLoadCheck)]).toEqual([items, false]);

  listLazyLoad(list, items, 10, 600);
  // Ten items fit one batch and start no timer. Had the earlier timer survived, it would find 10
  // of 25 items and append more.
  listLazyLoad(list, items.slice(0, 10), 10, 600);
  clock.advance(2000);
  expect(held()).toBe(10);
});

it('plays all timelines of a page faster', () => {
  const layout: Layout = { type: 'View', animations: [{ name: 'open', frameRate: 10, nodes: [] }] };
  class CardUI extends View {
    static readonly uiPage = 'game/Card';
    declare open: Timeline;
  }
  useLayouts({ 'game/Card': layout });
  const page = new CardUI();
  changeViewAnimSpeed(page, 1.5);
  expect(page.open.rate).toBe(1.5);
  // Without a layout no timeline names are found, so the rate stays.
  useLayouts({});
  changeViewAnimSpeed(page, 3);
  expect(page.open.rate).toBe(1.5);
});

it('cleans up nodes that are used after being destroyed', () => {
  CheckDestroyMgr.getInstance();
  const node = new Node();
  node.destroy();
  node.alpha = 1;
  stage.addChild(node);
  // Using the destroyed node hides it at once; it leaves the stage later, with the timed cleanup.
  expect([node.visible, stage.children.length]).toEqual([false, 1]);
  clock.advance(5010);
  expect([stage.children.length, CheckDestroyMgr.getInstance().sprites_should_destroy]).toEqual([0, []]);
});
