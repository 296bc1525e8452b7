import type { Feature } from '#server/Feature';
import { badges } from './badges';
import { holidayPacks } from './holidayPacks';

/** The server's side of the bars, guides and dialogues. */
export const hudFeatures: readonly Feature[] = [badges, holidayPacks];
