/*
 * Presents one of an activity's goods and lets the player buy it or go on to the whole shop.
 * showGoods has to run before either button is used, because both handlers read the offer it
 * stores. Buying closes the popup at once; the outcome of the order isn't awaited here.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { getGiftGoodItems } from '#market/goods/contents';
import { buyGift } from '#market/orders/diamonds';
import { showItems } from '#market/parts/items';
import { PriceTag } from '#market/parts/PriceTag';
import { presentGoods } from '#market/parts/packs';
import { getMarketGood } from '#market/tables';
import * as ui from '#ui/pages';
import type { Little_Activity_Id } from '../wire';

const THROTTLE = 1000;

/** Offers some goods of an activity. */
export class ActivityPopFlashSaleView extends ui.game.operatingActivities.ActivityGiftUI {
  /**
   * Unset until showGoods runs.
   */
  private offer?: { activity: Little_Activity_Id; goodsId: number };
  private readonly price = new PriceTag(this.boxPrice, () => this.onBtnBuy());

  override init(): void {
    super.init();
    this.loopLight.play(0, true);
    this.btnClose.onClick(this, this.closeView, { throttle: THROTTLE });
    const openShop = () => notify('SHOW_LITTLE_ACTIVITY_SHOP', this.offer!.activity);
    this.btnShop.onClick(this, openShop, { throttle: THROTTLE });
  }

  showGoods(activity: Little_Activity_Id, goodsId: number): void {
    // The goods must be in the market's table, or the next steps fail. The activity's info may be
    // missing, which leaves the title empty.
    const good = getMarketGood(goodsId)!;
    this.offer = { activity, goodsId };
    const info = getGeneralConfig('activity/activity_info')?.[activity];
    this.labTitle.text = info?.cName ?? '';
    this.labMsg.text = good.cName ?? '';
    presentGoods(this.boxStage, good, info?.cHost);
    showItems(this.boxItems, getGiftGoodItems(good));
    this.price.show(good, true);
  }

  private onBtnBuy(): void {
    buyGift(this.offer!.goodsId);
    notify('PLAY_EFFECT', 'ui_pet_pick');
    this.closeView();
  }
}
