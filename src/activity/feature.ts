import type { Feature } from '#scene/Feature';
import { donut } from './donut/feature';
import { activityFramework } from './framework/feature';

export const activityFeatures: readonly Feature[] = [activityFramework, donut];
