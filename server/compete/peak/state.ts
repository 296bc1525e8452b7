import type { Team, TeamDog } from '#compete/team/wire';

declare module '#server/State' {
  interface PlayerState {
    peak: {
      /** The season whose groups the player was last in, by number. */
      season: number;
      /** The teams for the next match. Empty until the player sets them. */
      teams: Team[];
      /** The player's matches in that group stage. Neighbours need none. */
      group_matches: Match[];
      /** When the player last looked at the championship, in milliseconds. */
      seen: number;
    };
  }

  interface WorldState {
    peak: Championship;
    /** The teams that each player brought to their last match. */
    peak_teams: Record<string, TeamDog[][]>;
    /** The matches of the current bracket, by the place that each was about. */
    peak_matches: Record<number, Match>;
  }
}

/** The championship's current season, or the last one until new groups are dealt. Players are named by their id. */
export interface Championship {
  season: number;
  /** Each with its best player first. */
  groups: GroupPlace[][];
  /** The player on each place; '' if it is undecided or nobody was left for it. */
  bracket: string[];
  /** The best eight of the last season that has ended. */
  glory: string[];
}

export interface GroupPlace {
  id: string;
  score: number;
  isPromoted: boolean;
}

/** A match is stored as its teams and its seed, which always give the same battles. */
export interface Match {
  players: [string, string];
  teams: [TeamDog[][], TeamDog[][]];
  seed: number;
  winner: string;
}
