import { getGeneralConfig } from '#config/getGeneralConfig';
import { perPlayer } from '#core/playerChange';
import { PetManager } from '../model/PetManager';

export interface PetLevelArgs {
  /** Dog levels open with this many adults of at least this grade, and this worth of all adults. */
  PET_LEVEL_OPEN_PET_CNT: number;
  PET_LEVEL_OPEN_PET_VALUATE: number;
  PET_LEVEL_ICON_OCCUR_PRICE: number;
  /** The id of the text that is shown until then. */
  PET_LEVEL_CLOSE_TEXT: number;
  PET_LEVEL_OPEN_COST_DIAMOND: number;
  /** The worth that a dog gains with each level. */
  PET_LEVEL_PRICE_UP_EVERY_LEVEL: number;
}

declare module '#config/Tables' {
  interface Tables {
    'pet_level/args': PetLevelArgs;
  }
}

/** Whether the server has asked for the dog-level guide. */
export const levelGuide = perPlayer(() => ({ scene_pet_level_guide: 0 }));

export function getPetLevelArgsConf(): PetLevelArgs {
  return getGeneralConfig('pet_level/args')!;
}

/** Whether the kennel is good enough for dog levels. */
export function checkOpenPetLevel(): boolean {
  const args = getPetLevelArgsConf();
  const kennel = PetManager.getInstance();
  const good = kennel.getAdults().filter((dog) => dog.getScore() >= args.PET_LEVEL_OPEN_PET_VALUATE);
  return (
    good.length >= args.PET_LEVEL_OPEN_PET_CNT && kennel.getAllPetPrice() >= args.PET_LEVEL_ICON_OCCUR_PRICE
  );
}
