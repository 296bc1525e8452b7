import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Range } from '#config/ranks';
import { rowFor } from './rules';

/** The tickets counted over a day from `first` to `last`, and the price of each in diamonds. */
export type TicketTier = readonly [first: number, last: number, price: number];

export interface ArenaArgs {
  ARENA_TICKET_PRICE: readonly TicketTier[];
  /** How many tickets can be bought a day: a multiple of three, which the tiers reach. */
  ARENA_TICKET_DAY_NUM: number;
  ARENA_FREE_CHALLENGES: number;
  /** How much dog food a place can earn before it is claimed, and from how much on the badge shows. */
  ARENA_REWARD_LIMIT: number;
  ARENA_REWARD_REDDOT: number;
  /** The dog food for a challenge. */
  ARENA_WIN_FOOD: number;
  ARENA_LOSE_FOOD: number;
  /** The points for a match in the championship's group stage. */
  GROUP_WIN_SCORE: number;
  GROUP_LOSE_SCORE: number;
}

/** A division of the ladder. Its places count from 1. */
export interface ArenaDivisionRow {
  iRank: Range;
  cDivisionIcon: string;
  /** 1 if the name contains the place. */
  iDivisionIndex: number;
  iDivisionName: number;
  cDivisionColor: string;
  cDivisionBorder: string;
}

declare module '#config/Tables' {
  interface Tables {
    'pet_arena/args': ArenaArgs;
    'pet_arena/division': readonly ArenaDivisionRow[];
    /** The dog food that a place earns in an hour. */
    'pet_arena/day_reward': readonly { iRank: Range; iAmount1: number }[];
    /** What each midnight adds to a player's score, from a place on. */
    'pet_arena/score': readonly { iRank: number; iScoreSpeed: number }[];
  }
}

export function getArenaConfByRank(place: number): ArenaDivisionRow | undefined {
  return rowFor(getGeneralConfig('pet_arena/division') ?? [], place);
}

export function getArenaTicketDayNum(): number {
  return getGeneralConfig('pet_arena/args')?.ARENA_TICKET_DAY_NUM ?? 0;
}

export function getArenaScoreConf() {
  return getGeneralConfig('pet_arena/score') ?? [];
}
