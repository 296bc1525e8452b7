import type { Feature } from '#core/Feature';

export const shareFeature: Feature = {};
