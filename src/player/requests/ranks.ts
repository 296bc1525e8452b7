/*
 * Requests a stretch of a leaderboard and the player's change of place. The list is stored in the
 * ranks of the player who was current on asking, while a change of place is only announced, not
 * stored.
 */
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { GameMessageMgr, quietly, readQuietly } from '#net/GameMessageMgr';
import { PlayerProxy } from '../PlayerProxy';
import type { RankList } from '../records/Ranks';

declare module '#net/Requests' {
  interface Requests {
    'rank/get_rank': { args: { type: string; begin: number; end: number }; reply: RankList };
    /** How many places the player has risen since the last time. */
    'rank/get_place': { args: { type: string; user_id: string }; reply: { type: string; changed: number } };
  }
}

export function sendReqGetRank(type: string, begin: number, end: number): void {
  const { ranks } = PlayerProxy.getCurPlayerProxy();
  const take = (list: RankList) => ranks.updateRankList(list);
  GameMessageMgr.ask('rank/get_rank', { type, begin, end }, take, readQuietly);
}

export function sendReqGetUserRankPlace(type: string): void {
  const args = { type, user_id: playerId() };
  GameMessageMgr.ask('rank/get_place', args, responseGetUserRankPlace, quietly);
}

function responseGetUserRankPlace({ type, changed }: { type: string; changed: number }): void {
  // Zero or a negative number passes in silence. Overtaking one rival gives `changed` 1 and a
  // notification with `rise` 1.
  if (changed > 0) notify('SHOW_RANK_CHANGED_MSG', { type, rise: changed });
}
