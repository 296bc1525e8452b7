import type { Feature } from '#core/Feature';
import { SceneEnum } from '#core/scene/SceneEnum';
import { sceneViews } from '#core/view/ViewCommand';
import { showAnnouncement } from './announcement/showAnnouncement';
import { LoginScene } from './LoginScene';

export const loginFeature: Feature = {
  scenes: { [SceneEnum.LOGIN]: LoginScene },
  registerHooks() {
    sceneViews.TRIGGER_ANNOUCE = (id) => showAnnouncement(id);
  },
};
