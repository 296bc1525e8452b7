import type { FamilyBattleResult } from '#family/battle/wire';

declare module '#server/State' {
  interface WorldState {
    /** The last battle of each family, by the family's id. */
    family_battles: Record<number, FamilyBattle>;
  }
  interface PlayerState {
    family_pk: Fighter;
  }
}

/** A family's attack on its rival. */
export interface FamilyBattle {
  /** The name and number of its season. */
  season: string;
  /** The rival's id. In a peak battle, the one that is being attacked. */
  rival: string;
  /** How hard the first rival was when it was chosen, whoever joins or leaves later. */
  difficulty?: number;
  /** When the attack on this rival began, in milliseconds. */
  since: number;
  /** The rival's house as it was then, the top floor first. Empty until the fighting begins. */
  floors: Floor[];
  /** The house beaten before, in a peak battle. Whoever has just fought there still asks how it went. */
  lastFloors?: Floor[];
  /** The rivals beaten before, in a peak battle. */
  beaten: string[];
}

/** A member of a family under attack. */
export interface Floor {
  player_id: string;
  packs: Pack[];
}

/** A member's dogs of one kind. */
export interface Pack {
  type: string;
  total_price: number;
  dogs: Defender[];
  /** Who beat the last of them. */
  killer: string;
}

export interface Defender {
  evaluate: number;
  tag: number;
  lv: number;
  clothes_id: number;
  fight_point: number;
  hp: number;
}

/** What a player does in a battle. */
export interface Fighter {
  season: string;
  contribution: number;
  wins: number;
  losses: number;
  /** How many packs the player has beaten to the last dog. */
  packs: number;
  /** The targets that a ticket was spent on, and what they have paid. */
  targets: { key: string; coin: number }[];
  /** The claimed steps of the family's progress. */
  claimed: number[];
  /** The player's tired dogs, until they have recovered. */
  tired: { type: string; index: number; hp: number; until: number }[];
  /** The day of the last free tickets, and of the last announcement. */
  ticket_day: number;
  notice_day: number;
  /** How the last battles ended: none, or one of each mode. */
  results: FamilyBattleResult[];
}

export const newFighter = (): Fighter => ({
  season: '',
  contribution: 0,
  wins: 0,
  losses: 0,
  packs: 0,
  targets: [],
  claimed: [],
  tired: [],
  ticket_day: 0,
  notice_day: 0,
  results: [],
});
