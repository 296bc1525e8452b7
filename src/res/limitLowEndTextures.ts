import { device, resourceManager } from '#engine';

const LOW_END_TEXTURE_BYTES = 80 * 1024 * 1024;

/** Lowers the texture budget of a low-end device. Scenes with many images call this when they start. */
export function limitLowEndTextures(): void {
  if (device.isPerformanceLevelLow) resourceManager.autoReleaseMaxSize = LOW_END_TEXTURE_BYTES;
}
