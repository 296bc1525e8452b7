import type { Feature } from '#scene/Feature';

export const shareFeature: Feature = {};
