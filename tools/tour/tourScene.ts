import { GameLanguage } from '#config/GameLanguage';
import { GameFacade } from '#core/GameFacade';
import { getRunningScene, setFromScene, setRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { type Layout, loadOne, stage, startApp, urls, useLayouts } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import { ResourceVersion } from '#res/ResourceVersion';
import { UIScene } from '#scene/UIScene';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import { findView, openView } from '#scene/view/openView';
import { useTables } from '#testing/testTables';
import '#ui/components';
import { readTables } from './node/readTables';
import { advance, until } from './time';

/** Long enough for a page's opening animation and its first responses. */
const OPENING_MS = 1000;

export const GARDEN = 'game/bg/garden.jpg';

/** `started` runs at the end of `tourScene`; benchmarks set it. */
export const emptyScene = { started: async () => {} };

/** Starts the engine with the game's page layouts in the language of this run. */
export async function startWithContent(background?: number): Promise<void> {
  await startApp({ background });
  urls.basePath = '/';
  GameLanguage.init();
  await new Promise<void>((done) => ResourceVersion.enable(ResManager.getVersionFile(), stage, done));
  const file = `${GameLanguage.getConfigName('uiLayout', true)}.json`;
  const layouts = await new Promise((resolve) => loadOne(file, stage, resolve));
  useLayouts(layouts as Record<string, Layout>);
}

/** Starts an empty scene with all pages, texts and tables, but no server: for what needs nothing of the player. */
export async function tourScene(background = 0x9fd8f0): Promise<UIScene> {
  await startWithContent(background);
  useTables(await readTables());
  GameFacade.getInstance().registerProxy(new PlayerProxy());
  const scene = stage.addChild(new UIScene());
  setRunningScene(scene);
  setFromScene(SceneEnum.NONE, scene.sceneType);
  await emptyScene.started();
  return scene;
}

/** Waits until a page that is being opened has finished opening. */
export async function opened<V extends BaseUIView>(Page: PageClass<V>): Promise<V> {
  const view = await until(() => findView(Page));
  await advance(OPENING_MS);
  return view;
}

/** Opens a page on the scene of `tourScene`, in front of a garden. */
export function showPage<V extends BaseUIView>(Page: PageClass<V>): Promise<V> {
  getRunningScene()!.addBg(GARDEN);
  openView(Page);
  return opened(Page);
}
