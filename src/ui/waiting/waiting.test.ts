/*
 * Tests the waiting indicator, the puppy for slow pages and the loading bar on a fresh scene for
 * each test. Time passes only through `clock.advance`, and a loader limit of 0 stands for a slow
 * network. The tests restore that limit themselves, because the loader is shared between them.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { GameLanguage } from '#config/GameLanguage';
import { Button, clearRes, clock, getRes, type Label, loader, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { getChildEx } from '#scene/lookup';
import type { UIScene } from '#scene/UIScene';
import { findView, openView } from '#scene/view/openView';
import { testScene } from '#testing/testScene';
import { SecenAniUI } from '../entry/pages';
import { MessageBoxUI } from '../message/MessageBoxUI';
import { LabelLoadingBar } from './LabelLoadingBar';
import { watchLoadingPages } from './pageWaiting';
import { StartTipLoading, StartTipRetrying, StopTipLoading } from './StartTipLoading';
import { TipLoading } from './TipLoading';

let scene: UIScene;

beforeEach(() => {
  GameLanguage.init();
  scene = testScene();
  // Without this, the atlas loaded by one test would still be there in the next, and nothing would
  // be left to wait for.
  clearRes('wxlocal/messageBox.atlas', true);
});
afterEach(() => scene.destroy());

const shown = () => scene.views.filter((view) => view instanceof TipLoading);

it('shows one indicator for any number of starts, and none after one stop', () => {
  StartTipLoading('', false);
  StartTipLoading();
  clock.advance(50);
  // The second start asks for a dimmed scene but finds the first one's view, and `showBg` counts
  // only when a view is created.
  expect([shown().length, shown()[0]!.blackBg.visible]).toEqual([1, false]);
  StopTipLoading();
  expect(shown()).toEqual([]);
  // The atlas is loaded by now, so the view appears without advancing the clock.
  StartTipLoading();
  expect(shown()[0]!.blackBg.visible).toBe(true);
});

it('follows the last start or stop while its images are loading', () => {
  StartTipLoading();
  StopTipLoading();
  clock.advance(50);
  expect(shown()).toEqual([]);
  clearRes('wxlocal/messageBox.atlas', true);
  StartTipLoading();
  StopTipLoading();
  // The last call is a start, so `stopped` is false when the images arrive. A view that is already
  // on the scene is reused.
  StartTipLoading();
  clock.advance(50);
  expect(shown()).toHaveLength(1);
});

it('keeps loading its images after a stop, because message boxes need them offline', () => {
  const { maxLoader } = loader;
  // With no loader allowed, the request is still waiting when the stop comes.
  loader.maxLoader = 0;
  MessageBoxUI.prepare();
  StopTipLoading();
  loader.maxLoader = maxLoader;
  loader.next();
  clock.advance(50);
  expect(getRes('wxlocal/messageBox.atlas')).toBeTruthy();
});

it('cycles its texts until there is a reason to show, and blocks all touches', () => {
  const button = scene.addChild(new Button());
  button.size(200, 200);
  tap(button);
  StartTipLoading();
  clock.advance(50);
  const text = () => (getChildEx(shown()[0]!, 'tipContentLabel') as Label).text;
  const first = text();
  // Eight steps of 2000 ms make one full cycle: the last text equals the first, and all eight
  // differ.
  const texts = Array.from({ length: 8 }, () => {
    clock.advance(2000);
    return text();
  });
  expect([first, texts.at(-1), new Set(texts).size]).toEqual(['正在搭配营养狗粮', first, 8]);
  // The button could be tapped before; now the indicator lies above it, and `tap` throws.
  expect(() => tap(button)).toThrow('reaches');
  StartTipRetrying('offline');
  // Long enough for two more text changes, had the loop not been cleared.
  clock.advance(5000);
  expect(text()).toBe('offline');
});

it('shows a puppy while a page takes long to load, and lets touches through', () => {
  const button = scene.addChild(new Button());
  button.size(200, 200);
  watchLoadingPages();
  stage.event('SCENE_ENTERED', scene);
  const { maxLoader } = loader;
  loader.maxLoader = 0; // a slow network
  openView(SecenAniUI);
  const puppy = () => scene.getChildByName('pageWaiting');
  // The checks at 250, 500 and 750 ms have counted 750 ms so far. The one at 1000 ms still isn't
  // above `SHORT_MS`, so the puppy appears at 1250 ms, within the next advance.
  clock.advance(900);
  expect(puppy()).toBeNull();
  clock.advance(600);
  expect(puppy()).toBeTruthy();
  tap(button);
  loader.maxLoader = maxLoader;
  loader.next();
  clock.advance(1000);
  expect([puppy(), findView(SecenAniUI)?.visible]).toEqual([null, true]);
});

it('glides up to a value, and jumps to lower and near ones', () => {
  const bar = scene.addChild(new LabelLoadingBar(''));
  const values: number[] = [];
  let full = 0;
  bar.on('EVENT_LOAD_PROGRESS', values, (value) => values.push(Number(value.toFixed(2))));
  bar.on('EVENT_LOAD_FINISH', values, () => full++);
  bar.goToValueAni(0.03);
  bar.goToValueAni(0);
  // `splice(0)` also empties the list, so the next check sees only new values.
  expect([values.splice(0), bar.status]).toEqual([[0.03, 0], 0]);
  bar.goToValueAni(0.14);
  expect(bar.status).toBe(1);
  clock.advance(200);
  // The steps of 0.04 overshoot to 0.16 before the bar settles on 0.14.
  expect([values.splice(0), bar.status]).toEqual([[0.04, 0.08, 0.12, 0.16, 0.14], 0]);
  bar.goToValueAni(1);
  clock.advance(1000);
  expect([bar.value, full]).toEqual([1, 2]);
  expect(bar.children.map((label) => (label as Label).text)).toEqual(['', '100.00%']);
});
