import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { SceneEnum } from '#core/scene/SceneEnum';
import type { UserInfoViewMediator } from '#hud/widgets';
import { getMediator, VexaMediator } from '#scene/VexaMediator';
import { pointIn } from '#ui/fly/pointIn';
import type { GameScene } from './GameScene';
import { showBigAward, showGuessEvent, showOtherEvent } from './turnEvents';

const from = SceneEnum.GAME_SCENE;

/** Shows a turn's events and handles navigation to other scenes. */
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
    KNIFE_HIT_AWARD_RET: () => this.celebrateHit(),
    HIT_ALL_CROWNS: () => this.view.park?.dog.cheer(),
  };

  get gameScene(): GameScene {
    return this.view;
  }

  /** Flies coins to their counter behind the board, so that they don't obstruct aiming. */
  private celebrateHit(): void {
    const { park } = this.view;
    const endNode = getMediator<UserInfoViewMediator>('UserInfoViewMediator')?.userInfoView.imgCoin;
    if (!park || !endNode) return;
    park.dog.hop();
    const { x: destX, y: destY } = pointIn(park, endNode);
    notify('FLY_COIN', {
      parent: park,
      itemNum: 10,
      startX: 360,
      startY: 700,
      destX,
      destY,
      endNode,
      withSound: false,
      itemScale: 1,
      offScaleX: 1,
      offScaleY: 1,
      fadeScale: 0,
    });
  }
}
