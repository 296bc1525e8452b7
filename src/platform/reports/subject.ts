import { currentPlayer } from '#core/currentPlayer';
import { sdkPlatform } from '#platform/sdkPlatform';
import { serverLink } from '#platform/serverLink';

/** The account that a report tells of, and its game server. */
export function accountInfo(): { host_name: string; user_id: string; user_name: string } {
  const player = currentPlayer();
  return {
    host_name: serverLink.now.connectIP,
    user_id: player?.userId ?? '',
    user_name: String(sdkPlatform()?.getAid() || player?.sdkuid || ''),
  };
}
