/*
 * Turns the market's JSON answers about logins, payments and platform commands into notifications,
 * tips and log entries. The handlers share one reader that gives null for unreadable text, so a
 * bad answer ends as a failure or a logged error. Login data is left on the app proxy for the
 * channel, while a payment settles the order it was started with.
 */
import { NOT_PAID, PAYMENT_RECEIVED, PAYMENT_UNCONFIRMED } from '#config/TextId';
import { tip } from '#config/tip';
import { type AppLoginData, AppProxy } from '#core/AppProxy';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { parseJSON } from '#util/json';
import type { OrderWatch } from '../pay/OrderWatch';

declare module '#core/Notifications' {
  interface Notifications {
    /** The app store account is signed in, so the login can continue. */
    APP_SDK_LOGIN_SUCCESS: void;
    APP_SDK_LOGIN_FAIL: { code: number; msg: string };
  }
}

/** Delays the failure tip until the order's animation has ended. */
const TIP_DELAY = 1000;

/** The platform commands whose responses need no handling. */
const PLATFORM_COMMANDS = ['open_user_center', 'open_bind_center', 'sync_role_info', 'test_one', 'test_two'];

/** Handles responses from the native market. */
export class AppNacreMarketCallback {
  static loginCallback(answer: string): void {
    // An unreadable answer becomes status -1 with an empty message, and so takes the failure path
    // below.
    const { status, loginData, errmsg = '' } = read<LoginAnswer>(answer) ?? { status: -1 };
    notify('SHOW_AGE_TIPS');
    if (status !== 0 || !loginData) return notify('APP_SDK_LOGIN_FAIL', { code: status, msg: errmsg });
    const proxy = AppProxy.getCurAppProxy();
    // Stored before the success notification, because AppSDK.doLogin reads it from the proxy and
    // opens the store login again if it is absent.
    if (proxy) proxy.appLoginData = loginData;
    notify('APP_SDK_LOGIN_SUCCESS');
  }

  static rechargeCallback(order: OrderWatch, answer: string): void {
    const { orderId, status } = read<{ orderId?: string; status?: string }>(answer) ?? {};
    if (status === 'ok') {
      GameLogger.LogInfo(`order ${orderId} is paid`);
      tip(PAYMENT_RECEIVED);
      return order.paid();
    }
    order.failed(status ?? 'the answer can not be read');
    // Without a status the outcome is unknown, so the tip says unconfirmed; a status such as
    // 'cancel' gives NOT_PAID.
    clock.once(TIP_DELAY, {}, () => tip(status === undefined ? PAYMENT_UNCONFIRMED : NOT_PAID));
  }

  static sendMessageToPlatformCallback(answer: string): void {
    const cmd = read<{ cmd: string }>(answer)?.cmd ?? '';
    if (PLATFORM_COMMANDS.includes(cmd)) GameLogger.LogInfo(`the platform has answered ${cmd}`);
    else GameLogger.LogError(`sendMessageToPlatformCallback no matching cmd ${cmd}`);
  }
}

interface LoginAnswer {
  /** 0 for success. */
  status: number;
  loginData?: AppLoginData;
  errmsg?: string;
}

function read<T>(answer: string): T | null {
  const read = parseJSON<T>(answer);
  if (read === undefined) GameLogger.LogError('an answer of the market is no JSON');
  return read ?? null;
}
