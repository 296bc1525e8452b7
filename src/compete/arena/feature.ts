import { notify } from '#core/GameFacade';
import type { Feature } from '#scene/Feature';
import { ArenaCommand } from './ArenaCommand';
import { ARENA_BADGES } from './badges';

/** The ladder on which players fight for places with their dogs. */
export const arena: Feature = {
  commands: [ArenaCommand],
  entries: { dog_arena: { open: () => notify('SHOW_ARENA_ENTRY'), badge: ARENA_BADGES } },
};
