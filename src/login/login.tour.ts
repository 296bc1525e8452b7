import { GameLanguage } from '#config/GameLanguage';
import { gameConfig } from '#core/gameConfig';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { toLogin } from '#core/scene/toLogin';
import { clock, frames, stage, storage } from '#engine';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { set_cur_sdk, setSdkPlatform } from '#platform/sdkPlatform';
import { ResManager } from '#res/ResManager';
import { ResourceVersion } from '#res/ResourceVersion';
import { SceneCommand } from '#scene/SceneCommand';
import { sceneClasses } from '#scene/sceneClasses';
import { TestChannel } from '#testing/testChannel';
import type { TourStops } from '#tools/tour/stops';
import { tourScene } from '#tools/tour/tourScene';
import { LoginScene } from './LoginScene';

const pause = (ms: number) => new Promise((done) => setTimeout(done, ms));

/** Brings up the login of a build for testers, which waits for a press. */
async function login(language: 'cn' | 'en', fill: (scene: LoginScene) => void = () => {}): Promise<void> {
  await tourScene(language);
  storage.set('debug_show_enable', '0');
  setSdkPlatform(new TestChannel());
  set_cur_sdk(SDK_TYPE.SDK_WXIN);
  gameConfig.isPCDebug = true;
  GameLanguage.init();
  await new Promise<void>((done) => ResourceVersion.enable(ResManager.getVersionFile(), stage, done));
  SceneCommand.register();
  sceneClasses.set(SceneEnum.LOGIN, LoginScene);
  toLogin();
  const scene = getRunningScene() as LoginScene;
  while (!scene.skeletonComplete) await pause(50);
  // The cover goes by itself.
  if (fill !== showCover) clock.advance(3000, 250);
  fill(scene);
  clock.advance(300, 100);
  frames.rate = 'sleep';
}

function showCover({ view }: LoginScene): void {
  view.close.destroy();
  view.boxBefore.alpha = 1;
}

function fillBar(scene: LoginScene): void {
  scene.showLoadingBar();
  scene.setLoadingTips(GameLanguage.getTextById(101533));
  scene.updateLoadingBar(0.62);
  for (let i = 0; i < 40; i++) scene.doProgress();
  scene.loadingItemAnimate();
}

export default {
  'login/cover': () => login('cn', showCover),
  'login/page': () => login('cn'),
  'login/page/en': () => login('en'),
  'login/servers': () =>
    login('cn', ({ view }) => {
      view.boxServer.visible = true;
    }),
  'login/loading': () => login('cn', fillBar),
  'login/button': () =>
    login('cn', (scene) => {
      scene.view.boxIP.visible = false;
      scene.updateCommonLoginBtn(true);
      scene.showAgeTips(true);
    }),
} satisfies TourStops;
