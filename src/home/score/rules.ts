import { houseOfArea } from '../data/rules';

export enum GradeStatus {
  open,
  claimable,
  claimed,
}

const MANSION_SCORE = 500;

/** The key of an area's score and grades, such as `1_106`. */
export const areaKey = (areaId: number): string => `${houseOfArea(areaId)}_${areaId}`;

/** The full score of each area of a house. Houses beyond `lastHouse` are mansions. */
export const maxScore = (houseId: number, lastHouse: number): number =>
  houseId > lastHouse ? MANSION_SCORE : houseId * 100;
