/*
 * Shows the gift that `returnPlayerMgr` offers at the moment. Opening and each update run through
 * `resetView`, which either redraws the page or closes it.
 */
import { listen } from '#core/listen';
import { getGiftGoodItems } from '#market/goods/contents';
import { orderGoods } from '#market/orders/cash';
import { showItems } from '#market/parts/items';
import { PriceTag } from '#market/parts/PriceTag';
import { TimeLeft } from '#market/parts/TimeLeft';
import { getMarketGood } from '#market/tables';
import * as ui from '#ui/pages';
import { sendReqRecommandGiftInfo } from './requests';
import { returnPlayerMgr } from './returnPlayerMgr';

/** The paid gift that is recommended to a returning player. It closes when the offer ends or the gift is bought. */
export class RetRewardRecommendView extends ui.game.returnPlayer.ReturnGiftUI {
  /**
   * Field initialisers run before `init`, straight after the base constructor, so `btnBuy` has to
   * exist by then.
   */
  private readonly price = new PriceTag(this.btnBuy, () => this.buy());
  private readonly timeLeft = new TimeLeft(this.boxCountdown);

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView, { throttle: 500 });
    listen(this, { UPDATE_BACK_FLOW_RECOMMAND_ENTRY: () => this.resetView() });
    this.resetView();
  }

  override openComplete(): void {
    this.loop.play(0, true);
  }

  override closeView(): void {
    // Asks for the offer anew on closing, but only if the page was open.
    if (this.isOpen) sendReqRecommandGiftInfo();
    super.closeView();
  }

  private resetView(): void {
    const gift = returnPlayerMgr().offeredGift;
    const good = gift && getMarketGood(gift.goods_id);
    // Covers both a missing offer and one whose goods aren't in the market's table.
    if (!good) return this.closeView();
    showItems(this.gift_reward_list, getGiftGoodItems(good));
    this.price.show(good);
    this.timeLeft.start(gift.end_time, () => this.closeView());
  }

  private buy(): void {
    // Read again at the tap, since the offer may have changed since it was drawn.
    const gift = returnPlayerMgr().offeredGift;
    if (gift) orderGoods(gift.goods_id);
  }
}
