/*
 * Tests components inside small pages: each test builds a view from layout nodes, drives it with
 * input, notifications or clock steps, and compares what came out. Callbacks and listeners append
 * to the shared `heard`, so a single equality check covers both the order of the calls and how
 * often they came. The scene and the list are replaced before each test, and the scene is
 * destroyed afterwards.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { GameLanguage } from '#config/GameLanguage';
import { GameFacade } from '#core/GameFacade';
import { type Box, clock, type Label, type LayoutNode, stage, View } from '#engine';
import { press, tap } from '#engine/input/testing';
import type { UIScene } from '#scene/UIScene';
import { VexaMediator } from '#scene/VexaMediator';
import { testScene } from '#testing/testScene';
import { useTables } from '#testing/testTables';
import '../components';
import { GambleAuthLabal } from './GambleAuthLabal';
import type { GuideNode } from './guideNodes';

let scene: UIScene;
let heard: unknown[];

beforeEach(() => {
  GameLanguage.init();
  scene = testScene();
  heard = [];
});
afterEach(() => scene.destroy());

/** Adds a page with these nodes to the scene. */
function page<P extends object>(child: LayoutNode[], more?: P): View & P {
  // The class is declared inside the function because the layout is static: each call needs its
  // own `uiView` to hold its own nodes.
  class Page extends View {
    static readonly uiPage = 'game/Test';
    static readonly uiView = { type: 'View', props: { width: 720, height: 1280 }, child };
  }
  const view = Object.assign(new Page(), more);
  scene.addChildToCenter(view);
  return view;
}

const closer = { type: 'uibehavior.AutoCloseComp' };
/**
 * The `var` makes this node available as the view's `blackBg` property, which the popup tests read
 * through a cast.
 */
const mask = { type: 'Box', props: { var: 'blackBg', width: 720, height: 1280 } };
/**
 * Covers x 200 to 500 and y 400 to 700, so the point (10, 10) lies beside it.
 */
const content = { type: 'Box', props: { name: 'clickArea', x: 200, y: 400, width: 300, height: 300 } };

it('a tap beside a popup closes it, once it has been open for a second', () => {
  const view = page([{ ...mask, child: [content] }, content, closer], {
    closeView: () => heard.push('page'),
  });
  const { blackBg } = view as unknown as { blackBg: Box };
  const beside = { x: 10, y: 10 };
  blackBg.mouseEnabled = true;
  // Comes at 0 ms, too early to close anything. Of the taps after the 1000 ms step, just one may
  // reach `closeView`, hence the single entry in `heard`.
  tap(blackBg, beside);
  clock.advance(1000);
  tap(blackBg, beside);
  tap(blackBg, beside);
  tap(view.getChildByName('clickArea')!);
  expect(heard).toEqual(['page']);
});

it('a popup closes through its mediator if that has the close method', () => {
  class PopupMediator extends VexaMediator<View> {
    static override readonly NAME = 'TestPopupMediator';
    closeView(): void {
      heard.push('mediator');
    }
  }
  // The page has a `closeView` too, so the result shows that the mediator's method is used instead
  // of the page's, not in addition to it.
  const view = page([mask, closer], { closeView: () => heard.push('page') });
  VexaMediator.registerViewMediator(view, PopupMediator);
  clock.advance(1100);
  tap((view as unknown as { blackBg: Box }).blackBg);
  expect(heard).toEqual(['mediator']);
});

it('guide nodes register with the tutorial and unregister when destroyed', () => {
  class Ear extends VexaMediator {
    override readonly notifications = {
      REGISTER_UI_NODE: (node: GuideNode) => heard.push(`${node.nodeName} +`),
      UNREGISTER_UI_NODE: (node: GuideNode) => heard.push(`${node.nodeName} ${node.destroyed}`),
    };
  }
  // Has to be registered before the page is built, since the nodes announce themselves while the
  // page is being set up.
  GameFacade.getInstance().registerMediator(new Ear(stage, 'Ear'));
  const kinds = ['GuideSprite', 'GuideImage', 'GuideButton', 'GuideBox'];
  const view = page(kinds.map((kind) => ({ type: `uibehavior.${kind}`, props: { nodeName: kind } })));
  expect(heard).toEqual(kinds.map((kind) => `${kind} +`));
  heard = [];
  view.destroy();
  // Destroying the view again must not unregister the nodes a second time.
  view.destroy();
  // The `false` is each node's `destroyed` flag: the notification goes out before the node is torn
  // down, so listeners can still use it.
  expect(heard).toEqual(kinds.map((kind) => `${kind} false`));
  // `afterEach` destroys just the scene, so the test takes its own listener off the shared facade.
  GameFacade.getInstance().removeMediator('Ear');
});

it('presses on an entry are logged, at most once a second', () => {
  class Ear extends VexaMediator {
    override readonly notifications = {
      add_log: ({ tag, content }: { tag: string; content: string }) => {
        // Drops the bracketed prefix of the log line so that the rest parses as JSON. The tag
        // check keeps other log entries out of `heard`.
        if (tag === 'playEntry') heard.push(JSON.parse(content.replace(/^\[.*?\] /, '')));
      },
    };
  }
  GameFacade.getInstance().registerMediator(new Ear(stage, 'Ear'));
  const props = { name: 'btnShop', entryName: 'shop', width: 100, height: 100 };
  const view = page([{ type: 'uibehavior.PlayEntryBox', props }]);
  view._viewUIPath = 'game/Test';
  const entry = view.getChildByName('btnShop')!;
  // Three presses without a clock step fall into one throttle window of 1000 ms and leave one
  // record. The press after the step leaves the second.
  for (let i = 0; i < 3; i++) press(entry)();
  clock.advance(1000);
  press(entry)();
  const record = { entryName: 'shop', component: 'btnShop', viewName: 'game/Test' };
  expect(heard).toEqual([expect.objectContaining(record), expect.objectContaining(record)]);
  GameFacade.getInstance().removeMediator('Ear');
});

it.each([0, 1])('the count of a lottery is kept up to date while the switch is %i', (open) => {
  useTables({
    'module_switch/switch_info_simple': { LOTTERY_NUMBER_LIMIT_OPEN: open },
    'text/text_cn': { 60500100: '今日剩余次数：{data.val0}' },
  });
  let left = 3;
  GambleAuthLabal.countOf = (kind) => `${left} ${kind}`;
  const props = { name: 'count', gambleKind: 'GoldenDog' };
  const label = page([{ type: 'uibehavior.GambleAuthLabal', props }]).getChildByName<Label>('count')!;
  // The label was built while the count was 3, so reading 2 below proves that `update` asks
  // `countOf` again.
  left = 2;
  for (const kind of ['DogClothes', 'GoldenDog']) GambleAuthLabal.update(kind);
  // The switch decides just the visibility; the text is filled in either way.
  expect([label.visible, label.text]).toEqual([open === 1, '今日剩余次数：2 GoldenDog']);
  label.destroy();
  GambleAuthLabal.update('GoldenDog');
  expect(label.text).toBe('今日剩余次数：2 GoldenDog');
});
