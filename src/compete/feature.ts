import type { Feature } from '#scene/Feature';
import { battle } from './battle/feature';
import { worldRanks } from './ranks/feature';

export const competeFeatures: readonly Feature[] = [battle, worldRanks];
