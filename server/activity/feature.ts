import type { Feature } from '#server/Feature';
import { adoption } from './adoption';
import { catAdventure } from './catAdventure';
import { dogAdventure } from './dogAdventure';
import { familyPhoto } from './familyPhoto';
import { activityFramework } from './framework';
import { marbles } from './marbles';
import { opening } from './opening';
import { sevenDays } from './sevenDays';

/** The server's side of activities. */
export const activityFeatures: readonly Feature[] = [
  activityFramework,
  adoption,
  catAdventure,
  dogAdventure,
  familyPhoto,
  opening,
  marbles,
  sevenDays,
];
