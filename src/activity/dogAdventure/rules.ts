import { BoxType } from './enums';
import type { TreasureBox } from './wire';

declare module '#config/Tables' {
  interface Tables {
    'dog_adventure/args': AdventureArgs;
    'dog_adventure/turntable': readonly PoolRow[];
    'dog_adventure/title': readonly { cLevelRange: readonly [number, number]; iTitle: number }[];
  }
}

export interface AdventureArgs {
  DOG_ADVENTURE_DOGFOOD_COST: number;
  /** The searches until the boss appears. */
  DOG_ADVENTURE_CHALLENGE_THRESHOLD: number;
  /** The searches of an automatic run. */
  DOG_ADVENTURE_AUTO_TIME: number;
  /** In diamonds. */
  DOG_ADVENTURE_BUFF_TICKET_COST: number;
  /** In hours. */
  DOG_ADVENTURE_ORDINARY_GIFT_OPEN_TIME: number;
  DOG_ADVENTURE_ADVANCED_GIFT_OPEN_TIME: number;
  /** Diamonds for ten minutes. */
  DOG_ADVENTURE_GIFT_OPEN_COST: number;
  /** The rewards in a silver and a gold box. */
  DOG_ADVENTURE_GIFT_REWARDS: readonly [number, number];
}

/** The ring of a stage. The last row is also that of all later stages. */
export interface PoolRow extends Record<`iContent${number}` | `iPro${number}`, number> {
  iLevel: number;
}

export const PLACES = 16;
/** How many boxes a player can keep. */
export const BOXES = 3;
export const MOST_TICKETS = 20;

/** What lies at a place: a box type below 0, or dog food in tenths of the price of a search. */
export interface PoolEntry {
  contentID: number;
  prob: number;
}

export function poolOf(rows: readonly PoolRow[], stage: number): PoolEntry[] {
  const row = rows.find(({ iLevel }) => iLevel === stage) ?? rows.at(-1);
  if (!row) return [];
  return Array.from({ length: PLACES }, (_, i) => ({
    contentID: row[`iContent${i + 1}`]!,
    prob: row[`iPro${i + 1}`]!,
  }));
}

/** How long a box takes to open, in minutes. */
export function openingMinutes(args: AdventureArgs, type: BoxType): number {
  const { DOG_ADVENTURE_ORDINARY_GIFT_OPEN_TIME: silver, DOG_ADVENTURE_ADVANCED_GIFT_OPEN_TIME: gold } = args;
  return 60 * (type === BoxType.GOLD ? gold : silver);
}

/** The diamonds for opening a box at once. `now` is in server seconds. */
export function openingPrice(args: AdventureArgs, box: TreasureBox, now: number): number {
  const minutes =
    box.expire_timestamp === 0
      ? openingMinutes(args, box.box_type)
      : Math.floor(Math.max(0, box.expire_timestamp - now) / 60);
  return Math.ceil(minutes / 10) * args.DOG_ADVENTURE_GIFT_OPEN_COST;
}

export const isOpening = ({ expire_timestamp }: TreasureBox, now: number): boolean => expire_timestamp > now;
export const isReady = ({ expire_timestamp }: TreasureBox, now: number): boolean =>
  expire_timestamp > 0 && expire_timestamp <= now;
