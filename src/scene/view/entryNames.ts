import type { CustomViewType, ViewType } from './viewTypes';

/** How many entries fit on each side of a bar. */
export const SLOTS_PER_SIDE = 8;

/** Entries that the server sends no view flag for: their feature's own rule decides. */
export const UNFLAGGED_ENTRIES = [
  'chat',
  'shop',
  'new_gift',
  'holiday_gift',
  'dog_gift',
  'return_gift',
  'monthly_gift',
  'growth_diary',
  'mansion_invitation',
  'mansion_task',
  'pet_event',
  'dog_shop',
  'breed_help',
  'bot',
  'family_task',
] as const;

/** The name of an entry button. Most entries are named after the view flag that opens them. */
export type EntryName =
  | ViewType
  | CustomViewType
  | 'gold_tournament'
  | 'open_server'
  | 'pet_rank'
  | (typeof UNFLAGGED_ENTRIES)[number];
