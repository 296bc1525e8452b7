import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { VexaMediator } from '#scene/VexaMediator';
import { layerAbovePages } from '#scene/view/pageLayers';
import { marketState } from '../marketState';
import type { PopRequest, UpgradeRequest } from '../notifications';
import { buyGift, sendReqBuyUpgradeItem } from '../orders/diamonds';
import { getMarketGood } from '../tables';
import { continueRun, offerFreeZone } from './continuation';
import { pop_gift_change_info } from './flow';
import { isPassing, offerRun } from './OfferRun';
import type { PopFlashSaleView } from './PopFlashSaleView';

const GIFT_LAYER = UI_ZORDER_POPUP + 120;
/** Below the shop, which a lack of diamonds may open over it. */
const UPGRADE_LAYER = UI_ZORDER_POPUP + 109;

/** Shows the offers one at a time, and decides what follows each close. */
export class PopFlashSaleMediator extends VexaMediator<PopFlashSaleView> {
  static override readonly NAME = 'PopFlashSaleMediator';

  /** What is being shown: a gift, or the id of an upgrade gift. */
  private gift: PopRequest | null = null;
  private upgradeId = 0;
  /** What to do once the pop-up has closed, in order, or if it is destroyed before. */
  private readonly afterClose: { step: () => void; dropped?: () => void }[] = [];

  override readonly notifications = {
    SEND_ORDER_PAY: () => this.close(),
    BUY_ITEM_SUCCESS: () => this.close(),
    BUY_UPGRADE_ITEM_SUCCESS: () => this.close(),
  };

  override init(): void {
    this.view.on('offerTaken', this, this.onBtnBuy);
    this.view.on('offerDeclined', this, this.onBtnClose);
    this.view.on('pageClosed', this, this.closed);
  }

  override onRemove(): void {
    this.answer();
    for (const { dropped } of this.afterClose.splice(0)) dropped?.();
    super.onRemove();
  }

  /** Shows a gift. Another offer that is open makes way; a gift comes back later. */
  showPopGiftItem(request: PopRequest): void {
    const { view, gift } = this;
    const good = getMarketGood(request.goods_id);
    if (!good) return request.get_callback?.();
    if (view.closing || (view.visible && gift?.goods_id !== request.goods_id)) {
      if (gift && !view.closing) offerRun().lastPopNodes.push(gift.goods_id);
      this.afterClose.push({ step: () => this.showPopGiftItem(request), dropped: request.get_callback });
      return this.close();
    }
    this.answer();
    this.gift = { ...request };
    view.zOrder = layerAbovePages(GIFT_LAYER);
    view.showGift(request, good);
    if (view.visible) return;
    view.openView();
    pop_gift_change_info(request.goods_id);
  }

  showUpgradeGift({ poping_type, level }: UpgradeRequest): void {
    const [id, row] =
      Object.entries(getGeneralConfig('level_poping/poping_content') ?? {}).findLast(
        ([, row]) =>
          row?.iPopingType === poping_type && row.cPopingLevel[0] <= level && level <= row.cPopingLevel[1],
      ) ?? [];
    if (this.view.visible || !row) return;
    this.upgradeId = Number(id);
    this.view.zOrder = UPGRADE_LAYER;
    this.view.showUpgradeGift(row);
    this.view.openView();
  }

  private onBtnBuy(): void {
    const { gift } = this;
    if (!gift) return sendReqBuyUpgradeItem(this.upgradeId);
    buyGift(gift.goods_id);
    this.answer();
  }

  /** Only a close by the player, or by the gift's end, moves the run on. */
  private onBtnClose(): void {
    const { gift, view } = this;
    if (view.closing) return;
    const hasCallback = gift?.get_callback !== undefined;
    if (gift) {
      const step = () => {
        const next = continueRun(gift);
        if (next) this.showPopGiftItem(next);
        if (!hasCallback) offerFreeZone();
      };
      this.afterClose.push({ step });
    }
    this.close();
  }

  private close(): void {
    const { gift, view } = this;
    if (!view.isOpen) return;
    view.closeView();
    if (gift && !isPassing(gift.goods_id) && marketState().flash_sale_info.has(gift.goods_id))
      view.close2.play();
    notify('QUERY_FLASH_SALE_INFO');
  }

  private closed(): void {
    const steps = this.afterClose.splice(0);
    const callback = this.gift?.get_callback;
    this.gift = null;
    for (const { step } of steps) step();
    callback?.();
  }

  /** Runs the gift's callback, unless it has run. */
  private answer(): void {
    const callback = this.gift?.get_callback;
    if (this.gift) this.gift.get_callback = undefined;
    callback?.();
  }
}
