import { getGeneralConfig } from '#config/getGeneralConfig';
import { perPlayer } from '#core/playerChange';
import { PetManager } from '../model/PetManager';
import type { PetBreedInfo } from '../model/wire';
import { earnsLevels, type LevelGradeRow, type LevelTables, type PetLevelArgs } from './rules';

/** Whether the server has asked for the dog-level guide. */
export const levelGuide = perPlayer(() => ({ scene_pet_level_guide: 0 }));

export function getPetLevelArgsConf(): PetLevelArgs {
  return getGeneralConfig('pet_level/args')!;
}

export function getPetLevelEvaluateCoefConf(grade: number): LevelGradeRow | undefined {
  return getGeneralConfig('pet_level/evaluate_coef')?.[grade];
}

export function levelTables(): LevelTables {
  return {
    steps: getGeneralConfig('pet_level/upgrade') ?? {},
    grades: getGeneralConfig('pet_level/evaluate_coef') ?? {},
  };
}

export function adultRecords(): PetBreedInfo[] {
  return PetManager.getInstance()
    .getAdults()
    .map(({ breedInfo }) => breedInfo);
}

/** Whether the kennel is good enough for dog levels. */
export function checkOpenPetLevel(): boolean {
  return earnsLevels(getPetLevelArgsConf(), adultRecords());
}
