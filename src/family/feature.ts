import type { Feature } from '#scene/Feature';
import { familyModel } from './model/feature';

export const familyFeatures: readonly Feature[] = [familyModel];
