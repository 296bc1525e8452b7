import type { Feature } from '#server/Feature';
import { arena } from './arena';

/** The server's side of competitions. */
export const competeFeatures: readonly Feature[] = [arena];
