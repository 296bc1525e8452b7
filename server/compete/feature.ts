import type { Feature } from '#server/Feature';

/** The server's side of competitions. */
export const competeFeatures: readonly Feature[] = [];
