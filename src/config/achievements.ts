import { getGeneralConfig } from './getGeneralConfig';
import type { Rows } from './Tables';

declare module './Tables' {
  interface Tables {
    'achieve/content': Rows<AchieveRow>;
  }
}

/** Something that the player can achieve. */
export interface AchieveRow {
  /** The text ids of its name and of what is to be done. */
  cName: number;
  cDesc: number;
  /** How often. */
  iThreshold: number;
  /** Leads to where it can be done. */
  cJump?: string;
}

export function getAchieveContentConfig(): Rows<AchieveRow> {
  return getGeneralConfig('achieve/content') ?? {};
}
