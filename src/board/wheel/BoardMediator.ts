import { getDonutInfoConfig } from '#config/donuts';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { clock, loadUntilDone, stage } from '#engine';
import { DownloadRetry } from '#res/DownloadRetry';
import { ResManager } from '#res/ResManager';
import type { EffectName } from '#res/sound/SoundDef';
import { VexaMediator } from '#scene/VexaMediator';
import { turnOrder } from '../requests/TurnOrder';
import { TurntableCommand } from '../TurntableCommand';
import { GameUIStatus, KnifeHitType, ShootItemType } from '../turn/enums';
import { TurntableManager } from '../turn/TurntableManager';
import { describeTurn } from './describeTurn';
import type { GameUIView } from './GameUIView';

/** The delay between a hit on the rim and its sound. */
const SOUND_FRAMES = 2;

const { GAME_TURN_START, IDLE, PRE_NEW_KNIFE } = GameUIStatus;

/** What every game mode does with the board: builds its wheels, throws knives, reports hits and saves on leaving. */
export abstract class BoardMediator extends VexaMediator<GameUIView> {
  override readonly notifications = this.handlers();

  private readonly retry = new DownloadRetry<BoardMediator>(this, this.loadWheelImage);
  private wheelImage = '';

  get gameUIView(): GameUIView {
    return this.view;
  }

  /** A finger goes down on the board, or on a bar that forwards its presses. */
  abstract onMouseDown(): void;
  onMouseUp(): void {}

  protected abstract queryCurInfo(): void;
  /** Sends the turn's hits. Without `isFinish`, the turn is only saved. */
  protected abstract commitInfo(isFinish: boolean): void;
  /** The turn's rotation rule. Without one, the donut's own rules apply. */
  protected get rule(): string | undefined {
    return undefined;
  }

  /** Whether the turn that has just ended was lost. Its wheel then falls apart instead of bursting. */
  get hasFailed(): boolean {
    return TurntableManager.getInstance().crownsLeft > 0;
  }

  /** Whether the wheel is still being played. */
  protected get isTurnOpen(): boolean {
    return [GAME_TURN_START, IDLE, PRE_NEW_KNIFE].includes(this.view.status);
  }

  protected handlers(): NotificationHandlers {
    return {
      UPDATE_TURNTABLE_INFO: () => this.newTurnPrepare(),
      EVENT_HIT_ALL_AWARD: () => {
        this.view.gameTurnEnd = true;
      },
      PLATFORM_ON_HIDE: () => this.leave(),
    };
  }

  override init(): void {
    const { view } = this;
    view.on('press', this, this.onMouseDown);
    view.on('pressEnd', this, this.onMouseUp);
    view.on('EVENT_TURNTABLE_BE_HIT', this, this.turntableBtHit);
    view.on('EVENT_SHOOT_KNIFE_HIT_TURNTABLE_AWARD', this, this.onShootKnifeHitTurntableAward);
    view.on('EVENT_SHOOT_KNIFE_HIT_TURNTABLE_KNIFE', this, this.onShootKnifeHitTurntableKnife);
    view.on('EVENT_TURNTABLE_BOMB', this, () => notify('PLAY_EFFECT', 'end_boom'));
    view.on('EVENT_QUERY_INFO', this, this.queryCurInfo);
    view.on('EVENT_COMMIT_INFO', this, () => this.commitInfo(true));
    stage.on('SCENE_LEFT', this, this.leave);
    // Download all wheel images ahead of their turns.
    const wheels = Object.values(getDonutInfoConfig()).map((donut) => donut!.cRes);
    ResManager.downloadFiles(ResManager.getResDir(wheels), this, () => {});
  }

  override onRemove(): void {
    turnOrder().cancel();
    super.onRemove();
  }

  /** Saves the turn in progress, or commits a finished one, when the player leaves the board or the game. */
  protected leave(): void {
    if (this.isTurnOpen) this.commitInfo(false);
    else this.view.commitCurInfo();
  }

  /** Returns whether a knife was thrown. */
  protected shoot(): boolean {
    const { view } = this;
    if (view.status !== IDLE || !TurntableCommand.isCanShootKnife() || !view.shootKnife()) return false;
    notify('PLAY_EFFECT', 'shoosh');
    notify('KNIFE_SHOOT');
    return true;
  }

  /** The board waits for the wheel's image, which may not be loaded yet. */
  protected newTurnPrepare(): void {
    this.wheelImage = describeTurn(this.view, this.rule);
    this.loadWheelImage();
  }

  private loadWheelImage(): void {
    loadUntilDone(this.wheelImage, this, (image) => {
      this.view.prepareNewTurnEnd = this.retry.check(image !== null);
    });
  }

  private turntableBtHit(knifeId: string, angle: number): void {
    notify('PLAY_KNIFE_NORMAL_HIT');
    reportHit(KnifeHitType.NORMAL, knifeId, [angle]);
  }

  private onShootKnifeHitTurntableAward(
    knifeId: string,
    angles: readonly number[],
    kinds: readonly ShootItemType[],
  ): void {
    reportHit(KnifeHitType.AWARD, knifeId, angles, kinds);
    const isCrown = (kinds[0] ?? ShootItemType.CROWN) === ShootItemType.CROWN;
    clock.frameOnce(SOUND_FRAMES, this, this.playHit, isCrown ? 'money_hit' : 'ui_fruit_hit');
  }

  private onShootKnifeHitTurntableKnife(knifeId: string, angle: number): void {
    notify('PLAY_EFFECT', 'game_clash');
    reportHit(KnifeHitType.KNIFE, knifeId, [angle]);
  }

  private playHit(sound: EffectName): void {
    notify('PLAY_EFFECT', sound);
  }
}

function reportHit(
  hitType: KnifeHitType,
  knifeId: string,
  angles: readonly number[],
  shootItemType: readonly ShootItemType[] = [],
): void {
  notify('KNIFE_HIT_TURNTABLE_ITEM', { hitType, knifeId, pos: angles.map(Math.floor), shootItemType });
}
