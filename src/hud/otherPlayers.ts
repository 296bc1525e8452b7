import type { Node } from '#engine';
import type { SocialPlayer } from '#social/model/records';

/** What the pages over a visited home or yard need to know of other players. `#social` replaces these functions. */
export const otherPlayers = {
  /** The player's profile. Loads it if it isn't known; it then arrives as `SOCIALDATA_BASICINFO`. */
  profileOf: (_playerId: string): SocialPlayer | undefined => undefined,
  isFollowed: (_playerId: string): boolean => false,
  followed: (): readonly string[] => [],
  /** `from` names the calling view. The change arrives as `EVENT_UPDATE_CONCERN_LIST`. */
  follow(_playerId: string, _from: string, _hold: Node): void {},
};
