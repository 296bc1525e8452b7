import { SceneEnum } from '#core/scene/SceneEnum';
import type { Feature } from '#scene/Feature';
import { sceneViews } from '#scene/view/ViewCommand';
import { showAnnouncement } from './announcement/showAnnouncement';
import { LoginScene } from './LoginScene';
import { ChooseServerCommand } from './serverChoice/ChooseServerCommand';

export const loginFeature: Feature = {
  commands: [ChooseServerCommand],
  scenes: { [SceneEnum.LOGIN]: LoginScene },
  registerHooks() {
    sceneViews.TRIGGER_ANNOUCE = (id) => showAnnouncement(id);
  },
};
