/*
 * Registers the hub's command and its chat button together.
 */
import type { Feature } from '#scene/Feature';
import { chatEntry, HubCommand } from './HubCommand';

export const hub: Feature = {
  commands: [HubCommand],
  entries: { chat: chatEntry },
};
