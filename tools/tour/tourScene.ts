import { setFromScene, setRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { UIScene } from '#core/scene/UIScene';
import { type Layout, loadOne, stage, startApp, urls, useLayouts } from '#engine';

/** Starts the engine with all page layouts and an empty scene, on which a stop shows its page. */
export async function tourScene(background = 0x9fd8f0): Promise<UIScene> {
  await startApp({ background });
  urls.basePath = '/';
  const layouts = await new Promise((resolve) => loadOne('uiLayout.json', stage, resolve));
  useLayouts(layouts as Record<string, Layout>);
  const scene = stage.addChild(new UIScene());
  setRunningScene(scene);
  setFromScene(SceneEnum.NONE, scene.sceneType);
  return scene;
}
