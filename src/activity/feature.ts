/*
 * Gathers the features of the activities, and the framework that they share, into one list for the
 * code that registers features. Being imported here isn't enough: a feature has to stand in the
 * array as well, or its commands, pushes and hooks aren't passed on.
 */
import type { Feature } from '#scene/Feature';
import { adoption } from './adoption/feature';
import { bonus } from './bonus/feature';
import { cat } from './cat/feature';
import { catAdventureFeature } from './catAdventure/feature';
import { dogAdventureFeature } from './dogAdventure/feature';
import { donuts } from './donuts/feature';
import { familyPhotoFeature } from './familyPhoto/feature';
import { fateLink } from './fateLink/feature';
import { activityFramework } from './framework/feature';
import { giftCode } from './giftCode/feature';
import { marblesFeature } from './marbles/feature';
import { opening } from './opening/feature';
import { party } from './party/feature';
import { returning } from './returning/feature';
import { sevenDays } from './sevenDays/feature';
import { walkingPuzzle } from './walkingPuzzle/feature';

export const activityFeatures: readonly Feature[] = [
  activityFramework,
  adoption,
  bonus,
  cat,
  catAdventureFeature,
  dogAdventureFeature,
  donuts,
  familyPhotoFeature,
  fateLink,
  giftCode,
  opening,
  marblesFeature,
  returning,
  sevenDays,
  party,
  walkingPuzzle,
];
