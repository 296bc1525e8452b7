import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    /** By kind of task. */
    'exchange_cat/info': Rows<FishTaskRow>;
  }
}

/** The tasks of one kind, which follow each other. */
export interface FishTaskRow {
  /** The achievement of each task, which has its goal. */
  ConditionList: readonly number[];
  /** The fish for each task. */
  RewardList: readonly number[];
  /** What to do. `cnt` stands for the goal. */
  Desc: string;
}

export const getExchangeCatInfoConfig = () => getGeneralConfig('exchange_cat/info') ?? {};
