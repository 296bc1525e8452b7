import type { Feature } from '#core/Feature';
import { SceneEnum } from '#core/scene/SceneEnum';
import { HomeDiaryCommand } from './diary/HomeDiaryCommand';
import { HomeInfoCommand } from './HomeInfoCommand';
import { HomeScene } from './HomeScene';

export const homeFeature: Feature = {
  commands: [HomeDiaryCommand, HomeInfoCommand],
  scenes: { [SceneEnum.HOME_SCENE]: HomeScene },
};
