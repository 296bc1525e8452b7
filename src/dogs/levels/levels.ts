import { getGeneralConfig } from '#config/getGeneralConfig';
import { perPlayer } from '#core/playerChange';
import { adultRecords } from '../model/PetManager';
import { earnsLevels, type LevelGradeRow, type LevelTables, type PetLevelArgs } from './rules';

/** Whether the server has asked for the dog-level guide. */
export const levelGuide = perPlayer(() => ({ scene_pet_level_guide: 0 }));

/** Whether the server has said that dog levels are open. They never close again. */
export const levelSystem = perPlayer(() => ({ isOpen: false }));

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

/** Whether the kennel is good enough for dog levels. */
export function earnsPetLevels(): boolean {
  return earnsLevels(getPetLevelArgsConf(), adultRecords());
}

/** Whether the player has dog levels. Some opened them for diamonds, or have sold good dogs since. */
export function checkOpenPetLevel(): boolean {
  return levelSystem().isOpen || earnsPetLevels();
}
