import { GameMessageMgr } from '#net/GameMessageMgr';
import type { NoArgs } from '#net/Requests';
import type { HostProfile } from '#platform/miniHost';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { sendReqUserInfo } from '#player/requests/userInfo';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

/** Proves to the game server that the player consented to share their profile. */
export interface AuthConfirmation {
  /** The account data from the device maker's SDK. */
  sauth_json: { sessionid?: string };
  session_code: string;
  rawData: string;
  signature: string;
  sdkuid: string;
}

declare module '#net/Requests' {
  interface Requests {
    'post_auth/confirm': { args: AuthConfirmation; reply: NoArgs };
  }
}

/** Signs in again with the player's consent, and reports it to the game server and the channel. */
export async function confirmProfile({ rawData, signature, encryptedData, iv }: HostProfile): Promise<void> {
  const channel = sdkPlatform();
  const tessik = channel?.getTessik();
  await tessik?.tsLogin();
  const sauth_json = (tessik?.getProp('SAUTH_JSON') ?? {}) as AuthConfirmation['sauth_json'];
  LocalStorageMgr.set_WX_MINIGAME_USERINFO({ encryptedData, iv, signature });
  const confirmation = {
    sauth_json,
    session_code: sauth_json.sessionid ?? '',
    rawData,
    signature,
    sdkuid: PlayerProxy.getCurPlayerProxy().sdkuid,
  };
  // The player may get the name and avatar that they have just shared.
  GameMessageMgr.ask('post_auth/confirm', confirmation, () => sendReqUserInfo());
  channel?.event('AUTH_CONFIRMED');
}
