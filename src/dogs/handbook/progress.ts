import { notify } from '#core/GameFacade';
import { GameMessageMgr } from '#net/GameMessageMgr';

/** What a player's card shows of their handbook. */
export interface HandbookProgress {
  player_id: string;
  /** The kinds that they hold, by grade. */
  handbook_pet: Readonly<Record<number, readonly string[] | undefined>>;
  /** The worth of all their dogs. */
  pet_price: number;
  /** From 0; -1 or absent if they aren't ranked. */
  world_pet_rank?: number;
}

declare module '#net/Requests' {
  interface Requests {
    'pet_handbook/get_pet_handbook_progress_info': { args: { player_id: string }; reply: HandbookProgress };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    REQ_GET_PET_HANDBOOK_PROGRESS_INFO_RET: HandbookProgress;
  }
}

export function sendGetPetHandbookProgressInfo(player_id: string): void {
  GameMessageMgr.ask('pet_handbook/get_pet_handbook_progress_info', { player_id }, (progress) =>
    notify('REQ_GET_PET_HANDBOOK_PROGRESS_INFO_RET', progress),
  );
}
