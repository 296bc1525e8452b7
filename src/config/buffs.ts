import type { BUFF } from './BUFF';
import { getGeneralConfig } from './getGeneralConfig';
import type { Rows } from './Tables';

/** A buff's bonus, in percent. */
type PercentRow = { iPercent: number };

declare module './Tables' {
  interface Tables {
    /** The initial value of each buff; 0 is off. */
    'buff/buff': { readonly [id in BUFF | 'star_buff']?: { iInit: number } };
    /** The coin bonus on the board, by minimum star count. */
    'buff/star_buff': Rows<PercentRow>;
    /** More coins for a crown, by the level of the monthly card. */
    'buff/vip_crown_gold': Rows<PercentRow>;
  }
}

/** Returns the board's coin bonuses, keyed by minimum star count. */
export function getStarBuffConfig(): Rows<PercentRow> {
  return getGeneralConfig('buff/star_buff') ?? {};
}
