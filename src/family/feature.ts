import type { Feature } from '#scene/Feature';
import { familyMain } from './main/feature';
import { familyModel } from './model/feature';

export const familyFeatures: readonly Feature[] = [familyModel, familyMain];
