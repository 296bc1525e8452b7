import { device } from '#engine';
import { debugMode } from '#log/debugMode';
import type { LoginInfo } from '#net/GameConnection';
import { loginChannel } from '#net/LoginChannel';
import type { GET_CONF_ADD_TYPE } from '#platform/GET_CONF_ADD_TYPE';
import { Platform } from '#platform/Platform';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk } from '#platform/sdkPlatform';
import { getRandomNumStr } from '#util/random';
import type { LoginUI } from '../LoginUI';
import { readConnectInfo, socketUrl, storeConnectInfo } from './connectInfo';

/** The login page's server and account fields. Testers edit them; otherwise the channel fills them in. */
export class LoginForm {
  constructor(private readonly view: LoginUI) {}

  /** Fills in the addresses of one of the channel's environments. */
  fill(environment: GET_CONF_ADD_TYPE): void {
    const { inputIP, inputUrl, inputVersion } = this.view;
    const channel = loginChannel();
    inputIP.text = socketUrl(channel.getConfAddrUrl(environment));
    inputUrl.text = channel.getConfCdnUrl(environment);
    inputVersion.text = channel.getClientVersion();
  }

  /** Restores the values of the last login. */
  setConnectInfoFromStorage(): void {
    const { inputIP, inputUrl, inputVersion, inputUserId } = this.view;
    const { ip, version, cdn, userId } = readConnectInfo();
    if (ip !== undefined) inputIP.text = ip;
    if (version !== undefined) inputVersion.text = version;
    if (cdn !== undefined) inputUrl.text = cdn;
    if (userId && userId !== 'undefined') inputUserId.text = userId;
  }

  /** Reads the fields and stores them for the next login. */
  submit(): LoginInfo {
    const { inputIP, inputUrl, inputVersion, inputUserId, inputLang } = this.view;
    const ip = inputIP.text;
    const isTester = debugMode.IS_DEBUG && Platform.isOnPCDebug();
    const isWebPage = cur_sdk() === SDK_TYPE.SDK_WXIN && !device.miniGame && !device.native;
    if (isWebPage) inputUserId.text ||= guestName();
    const userId = inputUserId.text;
    // Versions may be typed with thousands separators.
    const version = inputVersion.text.replaceAll(',', '');
    storeConnectInfo({ ip, version, cdn: inputUrl.text, userId });
    return { ip, version, ...(isWebPage && { userId }), ...(isTester && { lang: inputLang.selectedIndex }) };
  }
}

/** An account name for a player who has typed none. It is random, so that two such players don't sign each other out. */
function guestName(): string {
  return `pup${getRandomNumStr(6)}`;
}
