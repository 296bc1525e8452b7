/** A kennel dog as sent by the server. Features extend it with the fields that they need. */
export interface PetBreedInfo {
  /** The kind of dog. */
  type: string;
  /** Its number within the kind. */
  index: number;
  name: string;
  /** The grade, 1 to 10. */
  evaluate: number;
  level?: number;
}

/** A dog with its owner. */
export class PlayerPetData {
  constructor(
    readonly ownerId: string,
    readonly breedInfo: PetBreedInfo,
  ) {}

  getOwnerId(): string {
    return this.ownerId;
  }

  getScore(): number {
    return this.breedInfo.evaluate;
  }
}
