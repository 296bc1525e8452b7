/*
 * Shows the gifts on offer as a stack of cards and keeps it in step with what is bought or runs
 * out. `cells` records which gift and which flow each card stands for: a purchase finds its card
 * there by goods id, while an ended countdown passes on the card itself. Both lead to `renew`,
 * which puts the flow's next gift in the card's place or removes the card. Once no card is left,
 * the window closes itself.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { clock, stage, tween } from '#engine';
import { ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';
import { marketState } from '../marketState';
import { showsCashGoods } from '../mode';
import type { BuyResult } from '../notifications';
import { buyGift } from '../orders/diamonds';
import { CardStack, SLIDE_MS } from '../parts/CardStack';
import { type PackCardNode, showPack } from '../parts/packs';
import { getMarketGood } from '../tables';
import { get_flash_sale_list, get_sale_id_by_type, refillFlow } from './saleList';

interface Cell {
  id: number;
  /** The key of the gift's flow. */
  type: number;
}

const TALL_HEIGHT = 1242;
const ENTRY_SLIDE = { from: 1280 / 3, ms: 200 };
const CLOSE_DELAY_MS = 200;

/** Lists the gifts on offer. A gift that ends or is bought makes way for the next one of its flow. */
export class FlashSaleListView extends ui.game.shop.Package_interfaceUI {
  readonly cells = new Map<PackCardNode, Cell>();
  private readonly stack = new CardStack(this.flash_sale_gift_panel, FlashSaleListView.uiPage);
  /**
   * Read once, before `fitWindow` first changes `clickArea.height`. A stage of 720 by 1440 gets
   * the tall height, one of 720 by 1280 keeps the height of the layout.
   */
  private readonly fullHeight = stage.height >= 2 * stage.width ? TALL_HEIGHT : this.clickArea.height;

  override init(): void {
    super.init();
    this.btnBack.onClick(this, this.closeView);
    this.btnShop.onClick(this, this.onBtnShop);
    const picture = showsCashGoods() ? 'img_title05' : 'img_title05_free';
    this.btnShop.getChildByName('labShop').skin = ResManager.getResDir(`shop/${picture}.png`);
    const bought = ({ goodId }: BuyResult) => this.showBuyItemSucc(goodId);
    listen(this, { BUY_ITEM_SUCCESS: bought, CASH_BUY_ITEM_SUCCESS: bought });
    this.preShowView();
  }

  private preShowView(): void {
    this.stack.clear();
    this.cells.clear();
    for (const sale of get_flash_sale_list()) {
      const card = this.stack.add(this.boxPack);
      // The card already has its place in the stack. That `y` is kept as the target of the tween,
      // and the card starts about 427 below it.
      const { y } = card;
      this.fill(card, sale);
      card.y += ENTRY_SLIDE.from;
      tween(card, { y }, ENTRY_SLIDE.ms);
    }
    this.boxNothing.visible = this.cells.size === 0;
    this.fitWindow();
  }

  /** A window with few gifts is lower. */
  private fitWindow(): void {
    // Starting from the full height keeps repeated calls from lowering the window further and
    // further. If two cards of 300 lie in a panel of 900, the window loses 300; cards that
    // overfill the panel take nothing off.
    this.clickArea.height = this.fullHeight;
    const room = this.flash_sale_gift_panel.height - this.cells.size * this.boxPack.height;
    if (this.cells.size > 0) this.clickArea.height -= Math.max(0, room);
  }

  private fill(card: PackCardNode, { id, type }: Cell): void {
    const buy = () => {
      buyGift(id);
      notify('PLAY_EFFECT', 'ui_pet_pick');
    };
    this.cells.set(card, { id, type });
    const endTime = marketState().flash_sale_info.get(id)?.end_time ?? 0;
    // A gift is still on offer at the very moment of its end.
    showPack(card, getMarketGood(id)!, endTime, buy, () => clock.once(1000, card, () => this.renew(card)));
  }

  /**
   * A purchase that matches no card rebuilds the whole list, since it may have changed what is on
   * offer.
   */
  private showBuyItemSucc(goodId: number): void {
    const [card] = [...this.cells].find(([, { id }]) => id === goodId) ?? [];
    if (card) this.renew(card);
    else this.preShowView();
  }

  /**
   * `refillFlow` is asked only if the flow has no other gift to give. The type must be read before
   * the card's cell is deleted.
   */
  private renew(card: PackCardNode): void {
    const { type } = this.cells.get(card)!;
    const id = get_sale_id_by_type(type) ?? refillFlow(type);
    this.cells.delete(card);
    if (id !== undefined) return this.fill(this.stack.replace(card, this.boxPack), { id, type });
    this.stack.remove(card);
    clock.once(SLIDE_MS, this, this.closeIfEmpty);
  }

  /**
   * Runs after the slide and counts again, so a list that has been refilled in the meantime stays
   * open.
   */
  private closeIfEmpty(): void {
    this.boxNothing.visible = this.cells.size === 0;
    if (this.boxNothing.visible) clock.once(CLOSE_DELAY_MS, this, this.closeView);
  }

  /**
   * The mode is asked again here because it can change while the list is open.
   */
  private onBtnShop(): void {
    this.closeView();
    notify('SHOW_MARKET_VIEW', showsCashGoods() ? 'boxVip' : 'boxGoods');
  }
}
