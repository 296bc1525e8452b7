import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { SceneEnum } from '#core/scene/SceneEnum';

/** What the mediator of every scene with a board handles: its music, and the ways out. */
export function navigationFrom(from: SceneEnum): NotificationHandlers {
  return {
    PLATFORM_ON_SHOW: () => notify('RESUME_CUR_SCENE_MUSIC'),
    PLATFORM_ON_HIDE: () => notify('PAUSE_CUR_SCENE_MUSIC'),
    INIT_HOME_INFO: (data) => notify('SWITCH_SCENE', { from, to: SceneEnum.HOME_SCENE, data }),
    INIT_DONUT_INFO: () => notify('SWITCH_SCENE', { from, to: SceneEnum.DONUT_SCENE }),
  };
}
