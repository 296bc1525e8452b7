import type { Feature } from '#server/Feature';

/** The server's side of the bars, guides and dialogues. */
export const hudFeatures: readonly Feature[] = [];
