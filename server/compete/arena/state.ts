import type { BattleSide, FightPlayer } from '#compete/battle/wire';
import type { Team } from '#compete/team/wire';

declare module '#server/State' {
  interface PlayerState {
    arena: ArenaState;
    /** The newest first. A field of its own, because a request saves each field that it changes as a whole. */
    arena_fights: StoredFight[];
  }

  interface WorldState {
    /** The best of the last season, who enter the next peak championship as seeds. */
    arena_seeds: string[];
  }
}

/** All times are in milliseconds. */
export interface ArenaState {
  /** The team that others fight against. Empty until the player sets one. */
  defense: Team;
  /** The team of the last challenge. */
  attack: Team;
  /** The worth of the place that the player won or lost last, and on which day that was. */
  held: number;
  held_day: number;
  /** The dog food earned up to `food_time`, which is 0 until the player takes part. */
  food: number;
  food_time: number;
  /** The challenges made for free and the tickets bought on `day`. */
  day: number;
  free_used: number;
  bought: number;
  /** The opponents that the player can choose from. */
  drawn: string[];
  /** The challenge that has been announced. It can be made once. */
  round: { id: number; player_id: string };
  last_fight_id: number;
  /** When the player last looked at their fights. */
  fights_seen: number;
  /** The day on which the player last looked at the seeds. */
  seeds_seen: number;
}

/** A battle is stored as its line-ups and its seed, which always give the same one. */
export interface StoredFight {
  id: number;
  time: number;
  attacker: FightPlayer;
  defender: FightPlayer;
  attack: BattleSide;
  defense: BattleSide;
  seed: number;
  /** The challenger's places, from 0, and the defender's before the fight. */
  prev_rank: number;
  post_rank: number;
  defender_rank: number;
}

export const newArena = (): ArenaState => ({
  defense: [],
  attack: [],
  held: 0,
  held_day: 0,
  food: 0,
  food_time: 0,
  day: 0,
  free_used: 0,
  bought: 0,
  drawn: [],
  round: { id: 0, player_id: '' },
  last_fight_id: 0,
  fights_seen: 0,
  seeds_seen: 0,
});
