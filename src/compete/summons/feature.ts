import { notify } from '#core/GameFacade';
import type { Feature } from '#scene/Feature';
import { goldTournamentMgr } from '../goldTournament/GoldTournamentMgr';
import { BoneBadgeCommand } from './BoneBadgeCommand';
import { SummonCommand } from './SummonCommand';

/** Bones from the gold tournament summon dogs, and let the player's own evolve. */
export const summons: Feature = {
  commands: [SummonCommand, BoneBadgeCommand],
  entries: {
    summon_dog: {
      open: () => notify('SHOW_SUMMON_DOG'),
      badge: () => goldTournamentMgr().getRedPointVisible('SUMMON'),
      refreshOn: ['UPDATE_GOLDTOURNAMENT_REDPOINT'],
    },
  },
};
