/*
 * Fills the page's shop box, where the player picks one of several packages and orders it for
 * cash. show draws the items, the extra reward and the countdown, and select draws all that
 * depends on the chosen package or on today's purchase. Once something has been bought today, that
 * package is shown and the others are locked until new data say otherwise. The choice is kept in
 * the box, so fresh data don't throw it away.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getRewardContentByRewardId } from '#config/rewards';
import {
  BOUGHT_TODAY,
  CANT_BUY_HERE,
  EXTRA_REWARD,
  NOT_ON_SALE,
  PACK_NUMBER,
  WORTH_PRICE,
} from '#config/TextId';
import { tip } from '#config/tip';
import { MarketMgr } from '#market/MarketMgr';
import { showsCashGoods } from '#market/mode';
import { itemsOf } from '#market/rules';
import { getMarketGood } from '#market/tables';
import { ResManager } from '#res/ResManager';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { showRewardItem } from '#ui/reward/showItems';
import { clothesNote } from '../clothesNote';
import type { OpenServerView } from '../OpenServerView';
import { showTimeLeft } from './showTimeLeft';

/**
 * The numbers are also part of the names of the page's nodes, such as discount1 and boxPack1, so
 * the two must change together.
 */
const PACKS = [1, 2, 3, 4] as const;
type Pack = (typeof PACKS)[number];

const goodsOf = (pack: Pack): number => getGeneralConfig('market/super_shop_content')![pack]!.iGoodsID;

/** Four packages, of which one can be bought each day. */
export class SuperShopBox {
  private readonly timeLeft;
  /**
   * Set by select, which show calls, so buy can rely on it once the box has been shown.
   */
  private selected: Pack | undefined;

  constructor(private readonly page: OpenServerView) {
    this.timeLeft = new CountdownRenderer(page.labTime);
    for (const pack of PACKS) page[`discount${pack}`].onClick(page, () => this.select(pack));
    page.btnBuyPack.onClick(page, () => this.buy(), { throttle: 500 });
  }

  show(): void {
    const { page } = this;
    const { next_refresh_timestamp, today_purchase_goods_id: today } = page.data.super_shop!;
    this.showExtraReward();
    // The largest package holds the items of the smaller ones too, so it fills all the boxes: its
    // first item goes into boxPack1, and so on. It must not hold more items than there are boxes.
    for (const [i, item] of itemsOf(getMarketGood(goodsOf(4))!).entries())
      showRewardItem(page[`boxPack${PACKS[i]!}`], item);
    // The last digit of a goods id is taken as the package number, so an id ending in 2 selects
    // package 2. New goods must keep to that. Without a purchase, the earlier choice stays, or
    // package 3 at first.
    this.select(today > 0 ? ((today % 10) as Pack) : (this.selected ?? 3));
    this.timeLeft.resetAndStart(next_refresh_timestamp * 1000, showTimeLeft);
  }

  private select(selected: Pack): void {
    const { page } = this;
    const today = page.data.super_shop!.today_purchase_goods_id;
    const contents = getGeneralConfig('market/super_shop_content')!;
    this.selected = selected;
    for (const pack of PACKS) {
      const tab = page[`discount${pack}`];
      const isSelected = pack === selected;
      tab.getChildByName('plate').skin = ResManager.getResDir(
        `openEvent/btn_kfhd_dabaogou_tab${isSelected ? 2 : 1}.png`,
      );
      tab.getChildByName('title').text = GameLanguage.getFormatTextByTextID(PACK_NUMBER, { num: pack });
      tab.getChildByName('Num').text = contents[pack]!.cDiscount;
      tab.getChildByName('got').visible = goodsOf(pack) === today;
      // With package 2 bought today, 1, 3 and 4 are locked, and 2 can still be looked at.
      tab.gray = tab.disabled = today > 0 && goodsOf(pack) !== today;
      // Each package adds an item to those of the one before it.
      page[`boxPack${pack}`].gray = pack > selected;
    }
    const good = getMarketGood(goodsOf(selected))!;
    const { cOriPrice = '', cPrice } = good;
    page.labPackNote.text = clothesNote(page.data, itemsOf(good));
    // Where cash goods aren't shown, the button gives a notice instead of a price but stays
    // enabled, so that a click can explain why in buy.
    const price = showsCashGoods() ? cPrice : GameLanguage.getTextById(NOT_ON_SALE);
    page.labOldPrice.text = GameLanguage.getFormatTextByTextID(WORTH_PRICE, { price: cOriPrice });
    page.btnBuyPack.label = today > 0 ? GameLanguage.getTextById(BOUGHT_TODAY) : price;
    page.btnBuyPack.gray = page.btnBuyPack.disabled = today > 0;
  }

  private buy(): void {
    if (!showsCashGoods()) return tip(CANT_BUY_HERE);
    // The page closes straight after the order is created, without waiting for the payment; a
    // success reaches the mediator as a notification of its own.
    MarketMgr.getInstance().createOrder(String(goodsOf(this.selected!)));
    this.page.closeView();
  }

  private showExtraReward(): void {
    const { page } = this;
    const { extra_reward_counter: count, extra_reward_index } = page.data.super_shop!;
    // The server's index chooses the row, and with it both the goal and the reward.
    const { threshold, reward_id } = getGeneralConfig('package_sale/package_sale_reward')![
      extra_reward_index
    ]!;
    page.labExtra.text = GameLanguage.getFormatTextByTextID(EXTRA_REWARD, { num: threshold });
    // The bar takes a fraction: 3 of 5 gives 0.6. The threshold must therefore not be 0.
    page.barExtra.value = count / threshold;
    page.labExtraNum.text = `${count}/${threshold}`;
    showRewardItem(page.boxExtra, getRewardContentByRewardId(reward_id)[0]!);
  }
}
