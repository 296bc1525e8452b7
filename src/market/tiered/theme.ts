/*
 * Finds the configured market theme whose period covers the present second.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { nowInSeconds } from '../marketState';
import type { MarketTheme } from './wire';

export function currentTheme(): MarketTheme | undefined {
  const now = nowInSeconds();
  // Where periods overlap, the later row wins. An iEndTime of 100 still matches at 100.9.
  return getGeneralConfig('market/theme')?.findLast(
    ({ iStartTime, iEndTime }) => iStartTime <= now && now < iEndTime + 1,
  );
}
