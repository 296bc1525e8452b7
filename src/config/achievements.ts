import { getGeneralConfig } from './getGeneralConfig';
import type { Rows } from './Tables';

declare module './Tables' {
  interface Tables {
    'achieve/content': Rows<AchieveRow>;
  }
}

/** An achievement. */
export interface AchieveRow {
  /** The text ids of its name and description. */
  cName: number;
  cDesc: number;
  /** The count needed to complete it. */
  iThreshold: number;
}

export function getAchieveContentConfig(): Rows<AchieveRow> {
  return getGeneralConfig('achieve/content') ?? {};
}
