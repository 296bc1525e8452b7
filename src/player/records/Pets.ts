import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { notify } from '#core/GameFacade';
import { type HomePet, type HomePets, PetID, type PetInitStatus, PetStatus } from './homePet';

declare module '#core/Notifications' {
  interface Notifications {
    /** The home's pets have been loaded from the server. */
    PET_DATA_CHANGE_NOTIFY: void;
    /** The home's dog has been loaded. The body is its id. */
    UPDATE_PET_STATUS: string;
    /** The dog was named for the first time, before being adopted. */
    PET_AFTER_NAMED: { petId: string; name: string };
    /** A pet was renamed. The body is its id. */
    PET_CHANGE_NAME: string;
    /** The story of the dog's arrival has progressed. */
    PET_UPDATE_INIT: PetInitStatus;
  }
}

/** The dog and the cat of the player's home. */
export class Pets {
  readonly defaultPetId = PetID.DEFAULT_DOG;
  /** By id. */
  allPetData: HomePets = {};
  /** Where pets can stand on the home's map. */
  petPosList: readonly string[] = [];

  getPetData(petId: string = this.defaultPetId): HomePet | undefined {
    return this.allPetData[petId];
  }

  /** A name that the server picked is a text id. */
  getPetName(petId?: string): string {
    return MessageTextTransUitl.checkString(this.getPetData(petId)?.petName ?? '');
  }

  getPetInitStatus(): PetInitStatus | undefined {
    return this.getPetData()?.petInitStatus;
  }

  updatePet(pets: HomePets, positions: readonly string[] = this.petPosList): void {
    this.allPetData = pets;
    this.petPosList = positions;
    if (this.getPetData()) notify('UPDATE_PET_STATUS', this.defaultPetId);
    notify('PET_DATA_CHANGE_NOTIFY');
  }

  updatePetName(petId: string, name: string): void {
    const pet = petId ? this.getPetData(petId) : undefined;
    if (!pet) return;
    if (petId === PetID.DEFAULT_DOG && pet.petStatus <= PetStatus.NONE) {
      notify('PET_AFTER_NAMED', { petId, name: MessageTextTransUitl.checkString(name) });
    }
    pet.petName = name;
    notify('PET_CHANGE_NAME', petId);
  }

  updatePetMetTime(petId: string, metTime: number): void {
    const pet = this.getPetData(petId);
    if (pet) pet.metTime = metTime;
  }

  updatePetPosID(petId: string, posID: string): void {
    const pet = this.getPetData(petId);
    if (pet) pet.posID = posID;
  }

  updatePetInitStatus(status: PetInitStatus): void {
    const pet = this.getPetData();
    if (pet) pet.petInitStatus = status;
    notify('PET_UPDATE_INIT', status);
  }
}
