/*
 * Plays through 100 scene changes on a simulated weak device and checks that image memory stays
 * below a ceiling without freeing anything still on screen. Fake image files carry only a size,
 * `watchTextures` stands in for the renderer on each draw, and the test opens and closes two pages
 * in every scene. The sizes are chosen so that old scenes must be released for the limit to hold.
 */
import { expect, it, vi } from 'vitest';
import { notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';
import {
  clearRes,
  clock,
  device,
  getRes,
  Image,
  type ImageResource,
  imageOf,
  type Layout,
  type Node,
  resourceManager,
  stage,
  useHost,
  View,
} from '#engine';
import { headlessFiles } from '#engine/host/headless';
import { SceneCommand } from '#scene/SceneCommand';
import { sceneClasses } from '#scene/sceneClasses';
import { UIScene } from '#scene/UIScene';
import { BUNDLE_ASSETS, type GroupName } from './AssetsBundle';
import { AssetsManager } from './AssetsManager';

const MB = 1024 * 1024;
/**
 * A scene's three images take 42 MB, and an open page adds 16 MB, making 58 MB. The images of two
 * scenes would take 84 MB, so they cannot stay in memory together.
 */
const CEILING = 80 * MB;

/** Returns a square image whose texture takes the given number of megabytes. */
function png(megabytes: number): Uint8Array {
  // Only the start of the PNG signature and the width and height at bytes 16 and 20 are filled in.
  // `setUint32` writes big-endian by default, as PNG requires.
  const file = new Uint8Array(32);
  // A pixel takes 4 bytes: 8 MB gives a side of 1448.15, which is stored as 1448, so the texture
  // is slightly under the given size.
  const side = Math.sqrt((megabytes * MB) / 4);
  new DataView(file.buffer).setUint32(0, 0x89504e47);
  new DataView(file.buffer).setUint32(16, side);
  new DataView(file.buffer).setUint32(20, side);
  return file;
}

/** Simulates the renderer: allocates textures for visible images, and records any that are freed while visible. */
function watchTextures(): { peak: number; lost: string[] } {
  const seen = { peak: 0, lost: [] as string[] };
  let last = new Set<ImageResource>();
  clock.each('draw', () => {
    const drawn = new Set<ImageResource>();
    const draw = (node: Node) => {
      // Skips the children too, since a hidden parent hides them.
      if (!node.visible) return;
      const image = node instanceof Image && node.isLoaded ? imageOf(node.display.texture) : undefined;
      if (image) drawn.add(image);
      node.children.forEach(draw);
    };
    draw(stage);
    for (const image of drawn) {
      // Only images also drawn in the previous frame count, because one that has just appeared may
      // have been released earlier.
      if (last.has(image) && (image.released || image.destroyed)) seen.lost.push(image.url);
      image.use();
    }
    last = drawn;
    seen.peak = Math.max(seen.peak, resourceManager.memorySize);
  });
  // The draw handler keeps updating this object, so the caller reads it after the run.
  return seen;
}

const page = (...skins: string[]): Layout => ({
  type: 'View',
  child: skins.map((skin) => ({ type: 'Image', props: { skin } })),
});

class ShopPage extends View {
  static readonly BUNDLE_NAME = 'Market';
  static readonly uiView = page('game/shop.png', 'game/common.png');
}
class RankPage extends View {
  static readonly BUNDLE_NAME = 'WorldRank';
  static readonly uiView = page('game/rank.png', 'game/common.png');
}

const SCENES = [
  [SceneEnum.GAME_SCENE, 'MAIN_BASE', 'MainBase'],
  [SceneEnum.PET_BREED_SCENE, 'PET_BREED_BASE', 'PetBreedBase'],
  [SceneEnum.CROWN_CHALLENGE_SCENE, 'CROWN_GAME_BASE', 'CrownGameBase'],
  [SceneEnum.DONUT_SCENE, 'DONUT_MAKE_BASE', 'DonutBase'],
] as const;

it('stays under its memory limit through 100 scenes, and never frees a visible texture', () => {
  for (const level of ['error', 'warn', 'log'] as const) vi.spyOn(console, level).mockReturnValue();
  const back = useHost(headlessFiles((url) => png(/shop|rank|common/.test(url) ? 8 : 14)));
  // `game/common.png` is shown by both pages but listed in neither bundle, so the test clears it
  // itself at the end.
  Object.assign(BUNDLE_ASSETS, { Market: ['game/shop.png'], WorldRank: ['game/rank.png'] });
  Object.assign(resourceManager, { autoReleaseMaxSize: CEILING, autoRelease: true });
  device.isPerformanceLevelLow = true;
  SceneCommand.register();
  for (const [kind, group, bundle] of SCENES) {
    const images = [1, 2, 3].map((part) => `game/${bundle}${part}.png`);
    Object.assign(BUNDLE_ASSETS, { [bundle]: images });
    // Declared inside the loop so that each class keeps its own `kind`, `group` and `images`.
    class Scene extends UIScene {
      static readonly NAME = bundle;
      override readonly sceneType = kind;
      override init(): void {
        AssetsManager.loadBundleGroupAssets(group as GroupName, this, () => {
          for (const path of images) this.addToScene(new Image(path));
        });
      }
    }
    sceneClasses.set(kind, Scene);
  }
  const seen = watchTextures();

  let from: SceneEnum = SceneEnum.NONE;
  for (let round = 0; round < 100; round++) {
    const [to] = SCENES[round % SCENES.length]!;
    notify('SWITCH_SCENE', { from, to });
    clock.advance(3500);
    for (const Page of [ShopPage, RankPage]) {
      const opened = UIScene.scenes[0]!;
      const shown = new Page();
      opened.addToScene(shown);
      clock.advance(800);
      expect(shown.children.every((image) => (image as Image).isLoaded)).toBe(true);
      shown.destroy();
      clock.advance(200);
      // The page's own image must be gone soon after closing, while the scene below is still open.
      expect(getRes(shown instanceof ShopPage ? 'game/shop.png' : 'game/rank.png')).toBeUndefined();
    }
    from = to;
  }
  expect(seen.lost).toEqual([]);
  expect(seen.peak).toBeLessThan(CEILING);
  // The four scenes have 12 images between them, so a count below 8 shows that earlier scenes were
  // let go.
  expect(resourceManager.count).toBeLessThan(8);
  device.isPerformanceLevelLow = false;
  clearRes('game/common.png');
  back();
});
