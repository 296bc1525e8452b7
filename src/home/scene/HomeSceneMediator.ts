import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { SceneEnum } from '#core/scene/SceneEnum';
import { LogicStack } from '#scene/LogicStack';
import type { HomeSceneData } from '#scene/SceneCommand';
import { VexaMediator } from '#scene/VexaMediator';
import { openView } from '#scene/view/openView';
import { HomeChooseView } from '../areaChoice/HomeChooseView';
import { getHouseAreaInfo } from '../tables/houses';
import type { HomeScene } from './HomeScene';
import { HomeZOrder } from './HomeZOrder';

declare module '#core/Notifications' {
  interface Notifications {
    /** A full-screen page has opened (`visible` false) or closed. */
    UPDATE_VIEW_WHEN_FULLSCREEN_VIEW_SHOW: { visible: boolean };
    PET_CLEAR_SHARE_TIP_LOCK: void;
  }
}

/** Reloads the home for another house or owner, and opens the choice of the next area. */
export class HomeSceneMediator extends VexaMediator<HomeScene> {
  static override readonly NAME = 'HomeSceneMediator';

  override readonly notifications: NotificationHandlers = {
    INIT_HOME_INFO: (home) => this.reloadScene(home),
    CHANGE_HOUSE: (home) => this.reloadScene(home),
    PLATFORM_ON_SHOW: () => notify('RESUME_CUR_SCENE_MUSIC'),
    PLATFORM_ON_HIDE: () => notify('PAUSE_CUR_SCENE_MUSIC'),
    QUERY_AREA_LOGIC: (options) => this.showHouseChooseView(options),
    UPDATE_VIEW_WHEN_FULLSCREEN_VIEW_SHOW: ({ visible }) =>
      this.view.fullScreenViewOpenUpdateLocalView(visible),
  };

  override onRemove(): void {
    super.onRemove();
    notify('PET_CLEAR_SHARE_TIP_LOCK');
  }

  /** A new scene takes over, so that every page, timer and load of this one ends with it. The home's data stays. */
  private reloadScene(data: HomeSceneData): void {
    LogicStack.clearStack('HOME_SCENE_PRECHECK');
    notify('SWITCH_SCENE', { from: SceneEnum.HOME_SCENE, to: SceneEnum.HOME_SCENE, data });
  }

  private showHouseChooseView(options: readonly number[]): void {
    const areas = options.map((areaId) => ({ areaId, desc: getHouseAreaInfo(areaId).areaName }));
    if (areas.length > 0)
      openView(HomeChooseView, { layer: HomeZOrder.areaChoice, opened: (view) => view.show(areas) });
  }
}
