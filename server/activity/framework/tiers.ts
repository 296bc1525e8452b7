import type { Actor } from '#server/Feature';
import { pointsOf } from '#server/neighbours/rivals';
import type { RewardTrack } from '#server/player/rewardTrack';
import { type LittleActivity, roundOf } from './LittleActivity';

declare module '#server/State' {
  interface PlayerState {
    /** The score rewards that the player has claimed in a round, by its season. */
    activity_tiers: Record<string, { round: number; claimed: number[] }>;
  }
}

/** The rewards for the player's score in the current round, for `trackStates` and `claimStep`. */
export function scoreTrack({ server, player }: Actor, activity: LittleActivity): RewardTrack {
  const round = roundOf(server, activity);
  if (player.activity_tiers[activity.season]?.round !== round.number)
    player.activity_tiers[activity.season] = { round: round.number, claimed: [] };
  const { claimed } = player.activity_tiers[activity.season]!;
  return { steps: activity.tiers?.(server) ?? [], count: pointsOf(player, round), claimed };
}
