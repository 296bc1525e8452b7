import { SceneEnum } from '#core/scene/SceneEnum';
import type { Feature } from '#scene/Feature';
import { DonutScene } from './donut/DonutScene';

export const activityFeature: Feature = {
  scenes: { [SceneEnum.DONUT_SCENE]: DonutScene },
};
