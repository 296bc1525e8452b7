/*
 * Lists the command through which the offline earnings are opened.
 */
import type { Feature } from '#scene/Feature';
import { OfflineRewardCommand } from './OfflineRewardCommand';

export const offline: Feature = {
  commands: [OfflineRewardCommand],
};
