/*
 * Keeps the ids of the followed players and announces changes with `EVENT_UPDATE_CONCERN_LIST`. A
 * query doesn't store its reply: it passes it on as `SOCIALDATA_CONCERNPLAYER_LIST`, and the list
 * counts as loaded once `setConcernList` is called. The profiles go to the `cache` callback.
 */
import { notify } from '#core/GameFacade';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { toSocialPlayer } from './convert';
import type { PlayerEntry, SocialPlayer } from './records';

/** The players that the player follows. Reading it before it has loaded requests it. */
export class FollowList {
  /**
   * Undefined until loaded; an empty array means that the player follows nobody.
   */
  private _concern_list?: string[];

  constructor(private readonly cache: (player: SocialPlayer) => void) {}

  queryConcernList(): void {
    GameMessageMgr.ask(
      'profile/get_follow_users',
      {},
      (reply) => notify('SOCIALDATA_CONCERNPLAYER_LIST', reply),
      quietly,
    );
  }

  getConcernList(): readonly string[] {
    if (!this._concern_list) this.queryConcernList();
    return this._concern_list ?? [];
  }

  isConcernedPlayer(player_id: string): boolean {
    return this.getConcernList().includes(player_id);
  }

  /** Like `isConcernedPlayer`, without ever sending a request. */
  has(player_id: string): boolean {
    return this._concern_list?.includes(player_id) ?? false;
  }

  /** Adds the entries. Only `removeConcernPlayer` removes a player. */
  setConcernList(entries: readonly PlayerEntry[]): void {
    this._concern_list ??= [];
    for (const entry of entries) {
      // Silent, so that a whole list causes one notification, after the profiles are cached too.
      this.addConcernPlayer(entry.player_id, false);
      this.cache(toSocialPlayer(entry));
    }
    notify('EVENT_UPDATE_CONCERN_LIST');
  }

  addConcernPlayer(player_id: string, shouldNotify = true): void {
    // Before loading, the id isn't added; the whole list is requested instead.
    if (!this._concern_list) return this.queryConcernList();
    if (this.has(player_id)) return;
    this._concern_list.push(player_id);
    if (shouldNotify) notify('EVENT_UPDATE_CONCERN_LIST');
  }

  removeConcernPlayer(player_id: string, shouldNotify = true): void {
    if (!this.has(player_id)) return;
    // Makes a new array, so one handed out earlier by `getConcernList` keeps the removed id.
    this._concern_list = this._concern_list?.filter((id) => id !== player_id);
    if (shouldNotify) notify('EVENT_UPDATE_CONCERN_LIST');
  }
}
