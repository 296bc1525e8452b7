import type { GameConfig } from '#core/gameConfig';
import { SDK_TYPE } from '#platform/SDK_TYPE';

/** What this build tells the client first of all. Addresses are relative to where the game is served. */
export const gameConfig: Partial<GameConfig> & { sdk_target: SDK_TYPE } = {
  clientVer: '100',
  addr_list: ['/', '/', '/'],
  cdn_list: ['/', '/', '/'],
  default_language: 'auto',
  sdk_target: SDK_TYPE.SDK_WXIN,
  /** A build for this machine alone: players sign in by a button, with its own test login. */
  isPCDebug: true,
  debug_show_enable: '0',
};
