import { notify } from '#core/GameFacade';
import { type AskOptions, GameMessageMgr, readQuietly } from '#net/GameMessageMgr';
import { peakArenaMgr } from './PeakArenaMgr';

declare module '#core/Notifications' {
  interface Notifications {
    /** The stage of the championship, or the player's part in it, may have changed. */
    UPDATE_PEAK_ARENA_BASIC_INFO: void;
    /** Opens the championship, or updates it, once both of its records have arrived. */
    SHOW_PEAK_ARENA_MAIN_RANK: void;
  }
}

export function queryPeakDigest(): void {
  const store = (digest: ReturnType<typeof peakArenaMgr>['digest']) => {
    peakArenaMgr().digest = digest;
    notify('UPDATE_PEAK_ARENA_BASIC_INFO');
  };
  GameMessageMgr.ask('peak_arena/query_digest', {}, store, readQuietly);
}

/**
 * Opens the championship on a division, or shows that division if it is open. Without one, it is the player's own. `page` is
 * where the player waits for it.
 */
export function queryPeakInfo(page: object, division_id?: number, hold?: AskOptions['hold']): void {
  const peak = peakArenaMgr();
  peak.basic_ret = peak.opponent_ret = false;
  // A stage may have ended since it was last loaded.
  queryPeakDigest();
  const options = { page, hold, key: 'peak_info' };
  GameMessageMgr.ask(
    'peak_arena/get_basic_info',
    { division_id },
    (basic) => {
      peak.basic_info[basic.division_id] = basic;
      peak.basic_ret = true;
      notify('SHOW_PEAK_ARENA_MAIN_RANK');
    },
    options,
  );
  GameMessageMgr.ask(
    'peak_arena/get_opponent_info',
    { division_id },
    (opponent) => {
      peak.opponent_info[opponent.division_id] = opponent;
      peak.opponent_ret = true;
      notify('SHOW_PEAK_ARENA_MAIN_RANK');
    },
    options,
  );
}
