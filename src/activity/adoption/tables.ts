import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    /** What each adoption level offers and asks for. */
    'king_dog_adopt/king_dog_adopt_info': Rows<AdoptLevel>;
    /** The day's tasks, in order. */
    'king_dog_adopt/tasks': readonly AdoptTaskRow[];
  }
}

export interface AdoptLevel {
  /** The tickets that a draw costs. */
  iCostCnt: number;
  /** The number of draws that always brings an adoption. */
  iDrawGuaranteeCnt: number;
  /** The chance of an adoption, out of 10,000. */
  iAdoptOdds: number;
  /** The adoptions that lead to the next level. */
  iLevelUpCondition: number;
  /** The dog's grade, and its image. */
  iEvaluate: number;
  iPetLevelIconSrc: string;
  /** The wheel's other prizes, and the weight of each. */
  iRewardID: number;
  arrWeight: readonly number[];
}

export interface AdoptTaskRow {
  iTextID: number;
  /** What is counted from the beginning of the day: wheels, or new dogs. */
  cCount: 'wheels' | 'dogs';
  iTotal: number;
  iTickets: number;
}
