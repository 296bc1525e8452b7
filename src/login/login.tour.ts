/*
 * Stages the login page for the tour, one stop for each state worth seeing. Every stop goes
 * through login(), which sets up a testers' build on a test channel, opens the scene, waits until
 * it is complete and then hands it to a callback that brings about the wanted state. A last short
 * wait lets the change settle.
 */
import { GameLanguage } from '#config/GameLanguage';
import { gameConfig } from '#core/gameConfig';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { toLogin } from '#core/scene/toLogin';
import { storage } from '#engine';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { set_cur_sdk, setSdkPlatform } from '#platform/sdkPlatform';
import { SceneCommand } from '#scene/SceneCommand';
import { sceneClasses } from '#scene/sceneClasses';
import { TestChannel } from '#testing/testChannel';
import type { TourStops } from '#tools/tour/stops';
import { advance, until } from '#tools/tour/time';
import { tourScene } from '#tools/tour/tourScene';
import { LoginScene } from './LoginScene';

/** Opens the login scene of a build for testers, which waits for a tap. */
async function login(fill: (scene: LoginScene) => void = () => {}): Promise<void> {
  await tourScene();
  storage.set('debug_show_enable', '0');
  setSdkPlatform(new TestChannel());
  set_cur_sdk(SDK_TYPE.SDK_WXIN);
  gameConfig.isPCDebug = true;
  SceneCommand.register();
  // Has to be registered before toLogin, which opens the scene.
  sceneClasses.set(SceneEnum.LOGIN, LoginScene);
  toLogin();
  const scene = getRunningScene() as LoginScene;
  await until(() => scene.skeletonComplete);
  // The cover fades out after a while.
  if (fill !== showCover) await advance(3000);
  fill(scene);
  await advance(300);
}

function showCover({ view }: LoginScene): void {
  // Without its closing animation the cover can't fade any further, so the alpha set next stays.
  view.close.destroy();
  view.boxBefore.alpha = 1;
}

function fillBar(scene: LoginScene): void {
  scene.showLoadingBar();
  scene.setLoadingTips(GameLanguage.getTextById(101533));
  scene.updateLoadingBar(0.62);
  // Steps the bar by hand, so that the picture doesn't depend on how far it gets in the short wait
  // afterwards.
  for (let i = 0; i < 40; i++) scene.doProgress();
  scene.loadingItemAnimate();
}

export default {
  'login/cover': () => login(showCover),
  'login/page': () => login(),
  'login/servers': () =>
    login(({ view }) => {
      view.boxServer.visible = true;
    }),
  'login/loading': () => login(fillBar),
  'login/button': () =>
    login((scene) => {
      // The testers' button at y 1050 would overlap the common one at 1064.
      scene.view.boxIP.visible = false;
      scene.updateCommonLoginBtn(true);
      scene.showAgeTips(true);
    }),
} satisfies TourStops;
