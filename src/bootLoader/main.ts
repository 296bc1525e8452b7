/*
 * Boots with the global object, where the shell finds its callback.
 */
import { BootLoader } from './BootLoader';
import type { BootGlobals } from './BootRuntime';

new BootLoader(globalThis as unknown as BootGlobals).start().catch(console.error);
