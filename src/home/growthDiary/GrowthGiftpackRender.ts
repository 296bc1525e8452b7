/*
 * Draws the pack cells of the diary and starts a purchase from them. Each new record passes
 * through `render`, which stores it, sets the extra reward on the badges and restarts the restock
 * countdown. After a purchase the old amount stays on the badges until the reward pop-up has
 * closed; then a banner plays and the number counts up. The cells read the stored record, so it
 * has to be set before the list is drawn.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getItemConfig } from '#config/items';
import {
  BOUGHT_OF_LIMIT,
  CANT_BUY_HERE,
  GET,
  NEXT_BONUS_RAISED,
  RESTOCKS_IN,
  SOLD_OUT,
} from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { type List, type RowOf, tween } from '#engine';
import { ResManager } from '#res/ResManager';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { type DiaryPage, drawSlots, timeAfter } from './packSlots';
import { extraReward, isCashShown, packGoods, packRow, packsLeft } from './packs';
import { type GiftpackRecord, PACK_TYPES } from './rules';

type PackCell = RowOf<DiaryPage['listPacks']>;

/**
 * Indexed by pack type: type 1 gets the blue card with the gold picture. Another pack type needs
 * another row here.
 */
const LOOKS = [
  ['green', 'strength'],
  ['blue', 'gold'],
  ['pink', 'tickets'],
  ['purple', 'value'],
] as const;
/** The packs below this type are the small ones. */
const FIRST_LARGE_PACK = 2;
const COUNT_MS = 300;

/** The diary's tab with the four growth packs. */
export class GrowthGiftpackRender {
  /**
   * Null until the first `render`, which is how that call is told apart from an update after a
   * purchase.
   */
  private data: GiftpackRecord | null = null;
  /** The extra reward on the badges, which lags behind while its rise is still to be shown. */
  private extraAmount = 0;
  private readonly list: List<number>;
  private readonly countdownRender;

  constructor(private readonly view: DiaryPage) {
    this.list = view.listPacks.onRender(view, (cell, type: number) => this.renderBoxGift(cell, type));
    // The selected index is used directly as the pack type, so the types must stay in the order 0,
    // 1, 2, 3.
    this.list.onSelect(view, (type) => notify('SHOW_GROWTH_GIFTPACK_DETAILS', type));
    this.countdownRender = new CountdownRenderer(view.textTime);
    // The rise would be hidden under the purchase's reward pop-up.
    listen(view, { SHIP_REWARD_GET_END: () => this.showRise() });
  }

  get update_extra_reward_amount(): number {
    return this.extraAmount;
  }
  /**
   * The tween writes fractions here, so 62.7 is shown as 62. Assigning the array again redraws the
   * cells with the new number.
   */
  set update_extra_reward_amount(amount: number) {
    this.extraAmount = Math.floor(amount);
    this.list.array = PACK_TYPES;
  }

  render(data: GiftpackRecord): void {
    // Only a higher total of sold packs counts as a purchase. A claim or a restock does not raise
    // it, so then the new amount appears at once.
    const isPurchase = this.data !== null && data.total_sold_counts > this.data.total_sold_counts;
    this.data = data;
    // If the badges show 50 and a purchase raises the extra to 80, they stay at 50 for now. If
    // they showed 0 there is nothing to hold back, and 80 is taken immediately. Without an extra
    // reward the amount is 0.
    this.update_extra_reward_amount = (isPurchase && this.extraAmount) || (extraReward(data)?.amount ?? 0);
    // The record counts in seconds and the countdown in milliseconds.
    this.countdownRender.resetAndStart(data.next_refresh_timestamp * 1000, timeAfter(RESTOCKS_IN));
  }

  /** Announces that the next purchase brings more on top, and counts the badges up. */
  private showRise(): void {
    const { view } = this;
    const extra = this.data && extraReward(this.data);
    // The reward pop-up may also close after something other than a pack purchase. The amounts are
    // then equal and no banner plays.
    if (!extra || extra.amount === this.extraAmount) return;
    const { amount } = extra;
    view.textLevelup.text = GameLanguage.getFormatTextByTextID(NEXT_BONUS_RAISED, {
      name: getItemConfig()[extra.type]?.cName,
      amount,
    });
    view.Levelup.visible = true;
    // Clearing earlier listeners keeps a second rise, begun while the first is still playing, from
    // ending in two tweens.
    view.LevelUp.offAll('complete').once('complete', view, () => {
      view.Levelup.visible = false;
      // The tween moves the accessor and not the field, because only the setter redraws the
      // badges. From 50 to 80 it takes 300 ms.
      tween(this as GrowthGiftpackRender, { update_extra_reward_amount: amount }, COUNT_MS, undefined, view);
    });
    view.LevelUp.play();
  }

  private renderBoxGift(cell: PackCell, type: number): void {
    const data = this.data!;
    const [row, goods, [colour, picture]] = [packRow(type), packGoods(type), LOOKS[type]!];
    const { sold_counts: sold_count } = data.sign_in_history[type]!;
    // Two limits apply: the pack's own and the stock shared by all types. With `iTime` 1 and one
    // sold the pack is closed although others remain, and with no stock left every type is closed.
    const isBuyable = sold_count < row.iTime && packsLeft(data) > 0;
    const hasPrice = isBuyable && isCashShown();
    cell.getChildByName('imgCard').skin = `game/market/card_${colour}.png`;
    cell.getChildByName('imgPack').skin = `game/market/pack_${picture}.png`;
    cell.getChildByName('labName').text = goods.cName ?? '';
    cell.getChildByName('NumLtd').text = GameLanguage.getFormatTextByTextID(BOUGHT_OF_LIMIT, {
      sold_count,
      purchase_limit: row.iTime,
    });
    cell.getChildByName('numOrigin').text = hasPrice ? (goods.cOriPrice ?? '') : '';
    cell.getChildByName('line').visible = hasPrice;
    drawSlots(cell.getChildByName('boxMes'), row.iResource);

    const [badge, extra] = [cell.getChildByName('imgValue'), extraReward(data)];
    badge.visible = isBuyable;
    badge.getChildByName('Rewards').skin = ResManager.getResDir(extra?.icon ?? 'icons/star.png');
    // The badge shows the lagging amount and not `extra.amount`, so that it can count up. Without
    // an extra reward it shows the discount.
    badge.getChildByName('Num').text = extra ? `+${this.extraAmount}` : `${row.iDiscount}%`;

    const button = cell.getChildByName('btnBuy');
    button.gray = !isBuyable;
    // The price needs both a pack that can be bought and visible cash; without cash the button
    // carries a neutral label, and a tap on it explains why.
    button.label = hasPrice ? goods.cPrice : getTextById(isBuyable ? GET : SOLD_OUT);
    if (!isBuyable) return;
    // Without this the tap would also select the cell and open the details box behind the
    // purchase.
    button.on('click', cell, (touch) => touch.stopPropagation());
    button.onClick(cell, () => this.onBtnBuy(type), { throttle: 500 });
  }

  /**
   * Types 0 and 1 go through the advice box first, as long as the record's `show_tips` is set.
   * Types 2 and 3 go straight to the purchase.
   */
  private onBtnBuy(giftpack_type: number): void {
    const data = this.data!;
    if (!isCashShown()) tip(CANT_BUY_HERE);
    else if (giftpack_type < FIRST_LARGE_PACK && data.show_tips)
      notify('SHOW_GROWTH_GIFTPACK_TIPS', giftpack_type);
    else notify('BUY_GROWTH_GIFTPACK', { giftpack_type, data });
  }
}
