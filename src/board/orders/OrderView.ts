/*
 * Puts a fruit order on its page and plays the results of deliveries. The mediator calls
 * `showOrder` for a loaded order and `updateFruitItem` for changed counts. `showReward` animates a
 * single delivery and, if that finished the order, opens the reward panel afterwards; collecting
 * there switches the page to its completed state. The whole order's reward waits in `unseen` until
 * the panel opens, so closing the page early does not skip its display.
 */
import { GameLanguage } from '#config/GameLanguage';
import type { ItemAmount } from '#config/items';
import { STRENGTH_PREVIEW, STRENGTH_WON } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { ANI_FRAME_INTERVAL, clock } from '#engine';
import { flyCoins } from '#hud/currency/flyCoins';
import { AniProxy } from '#res/animation/AniProxy';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { FruitOrder } from './OrderMgr';
import { OrderSlot } from './OrderSlot';
import { OrderViewMediator } from './OrderViewMediator';
import { amountsOf, RewardPanel } from './RewardPanel';
import { OrderState, type S2CSubOrderSubmit } from './wire';

const SLOTS = ['goods01', 'goods02', 'goods03', 'goods04', 'goods05', 'goods06'] as const;
const COINS_FRAME = 5;

/** The fruit order: six sub-orders, the progress and reward of the whole, and its results. */
export class OrderView extends ui.game.main.OrderUI {
  static readonly mediator = OrderViewMediator;

  readonly slots = SLOTS.map((name) => new OrderSlot(this.boxGoods.getChildByName(name)));
  private readonly totalReward = new RewardPanel(this, () => this.showCompleteState());
  /** The whole order's reward, while the last fruit is still on its way. */
  private unseen: readonly ItemAmount[] = [];

  override init(): void {
    super.init();
    this.back.onClick(this, this.closeView);
    // `qipao` runs forwards to show the failure box and backwards to dismiss it. A click during
    // either run is ignored, and the handler below hides the box only when the backward run ends.
    this.btnFailOk.onClick(this, () => this.qipao.isPlaying || this.qipao.playBack());
    this.qipao.on('complete', this, () => {
      this.box_order_fail.visible = !this.qipao.isReversed;
    });
  }

  showOrder(order: FruitOrder): void {
    const { coins, other } = amountsOf(order.reward);
    this.gold_num.text = makeSplitNumberText(coins);
    this.dount_num.text = GameLanguage.getFormatTextByTextID(STRENGTH_PREVIEW, [other]);
    this.boxRunning.visible = true;
    this.complete_msg.visible = false;
    this.updateFruitItem(order);
    if (order.subOrder.every(({ state }) => state === OrderState.COMPLETE)) this.showCompleteState();
  }

  updateFruitItem({ subOrder }: FruitOrder): void {
    const done = subOrder.filter(({ state }) => state === OrderState.COMPLETE).length;
    for (const [i, slot] of this.slots.entries()) slot.show(subOrder[i]);
    // The minimum of 1 avoids 0/0 for an order with no sub-orders. With 2 done of 6 the bar stands
    // at 0.33 and the text reads 2/6.
    this.pr_total.value = done / Math.max(1, subOrder.length);
    this.labTotal.text = `${done}/${subOrder.length}`;
  }

  showLastOrderFailed(): void {
    this.box_order_fail.visible = true;
    this.qipao.play();
  }

  showReward({ order_index, reward_sub_order, reward_order }: S2CSubOrderSubmit): void {
    // `order_index` counts from 1, so index 3 is `slots[2]`. An index without a slot shows
    // nothing.
    const slot = this.slots[order_index - 1];
    if (!slot) return;
    if (reward_order.length > 0) this.unseen = reward_order;
    this.img_gold_anim.text = `+${reward_sub_order[0]?.amount ?? 0}`;
    clock.once(COINS_FRAME * ANI_FRAME_INTERVAL, this, () =>
      flyCoins(this, { from: slot.icon, spread: [0.6, 1] }),
    );
    slot.playCommit(this.img_gold_anim, () => {
      if (reward_order.length === 0) return;
      // From here the panel shows the reward, so `destroy` must not announce it again.
      this.unseen = [];
      const { coins, other } = amountsOf(reward_order);
      this.totalReward.show(coins, GameLanguage.getFormatTextByTextID(STRENGTH_WON, [other]));
      AniProxy.playLiHua(this);
    });
  }

  /**
   * Announces a reward whose panel never opened, once the base class has torn the page down. The
   * field is cleared first, so a second call finds nothing to announce.
   */
  override destroy(): void {
    const { unseen } = this;
    this.unseen = [];
    super.destroy();
    if (unseen.length > 0) notify('COMMON_GET_AWARD', { data: unseen });
  }

  private showCompleteState(): void {
    this.boxRunning.visible = false;
    this.complete_msg.visible = true;
    this.change.play();
  }
}
