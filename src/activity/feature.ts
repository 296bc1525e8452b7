import type { Feature } from '#core/Feature';
import { SceneEnum } from '#core/scene/SceneEnum';
import { DonutScene } from './donut/DonutScene';

export const activityFeature: Feature = {
  scenes: { [SceneEnum.DONUT_SCENE]: DonutScene },
};
