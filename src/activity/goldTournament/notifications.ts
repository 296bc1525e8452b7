declare module '#core/Notifications' {
  interface Notifications {
    /** Checks whether last season's reward is unclaimed. */
    QUERY_LAST_TOURNAMENT_REWARD: void;
    /** Requests the player's standing, which follows their main level. */
    QUERY_TOURNAMENT_INFO: void;
    /** The player's standing has changed. */
    UPDATE_GOLD_TOURNAMENT: GoldTournamentStanding;
    /** The player has reached the tournament's first level. Switches its reward badge on. */
    GOLD_TOURNAMENT_REACHED: void;
  }
}

declare module '#config/Tables' {
  interface Tables {
    /** By reward level, from "1". `iProportion` is the share of players who reach it, in millionths. */
    'crown/tournament_reward': Readonly<Record<string, { iProportion: number } | undefined>>;
  }
}

/** The player's place in the gold tournament. */
export interface GoldTournamentStanding {
  /** The share of players ahead of this one, from 0 to 1. */
  user_top_percentage: number;
  /** In seconds. */
  cur_round_remain: number;
  cur_reward_level: number;
}
