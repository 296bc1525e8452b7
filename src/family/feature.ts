import type { Feature } from '#scene/Feature';

export const familyFeatures: readonly Feature[] = [];
