/*
 * Calls `ShowTips` in a test scene and reads the tips back from the scene's views. Each test
 * starts with a new scene, and time is advanced by hand, first for loading and then for the
 * animation.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { GameLanguage } from '#config/GameLanguage';
import { leaveRunningScene } from '#core/scene/currentScene';
import { clock, device, type Label, Node, urls, useLayouts } from '#engine';
import type { UIScene } from '#scene/UIScene';
import { testScene } from '#testing/testScene';
import { ShowTips } from './ShowTips';

let scene: UIScene;
const texts = () => scene.views.map((tip) => tip.getChildByName<Label>('tipLabel')?.text);

beforeEach(() => {
  GameLanguage.init();
  scene = testScene();
});
afterEach(() => scene.destroy());

it('shows texts and server messages, and removes each automatically', () => {
  ShowTips('not enough coins', 'poor');
  // The key is taken by the first tip, so this one is dropped, while the two calls without a key
  // both show.
  ShowTips('not enough coins', 'poor');
  ShowTips('{"text_id":100009,"meta":{}}');
  ShowTips();
  clock.advance(100);
  expect(texts()).toEqual(['not enough coins', '确定', '']);
  clock.advance(3000);
  expect(texts()).toEqual([]);

  ShowTips('again', 'poor');
  clock.advance(100);
  const tip = scene.views[0]!;
  expect([texts(), tip.x, tip.zOrder]).toEqual([['again'], 360, 10000001]);
  // 640 is the middle of a screen 1280 high, so another value shows that the animation is moving
  // the tip.
  expect(tip.y).not.toBe(640);
});

it('leaves a long text time to be read', () => {
  // If each of the 37 characters counts as one, the pause is (37 - 20) * 80 = 1360 ms, enough to
  // outlast the first 3000 ms.
  ShowTips('Finish your donut for 1234 more coins');
  clock.advance(3000);
  expect(texts()).toHaveLength(1);
  clock.advance(500);
  expect(texts()).toEqual([]);
});

it('loads its files once, also on a low-end device', () => {
  device.isPerformanceLevelLow = true;
  ShowTips('first');
  clock.advance(3000);
  // The second tip must appear without any advance of the clock, which works only if its files
  // outlive this call as common ones.
  scene.resources.clear_scene_ext_res();
  ShowTips('second');
  device.isPerformanceLevelLow = false;
  expect(texts()).toEqual(['second']);
});

it('shows nothing in a scene that is left while the tip loads', () => {
  leaveRunningScene();
  ShowTips('late');
  clock.advance(100);
  expect(texts()).toEqual([]);
});

it('makes room for long texts, up to the width of the screen', () => {
  const size = (text: string) => {
    ShowTips(text);
    const { width, height } = scene.views.at(-1)!;
    return { width, height };
  };
  // This tip gets the files loaded, so those in `size` appear at once and can be measured as the
  // last view.
  ShowTips('');
  clock.advance(100);
  const [short, long] = [size('好'), size('狗'.repeat(80))];
  expect(size('')).toEqual(short);
  // The long text wraps at 560, and with 80 of padding the tip stays narrower than 720.
  expect([long.width > short.width, long.width < 720, long.height > short.height]).toEqual([
    true,
    true,
    true,
  ]);
});

it('shows nothing while its key is taken, before the login, or without layouts', () => {
  // This node occupies the name `wait` and is the single view counted at the end.
  scene.addToScene(Object.assign(new Node(), { childName: 'wait' }));
  ShowTips('hidden', 'wait');
  useLayouts({});
  ShowTips('no layout');
  urls.basePath = '';
  ShowTips('no address');
  clock.advance(500);
  expect(scene.views.length).toBe(1);
});
