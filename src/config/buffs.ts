import type { BUFF } from './BUFF';
import { getGeneralConfig } from './getGeneralConfig';
import type { Rows } from './Tables';

/** By how many percent more a buff gives. */
type PercentRow = { iPercent: number };

declare module './Tables' {
  interface Tables {
    /** What each buff starts with; 0 is off. */
    'buff/buff': { readonly [id in BUFF | 'star_buff']?: { iInit: number } };
    /** More coins on the board, from so many stars on. */
    'buff/star_buff': Rows<PercentRow>;
    /** More coins for a crown, by the level of the monthly card. */
    'buff/vip_crown_gold': Rows<PercentRow>;
  }
}

/** By how much the board's coins grow, by the stars from which on they do. */
export function getStarBuffConfig(): Rows<PercentRow> {
  return getGeneralConfig('buff/star_buff') ?? {};
}
