import type { Feature } from '#server/Feature';
import { badges } from './badges';
import { guides } from './guides';

/** The server's side of the bars, guides and dialogues. */
export const hudFeatures: readonly Feature[] = [guides, badges];
