import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { type PetBreedInfo, PlayerPetData } from './PlayerPetData';

declare module '#core/Notifications' {
  interface Notifications {
    /** A kennel's dogs were replaced or changed. Sent before views redraw. A full load includes its reply. */
    KENNEL_CHANGED: { ownerId: string; dogs: Dogs; loaded?: KennelReply };
    /** Dogs have changed: all of them, or these. */
    UPDATE_PET_BREED_DATA: readonly ChangedDog[] | undefined;
    UPDATE_PET_BREED_NAME: string;
    /** Requests the dogs of the home that is being shown. */
    REQ_GET_PET_BREED_INFO: string | undefined;
  }
}

/** By kind, then by index. */
export type Dogs = Record<string, Record<number, PlayerPetData>>;

export interface ChangedDog {
  ownerId: string;
  breedInfo: PetBreedInfo;
}

/** The dogs of one kind, and the coins that they have earned since the last reward. */
export interface KindOfDogs {
  type: string;
  list: readonly PetBreedInfo[];
  acc_coin_cnt?: number;
  last_reward_time?: number;
}

export interface KennelReply {
  pet_list: readonly KindOfDogs[];
  acc_dogfood_cnt?: number;
  last_reward_time?: number;
}

/** The dogs of the player, or of the player who is being visited. */
export class Kennel {
  /** Null until the full list has loaded. */
  petBreedData: Dogs | null = null;
  /** Whose dogs they are. */
  ownerId = '';

  getPlayerPetData(kind: string | number, index: number): PlayerPetData | undefined {
    return this.petBreedData?.[kind]?.[index];
  }

  updateAllPlayerPetBreedData(ownerId: string, reply: KennelReply): void {
    this.ownerId = ownerId;
    this.petBreedData = {};
    for (const { type, list } of reply.pet_list) {
      this.petBreedData[type] = {};
      for (const dog of list) this.put(type, dog);
    }
    notify('KENNEL_CHANGED', { ownerId, dogs: this.petBreedData, loaded: reply });
    notify('UPDATE_PET_BREED_DATA');
  }

  /** Replaces dogs of one kind. */
  updateMultiPlayerPetBreedData({ type, list }: KindOfDogs): void {
    if (!this.petBreedData) return notify('REQ_GET_PET_BREED_INFO');
    for (const dog of list) this.put(type, dog);
    const { ownerId } = this;
    notify('KENNEL_CHANGED', { ownerId, dogs: this.petBreedData });
    notify(
      'UPDATE_PET_BREED_DATA',
      list.map((breedInfo) => ({ ownerId, breedInfo })),
    );
  }

  updatePlayerPetBreedData(type: string, index: number, breedInfo: PetBreedInfo): void {
    breedInfo.index = index;
    this.updateMultiPlayerPetBreedData({ type, list: [breedInfo] });
  }

  updatePlayerPetName(type: string, index: number, name: string): void {
    const dog = this.getPlayerPetData(type, index);
    if (dog) dog.breedInfo.name = name;
    if (this.petBreedData) notify('KENNEL_CHANGED', { ownerId: playerId(), dogs: this.petBreedData });
    notify('UPDATE_PET_BREED_NAME', name);
  }

  /** The player's own dogs of a grade, or of that grade and better. */
  getDogListWithEvaluate(evaluate: number, include_better = false): PlayerPetData[] {
    const dogs = Object.values(this.petBreedData ?? {}).flatMap((kind) => Object.values(kind));
    return dogs.filter((dog) => {
      const score = dog.getScore();
      const isWanted = score === evaluate || (include_better && score > evaluate);
      return isWanted && dog.getOwnerId() === playerId();
    });
  }

  isHasDog(count: number, evaluate: number, include_better = false): boolean {
    return count >= 0 && this.getDogListWithEvaluate(evaluate, include_better).length >= count;
  }

  private put(kind: string, dog: PetBreedInfo): void {
    dog.name = MessageTextTransUitl.checkString(dog.name);
    const dogs = this.petBreedData![kind] ?? {};
    dogs[dog.index] = new PlayerPetData(this.ownerId, dog);
    this.petBreedData![kind] = dogs;
  }
}
