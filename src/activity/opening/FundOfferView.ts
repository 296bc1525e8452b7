/*
 * Shows what a fund or the crown pass gives at once and later, and starts its purchase.
 * `offerFund` opens the view and calls `show`, which chooses the goods and fills the page; the buy
 * button and the purchase listener then work with those goods. The view closes itself after a
 * successful purchase, or when the countdown of a pass runs out.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getItemIcon, type ItemAmount, mergeItems } from '#config/items';
import { CANT_BUY_HERE, FUND_TERMS, PASS_TERMS } from '#config/TextId';
import { getShortDayHourMinCNBySecondV3 } from '#config/time/durationTexts';
import { tip } from '#config/tip';
import { UI_ZORDER_POPUP } from '#core/layers';
import { listen } from '#core/listen';
import { Handler } from '#engine';
import { MarketMgr } from '#market/MarketMgr';
import { showsCashGoods } from '#market/mode';
import { showItems } from '#market/parts/items';
import { itemsOf } from '#market/rules';
import { getMarketGood } from '#market/tables';
import { openView } from '#scene/view/openView';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import { clothesNote } from './clothesNote';
import { FUNDS, fundReward, PASS_GOODS, passReward } from './rules';
import type { FundKey, OpenServerData } from './wire';

/** Sells a fund or the crown pass. */
export class FundOfferView extends ui.game.openEvent.FundOfferUI {
  /**
   * Stays 0 until `show` sets it; `buy` and the purchase listener both read it.
   */
  private goods = 0;
  private readonly roundTime = new CountdownRenderer(this.labTerms);

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.btnBuy.onClick(this, this.buy, { throttle: 500 });
    // Purchases of other goods are ignored, so only the offer on display closes the view.
    listen(this, { CASH_BUY_ITEM_SUCCESS: ({ goodId }) => goodId === this.goods && this.closeView() });
  }

  show(key: FundKey | 'crown_battle_cash', data: OpenServerData): void {
    const isPass = key === 'crown_battle_cash';
    this.goods = isPass ? PASS_GOODS : FUNDS[key].goods;
    const good = getMarketGood(this.goods)!;
    const { bubble_list: bubbles } = data;
    // A pass maps each row to one entry using the player's bubbles, while the rewards of a fund's
    // rows are flattened into one list. A missing table counts as empty.
    const later = isPass
      ? (getGeneralConfig('growth_fund/crown_battle_cash') ?? []).map((row) => passReward(row, bubbles))
      : (getGeneralConfig(FUNDS[key].table) ?? []).flatMap(fundReward);
    this.labName.text = good.cName ?? '';
    this.btnBuy.label = good.cPrice;
    showItems(this.boxNow, itemsOf(good).map(toShown));
    showItems(this.boxLater, mergeItems(later).map(toShown));
    // A pass needs `crown_battle_round_info` in the data. For a fund, `trim` drops the line break
    // when there is no clothes note.
    if (isPass) this.showTimeLeft(data.crown_battle_round_info!.end_time);
    else this.labTerms.text = `${GameLanguage.getTextById(FUND_TERMS)}\n${clothesNote(data, later)}`.trim();
  }

  /** The pass ends with its round. */
  private showTimeLeft(end: number): void {
    const write = (_: unknown, ms: number) => {
      // Rounded up, so 59,001 ms still counts as 60 seconds and zero appears only at the very end.
      const time = getShortDayHourMinCNBySecondV3(Math.ceil(ms / 1000));
      this.labTerms.text = GameLanguage.getFormatTextByTextID(PASS_TERMS, { time });
    };
    // The end time comes in seconds and the countdown works in milliseconds.
    this.roundTime.resetAndStart(end * 1000, write, 1000, Handler.once(this, this.closeView));
  }

  private buy(): void {
    if (showsCashGoods()) MarketMgr.getInstance().buyGoods(this.goods);
    else tip(CANT_BUY_HERE);
  }
}

const toShown = ({ type, amount }: ItemAmount) => ({ bgSkin: getItemIcon(type), amount });

/**
 * One layer above ordinary popups, so the offer isn't hidden by one it was opened from.
 */
export function offerFund(key: FundKey | 'crown_battle_cash', data: OpenServerData): void {
  openView(FundOfferView, { layer: UI_ZORDER_POPUP + 1, opened: (view) => view.show(key, data) });
}
