/*
 * Exercises the life of a page from `openView` to its end, against a headless host and a clock
 * that moves only when a test advances it. The `ended` callbacks write into one shared list, so a
 * test can check how each request finished and in what order. The tests cover joining, cancelling,
 * failing and leaving the scene first, then layers, pages that open by themselves, mediators and
 * the freeing of resources. Each starts by switching to a new game scene with the gift file
 * unloaded.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { GameFacade, notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clearRes, clock, type Layout, runForTap, stage, type Timeline, useHost } from '#engine';
import { headlessFiles } from '#engine/host/headless';
import { takeErrors } from '#engine/host/headless.setup';
import { BUNDLE_ASSETS } from '#res/AssetsBundle';
import { BUNDLE_UI } from '#res/pageAssets';
import { recordNotifications } from '#testing/notifications';
import { awardQueue } from '#ui/reward/AwardQueue';
import { LogicStack } from '../LogicStack';
import { SceneCommand } from '../SceneCommand';
import { sceneClasses } from '../sceneClasses';
import { UIScene } from '../UIScene';
import { VexaMediator } from '../VexaMediator';
import { BaseUIView, type PageClass } from './BaseUIView';
import { closeView, findView, isPageLoading, type OpenOptions, openView } from './openView';
import { openUnasked } from './unasked';

declare module '#core/Notifications' {
  interface Notifications {
    TEST_GIFTS: number;
  }
}

/**
 * The last keyframe of `close` has index 6 at 30 frames per second, so closing takes about 200 ms.
 * The tests rely on this gap to look at a page that is closing but not yet destroyed.
 */
const layout: Layout = {
  type: 'View',
  props: { width: 600, height: 800 },
  animations: [
    { name: 'open', frameRate: 30, nodes: [] },
    { name: 'close', frameRate: 30, nodes: [{ target: 1, keyframes: { alpha: [{ index: 6, value: 0 }] } }] },
  ],
  child: [{ type: 'Box', compId: 1 }],
};

class GiftMediator extends VexaMediator<GiftView> {
  static override readonly NAME = 'GiftMediator';
  override readonly notifications = { TEST_GIFTS: (gifts: number) => this.view.gifts.push(gifts) };
}

class GiftView extends BaseUIView {
  static readonly uiView = layout;
  static readonly BUNDLE_NAME = 'Present';
  static readonly mediator = GiftMediator;
  /**
   * `declare` gives only the type. An ordinary field could be set to undefined after the base
   * constructor has run, wiping out what that had assigned.
   */
  declare close: Timeline;
  readonly gifts: number[] = [];
}

class BrokenView extends BaseUIView {
  override init(): void {
    throw new Error('a part is missing');
  }
}

/** Closes before it has opened, like a page whose time has run out while it loaded. */
class ExpiredView extends BaseUIView {
  override init(): void {
    super.init();
    this.closeView();
  }
}

/**
 * Stands in for reading the gift file, so that a test can tell whether the file was loaded again.
 */
const giftFile = vi.fn(() => '{}');
let back: () => void;
let ended: string[];
const options: OpenOptions<GiftView> = { layer: UI_ZORDER_POPUP, ended: (how) => ended.push(how) };

beforeAll(() => {
  back = useHost(headlessFiles({ 'gift.json': giftFile }));
  Object.assign(BUNDLE_UI, { Present: [], Puzzle: [] });
  // The host has no `lost.json`, which makes every load of the Puzzle bundle fail.
  Object.assign(BUNDLE_ASSETS, { Present: ['gift.json'], Puzzle: ['lost.json'] });
  SceneCommand.register();
  for (const kind of [SceneEnum.LOGIN, SceneEnum.GAME_SCENE]) {
    const Scene = class extends UIScene {
      static readonly NAME = '';
      override readonly sceneType = kind;
    };
    sceneClasses.set(kind, Scene);
  }
});
afterAll(() => back());
beforeEach(() => {
  clearRes('gift.json');
  notify('SWITCH_SCENE', { from: SceneEnum.NONE, to: SceneEnum.GAME_SCENE });
  // Reset only after the switch: pages that the previous test left open report 'left' while their
  // scene goes.
  ended = [];
});

it('opens one page per class with its bundle, layer and mediator, and reports when it closes', () => {
  openView(GiftView, options);
  // Joins the opening that is still loading instead of starting another. Both callers wait on the
  // one page, hence two 'closed' entries at the end.
  openView(GiftView, options);
  expect(findView(GiftView)).toBeNull();
  clock.advance(100);
  const page = findView(GiftView)!;
  expect([page.visible, page.zOrder, page.x, getRunningScene()?.views]).toEqual([
    true,
    UI_ZORDER_POPUP,
    360,
    [page],
  ]);
  notify('TEST_GIFTS', 3);

  closeView(GiftView);
  // The closing animation is still running, so nothing has been reported yet.
  expect([page.destroyed, ended]).toEqual([false, []]);
  clock.advance(300);
  // The mediator has gone with its page, so this gift must not reach the list.
  notify('TEST_GIFTS', 4);
  expect([page.destroyed, page.gifts, ended]).toEqual([true, [3], ['closed', 'closed']]);
  expect(GameFacade.getInstance().hasMediator('GiftMediator')).toBe(false);
});

it('holds back the checks of an entry while it is still loading', () => {
  openView(GiftView, options);
  const ran: string[] = [];
  LogicStack.addStack('HOME_SCENE_PRECHECK', 'SEVEN_DAY_CHECK', () => ran.push('seven days'));
  LogicStack.triggerStack('HOME_SCENE_PRECHECK');
  // Long enough for the page to open. The check must wait until the page has closed, not just
  // until it has loaded.
  clock.advance(1000);
  expect([findView(GiftView)?.visible, ran]).toEqual([true, []]);
  closeView(GiftView);
  clock.advance(1000);
  expect(ran).toEqual(['seven days']);
  LogicStack.clearStack('HOME_SCENE_PRECHECK');
});

it('reports every close of a reusable page', () => {
  // Hiding instead of destroying keeps the page's opening registered. The second `openView`
  // therefore joins it and adds a new caller, and each close reports to the callers added since
  // the one before.
  class KeptView extends BaseUIView {
    override closeComplete(): void {
      this.visible = false;
    }
  }
  for (const times of [1, 2]) {
    openView(KeptView, { ended: (how) => ended.push(how) });
    clock.advance(100);
    const page = findView(KeptView)!;
    expect(page.visible).toBe(true);
    closeView(KeptView);
    expect([page.visible, ended.length]).toEqual([false, times]);
  }
});

it('opens a new page while the last one is still closing', () => {
  openView(GiftView, options);
  clock.advance(100);
  const first = findView(GiftView)!;
  first.closeView();
  // `join` finds the page closing, destroys it at once and returns false, so a new opening starts.
  // The single 'closed' belongs to the first page.
  openView(GiftView, options);
  clock.advance(300);
  expect([first.destroyed, findView(GiftView)?.visible, ended]).toEqual([true, true, ['closed']]);
});

it('reports a failure, a cancellation or a scene switch, and shows nothing', () => {
  const tips = recordNotifications('SHOW_TIPS');
  // The load is tried twice, a frame apart, before the tip appears and the opening fails.
  openView(GiftView, { ...options, bundle: 'Puzzle' });
  clock.advance(5000);
  expect([ended, tips.length]).toEqual([['failed'], 1]);

  openView(BrokenView, { ended: options.ended });
  // The error thrown by `init` is caught while building and reported, then the opening fails.
  // Taking the error here also accounts for it.
  expect([takeErrors().length, ended]).toEqual([1, ['failed', 'failed']]);

  openView(GiftView, options);
  // There is no view yet, so the opening finishes at once, without a closing animation.
  closeView(GiftView);
  expect(ended.at(-1)).toBe('closed');

  openView(GiftView, options);
  // The scene still owns the loading page and ends it. As that scene is no longer staying, the
  // result is 'left', not 'closed'.
  notify('SWITCH_SCENE', { from: SceneEnum.GAME_SCENE, to: SceneEnum.LOGIN });
  clock.advance(100);
  expect([ended.at(-1), ended.length, getRunningScene()?.views, stage.children.length]).toEqual([
    'left',
    4,
    [],
    1,
  ]);

  openView(GiftView, options);
  // This time the page is built before the switch, so the opening belongs to the page and ends
  // with it.
  clock.advance(100);
  notify('SWITCH_SCENE', { from: SceneEnum.LOGIN, to: SceneEnum.GAME_SCENE });
  expect([ended.at(-1), ended.length]).toEqual(['left', 5]);
});

it('never shows a page that was to close before it had opened', () => {
  const opened = vi.fn();
  // `build` destroys the unwanted page before adding it to the scene or calling `opened`, but the
  // caller still learns of its end.
  openView(ExpiredView, { opened, ended: (how) => ended.push(how) });
  clock.advance(100);
  expect([findView(ExpiredView), getRunningScene()?.views, ended]).toEqual([null, [], ['closed']]);
  expect(opened).not.toHaveBeenCalled();
});

it('opens what a risen page leads to above that page, also without a tap', () => {
  class ChatView extends BaseUIView {}
  class MachineView extends BaseUIView {}
  class PrizeView extends BaseUIView {}
  class LowView extends BaseUIView {}
  const open = (Page: PageClass, layer: number) => {
    openView(Page, { layer });
    clock.advance(100);
    return findView(Page)!.zOrder;
  };
  const chat = open(ChatView, UI_ZORDER_POPUP + 3);
  let machine = 0;
  // The chat lies at popup + 3 and is open during the tap, so the machine rises to popup + 4 while
  // its original layer, popup, is remembered.
  runForTap(() => {
    machine = open(MachineView, UI_ZORDER_POPUP);
  });
  expect(machine).toBeGreaterThan(chat);
  // No tap leads here, but the machine came from the same layer, so the prize rises to popup + 5.
  // The low page comes from a layer beneath all of them and stays there.
  expect(open(PrizeView, UI_ZORDER_POPUP)).toBeGreaterThan(machine);
  expect(open(LowView, UI_ZORDER_POPUP - 1)).toBe(UI_ZORDER_POPUP - 1);
});

it('lets a page go first that the player asks for while another is loading by itself', () => {
  class ShopView extends BaseUIView {}
  openUnasked(() => openView(GiftView, options));
  // The gift page is still loading and opened unasked, so it gives way. It then looks every 100 ms
  // whether it may load, and doesn't count as loading meanwhile.
  runForTap(() => openView(ShopView));
  clock.advance(2000);
  expect([findView(ShopView)?.isOpen, findView(GiftView), isPageLoading()]).toEqual([true, null, false]);
  // A low-end device needs the memory for the page that is open.
  giftFile.mockClear();
  // With the file dropped, any new load of the gift page would have to read it again and show up
  // in the mock.
  clearRes('gift.json');
  clock.advance(1000);
  expect(giftFile).not.toHaveBeenCalled();
  closeView(ShopView);
  clock.advance(300);
  expect(findView(GiftView)?.isOpen).toBe(true);
});

it('holds up no reward behind one that has come by itself', () => {
  class ShopView extends BaseUIView {}
  openUnasked(() => awardQueue().add({ Page: GiftView, present: (view) => view.openView() }));
  runForTap(() => openView(ShopView));
  clock.advance(1000);
  expect(findView(GiftView)?.isOpen).toBe(true);
  closeView(GiftView);
  // The shop is still open here, so this reward can appear only if it doesn't wait for the shop to
  // close.
  runForTap(() => awardQueue().add({ Page: GiftView, present: (view) => view.openView() }));
  clock.advance(1000);
  expect([findView(ShopView)?.isOpen, findView(GiftView)?.isOpen]).toEqual([true, true]);
});

it('refuses a second mediator of the same name', () => {
  const texts: string[] = [];
  class Recorder extends VexaMediator {
    override readonly notifications = { SHOW_MSG: ({ text }: { text: string }) => texts.push(text) };
  }
  GameFacade.getInstance().registerMediator(new Recorder(stage, 'Ear'));
  const [first, second, third] = [new GiftView(), new GiftView(), new GiftView()];
  first.init();
  second.init();
  // The second view never got its mediator registered, so destroying it must leave the first
  // view's in place. Once the first is destroyed the name is free, and the third registers without
  // a message.
  second.destroy();
  expect(texts).toEqual(['[registerViewMediator error] GiftMediator is exist']);
  expect(GameFacade.getInstance().hasMediator('GiftMediator')).toBe(true);
  first.destroy();
  third.init();
  expect(texts.length).toBe(1);
  third.destroy();
  GameFacade.getInstance().removeMediator('Ear');
});

it('frees what a page needed once it has closed', () => {
  openView(GiftView);
  clock.advance(100);
  // Spied on only now because opening a page calls this method too. The expected call comes a
  // frame after the closing animation has ended.
  const frees = vi.spyOn(getRunningScene()!.resources, 'clear_scene_ext_res');
  closeView(GiftView);
  clock.advance(400);
  expect(frees).toHaveBeenCalledOnce();
});
