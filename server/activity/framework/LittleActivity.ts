import type { Little_Activity_Id } from '#activity/framework/wire';
import type { TextId } from '#config/TextId';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { starsReached } from '#server/gates/index';
import { type Ranked, ranked, seasonScore } from '#server/neighbours/rivals';
import type { RewardTrack } from '#server/player/rewardTrack';
import type { PlayerState } from '#server/State';
import { type Season, type SeasonName, seasonAt, seasonNow } from '#server/time/seasons';

/** What an activity tells the frame about itself. */
export interface LittleActivity {
  /** Its rounds in the calendar. It earns points with `addPoints(server, player, season, points)`. */
  readonly season: SeasonName;
  /** What an ordinary player scores in a round. */
  readonly par: number;
  /** Its name, as the title of mails. */
  readonly title: TextId;
  /** Rewards for reaching a score in a round. The activity pays them with `claimStep` and `scoreTrack`. */
  readonly tiers?: (server: GameServer) => RewardTrack['steps'];
  /** Whether it has a badge in the list. By default it has one until the player has entered it in the current round. */
  readonly badge?: (actor: Actor) => boolean;
}

declare module '#server/Feature' {
  interface Feature {
    readonly littleActivities?: { readonly [I in Little_Activity_Id]?: LittleActivity };
  }
}

export interface OpenActivity extends LittleActivity {
  readonly id: Little_Activity_Id;
}

export function allActivities({ features }: GameServer): OpenActivity[] {
  return features.flatMap(({ littleActivities }) =>
    Object.entries(littleActivities ?? {}).map(([id, rules]) => ({
      ...rules,
      id: id as Little_Activity_Id,
    })),
  );
}

/** The activities for which a player has enough stars. */
export function openActivities({ server, player }: Actor): OpenActivity[] {
  const infos = server.table('activity/activity_info');
  return allActivities(server).filter(
    ({ id }) => starsReached(player) >= (infos[id]?.iMinStar ?? Number.POSITIVE_INFINITY),
  );
}

export const roundOf = (server: GameServer, { season }: LittleActivity): Season =>
  seasonAt(season, seasonNow(server));

/** Everybody's place in the current round. */
export function rankingOf(server: GameServer, activity: LittleActivity): Ranked<PlayerState>[] {
  const round = roundOf(server, activity);
  return ranked(server.state.allPlayers(), (player) => seasonScore(server, player, round, activity.par));
}

/** The reward id of a place, or 0. A player without points wins nothing. */
export function rewardFor(
  server: GameServer,
  id: Little_Activity_Id,
  { place, score }: Ranked<unknown>,
): number {
  const rewards = server.table('activity/rank_reward')[id] ?? [];
  return (score > 0 && rewards.find(({ iLastPlace }) => place <= iLastPlace)?.iRewardID) || 0;
}
