import { device } from '#engine';
import { AndroidJavaBridge } from './AndroidJavaBridge';
import { IOSJavaBridge } from './IOSJavaBridge';
import type { PlatformBridge } from './PlatformBridge';

/** The bridge to the shell of this device; none outside the apps. */
export function createBridge(): PlatformBridge | null {
  if (!device.native) return null;
  if (device.ios) return new IOSJavaBridge();
  return device.android ? new AndroidJavaBridge() : null;
}
