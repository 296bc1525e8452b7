/*
 * Registers the strength command and the `video` entry as one feature.
 */
import type { Feature } from '#scene/Feature';
import { StrengthCommand } from './StrengthCommand';
import { videoEntry } from './videoEntry';

export const strength: Feature = {
  commands: [StrengthCommand],
  entries: { video: videoEntry },
};
