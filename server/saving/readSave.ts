/*
 * Turns the stored snapshot and journal into one `Save` that is passed along and changed in place.
 * The steps depend on their order: the snapshot comes first, the journal's entries then overwrite
 * its fields, nulls are dropped from the result, and last the initial state serves as schema and
 * as source of missing fields. Damage doesn't stop the reading: it ends up in `problems`, and the
 * rest is still used.
 */
import type { Stored } from '../storage';
import type { Change, Fields } from './ChangeTracker';
import type { CachedResponse } from './ResponseCache';
import { dropNulls, fillMissing, findMismatch, isRecord } from './shape';

/** The format of the snapshot. */
export interface Snapshot {
  world: Fields;
  players: Record<string, Fields>;
  responses: CachedResponse[];
}

/** The format of a journal entry: everything that one transaction did. */
export interface JournalEntry {
  changes: Change[];
  response?: CachedResponse;
}

/** Creates initial state. */
export interface Initial {
  world(): Fields;
  player(userId: string): Fields;
}

export interface Save {
  world: Fields;
  players: Map<string, Fields>;
  responses: CachedResponse[];
  /** What was damaged and has been left out. */
  problems: string[];
}

/** Reads the snapshot, replays the journal on it, leaves out what is damaged and migrates the rest. */
export function readSave({ snapshot, journal }: Stored, initial: Initial): Save {
  const save: Save = { world: {}, players: new Map(), responses: [], problems: [] };
  // Catches errors piece by piece: a bad snapshot still lets the journal be replayed, and one bad
  // line doesn't hide the lines after it.
  const attempt = (what: string, read: () => void): void => {
    try {
      read();
    } catch (error) {
      save.problems.push(`${what} can't be read: ${(error as Error).message}`);
    }
  };
  if (snapshot !== undefined) attempt('the snapshot', () => readSnapshot(save, JSON.parse(snapshot)));
  for (const [index, entry] of journal.entries()) {
    attempt(`line ${index + 1} of the journal`, () => replay(save, JSON.parse(entry)));
  }
  save.problems.push(...dropNulls(save.world, 'world'));
  for (const [userId, player] of save.players) save.problems.push(...dropNulls(player, `players.${userId}`));
  migrateWorld(save, initial.world());
  for (const userId of save.players.keys()) migratePlayer(save, userId, initial.player(userId));
  return save;
}

function readSnapshot(save: Save, snapshot: unknown): void {
  if (!isRecord(snapshot)) throw new Error('it is not an object');
  const { world = {}, players = {}, responses = [] } = snapshot;
  if (isRecord(world)) save.world = world;
  else save.problems.push('world is not an object');
  // Throws after the world has been taken over, so the world is kept while players and responses
  // stay empty.
  if (!isRecord(players)) throw new Error('players is not an object');
  for (const [userId, player] of Object.entries(players)) {
    if (isRecord(player)) save.players.set(userId, player);
    else save.problems.push(`players.${userId} is not an object`);
  }
  if (Array.isArray(responses)) save.responses = responses.filter((one) => typeof one?.json === 'string');
}

function replay({ world, players, responses }: Save, { changes, response }: JournalEntry): void {
  for (const { userId, field, value } of changes) {
    // A change for a user id that isn't known yet starts an empty record, which the following
    // changes fill.
    const record = userId === undefined ? world : (players.get(userId) ?? {});
    if (userId !== undefined) players.set(userId, record);
    // JSON leaves out undefined, so a change read back without `value` means that the field was
    // deleted.
    if (value === undefined) delete record[field];
    else record[field] = value;
  }
  if (response) responses.push(response);
}

/** A damaged field of the world starts over; the others stay. */
function migrateWorld({ world, problems }: Save, initial: Fields): void {
  for (const field of Object.keys(initial)) {
    const mismatch = findMismatch(world[field], initial[field], `world.${field}`);
    if (!mismatch) continue;
    problems.push(mismatch);
    // Once the field is gone, `fillMissing` sees it as missing and puts in the initial value.
    delete world[field];
  }
  fillMissing(world, initial);
}

/** A damaged player is left out entirely. */
function migratePlayer({ players, problems }: Save, userId: string, initial: Fields): void {
  const player = players.get(userId)!;
  const path = `players.${userId}`;
  // `findMismatch` compares types, not values, so a record stored under another player's id has to
  // be caught here.
  const problem =
    player.user_id === userId ? findMismatch(player, initial, path) : `${path}.user_id is wrong`;
  if (!problem) return fillMissing(player, initial);
  problems.push(problem);
  players.delete(userId);
}
