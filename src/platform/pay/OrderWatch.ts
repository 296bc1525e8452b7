import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { GameLogger } from '#log/GameLogger';

declare module '#core/Notifications' {
  interface Notifications {
    /** The host has taken a payment; the goods come from the server. */
    SEND_ORDER_PAY: void;
    /** An order ended without a payment, for whatever reason: nothing waits for it any more. */
    ORDER_FAILED: { goodsId: string };
  }
}

/** Some hosts never tell of a payment that the player gave up. */
const PATIENCE = 180_000;

/**
 * One order, from the wish to buy until its outcome, which is told exactly once and never inside the call that started
 * it: the market shows that an order is under way only when that call has returned.
 */
export class OrderWatch {
  /** The outcome is told: what the services still answer has no say. */
  destroyed = false;

  constructor(readonly goodsId: string) {
    clock.once(PATIENCE, this, this.failed, 'the host is silent');
  }

  paid(): void {
    this.end(() => notify('SEND_ORDER_PAY'));
  }

  failed(why: string): void {
    GameLogger.LogInfo(`order of ${this.goodsId} failed: ${why}`, 'order');
    this.end(() => notify('ORDER_FAILED', { goodsId: this.goodsId }));
  }

  private end(tell: () => void): void {
    if (this.destroyed) return;
    this.destroyed = true;
    clock.clearAll(this);
    clock.frameOnce(1, {}, tell);
  }
}
