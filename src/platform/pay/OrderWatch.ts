import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { GameLogger } from '#log/GameLogger';

declare module '#core/Notifications' {
  interface Notifications {
    /** The host has taken a payment; the goods come from the server. */
    SEND_ORDER_PAY: { goodsId: string };
    /** An order ended without a payment, for any reason. */
    ORDER_FAILED: { goodsId: string };
  }
}

/** The order timeout. Some hosts never report a payment that the player abandoned. */
const TIMEOUT_MS = 180_000;

/**
 * Tracks one order and reports its outcome exactly once. The report is always asynchronous, because the market only
 * shows the order as in progress after `createOrder` has returned.
 */
export class OrderWatch {
  /** Set once the outcome is reported; later responses are ignored. */
  destroyed = false;

  constructor(readonly goodsId: string) {
    clock.timeout(TIMEOUT_MS, this, this.failed, 'the host did not respond');
  }

  paid(): void {
    this.end(() => notify('SEND_ORDER_PAY', { goodsId: this.goodsId }));
  }

  failed(why: string): void {
    GameLogger.LogInfo(`order of ${this.goodsId} failed: ${why}`, 'order');
    this.end(() => notify('ORDER_FAILED', { goodsId: this.goodsId }));
  }

  /** Ends without a report, because another watch goes on with the order. */
  drop(): void {
    this.destroyed = true;
    clock.clearAll(this);
  }

  private end(report: () => void): void {
    if (this.destroyed) return;
    this.drop();
    clock.frameOnce(1, {}, report);
  }
}
