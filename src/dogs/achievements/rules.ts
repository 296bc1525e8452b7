import type { Rows } from '#config/Tables';
import type { PetBreedInfo } from '../model/wire';

/** A breeding goal: get `iCount` adults of a kind, with a trait and at least a grade. */
export interface GoalRow {
  iRound: number;
  iBreedID: number;
  iLevelID: number;
  iQualityID: number;
  iCount: number;
  iStar: number;
  iDogFood: number;
  cDesc: string;
  /** What the player who brings the goal says: while it is open, and once it is done. */
  cTalk: string;
  cFinishTalk1: string;
  cFinishTalk2: string;
}

declare module '#config/Tables' {
  interface Tables {
    'breed_pet_achieve/info': Rows<GoalRow>;
    'breed_pet_achieve/round': Rows<{ iRoundName: number }>;
  }
}

export enum GoalState {
  RUNNING,
  CLAIMABLE,
  CLAIMED,
}

export function meetsGoal({ type, evaluate, char }: PetBreedInfo, goal: GoalRow): boolean {
  return (
    Number(type) === goal.iBreedID &&
    evaluate >= goal.iLevelID &&
    char.some((trait) => Number(trait.type) === goal.iQualityID)
  );
}
