import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';

declare module '#core/Notifications' {
  interface Notifications {
    /** A leaderboard has been loaded. The body is its type. */
    UPDATE_RANK_LIST: string;
    UPDATE_FAMILY_RANK_DATA: void;
    /** A dog kind's leaderboard was loaded during the breeding scene. The body is its key. */
    UPDATE_ZOON_RANK: string;
  }
}

/** A leaderboard entry. Features extend it with the fields that they need. */
export interface RankEntry {
  player_id: string;
  name: string;
  icon: string;
  gender: number;
  star: number;
  /** Zero-based. Absent if unranked. */
  rank?: number;
}

/** A page of a leaderboard, and the player's own entry. */
export interface RankList {
  type: string;
  begin: number;
  end: number;
  list: RankEntry[];
  me?: RankEntry;
}

/** A real-time leaderboard for one kind of dog. */
export interface PetRank {
  type: string;
  pet_type: string;
  list: RankEntry[];
  show_id: number;
}

/** Opens a leaderboard's page once its list has loaded, by type. The feature that owns the page registers it here. */
export const rankViews: { [type: string]: () => void } = {};

const DOG_RANK = /^pet_\d+_rank$/;

/** The leaderboards as last received from the server. */
export class Ranks {
  /** By type. */
  rankData: Record<string, RankList | undefined> = {};
  /** By type and kind of dog: `single_pet_rank_1001`. */
  realtimePetRankData: Record<string, PetRank | undefined> = {};

  /** Appends a page to a leaderboard, or replaces the list. */
  updateRankList(page: RankList): void {
    const { type, begin, end, list, me } = page;
    const held = this.rankData[type];
    if (held && held.end <= begin) {
      held.end = end;
      held.list.push(...list);
      held.me = me ?? held.me;
    } else this.rankData[type] = { ...page, list: [...list] };
    if (DOG_RANK.test(type)) {
      renderNames(list);
      if (!isBreeding()) return;
    }
    rankViews[type]?.();
    if (type === 'world_family_area_rank') notify('UPDATE_FAMILY_RANK_DATA');
    notify('UPDATE_RANK_LIST', type);
  }

  updateRealtimePetRankList(reply: PetRank): void {
    const key = `${reply.type}_${reply.pet_type}`;
    renderNames(reply.list);
    this.realtimePetRankData[key] = reply;
    if (isBreeding()) notify('UPDATE_ZOON_RANK', key);
  }

  clearRealtimePetRankData(): void {
    this.realtimePetRankData = {};
  }
}

function renderNames(list: readonly RankEntry[]): void {
  for (const entry of list) entry.name = MessageTextTransUitl.checkString(entry.name);
}

function isBreeding(): boolean {
  return getRunningScene()?.sceneType === SceneEnum.PET_BREED_SCENE;
}
