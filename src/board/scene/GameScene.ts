import { GameFacade, notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';
import { frames } from '#engine';
import { MainControlView, UserInfoView } from '#hud/widgets';
import { GameLogger } from '#log/GameLogger';
import { getMediator } from '#scene/VexaMediator';
import { EntryScene } from '#ui/entry/EntryScene';
import { MainInfoView } from '../hud/MainInfoView';
import { loadWordFonts } from '../hud/words/fonts';
import { turntableData } from '../turn/TurntableData';
import { GameUIView } from '../wheel/GameUIView';
import type { GameUIViewMediator } from '../wheel/GameUIViewMediator';
import { runEntryChecks, showMail } from './entryChecks';
import { GameSceneMediator } from './GameSceneMediator';
import { GameSceneZOrder } from './GameSceneZOrder';
import { Park } from './park/Park';
import { warmUp } from './warmUp';

declare module '#core/Notifications' {
  interface Notifications {
    // Features with an entry button beside the board refresh their data.
    GET_PUZZLE_INFO: void;
    UPDATE_MARKET_ENTRY: void;
    GET_STAR_TOURNA_DIGEST: void;
    GET_FAMILY_TOURNA_DIGEST: void;
    GET_LITTLE_ACTIVITY_DIGEST: void;
  }
}

/** The classic board in its park. */
export class GameScene extends EntryScene {
  static readonly NAME = 'GameScene';
  override readonly sceneType = SceneEnum.GAME_SCENE;
  protected override readonly group = 'MAIN_BASE';
  /** Set once the scene is visible. */
  park: Park | null = null;
  /** Set once the scene has been entered. */
  board: GameUIView | null = null;

  override init(): void {
    GameLogger.Log('GameScene start loading');
    frames.rate = 'fast';
    this.zOrder = GameSceneZOrder.GameUIView;
    this.createDefaultSceneBg('sceneBg/img_main_bg.jpg');
    loadWordFonts();
    super.init();
  }

  protected override createFirstViews(): void {
    this.park = new Park();
    this.addChildToCenter(this.park);
    const hud = new MainInfoView();
    hud.init();
    hud.zOrder = GameSceneZOrder.UserBtnView;
    this.addControls(hud);
    this.addChildRelativePos(hud);
    const bar = new UserInfoView();
    bar.zOrder = GameSceneZOrder.UserBtnView;
    this.addChildToTopLeft(bar);
    warmUp(this);
  }

  private addControls({ strengthArea, donutImg }: MainInfoView): void {
    const mediator = () => getMediator<GameUIViewMediator>('GameUIViewMediator');
    const controls = new MainControlView({
      isWheelUntouched: () => this.board?.canUseKnifes === turntableData().knife,
      press: () => mediator()?.onViewMouseDown(),
      release: () => mediator()?.onViewMouseUp(),
      strengthCounter: { area: strengthArea, icon: donutImg },
    });
    controls.init();
    controls.zOrder = GameSceneZOrder.UserBtnView;
    this.addChildRelativePos(controls);
  }

  protected override onPrepairFinishAniCompelete(): void {
    super.onPrepairFinishAniCompelete();
    GameLogger.Log('GameScene end loading');
    this.board = new GameUIView();
    this.board.zOrder = GameSceneZOrder.GameUIView;
    this.addChildToCenter(this.board);
    // Register after the board's mediator, which must save the turn before this one leaves the scene.
    GameFacade.getInstance().registerSceneMediator(new GameSceneMediator(this));
    notify('GET_PUZZLE_INFO');
    showMail();
    notify('UPDATE_MARKET_ENTRY');
    notify('CUR_SCENE_CHECK');
    runEntryChecks();
    notify('GET_STAR_TOURNA_DIGEST');
    notify('GET_FAMILY_TOURNA_DIGEST');
    notify('GET_LITTLE_ACTIVITY_DIGEST');
    notify('PLAY_DONUT_SCENE_MUSIC');
  }
}
