/*
 * Passes notifications on to the tabs of the open shop and keeps no state of its own. Each handler
 * reads the view when its notification arrives and calls the tab concerned, which then fetches the
 * current data itself.
 */
import { VexaMediator } from '#scene/VexaMediator';
import type { BuyResult } from '../notifications';
import type { MarketView } from './MarketView';

/** Keeps the open shop up to date with purchases and VIP time. */
export class MarketMediator extends VexaMediator<MarketView> {
  static override readonly NAME = 'MarketMediator';

  override readonly notifications = {
    BUY_ITEM_SUCCESS: ({ goodId }: BuyResult) => this.view.goods.showBuyItemSucc(goodId),
    CASH_BUY_ITEM_SUCCESS: ({ goodId }: BuyResult) => this.view.goods.showBuyItemSucc(goodId),
    UPDATE_GOOD_PANEL: () => this.view.goods.renderGoodsLayout(),
    BUY_GEMS_SUCCESS: () => this.view.gems.renderBoxGems(),
    SHIP_REWARD_GET_END: (goodId: number) => this.view.weekCards.doRiseWeekCardDays(goodId),
    UPDATE_WEEK_CARD_INFO: () => this.view.weekCards.render_weekcard(),
    UPDATE_VIP_INFO: () => this.view.showBox('boxVip'),
    // showBox turns the VIP tab to the normal card, so the breeder's card has to be chosen after
    // it.
    UPDATE_BREED_VIP_INFO: () => {
      this.view.showBox('boxVip');
      this.view.vip.changeVipTab('breed');
    },
  };
}
