import { notify } from '#core/GameFacade';

declare module '#core/Notifications' {
  interface Notifications {
    /** The kinds of dogs that the player may keep have changed. */
    UPDATE_BREED_PET_LOCK_DATA: void;
  }
}

export interface BreedPetLockData {
  /** The unlocked kinds. */
  unlock_breed_pet: Readonly<Record<string, { unlock_time: number }>>;
  /** A newly released kind. State: 0 not claimable yet, 1 claimable, 2 claimed. */
  new_pet?: { pet_type: number; end_time: number; state: 0 | 1 | 2 };
  /** How many kinds the player may have unlocked by now. */
  achieve_level: number;
  play_days: number;
}

const START: BreedPetLockData = {
  unlock_breed_pet: Object.fromEntries([1001, 1002, 1003, 1004].map((kind) => [kind, { unlock_time: 0 }])),
  new_pet: { pet_type: 1009, end_time: 0, state: 0 },
  achieve_level: 7,
  play_days: 0,
};

/** Which kinds of dogs the player may keep. */
export class BreedLocks {
  breedPetLockData = START;

  /** The unlocked kinds, the earliest first. */
  get unlockBreedPetList(): { pet_type: string; unlock_time: number }[] {
    return Object.entries(this.breedPetLockData.unlock_breed_pet)
      .map(([pet_type, { unlock_time }]) => ({ pet_type, unlock_time }))
      .sort((a, b) => a.unlock_time - b.unlock_time);
  }

  updateBreedPetLockData(data: BreedPetLockData): void {
    this.breedPetLockData = data;
    notify('UPDATE_BREED_PET_LOCK_DATA');
  }
}
