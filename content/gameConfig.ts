import type { GameConfig } from '#core/gameConfig';
import { SDK_TYPE } from '#platform/SDK_TYPE';

/** The first configuration that the client reads. URLs are relative to where the game is served. */
export const gameConfig: Partial<GameConfig> & { sdk_target: SDK_TYPE } = {
  clientVer: '100',
  addr_list: ['/', '/', '/'],
  cdn_list: ['/', '/', '/'],
  team_url: '/team',
  default_language: 'auto',
  sdk_target: SDK_TYPE.SDK_WXIN,
  /** A local build: players sign in with a button, using the test login. */
  isPCDebug: true,
  debug_show_enable: '0',
};
