import { currentPlayer } from '#core/currentPlayer';
import { sdkPlatform } from '#platform/sdkPlatform';
import { serverLink } from '#platform/serverLink';

/** Returns the account and game server that a report refers to. */
export function accountInfo(): { host_name: string; user_id: string; user_name: string } {
  const player = currentPlayer();
  return {
    host_name: serverLink.now.connectIP,
    user_id: player?.userId ?? '',
    user_name: String(sdkPlatform()?.getAid() || player?.sdkuid || ''),
  };
}
