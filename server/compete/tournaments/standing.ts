/*
 * Decides which families compete in a season, who contributes to them and how they are placed. A
 * member's contribution is the base: the sum over a family's contributors is its score, and the
 * scores order the standing. Scores are worked out anew on each call from the state of the
 * players. Only the standing of a settled season is read from the world state instead.
 */
import { FamilyTournamentStatus as Status } from '#compete/tournaments/enums';
import { FAMILY_TOURNAMENT, type FamilyCompetitor } from '#compete/tournaments/wire';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { pointsOf, type Ranked, ranked, seasonScore } from '#server/neighbours/rivals';
import type { PlayerState } from '#server/State';
import { DAY, SECOND } from '#server/time/days';
import type { Season } from '#server/time/seasons';
import { type Family, familyOf, scoreOf } from '../../family/families';
import { competingFamilies, type FamilyContest, participants } from '../../family/participants';
import { seasonOf } from './turns';

declare module '#server/State' {
  interface WorldState {
    /** The final standing of the last family tournament. */
    family_tournament_final: { season: number; list: FamilyCompetitor[] };
  }
}

export type FamilySeason = Season<typeof FAMILY_TOURNAMENT>;

/** What an ordinary member contributes in a tournament. */
const PAR = 500;
/** Families that are founded on the last day wait for the next tournament. */
const ENTRY_TIME = 3 * DAY;

export const isRunning = ({ phase }: FamilySeason): boolean => phase === 'RUNNING';

/**
 * The founding time is converted to the unit of the season's start before the two are compared.
 * The limit is exclusive: a family founded exactly three days after the start does not take part,
 * while one founded before the season does.
 */
export function takesPart({ init_time }: Family, { start }: FamilySeason): boolean {
  return init_time * SECOND < start + ENTRY_TIME;
}

export function statusOf(actor: Actor): Status {
  const family = familyOf(actor);
  const season = seasonOf(actor.server, FAMILY_TOURNAMENT);
  if (!family) return Status.NO_FAMILY;
  // The same entry rule gives a different status during the season and outside it, so callers can
  // tell a family that waits from one that has missed the tournament.
  if (isRunning(season)) return takesPart(family, season) ? Status.TAKES_PART : Status.NOT_JOINED;
  return takesPart(family, season) ? Status.TOOK_PART : Status.MISSED;
}

export function contributionOf(server: GameServer, player: PlayerState, season: FamilySeason): number {
  return seasonScore(server, player, season, PAR);
}

/**
 * Binds the season into the two questions that the family code asks, so that it needs to know
 * nothing about tournaments: whether a family is old enough, and whether a player has points in
 * this season.
 */
const contestOf = (season: FamilySeason): FamilyContest => ({
  start: season.start,
  takesPart: (family) => takesPart(family, season),
  hasHelped: (player) => pointsOf(player, season) > 0,
});

export const competitorsIn = (server: GameServer, season: FamilySeason): Family[] =>
  competingFamilies(server, contestOf(season));

/** Those who compete for a family by what they have contributed, the best first. */
export function contributors(
  server: GameServer,
  family: Family,
  season: FamilySeason,
): Ranked<PlayerState>[] {
  return ranked(participants(server, family, contestOf(season)), (player) =>
    contributionOf(server, player, season),
  );
}

/**
 * A family without contributors scores 0. Each call ranks the contributors again, so loops over
 * families pay for that every time.
 */
export function familyScore(server: GameServer, family: Family, season: FamilySeason): number {
  return contributors(server, family, season).reduce((sum, { score }) => sum + score, 0);
}

/** The families in order, each with what its place brings. After the end this is the final standing. */
export function standing(server: GameServer, season: FamilySeason): FamilyCompetitor[] {
  const { family_tournament_final: final } = server.state.world;
  // Both conditions are needed. While the season runs, or until its result is stored, the numbers
  // or the phase do not fit and the list is computed below. Settling relies on this to get a fresh
  // list.
  if (!isRunning(season) && final.season === season.number) return final.list;
  return ranked(competitorsIn(server, season), (family) => familyScore(server, family, season)).map(
    ({ one, place, score }) => {
      // Takes the first row whose last place is not before this one, so the rows have to be sorted
      // by place. If they ended at places 1, 3 and 10, place 2 would get the second row and place
      // 11 none.
      const row = server.table('tournament/family_reward').find(({ iPlace }) => place <= iPlace[1]);
      // A loss is limited to what the family has: with 30 prosperity and a row of -50 the change
      // is -30, which leaves 0. Without a row, both the change and the reward id are 0.
      return {
        rank_data: { rank: place - 1 },
        meta_data: {
          id: one.id,
          name: one.name,
          score: scoreOf(server, one),
          prosperity: one.prosperity,
          tournament_score: score,
          is_owner_family: false,
        },
        prosperity_change: Math.max(-one.prosperity, row?.iProsperity ?? 0),
        reward_id: row?.iReward ?? 0,
      };
    },
  );
}
