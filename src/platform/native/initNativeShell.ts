import { device, useHost } from '#engine';
import { nativeRuntime } from './runtime';

/** Adapts the client to a native shell; does nothing outside the apps. Start-up calls it first. */
export function initNativeShell(): void {
  const runtime = nativeRuntime();
  if (!runtime) return;
  const [ios, android] = [runtime.system === 'ios', runtime.system === 'android'];
  Object.assign(device, { native: true, pc: false, mobile: true, ios, android });
  if (runtime.prefetch) useHost({ prefetch: runtime.prefetch });
  if (runtime.evict) useHost({ dropFile: (url) => runtime.evict!(url) });
  if (runtime.onVisibility) useHost({ onVisibility: runtime.onVisibility });
}
