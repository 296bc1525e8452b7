import { getGeneralConfig } from './getGeneralConfig';
import type { Rows } from './Tables';

declare module './Tables' {
  interface Tables {
    'donut/info': Rows<DonutRow>;
  }
}

/** A donut to throw at. Its key is its item in the bag. */
export interface DonutRow {
  /** From 1, the gentlest. */
  iLevel: number;
  /** How many more knives a turn has than the wheel has crowns and fruit. */
  iSpareKnife: number;
  /** The picture of the wheel. */
  cRes: string;
  /** Where knives stick from the start: degrees, separated by commas. */
  cKnifes: string;
  /** The rules by which it turns, separated by commas; each turn draws one. */
  cRotateType: string;
  /** Its width and height in percent, `x:y`. */
  cScale: string;
  /** The layouts of crowns: the second element holds their degrees. */
  [scheme: `cScheme${number}`]: readonly [unknown, readonly number[]] | undefined;
}

export function getDonutInfoConfig(): Rows<DonutRow> {
  return getGeneralConfig('donut/info') ?? {};
}
