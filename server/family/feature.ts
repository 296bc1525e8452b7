import type { Feature } from '#server/Feature';

/** The server's side of families. */
export const familyFeatures: readonly Feature[] = [];
