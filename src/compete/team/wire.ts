import type { DogKey } from '#dogs/model/wire';

/** The most dogs in a team. */
export const TEAM_SIZE = 5;

/** The dogs of a team, in the order in which they were added. */
export type Team = DogKey[];

/** An adult dog as the team pages show it. */
export interface TeamDog extends DogKey {
  /** Its worth in coins. */
  price: number;
  /** The type of its label trait. */
  tag: number;
  evaluate: number;
  level: number;
  clothes_id?: number;
}

/** An opponent's dog. Its HP include the bonuses of its team. */
export interface DefenseDog extends TeamDog {
  max_hp: number;
}

/** A player's teams with all dogs that they can choose from. */
export interface TeamInfo {
  /** One team in the arena, three in the peak championship. */
  team_list: Team[];
  pet_info_list: TeamDog[];
  /** Which rows of the bonus tables apply. */
  version: number;
}
