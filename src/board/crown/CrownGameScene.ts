/*
 * Builds the crown challenge's scene in two stages: the background and the font at the start, then
 * the wheel and its HUD when the entry animation has finished. The board and the HUD are separate
 * children on the same layer, and a small mediator handles the way out of the scene. Code that
 * needs either of them has to wait for the second stage.
 */
import { GameFacade, notify } from '#core/GameFacade';
import { UI_ZORDER_NORMAL } from '#core/layers';
import { SceneEnum } from '#core/scene/SceneEnum';
import { frames, unregisterBitmapFont } from '#engine';
import { RegisterGameBitmapFont } from '#res/bitmapFonts';
import { CROWN_MUSIC } from '#res/sound/sceneMusic';
import { VexaMediator } from '#scene/VexaMediator';
import { EntryScene } from '#ui/entry/EntryScene';
import { navigationFrom } from '../scene/navigation';
import { addWheelGlow } from '../scene/wheelGlow';
import { WANFA } from '../turn/enums';
import { GameUIView } from '../wheel/GameUIView';
import { CrownChallengeView } from './hud/CrownChallengeView';

const FONT = 'font_crown_2';

/**
 * Its handlers come from `navigationFrom`, bound to this scene's type, so it needs no methods of
 * its own.
 */
class CrownGameSceneMediator extends VexaMediator<CrownGameScene> {
  static override readonly NAME = 'CrownGameSceneMediator';
  override readonly notifications = navigationFrom(SceneEnum.CROWN_CHALLENGE_SCENE);
}

/** The crown challenge, in the park at dusk. */
export class CrownGameScene extends EntryScene {
  static readonly NAME = 'CrownGameScene';
  override readonly sceneType = SceneEnum.CROWN_CHALLENGE_SCENE;
  override readonly shouldRollScreen = true;
  /** Below the level's ribbon, and left of the player's rank. */
  override readonly bannerPlace = { x: 90, y: 122 };
  protected override readonly group = 'CROWN_GAME_BASE';
  /** Set once the scene has been entered. */
  board: GameUIView | null = null;
  /**
   * Null until the entry animation is over, like `board`; tests and tours poll it before they
   * touch the HUD.
   */
  challengeView: CrownChallengeView | null = null;

  override init(): void {
    frames.rate = 'fast';
    this.createDefaultSceneBg('sceneBg/img_main_bg02.jpg');
    // Registered before the base set-up and released after the base clean-up, so the font is there
    // during both.
    RegisterGameBitmapFont(FONT);
    super.init();
  }

  override destroy(): void {
    super.destroy();
    unregisterBitmapFont(FONT);
  }

  protected override onPrepairFinishAniCompelete(): void {
    super.onPrepairFinishAniCompelete();
    addWheelGlow(this);
    this.board = new GameUIView(WANFA.CROWN);
    this.challengeView = new CrownChallengeView();
    this.board.zOrder = this.challengeView.zOrder = UI_ZORDER_NORMAL;
    this.challengeView.init();
    this.addChildToCenter(this.board);
    this.addChildRelativePos(this.challengeView);
    GameFacade.getInstance().registerSceneMediator(new CrownGameSceneMediator(this));
    notify('PLAY_SCENE_MUSIC', CROWN_MUSIC);
    notify('CUR_SCENE_CHECK');
    // Comes last, when the HUD has been initialised and added, so its ribbon slides in on a
    // finished scene.
    this.challengeView.open.play();
  }
}
