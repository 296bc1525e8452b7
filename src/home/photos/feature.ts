/*
 * Registers the command that opens the photo frames.
 */
import type { Feature } from '#scene/Feature';
import { HomePhotoCommand } from './HomePhotoCommand';

export const photos: Feature = {
  commands: [HomePhotoCommand],
};
