/*
 * Registers the command that tells the home dog's story.
 */
import type { Feature } from '#scene/Feature';
import { PetStoryCommand } from './PetStoryCommand';

export const story: Feature = {
  commands: [PetStoryCommand],
};
