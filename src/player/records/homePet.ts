import type { PetInitStatus, PetStatus } from './enums';

export * from './enums';

export interface HomePet {
  petId: string;
  /** Empty until the pet is named. */
  petName: string;
  petStatus: PetStatus;
  petInitStatus: PetInitStatus;
  /** Where it stands on the home's map. */
  posID: string;
  /** When the player met it, in seconds. */
  metTime: number;
  /** From 0. */
  level: number;
  exp: number;
  clothes?: number;
}

export type HomePets = Readonly<Record<string, HomePet | undefined>>;
