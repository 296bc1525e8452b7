import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { STARTING_KINDS, type UnlockCondition } from './rules';

declare module '#config/Tables' {
  interface Tables {
    'breed_pet/unlock_condition': readonly UnlockCondition[];
  }
}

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

export enum BreedPetLockState {
  /** A newly released kind is waiting to be claimed. */
  ReleaseNewDog,
  /** Every kind is unlocked. */
  NoDog,
  NoEnoughCondition,
  /** The player may choose a kind to unlock. */
  SelectNewDog,
}

/** Which kinds of dogs the player may keep. */
export class BreedLocks {
  static readonly getInstance = perPlayer(() => new BreedLocks());

  breedPetLockData: BreedPetLockData = {
    unlock_breed_pet: Object.fromEntries(STARTING_KINDS.map((kind) => [kind, { unlock_time: 0 }])),
    new_pet: { pet_type: 1009, end_time: 0, state: 0 },
    achieve_level: 7,
    play_days: 0,
  };

  /** The unlocked kinds, the earliest first. */
  get unlockBreedPetList(): { pet_type: string; unlock_time: number }[] {
    return Object.entries(this.breedPetLockData.unlock_breed_pet)
      .map(([pet_type, { unlock_time }]) => ({ pet_type, unlock_time }))
      .sort((a, b) => a.unlock_time - b.unlock_time);
  }

  /** The locked kinds that can be chosen, in rising order. A kind can't while it is newly released. */
  get selectDogList(): number[] {
    const { unlock_breed_pet } = this.breedPetLockData;
    return Object.entries(getGeneralConfig('breed_pet/pet') ?? {})
      .filter(([kind, row]) => row!.cNewPetEndTime < Now() / 1000 && !unlock_breed_pet[kind])
      .map(([kind]) => Number(kind));
  }

  /** What the player needs for one more kind; undefined if they have earned all. */
  get nextCondition(): UnlockCondition | undefined {
    const next = this.breedPetLockData.achieve_level + 1;
    return getBreedPetUnlockConditionConf().find(({ iTimeOfUnlock }) => iTimeOfUnlock === next);
  }

  updateBreedPetLockData(data: BreedPetLockData): void {
    this.breedPetLockData = data;
    notify('UPDATE_BREED_PET_LOCK_DATA');
  }

  getBreedPetLockState(): BreedPetLockState {
    const { new_pet, achieve_level } = this.breedPetLockData;
    if (new_pet?.state === 1 && new_pet.end_time >= Now() / 1000) return BreedPetLockState.ReleaseNewDog;
    if (this.selectDogList.length === 0) return BreedPetLockState.NoDog;
    const hasFreePlace = achieve_level > this.unlockBreedPetList.length;
    return hasFreePlace ? BreedPetLockState.SelectNewDog : BreedPetLockState.NoEnoughCondition;
  }
}

export function getBreedPetUnlockConditionConf(): readonly UnlockCondition[] {
  return getGeneralConfig('breed_pet/unlock_condition') ?? [];
}
