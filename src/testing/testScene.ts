import { readFileSync } from 'node:fs';
import { getRunningScene, setFromScene, setRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage, urls, useHost, useLayouts } from '#engine';
import { type HeadlessFile, headlessFiles, png } from '#engine/host/headless';
import { inFolders } from '#engine/host/headlessFolder';
import { UIScene } from '#scene/UIScene';

export type FindFile = (url: string) => HeadlessFile | undefined;

/** What the content build wrote. */
const CONTENT = 'dist/cdn';

/**
 * Gives the client the game's pages and animations, on a screen of the design's size. Every picture is there and 10
 * units wide and high: a fresh clone has none yet. A test's `own` files come first.
 */
export function useContent(own: FindFile = () => undefined): void {
  const find = inFolders(CONTENT);
  useHost(headlessFiles((url) => own(url) ?? standIn(url) ?? find(url)));
  urls.basePath = '/';
  useLayouts(JSON.parse(readFileSync(`${CONTENT}/uiLayout.json`, 'utf8')));
  stage.size(720, 1280);
}

/** An empty scene in place of the running one, with all that `useContent` gives. */
export function testScene(): UIScene {
  useContent();
  getRunningScene()?.destroy();
  const scene = stage.addChild(new UIScene());
  setRunningScene(scene);
  setFromScene(SceneEnum.NONE, scene.sceneType);
  return scene;
}

function standIn(url: string): HeadlessFile | undefined {
  if (url.endsWith('.atlas')) return JSON.stringify({ frames: {}, meta: { image: 'page.png' } });
  return /\.(png|jpg)$/.test(url) ? png(10, 10) : undefined;
}
