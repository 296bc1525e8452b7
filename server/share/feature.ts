import type { Feature } from '#server/Feature';

/** The server's side of sharing and invitations. */
export const shareFeatures: readonly Feature[] = [];
