import type { Feature } from '#scene/Feature';
import { littleActivitiesEntry } from './list/entry';
import { littleActivityCommand } from './littleActivityCommand';

/** The list of little activities, and the pages that they share. */
export const activityFramework: Feature = {
  commands: [littleActivityCommand],
  entries: { little_activities: littleActivitiesEntry },
};
