import type { Feature } from '#scene/Feature';
import { donut } from './donut/feature';

export const activityFeatures: readonly Feature[] = [donut];
