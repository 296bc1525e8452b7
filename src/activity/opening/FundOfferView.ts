import { getGeneralConfig } from '#config/getGeneralConfig';
import { getItemIcon, type ItemAmount, mergeItems } from '#config/items';
import { CANT_BUY_HERE } from '#config/TextId';
import { tip } from '#config/tip';
import { UI_ZORDER_POPUP } from '#core/layers';
import { listen } from '#core/listen';
import { MarketMgr } from '#market/MarketMgr';
import { showsCashGoods } from '#market/mode';
import { showItems } from '#market/parts/items';
import { itemsOf } from '#market/rules';
import { getMarketGood } from '#market/tables';
import { openView } from '#scene/view/openView';
import * as ui from '#ui/pages';
import { FUNDS, fundReward, PASS_GOODS, passReward } from './rules';
import type { FundKey } from './wire';

/** Sells a fund or the crown pass. */
export class FundOfferView extends ui.game.openEvent.FundOfferUI {
  private goods = 0;

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.btnBuy.onClick(this, this.buy, { throttle: 500 });
    listen(this, { CASH_BUY_ITEM_SUCCESS: ({ goodId }) => goodId === this.goods && this.closeView() });
  }

  /** `bubbles` are those that the player has, for which the pass brings something else. */
  show(key: FundKey | 'crown_battle_cash', bubbles: readonly string[]): void {
    const isPass = key === 'crown_battle_cash';
    this.goods = isPass ? PASS_GOODS : FUNDS[key].goods;
    const good = getMarketGood(this.goods)!;
    const later = isPass
      ? (getGeneralConfig('growth_fund/crown_battle_cash') ?? []).map((row) => passReward(row, bubbles))
      : (getGeneralConfig(FUNDS[key].table) ?? []).flatMap(fundReward);
    this.labName.text = good.cName ?? '';
    this.btnBuy.label = good.cPrice;
    showItems(this.boxNow, itemsOf(good).map(toShown));
    showItems(this.boxLater, mergeItems(later).map(toShown));
  }

  private buy(): void {
    if (showsCashGoods()) MarketMgr.getInstance().buyGoods(this.goods);
    else tip(CANT_BUY_HERE);
  }
}

const toShown = ({ type, amount }: ItemAmount) => ({ bgSkin: getItemIcon(type), amount });

export function offerFund(key: FundKey | 'crown_battle_cash', bubbles: readonly string[] = []): void {
  openView(FundOfferView, { layer: UI_ZORDER_POPUP + 1, opened: (view) => view.show(key, bubbles) });
}
