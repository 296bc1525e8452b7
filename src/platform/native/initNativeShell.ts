import { device, useHost } from '#engine';
import { nativeRuntime } from './runtime';

/** Fits the client to the shell of an app; elsewhere it changes nothing. Start-up calls it before all else. */
export function initNativeShell(): void {
  const runtime = nativeRuntime();
  if (!runtime) return;
  const [ios, android] = [runtime.system === 'ios', runtime.system === 'android'];
  Object.assign(device, { native: true, pc: false, mobile: true, ios, android });
  if (runtime.prefetch) useHost({ prefetch: runtime.prefetch });
}
