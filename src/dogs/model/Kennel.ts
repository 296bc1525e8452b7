import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { PlayerPetData } from './PlayerPetData';
import type { KennelReply, Kind, KindOfDogs, OwnedDog, PetBreedInfo } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** A whole kennel has been stored. Sent before views redraw. */
    KENNEL_LOADED: KennelReply;
    /** Dogs have changed: all of them, or these. */
    UPDATE_PET_BREED_DATA: readonly OwnedDog[] | undefined;
    UPDATE_PET_BREED_NAME: string;
    /** Requests the dogs of a player; by default the player's own. */
    REQ_GET_PET_BREED_INFO: string | undefined;
  }
}

/** Stores the dogs of the kennel that was loaded last: the player's own, or that of the player being visited. */
export class Kennel {
  /** By kind, then by index. Null until a whole kennel has loaded. */
  petBreedData: Record<string, Record<number, PlayerPetData>> | null = null;
  private ownerId = '';

  getOwnerId(): string {
    return this.ownerId;
  }

  getPlayerPetData(kind: Kind, index: number): PlayerPetData | undefined {
    return this.petBreedData?.[kind]?.[index];
  }

  /** The dogs of one kind or of all, in kennel order: by rising kind, then by rising index. */
  getPetListInProxy(kind?: Kind): PlayerPetData[] {
    const kinds =
      kind === undefined ? Object.values(this.petBreedData ?? {}) : [this.petBreedData?.[kind] ?? {}];
    return kinds.flatMap((dogs) => Object.values(dogs));
  }

  updateAllPlayerPetBreedData(reply: KennelReply): void {
    this.ownerId = reply.player_id;
    this.petBreedData = {};
    for (const { list } of reply.pet_list) for (const dog of list) this.put(dog);
    notify('KENNEL_LOADED', reply);
    notify('UPDATE_PET_BREED_DATA');
  }

  /** Replaces some dogs. They are ignored while the kennel is another player's than `ownerId`'s. */
  updateMultiPlayerPetBreedData(list: KindOfDogs['list'], ownerId = playerId()): void {
    if (!this.petBreedData) return notify('REQ_GET_PET_BREED_INFO');
    if (ownerId !== this.ownerId) return;
    const changed = list.map((dog) => this.put(dog));
    notify('UPDATE_PET_BREED_DATA', changed);
  }

  /** Stores a new or changed dog of the player, and returns it with its owner. */
  updatePlayerPetBreedData(breedInfo: PetBreedInfo): PlayerPetData {
    this.updateMultiPlayerPetBreedData([breedInfo]);
    return new PlayerPetData(playerId(), breedInfo);
  }

  updatePlayerPetName(kind: Kind, index: number, name: string): void {
    const dog = this.getPlayerPetData(kind, index);
    if (dog?.ownerId === playerId()) Object.assign(dog.breedInfo, { name, is_dear: 1 });
    notify('UPDATE_PET_BREED_NAME', name);
  }

  private put(breedInfo: PetBreedInfo): PlayerPetData {
    const dog = new PlayerPetData(this.ownerId, breedInfo);
    const { type, index } = breedInfo;
    this.petBreedData![type] = { ...this.petBreedData![type], [index]: dog };
    return dog;
  }
}
