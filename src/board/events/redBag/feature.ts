/*
 * Registers the red bag's command so that its notifications are handled.
 */
import type { Feature } from '#scene/Feature';
import { SuperRedbagCommand } from './SuperRedbagCommand';

export const redBag: Feature = {
  commands: [SuperRedbagCommand],
};
