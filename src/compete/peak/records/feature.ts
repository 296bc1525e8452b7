import type { Feature } from '#scene/Feature';
import { PeakRecordsCommand } from './PeakRecordsCommand';

/** The matches and teams of the peak championship. */
export const peakRecords: Feature = { commands: [PeakRecordsCommand] };
