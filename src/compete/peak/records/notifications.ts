import type { GroupMatch, PeakDefense, PeakMatch } from '../wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the player's matches of the group stage. */
    SHOW_PEAK_RANK_RECORDING: { record_list: GroupMatch[] };
    /** Opens the battles of a match. */
    SHOW_FIGHT_RECORD_VIEW: PeakMatch;
    /** Shows how the battle number `round` of a match ended, from 1. `callback` runs when the player leaves the page. */
    SHOW_PEAK_RANK_RESULT: { result: PeakMatch; round: number; callback?: () => void };
    /** Opens an opponent's teams with their strength. */
    SHOW_PEAK_LAST_TEAM: PeakDefense;
    /** Opens a player's card with their teams. */
    SHOW_PEAK_PLAYER_INFO: PeakDefense;
  }
}
