/*
 * Checks asset loading, the low-end device check and the shared animations against a small set of
 * made-up files. Before each test a host serving those files is installed and the console is
 * silenced; afterwards the global device flags, settings, platform and storage are reset, because
 * the tests change them directly. File loads finish only as the clock is advanced, so a test can
 * act between the start of a load and its result.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ConfProxy } from '#config/ConfProxy';
import { leaveRunningScene, setRunningScene } from '#core/scene/currentScene';
import { clock, device, type FrameAnimation, host, Node, release, stage, storage, useHost } from '#engine';
import { headlessFiles } from '#engine/host/headless';
import { GameLogger } from '#log/GameLogger';
import { setSdkPlatform } from '#platform/sdkPlatform';
import { TestChannel } from '#testing/testChannel';
import { AssetsManager } from './AssetsManager';
import { AniProxy } from './animation/AniProxy';
import { playAniFor6S } from './animation/playAniFor6S';
import { checkPerformanceLevelLow } from './performanceLevel';

const owner = {};
/**
 * An animation without keyframes: it can be loaded and played, but changes no node.
 */
const animation = (name: string) =>
  JSON.stringify({ type: 'View', animations: [{ name, frameRate: 30, nodes: [] }] });
const atlas = JSON.stringify({ frames: {}, meta: { image: 'effect.png' } });
const image = new Uint8Array(32);
new DataView(image.buffer).setUint32(0, 0x89504e47);
const files = {
  'game/a.json': '{}',
  'game/effect.atlas': atlas,
  'game/effect.png': image,
  'game/ani/lihuaLeft.ani': animation('ani1'),
  'game/ani/lihuaRight.ani': animation('ani1'),
  'game/ani/SixS.ani': animation('ani6S'),
  'game/ani/tips.ani': JSON.stringify({
    child: [{ type: 'Box', compId: 1, props: { name: 'tips' } }],
    animations: [
      {
        name: 'ani1',
        frameRate: 30,
        nodes: [{ target: 1, keyframes: { alpha: [{ index: 30, value: 0 }] } }],
      },
    ],
  }),
};
let back: () => void;

beforeEach(() => {
  back = useHost(headlessFiles(files));
  for (const level of ['warn', 'log', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
});
afterEach(() => {
  release(owner);
  // These flags are global; one left set would send the next test down another branch.
  Object.assign(device, { pc: false, native: false, miniGame: false, isPerformanceLevelLow: false });
  ConfProxy.PerformanceLevelLow = undefined;
  setSdkPlatform(null);
  storage.clear();
  back();
  vi.restoreAllMocks();
});

it('reports the result of every load, except to destroyed owners', () => {
  const received: unknown[] = [];
  const record = (ok: boolean) => received.push(ok);
  AssetsManager.loadAssets([], owner, record);
  AssetsManager.loadBundleGroupAssets('MAIN_PROBABLY', owner, record);
  AssetsManager.loadUIAssets({ uiPage: 'game/unknown' }, owner, record);
  // All three have nothing to load and report before the clock moves. `splice(0)` also empties the
  // array, so the last expectation sees only the file loads.
  expect(received.splice(0)).toEqual([true, true, true]);
  const page = new Node();
  AssetsManager.loadAssets(['game/a.json'], owner, record);
  AssetsManager.loadAssets(['game/a.json', 'game/lost.json'], owner, record);
  AssetsManager.loadAssets(['game/a.json'], page, record);
  page.destroy();
  clock.advance(3000);
  // Three loads give two results: one lost file fails its whole group, and the page was destroyed
  // before its load could report.
  expect(received).toEqual([true, false]);
});

it('logs a failed load as an error, unless its scene is being left', () => {
  const logged = vi.spyOn(GameLogger, 'LogError');
  AssetsManager.loadAssets(['game/lost.json'], owner, () => {});
  clock.advance(3000);
  AssetsManager.loadAssets(['game/cancelled.json'], owner, () => {});
  // The scene is left while the second load is still pending, so that its failure falls into the
  // leaving phase and adds no log entry.
  leaveRunningScene();
  clock.advance(3000);
  setRunningScene(null);
  expect(logged.mock.calls).toEqual([['load failed:, game/lost.json']]);
});

// Each row holds a description, the device flags, the paths asked for and the expected answer.
it.each([
  ['an old phone', { pc: true, isPerformanceLevelLow: true }, [], false],
  ['a desktop', { pc: true }, ['a.atlas'], true],
  ['an app before its first scene', { native: true }, ['a.atlas'], false],
  ['a mini-game that has the pictures', { miniGame: true }, ['a.atlas', 'c.ani'], true],
  ['a mini-game that lacks one', { miniGame: true }, ['a.atlas', 'b.jpg'], false],
])('%s knows whether it has the files', (_, flags, paths, expected) => {
  Object.assign(device, flags);
  // Only `a.png` is kept, yet `a.atlas` with `c.ani` passes: an atlas is judged by its picture,
  // and the animation file doesn't count. `b.jpg` is a picture that isn't kept, so the last row
  // fails.
  host.keepsFile = (url) => url === 'a.png';
  expect(AssetsManager.checkResExistsLocal(paths)).toBe(expected);
});

it.each([
  ['iPhone 6 Plus', true],
  ['iPhone 6s Plus<iPhone8,2>', false],
  ['iPad mini 2G', true],
  ['iPhone 12', false],
])('counts an %s as low-end: %s', (model, expected) => {
  device.miniGame = true;
  const channel = new TestChannel();
  // Only the model is replaced; the other system information stays as the test channel gives it.
  vi.spyOn(channel, 'getPlatformSystemInfo').mockReturnValue({ ...channel.getPlatformSystemInfo(), model });
  setSdkPlatform(channel);
  // The stored level is the opposite of the expected one, so every row goes through a change of
  // level, which is what triggers the removal of tables.
  storage.set('device_perf_level_low', JSON.stringify(!expected));
  // The index names `item/item` as a stored table. `settings` isn't in it and must survive.
  storage.setJSON('global_json_md5', { 'item/item': { md5: '1' } });
  storage.set('item/item', '{}');
  storage.set('settings', 'mine');
  expect([checkPerformanceLevelLow(), device.isPerformanceLevelLow]).toEqual([expected, expected]);
  // Tables stored in the other format are removed; the player's settings stay.
  expect([storage.get('item/item'), storage.get('settings'), ConfProxy.clearing_local_storage]).toEqual([
    null,
    'mine',
    true,
  ]);
  // The clearing flag stays set for a while after the check, and is down again by 1100 ms.
  clock.advance(1100);
  expect(ConfProxy.clearing_local_storage).toBe(false);
});

it('animates a node once its animation file has loaded, and idles until then', () => {
  const move = () => AniProxy.getTipsAniTimeLine(new Node(), 'ani1', 'tips')?.cursor;
  // The file can't have arrived yet, so this is the length of the idle timeline.
  expect(move()).toBe(500);
  clock.advance(50);
  // The last keyframe has index 30 at 30 frames per second, so the timeline ends at 30 × (1000 /
  // 30) ms, compared loosely because of rounding.
  expect(move()).toBeCloseTo(1000);
});

it('fires confetti from both corners and removes it afterwards', () => {
  const parent = stage.addChild(new Node().size(720, 400));
  AniProxy.playLiHua(parent);
  expect(parent.children.map(({ x }) => x)).toEqual([0, 720]);
  clock.advance(1000);
  expect(parent.children).toEqual([]);
  // A destroyed parent must not receive new children.
  parent.destroy();
  AniProxy.playLiHua(parent);
  expect(parent.children).toEqual([]);
});

it("plays the badge's shine only for the top grade", () => {
  const badge = new Node().size(75, 40);
  playAniFor6S(badge, 9);
  expect(badge.children).toEqual([]);
  playAniFor6S(badge, 10);
  clock.advance(200);
  const light = badge.children[0] as FrameAnimation;
  // Half of 75 is 37.5, which is truncated to 37; half of 40 is 20.
  expect([light.x, light.y, light.isPlaying]).toEqual([37, 20, true]);
  playAniFor6S(badge, 9);
  expect([light.visible, light.isPlaying]).toEqual([false, false]);
  playAniFor6S(badge, true);
  // Still one child: the hidden light is shown again rather than added twice.
  expect([badge.children.length, light.visible, light.isPlaying]).toEqual([1, true, true]);
});
