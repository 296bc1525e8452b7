import type { Feature } from '#scene/Feature';
import { FamilyMainCommand } from './FamilyMainCommand';

/** The family's own page. */
export const familyMain: Feature = { commands: [FamilyMainCommand] };
