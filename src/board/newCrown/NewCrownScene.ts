/*
 * Sets up the level board on top of the shared `BoardScene`: it supplies the HUD, the mediator,
 * the checks to run on entry and the switch for automatic throwing. The base class calls these
 * hooks, and the scene's own requests go out when the opening animation has finished.
 */
import { BONE_ITEM_TYPES } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';
import type { ThrowBoard } from '#hud/widgets';
import { sendActionStatistic } from '#net/serviceRequests';
import { limitLowEndTextures } from '#res/limitLowEndTextures';
import { getMediator } from '#scene/VexaMediator';
import type { HudPage } from '../hud/HudPage';
import { BoardScene } from '../scene/BoardScene';
import { GameSceneZOrder } from '../scene/GameSceneZOrder';
import { addWheelGlow } from '../scene/wheelGlow';
import { WANFA } from '../turn/enums';
import { NCMainInfoView } from './hud/NCMainInfoView';
import type { NCGameUIViewMediator } from './NCGameUIViewMediator';
import { NewCrownMgr } from './NewCrownMgr';
import { NewCrownSceneMediator } from './NewCrownSceneMediator';

/** The level board's scene. */
export class NewCrownScene extends BoardScene {
  static readonly NAME = 'NewCrownScene';
  override readonly sceneType = SceneEnum.NEW_CROWN_SCENE;
  protected override readonly group = 'NEW_CROWN_BASE';
  protected readonly mode = WANFA.NEW_CROWN;
  /**
   * The names must match registered checks. `CHECK_FATE_LINK`, for one, is registered by the level
   * board's feature.
   */
  protected readonly entryChecks = [
    'CHECK_FATE_LINK',
    'CHECK_STEAL_FOOD',
    'NEW_PET_CHECK',
    'SUPER_SHOP_SHOW_IN_CROWN',
    'GUIDE_JOIN_FAMILY',
    'POP_FLASH_SALE_GIFT',
  ] as const;

  override init(): void {
    limitLowEndTextures();
    super.init();
  }

  /** The HUD lies above the bars, because its result boxes cover them. */
  protected createHud(): NCMainInfoView {
    const hud = new NCMainInfoView();
    hud.zOrder = GameSceneZOrder.UserBtnView + 10;
    return hud;
  }

  protected createMediator(): NewCrownSceneMediator {
    return new NewCrownSceneMediator(this);
  }

  protected override throwBoard(hud: HudPage): ThrowBoard {
    // The mediator is looked up at each use, and without one the switch does nothing. The flag has
    // to be set first, because `checkAutoShoot` reads it. Switching off stops the throwing unless
    // a finger is still down, and either way a pause made by `STOP_AUTO_SHOOT` ends.
    const set = (isOn: boolean) => {
      const mediator = getMediator<NCGameUIViewMediator>('NCGameUIViewMediator');
      mediator?.setAutoShootBtn(isOn);
      mediator?.checkAutoShoot();
    };
    return {
      ...super.throwBoard(hud),
      autoShoot: { isOpen: () => NewCrownMgr.getInstance().autoShootIsOpen(), set },
    };
  }

  /**
   * The base class finishes its own part first. The three requests that follow aren't waited for.
   */
  protected override onPrepairFinishAniCompelete(): void {
    super.onPrepairFinishAniCompelete();
    addWheelGlow(this);
    notify('QUERY_LAST_TOURNAMENT_REWARD');
    notify('REQ_SYNC_PROP', BONE_ITEM_TYPES);
    notify('BACK_FLOW_RECOMMAND_GIFT_INFO');
    sendActionStatistic('PageView', 'crown_challenge');
  }
}
