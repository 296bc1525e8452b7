import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import type { SceneSwitchInfo } from '#scene/SceneCommand';
import { HomeCommand } from './building/HomeCommand';
import { homeData } from './data/homeData';
import { HomeDiaryCommand } from './diary/HomeDiaryCommand';
import { MansionCommand } from './mansion/MansionCommand';
import { HomeScene } from './scene/HomeScene';

export const homeFeature: Feature = {
  commands: [HomeDiaryCommand, HomeCommand, MansionCommand],
  scenes: { [SceneEnum.HOME_SCENE]: HomeScene },

  registerHooks() {
    stage.on('SCENE_LEFT', homeFeature, forgetHome);
  },
};

/** The data of a home is loaded just before its scene is entered, and lasts until another kind of scene follows. */
function forgetHome({ to }: SceneSwitchInfo): void {
  if (to !== SceneEnum.HOME_SCENE) homeData().reset();
}
