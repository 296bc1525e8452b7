/*
 * Shows one holiday pack and starts its purchase. The heading and the end time come from the pack,
 * while the name, stage, contents and price come from the goods' row. `setViewData` must run once
 * the page is open, because the buy button uses the goods id that it stores.
 */
import { GameLanguage } from '#config/GameLanguage';
import { externalTextId } from '#config/TextId';
import { ShowWNumber } from '#config/text/shortNumbers';
import { getShortDayHourMinCNBySecondV3 } from '#config/time/durationTexts';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { HolidayPackage } from '#hud/gifts/holidayPacks';
import * as ui from '#ui/pages';
import { getGiftGoodItems } from '../goods/contents';
import { marketState } from '../marketState';
import { buyGoods } from '../orders/diamonds';
import { showItems } from '../parts/items';
import { PriceTag } from '../parts/PriceTag';
import { presentGoods } from '../parts/packs';
import { TimeLeft } from '../parts/TimeLeft';
import type { MarketGood } from '../tables';

const LONGEST_AMOUNT = 100_000;

/** Offers a holiday pack until its sale ends. It closes when a purchase ends, well or badly. */
export class CommonGiftView extends ui.game.shop.GiftCommonUI {
  private goodsId = 0;
  /**
   * Field initialisers run right after the base constructor, which must therefore have created
   * `boxPrice` and `boxCountdown` by then.
   */
  private readonly price = new PriceTag(this.boxPrice, () => this.onBtnBuy());
  private readonly timeLeft = new TimeLeft(this.boxCountdown, getShortDayHourMinCNBySecondV3);

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.idle.play(0, true);
    // `onBtnBuy` doesn't close the page itself; it stays open behind the payment until this
    // notification arrives.
    listen(this, { REQ_HOLIDAY_PACKAGE_PAID_INFO: () => this.closeView() });
  }

  setViewData({ goods_id, end_time, img_title }: HolidayPackage, good: MarketGood): void {
    this.goodsId = goods_id;
    this.labTitle.text = good.cName ?? '';
    this.text01.text = GameLanguage.getTextById(externalTextId(img_title));
    presentGoods(this.boxStage, good);
    // Only numbers above the limit are shortened: 100,000 stays in full, 100,001 doesn't. Gold
    // given as a text passes unchanged.
    const items = getGiftGoodItems(good).map(({ bgSkin, amount }) => ({
      bgSkin,
      amount: typeof amount === 'number' && amount > LONGEST_AMOUNT ? ShowWNumber(amount) : amount,
    }));
    showItems(this.reward_list, items);
    this.price.show(good, true);
    this.timeLeft.start(end_time, () => this.closeView());
  }

  override playOpenSound(): void {
    notify('PLAY_EFFECT', 'ui_menu_open');
  }

  private onBtnBuy(): void {
    // Added before the order starts, so the id is already in the set however soon the order ends.
    marketState().holiday_package.add(this.goodsId);
    buyGoods(this.goodsId);
  }
}
