/*
 * Declares the mating feature, whose one command is `MatingCommand`.
 */
import type { Feature } from '#scene/Feature';
import { MatingCommand } from './MatingCommand';

export const mating: Feature = {
  commands: [MatingCommand],
};
