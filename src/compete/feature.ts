import type { Feature } from '#scene/Feature';

export const competeFeatures: readonly Feature[] = [];
