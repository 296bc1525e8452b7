import { ConstVal } from '#config/ConstVal';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers, Notifications } from '#core/Notifications';
import { PlayerProxy } from '#player/PlayerProxy';
import { getMediator, VexaMediator } from '#scene/VexaMediator';
import { ShootItemType } from '../turn/enums';
import { turntableData } from '../turn/TurntableData';
import { TurntableManager } from '../turn/TurntableManager';
import type { GameUIViewMediator } from '../wheel/GameUIViewMediator';
import { playHitEffect } from './hitEffects';
import type { MainInfoView } from './MainInfoView';

declare module '#core/Notifications' {
  interface Notifications {
    /** Strength from an event has reached its counter. */
    ADD_STRENGTH_FEED_BACK: void;
    /** A fruit was hit. It counts towards the fruit orders. */
    ADD_FRUIT: ShootItemType;
  }
}

const MINUTE = 60;
/** The distance from the wheel's centre down to the point of impact. */
const HIT_BELOW = 220;

/** Updates the classic board's HUD and plays hit effects. */
export class MainInfoMediator extends VexaMediator<MainInfoView> {
  static override readonly NAME = 'MainInfoMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_TURNTABLE_INFO: () => this.updateKnifeCount(),
    CUR_KNIFE_COUNT_UPDATE: () => this.updateKnifeCount(),
    UPDATE_COST_TIMES: () => this.updateCost(),
    UPDATE_STRENGTH: () => this.strengthUpdate(),
    EVENT_STRENGTH_PROGRESS_UPDATE: (times) => this.strengthProgressUpdate(times),
    STOP_STRENGTH_LOOP: () => this.strengthProgressUpdate({ progress: 1, remainTime: 0 }),
    ADD_STRENGTH_FEED_BACK: () => this.view.strengthFeedBack(),
    EVENT_UPDATE_COMBO: (combo) => this.updateCombo(combo),
    KNIFE_HIT_AWARD_RET: () => this.turntableAwardOpen(),
    HIT_ALL_CROWNS: () => notify('PLAY_SHOOT_ALL'),
    TURNTABLE_GET_REWARD_RET: (rewards) => this.celebrateTurn(rewards),
  };

  get mainInfoView(): MainInfoView {
    return this.view;
  }

  override init(): void {
    const { strengthArea, blackBg, donut_num } = this.view;
    this.updateKnifeCount();
    this.updateCost();
    this.strengthUpdate();
    const isFull = PlayerProxy.getCurPlayerProxy().bag.strength >= strengthLimit();
    this.strengthProgressUpdate({ progress: isFull ? 1 : 0, remainTime: 0 });
    strengthArea.onClick(this, this.showTimeBox);
    blackBg.onClick(this, this.hideTimeBox);
    donut_num.on('complete', this, this.timeBoxMoved);
  }

  // The time box

  showTimeBox(): void {
    const { view } = this;
    view.blackBg.visible = view.timeBox.visible = true;
    if (!view.donut_num.isPlaying) view.donut_num.play();
  }

  /** Does nothing while the box is opening or closing. */
  hideTimeBox(): void {
    const { donut_num } = this.view;
    if (!donut_num.isPlaying) donut_num.playBack();
  }

  private timeBoxMoved(): void {
    const { donut_num, blackBg, timeBox } = this.view;
    if (donut_num.isReversed) blackBg.visible = timeBox.visible = false;
  }

  // Remaining knives and strength

  private updateKnifeCount(): void {
    const { curKnifeCount, knife } = turntableData();
    this.view.updateKnifeCount(curKnifeCount, knife);
  }

  private updateCost(): void {
    this.view.costBadge.visible = PlayerProxy.getCurPlayerProxy().throwCost.strengthCostTimes === 2;
  }

  private strengthUpdate(): void {
    this.view.updateStrengthCount(PlayerProxy.getCurPlayerProxy().bag.strength, strengthLimit());
  }

  private strengthProgressUpdate({
    progress,
    remainTime,
  }: Notifications['EVENT_STRENGTH_PROGRESS_UPDATE']): void {
    const pointsAfter = Math.max(0, strengthLimit() - PlayerProxy.getCurPlayerProxy().bag.strength - 1);
    const allTime = remainTime + pointsAfter * ConstVal('PHYSICAL_RECOVERY_RATE', 5) * MINUTE;
    this.view.updateStrengthProgress(progress);
    this.view.updateTimeBox(remainTime, allTime);
  }

  // Hits

  private updateCombo(combo: number): void {
    if (!combo) return;
    this.view.showCombo(combo);
    const effect = comboEffect(combo);
    const wheel = board()?.getTurntablePos();
    if (effect && wheel) playHitEffect(this.view.field, effect, { x: wheel.x, y: wheel.y + HIT_BELOW });
  }

  private celebrateTurn(rewards: readonly ItemAmount[]): void {
    this.view.showBigCoinAni();
    if (rewards.some(({ type }) => type === ITEM_PROP_TYPE.STRENGTH)) this.view.strengthFeedBack();
  }

  private turntableAwardOpen(): void {
    const { view } = this;
    for (const kind of TurntableManager.getInstance().last_crown_type) {
      if (kind === ShootItemType.CROWN) view.daoguangAni.play();
      else {
        view.daoguangAni2.play();
        view.showFruitAnim(board()?.getShootItemResByType(kind) ?? '');
        notify('ADD_FRUIT', kind);
      }
    }
  }
}

const strengthLimit = () => ConstVal('PHYSICAL_RECOVERY_UPPER_LIMIT', 30);

const board = () => getMediator<GameUIViewMediator>('GameUIViewMediator')?.gameUIView;

function comboEffect(combo: number): string | undefined {
  if (combo >= ConstVal('GOLD_EFFECT_LEVEL2', 10)) return 'DountHit_02';
  return combo >= ConstVal('GOLD_EFFECT_LEVEL1', 5) ? 'DountHit_01' : undefined;
}
