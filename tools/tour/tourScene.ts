import { GameLanguage } from '#config/GameLanguage';
import { gameConfig } from '#core/gameConfig';
import { setFromScene, setRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { UIScene } from '#core/scene/UIScene';
import { type Layout, loadOne, stage, startApp, urls, useLayouts } from '#engine';

/** Starts the engine with all page layouts and an empty scene, on which a stop shows its page. */
export async function tourScene(background = 0x9fd8f0, language: 'cn' | 'en' = 'cn'): Promise<UIScene> {
  await startApp({ background });
  urls.basePath = '/';
  gameConfig.default_language = language;
  GameLanguage.init();
  const file = `${GameLanguage.getConfigName('uiLayout', true)}.json`;
  const layouts = await new Promise((resolve) => loadOne(file, stage, resolve));
  useLayouts(layouts as Record<string, Layout>);
  const scene = stage.addChild(new UIScene());
  setRunningScene(scene);
  setFromScene(SceneEnum.NONE, scene.sceneType);
  return scene;
}
