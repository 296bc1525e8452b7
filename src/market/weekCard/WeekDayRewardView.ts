/*
 * Shows one day's reward of a week card and claims it. updateView must come first, as it stores
 * what the claim sends and which currency is paid. Once the server accepts, the reward flies to
 * the currency bar in bursts and the page closes itself; if the player has already closed it, an
 * award pop-up takes over.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { currencyBar } from '#hud/currency/flyToBar';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { wayBetween } from '#ui/fly/pointIn';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { dressStage } from '../parts/packs';
import { amountsOf, CARD_LOOKS, daysLeftText } from './WeekCardFace';
import type { CardRewardInfo, CardType } from './wire';

/**
 * Used only for the pop-up, as the flight picks its currency by card type.
 */
const PAYS_IN = { cat: T.COIN, dog: T.DOG_FOOD } as const;
/**
 * The bursts start at 0, 100 and so on up to 900 ms. The page closes at 1800 ms, which leaves the
 * last one 900 ms to fly.
 */
const BURSTS = 10;
const BURST_PAUSE_MS = 100;
const FLIGHT_MS = 1800;

/** The day's reward of a week card, which flies to the currency bar when it is claimed. */
export class WeekDayRewardView extends ui.game.shop.WeekCardAwardUI {
  /**
   * Sent unchanged as the arguments of the claim, so its field names follow the request.
   */
  private reward = { index: 0, sub_type: 'cat' as CardType };

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.btnDone.onClick(this, this.getWeekCardReward);
    this.loop_star.play(0, true);
  }

  updateView({ sub_type = 'cat', reward_info, week_card_remain_days }: CardRewardInfo): void {
    // The list must not be empty. checkDayReward opens the page only when there is something to
    // claim.
    this.reward = { index: reward_info[0]!.index, sub_type };
    dressStage(this.boxStage, CARD_LOOKS[sub_type]);
    this.imgReward.skin = CARD_LOOKS[sub_type].icon;
    this.goldDayGet.text = makeSplitNumberText(amountsOf(sub_type).daily);
    this.remainDays.text = daysLeftText(week_card_remain_days);
  }

  private getWeekCardReward(): void {
    const options = { hold: this.btnDone, needReSend: true };
    GameMessageMgr.ask('week_card/get_week_card_reward', this.reward, () => this.showGetDayReward(), options);
  }

  /** If the page has closed meanwhile, the reward shows in a pop-up. */
  private showGetDayReward(): void {
    if (!this.isOpen) {
      const { sub_type } = this.reward;
      const data = [{ type: PAYS_IN[sub_type], amount: amountsOf(sub_type).daily }];
      // The sync made when the page closed may have run before the claim went through, so the
      // balance is asked for again.
      notify('REQ_SYNC_BASIC_INFO');
      return notify('COMMON_GET_AWARD', { data });
    }
    // The claim is done, and the button must not offer it again while the bursts fly.
    this.btnDone.visible = false;
    for (let i = 0; i < BURSTS; i++) clock.once(i * BURST_PAUSE_MS, this, () => this.burst());
    clock.once(FLIGHT_MS, this, this.closeView);
  }

  private burst(): void {
    const bar = currencyBar();
    // Without a currency bar there is nowhere to fly to. The burst is dropped, and the page still
    // closes on time.
    if (!bar) return;
    const isCat = this.reward.sub_type === 'cat';
    const endNode = isCat ? bar.imgCoin : bar.imgDogFood;
    const way = wayBetween(this, this.goldDayBox, endNode);
    const flight = {
      ...way,
      parent: this,
      endNode,
      itemNum: 10,
      offScaleX: 1.5,
      offScaleY: 1.7,
      fadeScale: 0,
    };
    // Coins have a flight of their own, while dog food flies as a plain image and has to name its
    // picture.
    if (isCat) notify('FLY_COIN', flight);
    else notify('FLY_IMG', { ...flight, resUrl: 'top_num/icon_dogfood.png' });
  }
}
