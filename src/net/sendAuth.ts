/*
 * Builds the auth record from the channel's login and device details, lets the channel complete
 * it, and sends it over the given connection.
 */
import { CMD } from './CMD';
import type { GameConnection } from './GameConnection';
import { type ChannelLogin, loginChannel } from './LoginChannel';
import type { ReplyHandler } from './Request';
import type { AuthRecord } from './requests/connection';

/** A stalled auth request is never resent; the client reconnects instead. */
export const AUTH_OPTIONS = { needReSend: false, checkReConnect: true };

/** Signs the player in. */
export function sendAuth(
  connection: GameConnection,
  { sessionCode, signature, rawData }: ChannelLogin,
  handler: ReplyHandler<'auth/do_auth_wx'>,
): void {
  const record: AuthRecord = { session_code: sessionCode, signature, rawData };
  const device: { model?: string; brand?: string } = loginChannel().getDiInfo();
  // Only an empty string holds the device back; a channel that reports no `model` or `brand` at
  // all still has its record sent.
  if (device.model !== '' && device.brand !== '') record.system_info = device;
  // The channel changes the record in place, so this must come before the send.
  loginChannel().checkAuthData(record);
  connection.sendRequest(CMD.MAIN.auth, CMD.SUB.do_auth_wx, record, handler, '', AUTH_OPTIONS);
}
