/*
 * Lets the player choose how many gifts to buy, and sends the purchase. Every change goes through
 * choose(), which redraws the count, the price and the total together. The page closes after a
 * purchase, and returns to one gift if the number bought so far changes in the meantime.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { NO_MORE_GIFTS_AT_ONCE } from '#config/TextId';
import { tip } from '#config/tip';
import { listen } from '#core/listen';
import { PlayerProxy } from '#player/PlayerProxy';
import * as ui from '#ui/pages';
import { queryLivenessData, sendBuyFamilyLivenessGift } from './requests';
import { giftPrice } from './rules';

/** Sells gifts for the family. All gifts of a purchase have the same price. */
export class UnionGiftShopView extends ui.game.union.UnionGiftShopUI {
  private buy_cnt = 1;
  /** How many the player had bought when the price was last shown. */
  private boughtBefore = 0;

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.boxFilter.getChildByName('btnLeft').onClick(this, () => this.choose(Math.max(1, this.buy_cnt - 1)));
    this.boxFilter.getChildByName('btnRight').onClick(this, () => this.onBtnPlus());
    // The chooser is held along with the button, as a count changed on the way would differ from
    // the one sent.
    this.btnBuyGEMS.onClick(this, () =>
      sendBuyFamilyLivenessGift(this.buy_cnt, { hold: [this.btnBuyGEMS, this.boxFilter] }),
    );
    listen(this, {
      HIDE_FAMILY_MAIN_UI: () => this.closeView(),
      UPDATE_AFTER_BUY_FAMILY_GIFT: () => this.closeView(),
      // Another device may have bought some, or a new day has begun.
      UPDATE_UNION_SHARE_GIFT_BTN: () => this.bought !== this.boughtBefore && this.choose(1),
    });
    // Draws at once from the records at hand, then asks for fresh ones. The listener above
    // corrects the page if they differ.
    this.choose(1);
    queryLivenessData();
  }

  private get bought(): number {
    return PlayerProxy.getCurPlayerProxy().records.livenessInfo.buy_cnt ?? 0;
  }

  private choose(count: number): void {
    const price = priceAfter(this.bought);
    this.buy_cnt = count;
    this.boughtBefore = this.bought;
    this.laNum.text = price;
    this.boxFilter.getChildByName('goodsNum').text = count;
    this.btnBuyGEMS.getChildByName('labPrice').text = price * count;
    // Without a limit in the config, dailyLimit() is 0 and the button is grey.
    this.btnBuyGEMS.gray = this.bought >= dailyLimit();
  }

  private onBtnPlus(): void {
    // With 2 bought and 3 chosen, the total is 5. A sixth must be within the daily limit and cost
    // the same as the third, because one price is multiplied by the whole count.
    const total = this.bought + this.buy_cnt;
    const fits = total + 1 <= dailyLimit() && priceAfter(total) === priceAfter(this.bought);
    if (fits) this.choose(this.buy_cnt + 1);
    else tip(NO_MORE_GIFTS_AT_ONCE);
  }
}

const dailyLimit = () => getGeneralConfig('liveness/args')?.PAID_COM_GIFT_DAY_LIMIT ?? 0;
const priceAfter = (bought: number) => giftPrice(getGeneralConfig('market/gift_price_limit') ?? [], bought);
