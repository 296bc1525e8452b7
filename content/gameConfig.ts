import type { GameConfig } from '#core/gameConfig';

/** What this build tells the client first of all. Addresses are relative to where the game is served. */
export const gameConfig: Partial<GameConfig> = {
  clientVer: '1.0.0',
  addr_list: ['/', '/', '/'],
  cdn_list: ['/', '/', '/'],
  default_language: 'auto',
};
