/*
 * Bundles DogCardCommand into a feature that the scene can register.
 */
import type { Feature } from '#scene/Feature';
import { DogCardCommand } from './DogCardCommand';

export const cards: Feature = {
  commands: [DogCardCommand],
};
