import type { Feature } from '#scene/Feature';
import { BetsCommand } from './BetsCommand';

/** Bets on the matches of the peak championship. */
export const bets: Feature = { commands: [BetsCommand] };
