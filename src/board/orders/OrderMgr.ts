import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { getFruitConfig } from './fruits';
import { type OrderInfo, OrderState, type S2CSubOrderSubmit } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The fruit order has been loaded. True shows it on its page. */
    UPDATE_ORDER_INFO: boolean;
    ON_COMMIT_SUBORDER_RESULT: S2CSubOrderSubmit;
    /** Whether the player has the fruit for a sub-order. */
    HAS_ORDER_TO_SUBMIT: boolean;
  }
}

export interface SubOrder {
  orderIndex: number;
  /** A key of the fruit table. */
  itemType: number;
  needCount: number;
  state: OrderState;
}

export interface FruitOrder {
  orderId: number;
  subOrder: readonly SubOrder[];
  /** Server seconds. */
  expireTime: number;
  lastOrderId: number;
  /** -1 when there is nothing to report about the last order. */
  lastOrderState: OrderState | -1;
  reward: readonly ItemAmount[];
}

/** The storage key of the last order whose outcome needs no more reporting. */
const SEEN_KEY = 'last_order_id';
/** Added to the expiry, so that the server has certainly moved on by then. */
const GRACE_SECONDS = 10;

const nextOrder = perPlayer(() => new CountdownRenderer());

/** The player's fruit order and its requests. The next order is loaded when one expires, whether its page is open or not. */
export class OrderMgr {
  static readonly getInstance = perPlayer(() => new OrderMgr());

  orderData: FruitOrder | null = null;
  private isQuerying = false;
  /** The indexes of the sub-orders whose commit is pending. */
  private readonly committing = new Set<number>();

  hasOrderToSubmit(): boolean {
    return this.orderData?.subOrder.some(canCommit) ?? false;
  }

  /** A background query is skipped while another is pending, and fails silently. */
  queryOrderInfo(showUI = true): void {
    if (this.isQuerying && !showUI) return;
    this.isQuerying = true;
    const onRefused = (refusal: Refusal) => {
      this.isQuerying = false;
      if (showUI) showReason(refusal);
    };
    const onReply = (info: OrderInfo) => this.onOrderInfo(info, showUI);
    GameMessageMgr.ask('order/query_order', {}, onReply, { onRefused, isReadOnly: true });
  }

  submitSubOrder(order_index: number): void {
    if (this.committing.has(order_index)) return;
    this.committing.add(order_index);
    const onRefused = (refusal: Refusal) => {
      this.committing.delete(order_index);
      showReason(refusal);
      syncFruit();
      this.queryOrderInfo(false);
    };
    GameMessageMgr.ask(
      'order/submit_sub_order',
      { order_index },
      (result) => this.onSubmitSubOrderResult(result),
      {
        needReSend: true,
        onRefused,
      },
    );
  }

  /** The last order's outcome has been shown, or needs no showing. */
  markLastOrderSeen(): void {
    if (!this.orderData) return;
    this.orderData.lastOrderState = -1;
    LocalStorageMgr.setItem(SEEN_KEY, String(this.orderData.lastOrderId));
  }

  private onOrderInfo(info: OrderInfo, showUI: boolean): void {
    const seen = LocalStorageMgr.getItem(SEEN_KEY);
    this.isQuerying = false;
    this.orderData = {
      orderId: info.current_version,
      subOrder: info.sub_orders.map((sub) => ({
        orderIndex: sub.order_index,
        itemType: sub.item_type,
        needCount: sub.need_cnt,
        state: sub.state,
      })),
      expireTime: info.expire_time + Now() / 1000 + GRACE_SECONDS,
      lastOrderId: info.last_order_version,
      lastOrderState: seen && seen !== String(info.last_order_version) ? info.last_order_state : -1,
      reward: info.reward,
    };
    // A failure stays to be reported until the page has shown it.
    if (this.orderData.lastOrderState !== OrderState.NOT_COMPLETE) this.markLastOrderSeen();
    nextOrder().refreshAt(this.orderData.expireTime * 1000, () => this.queryOrderInfo(false));
    notify('UPDATE_ORDER_INFO', showUI);
  }

  private onSubmitSubOrderResult(result: S2CSubOrderSubmit): void {
    this.committing.delete(result.order_index);
    const sub = this.orderData?.subOrder.find(({ orderIndex }) => orderIndex === result.order_index);
    if (sub) sub.state = result.state;
    syncFruit([...result.reward_sub_order, ...result.reward_order]);
    notify('ON_COMMIT_SUBORDER_RESULT', result);
  }
}

export function fruitOwned({ itemType }: SubOrder): number {
  return PlayerProxy.getCurPlayerProxy().bag.getItemAmount(getFruitConfig()[itemType]?.iItem ?? 0);
}

export function canCommit(sub: SubOrder): boolean {
  return sub.state === OrderState.NOT_COMPLETE && fruitOwned(sub) >= sub.needCount;
}

/** Requests the server's count of every fruit, and of any further items. */
export function syncFruit(more: readonly ItemAmount[] = []): void {
  const fruits = Object.values(getFruitConfig()).map((fruit) => fruit!.iItem);
  notify('REQ_SYNC_PROP', [...new Set([...fruits, ...more.map(({ type }) => type)])]);
}
