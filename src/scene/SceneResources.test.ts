/*
 * Checks which files a low-end device keeps when a scene clears its resources, and that clears
 * coming too soon are skipped. Time passes only where the test advances the clock.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { clock, device, getRes, type Layout, loadAll, loadOne, useHost, View } from '#engine';
import { headlessFiles } from '#engine/host/headless';
import { UIAssetMap } from '#res/pageAssets';
import { UIScene } from './UIScene';

const FILES = ['game/base.json', 'game/bag.json', 'game/items.json', 'game/next.json', 'game/old.json'];
let back: () => void;

/**
 * Needs two files: its layout names `game/bag.json`, and the asset map entry made below adds
 * `game/items.json`.
 */
class BagView extends View {
  static readonly uiPage = 'game/Bag';
  static readonly uiView: Layout = {
    type: 'View',
    child: [{ type: 'Image', props: { skin: 'game/bag.json' } }],
  };
}

beforeAll(() => {
  Object.assign(UIAssetMap, { [BagView.uiPage]: ['game/items.json'] });
  back = useHost(headlessFiles(() => '{}'));
  device.isPerformanceLevelLow = true;
});
afterAll(() => {
  back();
  device.isPerformanceLevelLow = false;
});

it('frees unused resources on low-end devices, at most every two seconds', () => {
  const scene = new UIScene();
  const { resources } = scene;
  const load = () => {
    loadAll(FILES, scene, () => resources.update_scene_res_list(FILES));
    clock.advance(100);
  };
  const held = () => FILES.filter((file) => getRes(file) !== undefined);
  load();
  resources.scene_origin_res = ['game/base.json'];
  const page = new BagView();
  scene.addChildToCenter(page);

  let dropped = false;
  // Still queued when the clear cancels it, so its callback receives null.
  loadOne('game/late.json', scene, (data) => {
    dropped = data === null;
  });
  resources.clear_scene_ext_res(['game/next.json']);
  // The origin list keeps base, the argument keeps next, and the visible page keeps bag and items,
  // which leaves only old to be freed.
  expect([held(), dropped]).toEqual([FILES.filter((file) => file !== 'game/old.json'), true]);

  page.destroy();
  clock.advance(1800);
  resources.clear_scene_ext_res();
  expect(held()).toHaveLength(3);
  // 1800 ms was within the pause of 2000; 2100 is past it. The earlier exclusion of next applied
  // to that one call.
  clock.advance(300);
  resources.clear_scene_ext_res();
  expect(held()).toEqual(['game/base.json']);
});
