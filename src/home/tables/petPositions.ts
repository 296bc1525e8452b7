import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    'home/pet_pos': Rows<PetPosRow>;
  }
}

/** A spot on the home map where a pet may stand or walk. */
export interface PetPosRow {
  iHouse: number;
  /** What the spot is for: 1 a foster request, 2 a red bag, 3 the owner's pet, 4 a fostered pet. */
  cScenario: readonly number[];
  /** The closed path of the pet's feet; it starts at the first point. */
  cPos: readonly (readonly [x: number, y: number])[];
}

export function getPetPosConfig(): Rows<PetPosRow> {
  return getGeneralConfig('home/pet_pos') ?? {};
}
