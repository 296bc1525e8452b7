/*
 * Fills in BoardScene for the classic board. The base class calls createHud while it builds the
 * first views, and createMediator later, once the board is in place.
 */
import { SceneEnum } from '#core/scene/SceneEnum';
import { MainInfoView } from '../hud/MainInfoView';
import { WANFA } from '../turn/enums';
import { BoardScene } from './BoardScene';
import { GameSceneMediator } from './GameSceneMediator';
import { GameSceneZOrder } from './GameSceneZOrder';

/** The classic board's scene. */
export class GameScene extends BoardScene {
  static readonly NAME = 'GameScene';
  override readonly sceneType = SceneEnum.GAME_SCENE;
  protected override readonly group = 'MAIN_BASE';
  protected readonly mode = WANFA.MAINGAME;
  /**
   * Each check must end before the next one starts, and a name without an installed check is
   * skipped.
   */
  protected readonly entryChecks = [
    'CHECK_RET_REWARD_GIFT_SHOW',
    'GUIDE_JOIN_FAMILY',
    'POP_FLASH_SALE_GIFT',
  ] as const;

  protected createHud(): MainInfoView {
    const hud = new MainInfoView();
    // Layer 20 puts the HUD above the board at 10 and below event pages at 30.
    hud.zOrder = GameSceneZOrder.UserBtnView;
    return hud;
  }

  protected createMediator(): GameSceneMediator {
    return new GameSceneMediator(this);
  }
}
