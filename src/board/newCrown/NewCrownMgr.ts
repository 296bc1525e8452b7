import { ConstVal } from '#config/ConstVal';
import { GraySwitchMgr } from '#config/GraySwitchMgr';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { SceneEnum } from '#core/scene/SceneEnum';
import { PlayerProxy } from '#player/PlayerProxy';

/** Decides whether a player gets the level board. It decides once, so first use it after the tables have loaded. */
export class NewCrownMgr {
  static readonly getInstance = perPlayer(() => new NewCrownMgr());

  private readonly isOpen = GraySwitchMgr.getInstance().isFeatureOpen('FEATURE_CROWN');

  static SwitchToGameScene(oldScene: SceneEnum): void {
    notify('SWITCH_SCENE', { from: oldScene, to: NewCrownMgr.getInstance().boardScene });
  }

  /** The scene of the player's board. */
  get boardScene(): SceneEnum.NEW_CROWN_SCENE | SceneEnum.GAME_SCENE {
    return this.isOpen ? SceneEnum.NEW_CROWN_SCENE : SceneEnum.GAME_SCENE;
  }

  newCrownIsOpen(): boolean {
    return this.isOpen;
  }

  /** Whether automatic throwing is available to the player at all. The control bar adds a star threshold. */
  autoShootIsOpen(): boolean {
    if (ConstVal('AUTO_SHOOT_FORCE_OPEN', 0) === 1) return true;
    const { initTime = 0 } = PlayerProxy.getCurPlayerProxy();
    if (initTime < ConstVal('AUTO_SHOOT_NEW_PLAYER_TIME', 0)) return false;
    return (
      ConstVal('AUTO_SHOOT_ABTEST_OPEN', 0) !== 1 ||
      GraySwitchMgr.getInstance().isFeatureOpen('FEATURE_AUTOSHOOT')
    );
  }
}
