/*
 * Bundles the diary's single command as a feature.
 */
import type { Feature } from '#scene/Feature';
import { HomeDiaryCommand } from './HomeDiaryCommand';

export const diary: Feature = {
  commands: [HomeDiaryCommand],
};
