/*
 * Gathers the HUD's features into one readonly list; each brings its own entries, commands or
 * hooks, so a new one takes effect by joining it.
 */
import type { Feature } from '#scene/Feature';
import { badges } from './badges/feature';
import { dress } from './dress/feature';
import { commonEntries } from './entries/feature';
import { gifts } from './gifts/feature';
import { guide } from './guide/feature';
import { heads } from './heads/feature';
import { offline } from './offline/feature';
import { strength } from './strength/feature';

export const hudFeatures: readonly Feature[] = [
  heads,
  dress,
  badges,
  strength,
  offline,
  commonEntries,
  gifts,
  guide,
];
