/*
 * Lists what an activity sells, with the goods that are sold out for today at the end. Every
 * change goes through preparedata, which reads the offers afresh, replaces the whole list and
 * restarts the countdown. It runs when an activity is shown, after a purchase is started and on
 * each of the market's notifications.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ACTIVITY_DAILY_LIMIT, ACTIVITY_SHOP_REFRESH } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { RowOf } from '#engine';
import { marketState } from '#market/marketState';
import { buyGift } from '#market/orders/diamonds';
import { showPack } from '#market/parts/packs';
import { getMarketGood } from '#market/tables';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import { showTimeBySecond } from '#util/time/durations';
import type { Little_Activity_Id } from '../wire';
import { activityGoods } from './activityGoods';

type Row = RowOf<ui.game.operatingActivities.ActivityShopUI['activityItemList']>;

interface Offer {
  id: number;
  isSoldOut: boolean;
}

/**
 * Tells showPack that an offer has no end, and stands in for the end of goods the market has no
 * entry for.
 */
const NO_END = -1;

/** The goods of an activity, which are restocked at midnight. */
export class ActivityShopView extends ui.game.operatingActivities.ActivityShopUI {
  own_activity_id?: Little_Activity_Id;

  private readonly offers = this.activityItemList.onRender(this, this.render_good_item);
  private readonly restock = new CountdownRenderer(this.shopTime);

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    // Failed orders rebuild the list as well as successful ones, so it follows the market's state
    // whatever the outcome.
    const rebuild = () => this.preparedata();
    listen(this, {
      BUY_ITEM_SUCCESS: rebuild,
      BUY_ITEM_FAILED: rebuild,
      CASH_BUY_ITEM_SUCCESS: rebuild,
      ORDER_FAILED: rebuild,
      UPDATE_GOOD_PANEL: rebuild,
    });
  }

  showActivity(id: Little_Activity_Id): void {
    this.own_activity_id = id;
    this.shopTitle.text = getGeneralConfig('activity_market/market_layout')?.[id]?.cDesc ?? '';
    this.preparedata();
  }

  /**
   * Does nothing until showActivity has set the activity, as a notification can arrive before
   * that.
   */
  private preparedata(): void {
    if (!this.own_activity_id) return;
    const { onSale, soldOut } = activityGoods(this.own_activity_id);
    this.offers.array = [
      ...onSale.map((id) => ({ id, isSoldOut: false })),
      ...soldOut.map((id) => ({ id, isSoldOut: true })),
    ];
    this.boxNothing.visible = this.offers.array.length === 0;
    this.countDownRemainTime();
  }

  /**
   * Sets each part's visibility both ways, so a row drawn again for another offer keeps nothing
   * from the last one. The price gives way to the sold-out button, and the limit is hidden for
   * goods without one.
   */
  private render_good_item(row: Row, { id, isSoldOut }: Offer): void {
    const good = getMarketGood(id)!;
    const pack = row.getChildByName('boxPack');
    showPack(pack, good, NO_END, () => this.onBtnBuy(id));
    pack.getChildByName('boxPrice').visible = !isSoldOut;
    row.getChildByName('btnsoldOut').visible = isSoldOut;
    const limit = row.getChildByName('labLimit');
    limit.visible = !!good.iLimit;
    limit.text = GameLanguage.getFormatTextByTextID(ACTIVITY_DAILY_LIMIT, { num: good.iLimit });
  }

  private onBtnBuy(id: number): void {
    buyGift(id);
    notify('PLAY_EFFECT', 'ui_pet_pick');
    this.preparedata();
  }

  /** The market loads its goods again at midnight, which rebuilds the list. */
  private countDownRemainTime(): void {
    // Counts down to the latest end among the offers. Ends of -1 and 500 give 500 seconds, passed
    // on as 500000 ms; with an empty list, or none but unknown ends, the 0 wins.
    const ends = this.offers.array.map(({ id }) => marketState().item_info.get(id)?.end_time ?? NO_END);
    this.restock.resetAndStart(Math.max(...ends, 0) * 1000, (_, ms) => {
      const time = showTimeBySecond(Math.ceil(ms / 1000));
      this.shopTime.text = GameLanguage.getFormatTextByTextID(ACTIVITY_SHOP_REFRESH, { time });
    });
  }
}
