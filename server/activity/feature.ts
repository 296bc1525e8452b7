import type { Feature } from '#server/Feature';
import { adoption } from './adoption';
import { bonus } from './bonus';
import { cat } from './cat';
import { catAdventure } from './catAdventure';
import { dogAdventure } from './dogAdventure';
import { donuts } from './donuts';
import { familyPhoto } from './familyPhoto';
import { fateLink } from './fateLink';
import { activityFramework } from './framework';
import { giftCode } from './giftCode';
import { marbles } from './marbles';
import { opening } from './opening';
import { party } from './party';
import { returning } from './returning';
import { sevenDays } from './sevenDays';
import { walkingPuzzle } from './walkingPuzzle';

/** The server's side of activities. */
export const activityFeatures: readonly Feature[] = [
  activityFramework,
  adoption,
  ...bonus,
  cat,
  catAdventure,
  dogAdventure,
  donuts,
  familyPhoto,
  fateLink,
  giftCode,
  opening,
  marbles,
  ...returning,
  sevenDays,
  party,
  walkingPuzzle,
];
