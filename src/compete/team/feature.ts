import type { Feature } from '#scene/Feature';
import { TeamCommand } from './TeamCommand';

/** The pages on which players put teams of dogs together. */
export const team: Feature = { commands: [TeamCommand] };
