import { currentPlayer } from '#core/currentPlayer';
import { gameConfig } from '#core/gameConfig';
import type { BaseSDK } from './BaseSDK';
import { payService } from './pay/payService';
import { serverLink } from './serverLink';
import { type Tessik, tessikHost } from './Tessik';

/** The details that the game server returns to the channel after a successful login. */
export interface LoginDetails {
  /** The account's number. */
  aid?: number;
  /** The account's name. */
  urs?: string;
  is_anonymous?: boolean;
  /** The client's address as the server sees it. */
  ip?: string;
  host_id?: number;
  host_name?: string;
  /** The base URL of the order service. */
  sdk_base_url?: string;
  old_accountid?: string;
  device_id?: number | string;
  tessik_login_json?: string;
}

/** Passes the signed-in account to the player data, the billing service and the publisher's SDK. */
export function applyLogin(channel: BaseSDK, data: LoginDetails): void {
  const { aid, urs, is_anonymous, host_id, sdk_base_url, old_accountid = '', device_id } = data;
  const player = currentPlayer();
  if (aid !== undefined) channel.setChannelArgs('aid', aid);
  if (urs) player?.updateUrs(urs);
  if (is_anonymous) player?.updateIsAnonymous(true);
  if (host_id !== undefined) channel.setChannelArgs('hostid', host_id);
  if (sdk_base_url) payService.use(sdk_base_url);
  channel.setChannelArgs('old_accountid', old_accountid);
  channel.setChannelArgs('deviceid', String(device_id ?? 0));
  channel.setChannelArgs('roleid', player?.sdkuid ?? '');
  channel.setChannelArgs('username', player?.urs ?? '');
  const tessik = channel.getTessik();
  if (tessik) reportToTessik(tessik, data);
  serverLink.now.queryPlatformSwitch();
}

/** Sends the SDK the values that the channel arguments don't cover. */
function reportToTessik(tessik: Tessik, { tessik_login_json, sdk_base_url }: LoginDetails): void {
  const player = currentPlayer();
  // Setting `roleid` stored the account id here, but the SDK needs the player id.
  tessik.setPropStr('USERINFO_UID', player?.userId ?? '');
  const login = tessik_login_json ?? JSON.stringify({ sdkuid: player?.sdkuid ?? '' });
  tessik.setPropStr('TESSIK_LOGIN_JSON', login);
  if (sdk_base_url) {
    tessik.setPropStr('TESSIK_JF_GAS3_URL', sdk_base_url);
    if (!tessikHost().OrderInfo?.isJFProductFetched) tessik.queryProduct();
  }
  if (gameConfig.app_id) tessik.setPropStr('APPID', gameConfig.app_id);
  tessik.tsGameLoginSuccess();
}
