import { GameFacade, notify } from '#core/GameFacade';
import { frames, type Node } from '#engine';
import { MainControlView, type ThrowBoard, UserInfoView } from '#hud/widgets';
import { GameLogger } from '#log/GameLogger';
import type { BoardCheck } from '#scene/queueSteps';
import { EntryScene } from '#ui/entry/EntryScene';
import type { HudPage } from '../hud/HudPage';
import { loadWordFonts } from '../hud/words/fonts';
import type { WANFA } from '../turn/enums';
import { turntableData } from '../turn/TurntableData';
import { GameUIView } from '../wheel/GameUIView';
import { SuixieView } from './debris/SuixieView';
import { runEntryChecks, showUnreadMessages } from './entryChecks';
import type { GameSceneMediator } from './GameSceneMediator';
import { GameSceneZOrder } from './GameSceneZOrder';
import { Park } from './park/Park';
import { warmUp } from './warmUp';

declare module '#core/Notifications' {
  interface Notifications {
    // Features with an entry button beside the board refresh their data.
    GET_PUZZLE_INFO: void;
    UPDATE_MARKET_ENTRY: void;
    GET_LITTLE_ACTIVITY_DIGEST: void;
  }
}

/** A board in its park, with the HUD and the bars: what the classic board's and the level board's scenes share. */
export abstract class BoardScene extends EntryScene {
  override readonly shouldRollScreen = true;
  /** Set once the scene is visible. */
  park: Park | null = null;
  /** Set once the scene has been entered. */
  board: GameUIView | null = null;

  /** The control bar and the HUD. */
  private overlays: readonly Node[] = [];

  protected abstract readonly mode: WANFA;
  /** The checks and pop-ups on entering, in order. */
  protected abstract readonly entryChecks: readonly BoardCheck[];
  protected abstract createHud(): HudPage;
  protected abstract createMediator(): GameSceneMediator;

  override init(): void {
    GameLogger.Log(`${this.mode} scene start loading`);
    frames.rate = 'fast';
    this.zOrder = GameSceneZOrder.GameUIView;
    this.createDefaultSceneBg('sceneBg/img_main_bg.jpg');
    loadWordFonts();
    super.init();
  }

  protected override createFirstViews(): void {
    this.park = new Park();
    this.addChildToCenter(this.park);
    const debris = new SuixieView();
    debris.init();
    debris.zOrder = GameSceneZOrder.SuixieView;
    this.addChildToCenter(debris);
    const hud = this.createHud();
    hud.init();
    const controls = new MainControlView(this.throwBoard(hud));
    controls.init();
    controls.zOrder = GameSceneZOrder.UserBtnView;
    this.addChildRelativePos(controls);
    this.addChildRelativePos(hud);
    this.overlays = [controls, hud];
    const bar = new UserInfoView();
    bar.zOrder = GameSceneZOrder.UserBtnView;
    this.addChildToTopLeft(bar);
    warmUp(this);
  }

  /** Hides the board and its buttons while a full-screen page covers them. */
  fullScreenViewOpenUpdateLocalView(visible: boolean): void {
    for (const view of [this.board, ...this.overlays]) if (view) view.visible = visible;
  }

  /** Connects the control bar to the board. */
  protected throwBoard({ strengthArea, donutImg }: HudPage): ThrowBoard {
    return {
      isWheelUntouched: () => this.board?.canUseKnifes === turntableData().knife,
      press: () => this.board?.mediator.onMouseDown(),
      release: () => this.board?.mediator.onMouseUp(),
      strengthCounter: { area: strengthArea, icon: donutImg },
    };
  }

  protected override onPrepairFinishAniCompelete(): void {
    super.onPrepairFinishAniCompelete();
    GameLogger.Log(`${this.mode} scene end loading`);
    this.board = new GameUIView(this.mode);
    this.board.zOrder = GameSceneZOrder.GameUIView;
    this.addChildToCenter(this.board);
    GameFacade.getInstance().registerSceneMediator(this.createMediator());
    notify('GET_PUZZLE_INFO');
    showUnreadMessages();
    notify('UPDATE_MARKET_ENTRY');
    notify('CUR_SCENE_CHECK');
    runEntryChecks(this.entryChecks);
    notify('GET_STAR_TOURNA_DIGEST');
    notify('GET_FAMILY_TOURNA_DIGEST');
    notify('GET_LITTLE_ACTIVITY_DIGEST');
    notify('PLAY_DONUT_SCENE_MUSIC');
  }
}
