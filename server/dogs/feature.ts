import type { Feature } from '#server/Feature';

/** The server's side of the yard and its dogs. */
export const dogsFeatures: readonly Feature[] = [];
