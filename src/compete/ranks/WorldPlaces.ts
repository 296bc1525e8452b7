import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { RANKED_PLACE } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Entry } from '#scene/entries';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { RANK_AREA, type RankPlaces } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The player's places on the leaderboards have loaded. */
    SIMPLIFY_RANK_RET: RankPlaces;
    /** The player has opened the leaderboards. */
    SHOW_REAL_RANK_RED: void;
  }
}

const SEEN = 'last_show_rank_red_time';
const REMIND_MS = 48 * 3_600_000;

const player = () => PlayerProxy.getCurPlayerProxy();

/** The player's places on the world leaderboards, which the home's button shows. */
export class WorldPlaces {
  static readonly getInstance = perPlayer(() => new WorldPlaces());

  private places: RankPlaces = { star: -1, pet: -1, peek_star: -1, peek_pet: -1 };

  /** The player's stars when the places were last loaded. */
  private loadedAt: number | undefined;

  /** Loads the places again if the player has won stars, as they do at home. */
  followStars(): void {
    if (this.loadedAt !== undefined && this.loadedAt !== player().star) this.load();
  }

  load(): void {
    this.loadedAt = player().star;
    const store = (places: RankPlaces) => {
      this.places = places;
      notify('SIMPLIFY_RANK_RET', places);
    };
    GameMessageMgr.ask('realtime_rank/get_simplify_rank', {}, store, quietly);
  }

  /** Whether the player has a place in the hall of fame, which then takes the place of their server's ranking. */
  get isInHall(): boolean {
    const { peek_star, peek_pet } = this.places;
    return player().highestStar >= ConstVal('RANKING_UPGRADE_STAR', 0) && Math.max(peek_star, peek_pet) >= 0;
  }

  /** The place on the button, from 1; 0 if there is none. */
  get shown(): number {
    const { star, pet, peek_star, peek_pet } = this.places;
    return (this.isInHall ? Math.max(peek_star, peek_pet) : Math.max(star, pet)) + 1;
  }
}

/** Remembers that the player has opened the leaderboards. */
export function markSeen(): void {
  LocalStorageMgr.setUserItem(SEEN, Now());
  notify('SHOW_REAL_RANK_RED');
}

/** The leaderboards' button. Its dot reminds players who haven't looked for two days. */
export const rankEntry: Entry = {
  open: () => {
    const area = WorldPlaces.getInstance().isInHall ? RANK_AREA.WORLD_PEEK_RANK : RANK_AREA.LOCAL_AREA_RANK;
    notify('SHOW_WORLD_RANK', { area });
  },
  onShow: () => WorldPlaces.getInstance().load(),
  icon: () => (WorldPlaces.getInstance().isInHall ? 'game/homeBar/rank_hall.png' : undefined),
  caption: () => {
    const place = WorldPlaces.getInstance().shown;
    return place > 0 ? GameLanguage.getFormatTextByTextID(RANKED_PLACE, { place }) : undefined;
  },
  badge: () =>
    player().highestStar >= ConstVal('RANKING_RED_OPEN_STAR', 60) &&
    Now() - Number(LocalStorageMgr.getUserItem(SEEN) ?? 0) > REMIND_MS,
  refreshOn: ['SIMPLIFY_RANK_RET', 'SHOW_REAL_RANK_RED'],
};
