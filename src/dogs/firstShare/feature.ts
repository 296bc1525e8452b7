/*
 * Adds the first-share command to the features of the dogs.
 */
import type { Feature } from '#scene/Feature';
import { FirstShareCommand } from './FirstShareCommand';

export const firstShare: Feature = {
  commands: [FirstShareCommand],
};
