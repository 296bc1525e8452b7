/// <reference types="vite/client" />
import { GameLanguage } from '#config/GameLanguage';
import { gameConfig } from '#core/gameConfig';
import { getRunningScene, setFromScene, setRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { type Layout, loadOne, stage, startApp, urls, useLayouts } from '#engine';
import { UIScene } from '#scene/UIScene';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import { openView } from '#scene/view/openView';
import { useTables } from '#testing/testTables';
import '#ui/components';

const FOLDER = '/dist/cdn/confs/';
const tables = import.meta.glob('/dist/cdn/confs/**/*.json', { eager: true, import: 'default' });

/** Starts the engine with an empty scene, on which a stop shows what it wants, and all pages, texts and tables. */
export async function tourScene(language: 'cn' | 'en' = 'cn', background = 0x9fd8f0): Promise<UIScene> {
  await startApp({ background });
  urls.basePath = '/';
  gameConfig.default_language = language;
  GameLanguage.init();
  const file = `${GameLanguage.getConfigName('uiLayout', true)}.json`;
  const layouts = await new Promise((resolve) => loadOne(file, stage, resolve));
  useLayouts(layouts as Record<string, Layout>);
  const nameOf = (path: string) => path.slice(FOLDER.length, -'.json'.length);
  useTables(Object.fromEntries(Object.entries(tables).map(([path, table]) => [nameOf(path), table])));
  const scene = stage.addChild(new UIScene());
  setRunningScene(scene);
  setFromScene(SceneEnum.NONE, scene.sceneType);
  return scene;
}

/** Opens a page over a garden, as players see it. */
export function showPage<V extends BaseUIView>(Page: PageClass<V>): Promise<V> {
  getRunningScene()!.addBg('game/bg/garden.jpg');
  return new Promise((opened) => openView(Page, { opened }));
}
