import { GameLanguage } from '#config/GameLanguage';
import { SIGN_IN_FIRST } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { type HostCalls, miniHost } from '../miniHost';
import { OrderWatch } from '../pay/OrderWatch';

/**
 * Starts an order if the host's session is still valid. Otherwise the order fails, with a message if the session has
 * expired.
 */
export function orderInSession(goodsId: string, order: () => void): void {
  const host = miniHost();
  if (!host?.checkSession) return order();
  const check = new OrderWatch(goodsId);
  host.checkSession({
    success: () => {
      if (check.destroyed) return;
      check.drop();
      order();
    },
    fail: () => {
      if (check.destroyed) return;
      notify('SHOW_MSG', { text: GameLanguage.getTextById(SIGN_IN_FIRST) });
      check.failed('the session has expired');
    },
  });
}

/** The callbacks of a host payment, which end the order. */
export function endingOrder(order: OrderWatch): Required<Pick<HostCalls, 'success' | 'fail'>> {
  return { success: () => order.paid(), fail: (error) => order.failed(JSON.stringify(error)) };
}
