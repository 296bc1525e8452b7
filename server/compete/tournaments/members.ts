/*
 * Ranks the contributors of the competing families in one list and turns a place there into a
 * reward tier and a row for display. Tiers are shares of the list's length, so the count passed in
 * has to be that of the list the entry came from.
 */
import type { FamilyUserRank } from '#compete/tournaments/wire';
import type { GameServer } from '#server/GameServer';
import { type Ranked, ranked } from '#server/neighbours/rivals';
import type { PlayerState } from '#server/State';
import { cardOf, profileOf } from '#server/social/players/profiles';
import { competitorsIn, contributionOf, contributors, type FamilySeason } from './standing';

/** Everybody who competes for a family. */
export function membersByContribution(server: GameServer, season: FamilySeason): Ranked<PlayerState>[] {
  const all = competitorsIn(server, season).flatMap((family) => contributors(server, family, season));
  return ranked(
    all.map(({ one }) => one),
    (player) => contributionOf(server, player, season),
  );
}

/** The tier of the reward table that a place belongs to, or 0. */
export function rewardLevel(server: GameServer, { place, score }: Ranked<unknown>, count: number): number {
  // The keys are the levels, and find takes the first tier that reaches the place. With 40
  // entries, a tier of 10 percent reaches place 4. With 5 entries it would reach only 0.5, so the
  // lower bound of 1 keeps the first place in it.
  const tiers = Object.entries(server.table('family/rank_user_reward'));
  const tier = tiers.find(([, { iPercent }]) => place <= Math.max(1, (count * iPercent) / 100));
  // A score of 0 gets no tier, however good the place is in a short list.
  return score > 0 && tier ? Number(tier[0]) : 0;
}

/** A place as the ranking of all members shows it. */
export function userRank(server: GameServer, entry: Ranked<PlayerState>, count: number): FamilyUserRank {
  const { one: player, place, score } = entry;
  const { star, ...card } = cardOf({ server, player });
  const { family_name = '', family_score = 0 } = profileOf({ server, player });
  // The rank counts from 0, and the percentage is the share of entries behind this one: place 1 of
  // 40 gives 39 / 40 = 0.975.
  return {
    ...card,
    family_name,
    family_score,
    rank: place - 1,
    reward_level: rewardLevel(server, entry, count),
    percentage: place > 0 ? (count - place) / count : 0,
    contribution: score,
  };
}
