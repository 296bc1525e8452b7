import type { Feature } from '#server/Feature';

/** The server's side of activities. */
export const activityFeatures: readonly Feature[] = [];
