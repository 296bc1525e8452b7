import type { Feature } from '#server/Feature';
import { building } from './building';
import { diary } from './diary';
import { petEvents } from './events';
import { furnitureShare } from './furnitureShare';
import { growthPack } from './growthPack';
import { mansion } from './mansion';
import { petFeatures } from './pets';
import { furnitureScore } from './score';

/** The server's side of the home. */
export const homeFeatures: readonly Feature[] = [
  building,
  mansion,
  furnitureScore,
  furnitureShare,
  growthPack,
  diary,
  ...petFeatures,
  petEvents,
];
