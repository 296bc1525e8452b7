/*
 * Connects the shell's push support with the game server. Starting initialises push only where the
 * channel supports it; the shell later hands over a device token, which is kept for the switch and
 * registered for the current player.
 */
import { currentPlayer } from '#core/currentPlayer';
import type { NoArgs } from '#net/Requests';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { serverLink } from '../serverLink';
import type { AppSDK } from './AppSDK';

declare module '#net/Requests' {
  interface Requests {
    /** Registers the device token for the player's push notifications. */
    'qxpush/syn_regid': { args: { user_id: string; regid: string }; reply: NoArgs };
    'qxpush/subscribe': { args: { args: 0 | 1; regid?: string }; reply: NoArgs };
  }
}

/** Push notifications through the publisher's push service. Enabled unless the player turns them off. */
export class AppPush {
  static readonly SWITCH = 'qxpush_switch';
  private token?: string;

  constructor(private readonly app: AppSDK) {}

  start(): void {
    if (this.app.isQxPushEnable()) this.app.initQxPush();
  }

  registered(token: string): void {
    // Kept even when push is switched off, so that switching it on later can still send the token.
    this.token = token;
    if (LocalStorageMgr.getItem(AppPush.SWITCH) === 'false') return;
    serverLink.now.ask('qxpush/syn_regid', { user_id: currentPlayer()?.userId ?? '', regid: token });
  }

  switch(on: boolean): void {
    const { token } = this;
    // Before a token has arrived, regid is left out of the request altogether.
    serverLink.now.ask('qxpush/subscribe', { args: on ? 1 : 0, ...(token && { regid: token }) });
    if (on) this.app.openNotificationSetting();
  }
}
