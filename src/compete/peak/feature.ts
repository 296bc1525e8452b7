import type { Feature } from '#scene/Feature';
import { PeakArenaCommand } from './PeakArenaCommand';

/** The weekly championship, from its groups to the final. */
export const peak: Feature = {
  commands: [PeakArenaCommand],
};
