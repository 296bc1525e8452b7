import { SceneEnum } from '#core/scene/SceneEnum';
import type { Feature } from '#scene/Feature';
import { HomeDiaryCommand } from './diary/HomeDiaryCommand';
import { HomeInfoCommand } from './HomeInfoCommand';
import { HomeScene } from './HomeScene';

export const homeFeature: Feature = {
  commands: [HomeDiaryCommand, HomeInfoCommand],
  scenes: { [SceneEnum.HOME_SCENE]: HomeScene },
};
