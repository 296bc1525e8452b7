import { getDonutInfoConfig } from '#config/donuts';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { clock, loadUntilDone, release } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { PlayerProxy } from '#player/PlayerProxy';
import { DownloadRetry } from '#res/DownloadRetry';
import { ResManager } from '#res/ResManager';
import type { EffectName } from '#res/sound/SoundDef';
import { VexaMediator } from '#scene/VexaMediator';
import { GameUIStatus, KnifeHitType, ShootItemType } from '../turn/enums';
import { eventItems } from '../turn/eventItems';
import { scoreOf } from '../turn/hitCoins';
import { turntableData } from '../turn/TurntableData';
import { describeTurn } from './describeTurn';
import type { GameUIView } from './GameUIView';
import { Throwing } from './Throwing';

const FIRST_CHECK_MS = 800;
const NEXT_TURN_MS = 160;
const NEXT_ITEM_MS = 800;
/** The delay between a hit on the rim and its sound. */
const SOUND_FRAMES = 2;

const { GAME_TURN_START, IDLE, PRE_NEW_KNIFE, GAME_TURN_END, WAITTING_START, PREPARE_NEW_TURN } =
  GameUIStatus;

/** Drives the classic board from one turn to the next. */
export class GameUIViewMediator extends VexaMediator<GameUIView> {
  static override readonly NAME = 'GameUIViewMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_TURNTABLE_INFO: () => this.newTurnPrepare(),
    KNIFE_HIT_COIN_REWARD: (scores) => {
      for (const score of scores) this.view.addKnifeHitScore(score);
    },
    STOP_HIT_SCORE_ADD: () => this.view.stopAddScore(),
    UPDATE_ROTARY_CROWN_GAIN: (gain) => this.view.updateRotaryCrownGain(gain),
    EVENT_HIT_ALL_AWARD: () => {
      this.view.gameTurnEnd = true;
    },
    SHOW_OTHER_EVENT: (reward) => this.rewardShown(reward),
    RESUME_TURN: () => clock.once(NEXT_TURN_MS, this, this.endShowBigAward, true),
    TRIGGER_GUIDE: () => this.throwing.release(),
    INIT_HOME_INFO: () => this.leave(),
    INIT_DONUT_INFO: () => this.leave(),
    PLATFORM_ON_HIDE: () => this.leave(),
  };

  private readonly throwing = new Throwing(this.view);
  private readonly retry = new DownloadRetry<GameUIViewMediator>(this, this.loadWheelImage);
  private wheelImage = '';

  get gameUIView(): GameUIView {
    return this.view;
  }

  override init(): void {
    const { view } = this;
    view.on('press', this, this.onViewMouseDown);
    view.on('pressEnd', this, this.onViewMouseUp);
    view.on('EVENT_TURNTABLE_BE_HIT', this, this.turntableBtHit);
    view.on('EVENT_SHOOT_KNIFE_HIT_TURNTABLE_AWARD', this, this.onShootKnifeHitTurntableAward);
    view.on('EVENT_SHOOT_KNIFE_HIT_TURNTABLE_KNIFE', this, this.onShootKnifeHitTurntableKnife);
    view.on('EVENT_TURNTABLE_BOMB', this, () => notify('PLAY_EFFECT', 'end_boom'));
    view.on('EVENT_QUERY_INFO', this, () => notify('QUERY_INFO'));
    view.on('EVENT_COMMIT_INFO', this, () => notify('COMMIT_INFO'));
    this.fetchWheels();
    clock.once(FIRST_CHECK_MS, this, this.checkUseItem);
  }

  override onRemove(): void {
    this.throwing.destroyed = true;
    release(this.throwing);
    super.onRemove();
  }

  /** The main control bar forwards presses on its area. */
  onViewMouseDown(): void {
    this.throwing.press();
  }
  onViewMouseUp(): void {
    this.throwing.release();
  }

  // Turn flow

  /** Starts an event left over from the last session, or else the first turn. */
  private checkUseItem(): void {
    const { bag } = PlayerProxy.getCurPlayerProxy();
    const waiting = pendingEvent();
    if (waiting) return notify(waiting);
    const [coins] = bag.bagData[T.AD_COIN] ?? [];
    if (!coins?.amount) return this.start();
    notify('SHOW_OTHER_EVENT', coins);
    notify('REQ_SYNC_PROP', [T.AD_COIN]);
  }

  private start(): void {
    this.view.changeStatus(PREPARE_NEW_TURN);
  }

  /** The board waits for the wheel's image, which may not be loaded yet. */
  private newTurnPrepare(): void {
    const { view } = this;
    notify('USER_STRENGTH_INFO');
    const awards = turntableData().hitKnifeList.filter(({ hitType }) => hitType === KnifeHitType.AWARD);
    view.restoreScores(awards.map(({ hitPos, hitItem }) => scoreOf(hitPos.length, hitItem)));
    this.wheelImage = describeTurn(view);
    this.loadWheelImage();
  }

  private loadWheelImage(): void {
    loadUntilDone(this.wheelImage, this, (image) => {
      this.view.prepareNewTurnEnd = this.retry.check(image !== null);
    });
  }

  /** Downloads all wheel images ahead of their turns. */
  private fetchWheels(): void {
    const paths = Object.values(getDonutInfoConfig()).map((donut) => donut!.cRes);
    ResManager.downloadFiles(ResManager.getResDir(paths), this, () => {});
  }

  /** Events that show a page end themselves. */
  private rewardShown(reward: ItemAmount | undefined): void {
    if (!reward || reward.type === T.SHARE_COIN || reward.type === T.THOUSAND_COIN) return;
    clock.once(NEXT_TURN_MS, this, this.endShowBigAward);
  }

  /**
   * After the last turn's rewards: starts the next event, or else the next turn. `forceStart` always starts the turn.
   */
  endShowBigAward(forceStart = false): void {
    const { view } = this;
    if (view.status !== GAME_TURN_END && view.status !== WAITTING_START) {
      return GameLogger.LogWarning(`endShowBigAward in ${GameUIStatus[view.status]}`);
    }
    // A super trick is postponed until the next session.
    const waiting = forceStart ? undefined : pendingEvent(T.SUPER_DAMAGE_ITEM);
    if (waiting) return clock.once(NEXT_ITEM_MS, this, () => notify(waiting));
    view.changeStatus(WAITTING_START);
    this.start();
  }

  /** The player comes back to the game. */
  otherStart(): void {
    const { status } = this.view;
    if (status !== GAME_TURN_END) this.start();
    else GameLogger.LogWarning(`otherStart in ${GameUIStatus[status]}`);
  }

  /** Saves the turn in progress, or commits a finished one, when the player leaves the board or the game. */
  private leave(): void {
    this.throwing.release();
    if ([GAME_TURN_START, IDLE, PRE_NEW_KNIFE].includes(this.view.status)) notify('SYNC_INFO');
    else this.view.commitCurInfo();
  }

  // Hits

  private turntableBtHit(knifeId: string, angle: number): void {
    notify('PLAY_KNIFE_NORMAL_HIT');
    this.hit(KnifeHitType.NORMAL, knifeId, [angle]);
  }

  private onShootKnifeHitTurntableAward(
    knifeId: string,
    angles: readonly number[],
    kinds: readonly ShootItemType[],
  ): void {
    this.hit(KnifeHitType.AWARD, knifeId, angles, kinds);
    const sound: EffectName =
      (kinds[0] ?? ShootItemType.CROWN) === ShootItemType.CROWN ? 'money_hit' : 'ui_fruit_hit';
    clock.frameOnce(SOUND_FRAMES, this, this.playHit, sound);
  }

  private onShootKnifeHitTurntableKnife(knifeId: string, angle: number): void {
    notify('PLAY_EFFECT', 'game_clash');
    this.hit(KnifeHitType.KNIFE, knifeId, [angle]);
  }

  private playHit(sound: EffectName): void {
    notify('PLAY_EFFECT', sound);
  }

  private hit(
    hitType: KnifeHitType,
    knifeId: string,
    angles: readonly number[],
    shootItemType: readonly ShootItemType[] = [],
  ): void {
    notify('KNIFE_HIT_TURNTABLE_ITEM', { hitType, knifeId, pos: angles.map(Math.floor), shootItemType });
  }
}

/** The start notification of the first event item that the player holds, ignoring the type `except`. */
function pendingEvent(except?: number) {
  const { bag } = PlayerProxy.getCurPlayerProxy();
  return [...eventItems].find(([item]) => item !== except && bag.hasItem(item))?.[1];
}
