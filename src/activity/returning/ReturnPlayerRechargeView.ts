/*
 * Fills a page with the tasks of a recharge activity: the sum paid so far, the gap to the next
 * task, a countdown and a row per task. Data enters through `updateView`, first from the record
 * that the manager already holds and then with each `UPDATE_PLAYER_RECHARGE_VIEW`. A row takes its
 * state from the record but the paid sum from the manager, so the manager must store a record
 * before it notifies. A claim goes out as a request, and its result comes back along the same
 * path.
 */
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getRewardContentByRewardId } from '#config/rewards';
import {
  CLAIM_FREE,
  CLAIM_REACHED,
  externalTextId,
  RECHARGE_FREE,
  RECHARGE_REACH,
  RECHARGE_SUM,
} from '#config/TextId';
import { getTimeLeftText } from '#config/time/durationTexts';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { Handler, type Label, type Node, type ProgressBar, tween } from '#engine';
import { MarketMgr } from '#market/MarketMgr';
import { MarketGoodType } from '#market/marketTypes';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import { showTrackRow } from '#ui/showRewardTrack';
import { DAY_SECONDS, showTimeBySecond } from '#util/time/durations';
import { sendReChargePlayerData, sendReqDoFirstShow, sendReqGetRechargeReward } from './requests';
import { returnPlayerMgr } from './returnPlayerMgr';
import type { RechargeRecord, RechargeTask } from './wire';

const THROTTLE = { throttle: 500 };
const FILL_MS = 500;

const tasks = () => getGeneralConfig('return_player/return_player_task') ?? {};
const yuan = (num: number) => GameLanguage.getFormatTextByTextID(RECHARGE_SUM, { num });

/** The recharge tasks of a returning player. */
export class ReturnPlayerRechargeView extends ui.game.returnPlayer.BackflowActivitiesUI {
  private readonly countdown = new CountdownRenderer(this.remain_time);
  private readonly rows = this.listContent
    .onRender(this, this.render_task_item)
    .identifyBy(({ task_id }) => task_id);

  /**
   * Carries the player's choice from `goToMarket` to `closeComplete`, so that the market opens
   * after this page has finished closing, and a plain close leads nowhere.
   */
  private leadsToMarket = false;

  override init(): void {
    super.init();
    // Listening starts before the request goes out, so its reply can't be missed. A record that is
    // already held fills the page meanwhile.
    listen(this, { UPDATE_PLAYER_RECHARGE_VIEW: (record) => this.updateView(record) });
    this.btnClose.onClick(this, this.closeView, THROTTLE);
    this.btnToMarket.onClick(this, this.goToMarket, THROTTLE);
    const { recharge } = returnPlayerMgr();
    if (recharge) this.updateView(recharge);
    sendReChargePlayerData();
  }

  override openComplete(): void {
    // Uses up the day's first show, so `checkPopFirstShow` doesn't bring the page up again.
    sendReqDoFirstShow();
  }

  override closeComplete(): void {
    super.closeComplete();
    if (this.leadsToMarket) MarketMgr.getInstance().dumpToMarketByNeedType(MarketGoodType.DAILY_PACK);
  }

  private updateView({ activity_id, end_time, recharge_value, task_list }: RechargeRecord): void {
    const activity = getGeneralConfig('return_player/activity_config')?.[activity_id];
    if (activity) this.activity_name.text = GameLanguage.getTextById(externalTextId(activity.iTitleID));
    this.total_charge.text = yuan(recharge_value);
    // The comparison is strict: with tasks at 0, 6 and 30 and 6 paid, the next is 30 and the text
    // shows 24. Whole-number keys come in rising order, so this finds the nearest task as long as
    // the sums rise with the ids.
    const next = Object.values(tasks()).find((task) => task!.iChargeValue > recharge_value);
    this.next_text.visible = this.next_value.visible = next !== undefined;
    if (next) this.next_value.text = yuan(next.iChargeValue - recharge_value);
    // A task without a config row is dropped here, because `render_task_item` reads that row
    // unchecked.
    this.rows.array = task_list.filter(({ task_id }) => tasks()[task_id]);
    this.countdown.resetAndStart(end_time * 1000, showRemaining, 1000, Handler.once(this, this.expire));
  }

  private expire(): void {
    notify('UPDATE_VIEW_DATA');
    this.closeView();
  }

  private render_task_item(row: Node, { task_id, state }: RechargeTask): void {
    const { iChargeValue: needed, iRewardID } = tasks()[task_id]!;
    const isFree = needed <= 0;
    const title = GameLanguage.getFormatTextByTextID(isFree ? RECHARGE_FREE : RECHARGE_REACH, {
      num: needed,
    });
    const paid = returnPlayerMgr().recharge!.recharge_value;
    // A free task shows as 1 of 1, which avoids a needed sum of zero. Otherwise the count is
    // capped: 12 paid towards 6 shows 6 of 6.
    const progress = isFree ? { count: 1, needed: 1 } : { count: Math.min(paid, needed), needed };
    const rewards = getRewardContentByRewardId(iRewardID);
    const button = showTrackRow(row, { title, rewards, state }, progress);
    button.label = GameLanguage.getTextById(isFree ? CLAIM_FREE : CLAIM_REACHED);
    const box = row.getChildByName('boxProgress')!;
    box.getChildByName<Label>('text')!.visible = !isFree;
    const bar = box.getChildByName<ProgressBar>('bar')!;
    // The target has to be read before the bar is set to 0, or the tween would have nothing to run
    // up to.
    const { value } = bar;
    if (state === CLAIM_STATE.NOT_REACHED && value > 0)
      tween(Object.assign(bar, { value: 0 }), { value }, FILL_MS);
    button.onClick(row, () => sendReqGetRechargeReward(task_id, button), THROTTLE);
  }

  private goToMarket(): void {
    this.leadsToMarket = true;
    this.closeView();
  }
}

/** Within the last day, hours of the clock. */
function showRemaining(text: Label | null, ms: number): void {
  // Part seconds are cut off, so 1999 ms count as 1. Exactly one day left still shows as a clock,
  // since the comparison is strict.
  const seconds = Math.floor(ms / 1000);
  if (text) text.text = seconds > DAY_SECONDS ? getTimeLeftText(seconds) : showTimeBySecond(seconds);
}
