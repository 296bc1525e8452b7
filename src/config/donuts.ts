import { getGeneralConfig } from './getGeneralConfig';
import type { Rows } from './Tables';

declare module './Tables' {
  interface Tables {
    'donut/info': Rows<DonutRow>;
  }
}

/** A donut to throw knives at, keyed by its item id. */
export interface DonutRow {
  /** The difficulty; 1 is the easiest. */
  iLevel: number;
  /** Spare knives per turn, beyond one for each crown and fruit. */
  iSpareKnife: number;
  /** The wheel's image. */
  cRes: string;
  /** The angles of the knives already in the wheel, in degrees, comma-separated. */
  cKnifes: string;
  /** Comma-separated rotation rules; each turn picks one at random. */
  cRotateType: string;
  /** Its width and height in percent, `x:y`. */
  cScale: string;
  /** What winning the donut brings, as `item:amount`: stars. */
  cReward?: string;
  /** The layouts of crowns: the second element holds their degrees. */
  [scheme: `cScheme${number}`]: readonly [unknown, readonly number[]] | undefined;
}

export function getDonutInfoConfig(): Rows<DonutRow> {
  return getGeneralConfig('donut/info') ?? {};
}
