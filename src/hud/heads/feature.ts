/*
 * Offers the avatar frame commands to the scene as one feature.
 */
import type { Feature } from '#scene/Feature';
import { HeadCommand } from './HeadCommand';

export const heads: Feature = {
  commands: [HeadCommand],
};
