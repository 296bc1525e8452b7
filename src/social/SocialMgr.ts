import { perPlayer } from '#core/playerChange';
import { clock } from '#engine';
import type { HomePet } from '#player/records/homePet';
import { getPlayerInfo, type SocialPlayer } from './profile';

interface Entry {
  player: SocialPlayer;
  timestamp: number;
  player_pet_list?: readonly HomePet[];
}

const VALID_MS = 300_000;

/** Caches other players' data until it expires. */
export class SocialMgr {
  static readonly getInstance = perPlayer(() => new SocialMgr());

  private readonly _temp_player_list = new Map<string, Entry>();

  saveTempPlayerInfo(player: SocialPlayer, player_pet_list?: readonly HomePet[]): void {
    this._temp_player_list.set(player.id, { player, timestamp: clock.wallTime(), player_pet_list });
  }

  /** Returns the cached player, or requests them and returns nothing. With `show_ui`, the response opens their card. */
  getPlayerData(player_id: string, show_ui = false, from = ''): SocialPlayer | undefined {
    const entry = this.entryOf(player_id);
    if (!entry) getPlayerInfo(player_id, show_ui, from);
    return entry?.player;
  }

  /** Like `getPlayerData`, for the player's pets. */
  getPlayerPets(player_id: string, show_ui = false, from = ''): readonly HomePet[] | undefined {
    const pets = this.entryOf(player_id)?.player_pet_list;
    if (pets?.length) return pets;
    getPlayerInfo(player_id, show_ui, from);
    return undefined;
  }

  private entryOf(player_id: string): Entry | undefined {
    const entry = this._temp_player_list.get(player_id);
    return entry && clock.wallTime() - entry.timestamp <= VALID_MS ? entry : undefined;
  }
}
