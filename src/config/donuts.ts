import { getGeneralConfig } from './getGeneralConfig';
import type { ShareImage } from './ShareImage';
import type { Rows } from './Tables';

declare module './Tables' {
  interface Tables {
    'donut/info': Rows<DonutRow>;
  }
}

/** From common to rare. As texts, they also sort in this order. */
export type DonutRarity = 'R' | 'SR' | 'SSR';

/** A donut to draw and to throw knives at, keyed by its item id. */
export interface DonutRow {
  iLevel: DonutRarity;
  /** The difficulty of its wheel; 1 is the easiest. */
  iHard: number;
  /** 1 if it appears on the board only for players who have drawn it. */
  iHandmade?: 1;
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
  /** What the donut brings, as `item:amount`: stars if it is the player's first of its kind, or else strength. */
  cReward: string;
  cRepeatReward: string;
  /** The image in shares. */
  cShareRes: ShareImage;
  /** The layouts of crowns: the second element holds their degrees. */
  [scheme: `cScheme${number}`]: readonly [unknown, readonly number[]] | undefined;
}

export function getDonutInfoConfig(): Rows<DonutRow> {
  return getGeneralConfig('donut/info') ?? {};
}
