import { readFileSync } from 'node:fs';
import { getRunningScene, setFromScene, setRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage, urls, useHost, useLayouts } from '#engine';
import { type HeadlessFile, headlessFiles, png } from '#engine/host/headless';
import { inFolders } from '#engine/host/headlessFolder';
import { gameAssetMap } from '#res/gamePageAssets';
import { UIAssetMap } from '#res/pageAssets';
import { UIScene } from '#scene/UIScene';

export type FindFile = (url: string) => HeadlessFile | undefined;

/** The output of the content build. */
const CONTENT = 'dist/cdn';

/**
 * Gives the client the game's pages and animations, on a screen of the design's size. Every image is a 10 x 10
 * placeholder, because a fresh clone has none built. A test's `own` files take precedence.
 */
export function useContent(own: FindFile = () => undefined): void {
  const find = inFolders(CONTENT);
  useHost(headlessFiles((url) => own(url) ?? placeholder(url) ?? find(url)));
  urls.basePath = '/';
  Object.assign(UIAssetMap, gameAssetMap);
  useLayouts(JSON.parse(readFileSync(`${CONTENT}/uiLayout.json`, 'utf8')));
  stage.size(720, 1280);
}

/** Replaces the running scene with an empty one, and calls `useContent`. */
export function testScene(): UIScene {
  useContent();
  getRunningScene()?.destroy();
  const scene = stage.addChild(new UIScene());
  setRunningScene(scene);
  setFromScene(SceneEnum.NONE, scene.sceneType);
  return scene;
}

function placeholder(url: string): HeadlessFile | undefined {
  if (url.endsWith('.atlas')) return JSON.stringify({ frames: {}, meta: { image: 'page.png' } });
  return /\.(png|jpg)$/.test(url) ? png(10, 10) : undefined;
}
