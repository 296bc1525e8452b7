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
  /** A link to the place where the player can work on it. */
  cJump?: string;
}

export function getAchieveContentConfig(): Rows<AchieveRow> {
  return getGeneralConfig('achieve/content') ?? {};
}
