/*
 * Shows the adoption record on the page: tickets, level, guarantee, progress and the wheel's
 * prizes. `updateView` takes a whole record from the mediator, while `showTickets` and
 * `switchLevel` let the mediator change parts of the page during and after a draw. The task prompt
 * is filled once, from the data loaded by the time the page has opened.
 */
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { GameLanguage } from '#config/GameLanguage';
import { ADOPTIONS_TO_NEXT_LEVEL } from '#config/TextId';
import { getTimeLeftText } from '#config/time/durationTexts';
import { notify } from '#core/GameFacade';
import { clock, tween } from '#engine';
import { ResManager } from '#res/ResManager';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import { showRoundTime } from '../framework/frame';
import { Little_Activity_Id } from '../framework/wire';
import { AdoptionWheel } from './AdoptionWheel';
import { KingDogAdoptMediator } from './KingDogAdoptMediator';
import { isGiftBought, kingDogAdopt, levelRow } from './kingDogAdopt';
import { taskTitle } from './taskTitle';
import type { AdoptRecord } from './wire';

const FADE_MS = 300;
/**
 * Counted from the start of the switch. The wheel is gone after 300 ms, when `update` runs, and
 * returns from 1000 ms on, which leaves 700 ms for the new record to arrive.
 */
const SWITCH_MS = 1000;

/** The wheel on which the player adopts champions. */
export class KingDogAdoptView extends ui.game.operatingActivities.KingDog.KingDogsUI {
  /**
   * The mediator imports this class only as a type, so the two modules don't need each other's
   * values while loading.
   */
  static readonly mediator = KingDogAdoptMediator;

  readonly wheel = new AdoptionWheel(this);
  private readonly giftTime = new CountdownRenderer(
    this.shopLtd.getChildByName('imgTime').getChildByName('labTime'),
  );

  override init(): void {
    super.init();
    this.cloudsLoop.play(0, true);
    showRoundTime(this.labRound, Little_Activity_Id.king_dog_adopt, getTimeLeftText);
  }

  override openComplete(): void {
    // Takes the first task whose reward is still to be claimed, finished or not. Without data, or
    // with all claimed, no prompt plays.
    const task = kingDogAdopt().data?.task_info.tasks.find(({ state }) => state !== CLAIM_STATE.CLAIMED);
    if (!task) return;
    this.labTask.text = taskTitle(task);
    this.labTaskCount.text = `${task.finished_cnt}/${task.total_cnt}`;
    this.progress1.value = task.finished_cnt / task.total_cnt;
    this.tipsTasks.play();
  }

  updateView(record: AdoptRecord): void {
    const { adopt_level, cur_adopt_cnt, cur_success_cnt } = record;
    const level = levelRow(adopt_level);
    this.updateFirstChargeBtn();
    this.giftTime.resetAndStart(record.daily_first_charge_fresh_time * 1000);
    this.btnTask.getChildByName('imgRed').visible = record.task_red_point === 1;
    // For a level without a row the gift and the badge are still updated, and the rest of the page
    // stays as it was.
    if (!level) return;
    this.showTickets(record.king_dog_ticket_cnt, level.iCostCnt);
    this.imgLevel.skin = ResManager.getResDir(level.iPetLevelIconSrc);
    // With a guarantee at 40 and 39 draws made, 1 is left: the next draw is sure to win.
    this.textNum.text = level.iDrawGuaranteeCnt - cur_adopt_cnt;
    // The highest level has no row after it, so the sign for the next level is hidden.
    this.boxSlogan02.visible = levelRow(adopt_level + 1) !== undefined;
    this.text1.text = GameLanguage.getFormatTextByTextID(ADOPTIONS_TO_NEXT_LEVEL, {
      num: cur_success_cnt,
      num2: level.iLevelUpCondition,
    });
    // A share from 0 to 1: one success of two needed gives 0.5.
    this.Progress.setData(cur_success_cnt / level.iLevelUpCondition);
    this.wheel.show(adopt_level, level);
  }

  showTickets(count: number, cost: number): void {
    this.labTicketNum.text = `${count}/${cost}`;
  }

  /** The gift makes way for the shop once it is bought. */
  updateFirstChargeBtn(): void {
    const isBought = isGiftBought();
    this.shopLtd.visible = !isBought;
    notify('ACTIVITY_CONTROL_MEDIATOR_SHOW_SHOP_BUTTON', isBought);
  }

  /** Replaces the wheel with that of the next level. `update` runs while it is gone. */
  switchLevel(update: () => void): void {
    tween(this.main, { alpha: 0, scaleX: 0.8, scaleY: 0.8 }, FADE_MS, 'quadIn');
    clock.once(SWITCH_MS, this, () =>
      tween(this.main, { alpha: 1, scaleX: 1, scaleY: 1 }, FADE_MS, 'backOut'),
    );
    clock.once(FADE_MS, this, update);
  }
}
