import type { Feature } from '#scene/Feature';
import { battle } from './battle/feature';

export const competeFeatures: readonly Feature[] = [battle];
