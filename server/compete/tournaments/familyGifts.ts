import { FAMILY_TOURNAMENT } from '#compete/tournaments/wire';
import type { Actor } from '#server/Feature';
import { pointsOf } from '#server/neighbours/rivals';
import { familyOf } from '../../family/families';
import type { Gifts } from './gifts';
import { familyScore, takesPart } from './standing';
import { seasonOf } from './turns';

/** The gifts for the score of the player's family, or of the one that they have competed for. */
export function familyGifts(
  actor: Actor,
  season = seasonOf(actor.server, FAMILY_TOURNAMENT),
  family = familyOf(actor),
): Gifts {
  const { server } = actor;
  const steps = server
    .table('tournament/family_target')
    .map(({ iScore, iReward }) => ({ needed: iScore, reward: iReward }));
  const score = family && takesPart(family, season) ? familyScore(server, family, season) : 0;
  // Nobody joins a family just for the gifts that the others have earned.
  const hasHelped = pointsOf(actor.player, season) > 0;
  return { season, steps, score, earned: hasHelped ? score : 0 };
}
