import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { SceneEnum } from '#core/scene/SceneEnum';
import { VexaMediator } from '#core/VexaMediator';
import type { GameScene } from './GameScene';
import { showBigAward, showGuessEvent, showOtherEvent } from './turnEvents';

const from = SceneEnum.GAME_SCENE;

/** Shows the events of a turn, and leads to the scenes that the player asks for. */
export class GameSceneMediator extends VexaMediator<GameScene> {
  static override readonly NAME = 'GameSceneMediator';

  override readonly notifications: NotificationHandlers = {
    PLATFORM_ON_SHOW: () => notify('RESUME_CUR_SCENE_MUSIC'),
    PLATFORM_ON_HIDE: () => notify('PAUSE_CUR_SCENE_MUSIC'),
    INIT_HOME_INFO: (data) => notify('SWITCH_SCENE', { from, to: SceneEnum.HOME_SCENE, data }),
    INIT_DONUT_INFO: () => notify('SWITCH_SCENE', { from, to: SceneEnum.DONUT_SCENE }),
    USE_SHARE_OR_TRICK_TREAT_RET: showBigAward,
    USE_GUESS_ITEM_RET: showGuessEvent,
    SHOW_OTHER_EVENT: showOtherEvent,
  };

  get gameScene(): GameScene {
    return this.view;
  }
}
