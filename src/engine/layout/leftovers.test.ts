/*
 * Checks that destroying a page also ends everything it started. One helper shows a page, starts
 * timelines, timers, loads, physics and input on it, destroys it half way and lets the clock run
 * on. The test calls the helper twice and compares the stage and the timer count after each run,
 * so that whatever the first run sets up for good isn't taken for a leak.
 */
import { expect, it } from 'vitest';
import {
  claimCount,
  clearRes,
  clock,
  getTexture,
  httpGet,
  type Layout,
  type List,
  loadOne,
  type Node,
  type Panel,
  PhysicsWorld,
  repeatWhileHeld,
  stage,
  type TextInput,
  type Timeline,
  tween,
  useHost,
  View,
} from '#engine';
import { headlessFiles, png } from '../host/headless';
import { drag, press } from '../input/testing';

const row = { type: 'Button', props: { width: 100, height: 50, skin: 'coin.png' } };

class PageUI extends View {
  static readonly uiView: Layout = {
    type: 'View',
    child: [
      { type: 'Image', compId: 1, props: { var: 'icon', skin: 'coin.png' } },
      { type: 'List', props: { var: 'list', width: 100, height: 200 }, child: [row] },
      {
        type: 'Panel',
        props: { var: 'panel', x: 200, width: 100, height: 100 },
        child: [{ type: 'TextInput', props: { var: 'input', width: 100, height: 300 } }],
      },
    ],
    animations: [
      { name: 'open', frameRate: 30, nodes: [{ target: 1, keyframes: { x: [{ index: 30, value: 10 }] } }] },
    ],
  };
  declare icon: Node;
  declare list: List<number>;
  declare panel: Panel;
  declare input: TextInput;
  declare open: Timeline;
}

/** Shows a page and destroys it while everything on it is still running. */
function endInTheMiddle(): PageUI {
  const page = stage.addChild(new PageUI());
  const fail = () => {
    throw new Error('A callback of a destroyed page ran.');
  };
  // Eight rows of 50 need 400 in a list 200 high, so the drag below has something to scroll.
  page.list.array = [1, 2, 3, 4, 5, 6, 7, 8];
  clock.advance(50);
  page.open.play(0, true);
  page.open.on('complete', page, fail);
  tween(page.icon, { y: 100 }, 500, 'quadOut', page).on('complete', page, fail);
  clock.once(500, page, fail);
  clock.loop(500, page.icon, fail);
  repeatWhileHeld(page.list, 100, page, fail);
  new PhysicsWorld(page).on('beforeUpdate', page.icon, () => {});
  page.panel.slideTo(50, 500);
  drag(page.list, 0, -60);
  page.input.focus();
  const letGo = press(page.list.getCell(3)!);
  // A cached file could call back at once, while the page is still alive, and fail the test
  // wrongly.
  loadOne('late.json', page, fail, { ignoreCache: true });
  httpGet('late.json', page, fail);
  stage.on('anyRelease', page, fail);
  page.destroy();
  // The release comes only after the page is gone, so its anyRelease listener must already have
  // been removed.
  letGo();
  clock.advance(5000);
  return page;
}

it('a page destroyed in the middle of its activity leaks nothing', () => {
  const back = useHost(headlessFiles({ 'coin.png': png(10, 10), 'late.json': '{}' }));
  // Lists each event type with its listener count, so a mismatch shows which event leaked.
  const listeners = () => [...stage.listenersNow()].map(([type, list]) => `${String(type)} ${list.length}`);
  endInTheMiddle();
  const before = [clock.timerCount, listeners(), stage.children.length];
  const page = endInTheMiddle();
  expect([clock.timerCount, listeners(), stage.children.length]).toEqual(before);
  expect([page, page.icon, page.list, page.panel, page.input].map(claimCount)).toEqual([0, 0, 0, 0, 0]);
  const texture = getTexture('coin.png')!;
  clearRes('coin.png');
  expect(texture.destroyed).toBe(true);
  back();
});
