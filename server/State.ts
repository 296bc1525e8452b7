import { type Change, ChangeTracker, type Fields } from './saving/ChangeTracker';
import { type CachedResponse, ResponseCache } from './saving/ResponseCache';
import { type Initial, type JournalEntry, readSave, type Snapshot } from './saving/readSave';
import { findMismatch } from './saving/shape';
import type { Storage } from './storage';

/**
 * The saved state of one player, as plain JSON data. A feature adds fields from its own folder:
 * `declare module '#server/State' { interface PlayerState { bag: Record<number, number> } }`
 */
export interface PlayerState {
  user_id: string;
  account: string;
  /** The number of the game server that the role lives on, from 0. */
  lsid: number;
  /** When the player was created, in seconds. */
  init_time: number;
}

/** The saved state that all players share. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface WorldState {}

interface Transaction {
  addedPlayers: string[];
  /** Run once the changes are saved. */
  effects: (() => void)[];
  response?: CachedResponse;
}

/**
 * The players and the world. Handlers change them like ordinary objects: `transact` finds the changes, and saves all of
 * them or none.
 */
export class State {
  readonly world: WorldState;
  readonly responses = new ResponseCache();
  private readonly players = new Map<string, PlayerState>();
  private readonly tracker = new ChangeTracker();
  /** Initial values, against which the types of changed fields are checked. */
  private readonly schema: { world: Fields; player: Fields };
  private transaction?: Transaction;

  constructor(
    private readonly storage: Storage,
    private readonly initial: Initial,
    private readonly log: (text: string) => void,
  ) {
    this.schema = { world: initial.world(), player: initial.player('') };
    const { world, players, responses, problems } = readSave(storage.load(), initial);
    if (problems.length > 0) {
      const heading = `The saved game is damaged. A copy is kept as ${storage.backUp()}. Left out:`;
      log([heading, ...problems].join('\n- '));
    }
    this.world = this.tracker.track(world);
    for (const [userId, player] of players) this.players.set(userId, this.tracker.track(player, userId));
    for (const response of responses) this.responses.add(response);
    this.writeSnapshot();
  }

  player(userId: string): PlayerState | undefined {
    return this.players.get(userId);
  }

  allPlayers(): IterableIterator<PlayerState> {
    return this.players.values();
  }

  addPlayer(given: Partial<PlayerState> & Pick<PlayerState, 'user_id'>): PlayerState {
    const { user_id: userId } = given;
    if (this.players.has(userId)) throw new Error(`the player ${userId} already exists`);
    const player = this.tracker.track<PlayerState>({}, userId);
    Object.assign(player, this.initial.player(userId), given);
    this.players.set(userId, player);
    this.transaction?.addedPlayers.push(userId);
    return player;
  }

  /**
   * Runs synchronous work and saves its changes before returning. If the work throws or the save fails, every change is
   * undone and the error is passed on. A nested call is undone on its own, but saved with the outer one.
   */
  transact<T>(work: () => T): T {
    if (this.transaction) return this.undoOnError(this.transaction, () => this.checked(work));
    // Changes made outside a transaction (by a test or at start-up) must not be undone with this one.
    this.save(this.tracker.changes());
    const transaction: Transaction = { addedPlayers: [], effects: [] };
    this.transaction = transaction;
    let result: T;
    try {
      result = this.undoOnError(transaction, () => {
        const value = this.checked(work);
        this.commit(transaction);
        return value;
      });
    } finally {
      this.transaction = undefined;
    }
    for (const effect of transaction.effects) effect();
    if (this.storage.needsSnapshot()) this.writeSnapshot();
    return result;
  }

  /** Defers something that can't be undone, such as a push, until the running transaction is saved. */
  afterSave(effect: () => void): void {
    if (this.transaction) this.transaction.effects.push(effect);
    else effect();
  }

  /** Saves a response together with the running transaction, unless that has no effect and can safely run again. */
  cacheResponse(response: CachedResponse): void {
    if (this.transaction) this.transaction.response = response;
  }

  /** Writes the whole state, which empties the journal. A failure loses nothing: the journal then stays. */
  writeSnapshot(): void {
    const snapshot = {
      world: this.world,
      players: Object.fromEntries(this.players),
      responses: this.responses.all(),
    } satisfies Record<keyof Snapshot, unknown>;
    try {
      this.storage.replace(JSON.stringify(snapshot));
      this.tracker.reset();
    } catch (error) {
      this.log(`The snapshot could not be written: ${(error as Error).message}`);
    }
  }

  private undoOnError<T>({ addedPlayers, effects }: Transaction, work: () => T): T {
    const [playerCount, effectCount] = [addedPlayers.length, effects.length];
    try {
      return this.tracker.undoOnError(work);
    } catch (error) {
      for (const userId of addedPlayers.splice(playerCount)) this.players.delete(userId);
      effects.splice(effectCount);
      throw error;
    }
  }

  /** Runs the work, and throws if it leaves what would count as damage at the next start, such as NaN coins. */
  private checked<T>(work: () => T): T {
    const result = work();
    for (const { userId, field, value } of this.tracker.used()) {
      const owner = userId === undefined ? 'world' : 'player';
      const mismatch = findMismatch(value, this.schema[owner][field], `${owner}.${field}`);
      if (mismatch) throw new TypeError(mismatch);
    }
    return result;
  }

  private commit({ effects, response }: Transaction): void {
    const changes = this.tracker.changes();
    this.save(changes, changes.length > 0 || effects.length > 0 ? response : undefined);
  }

  private save(changes: Change[], response?: CachedResponse): void {
    const entry: JournalEntry = { changes, response };
    if (changes.length > 0 || response) this.storage.append(JSON.stringify(entry));
    if (response) this.responses.add(response);
    this.tracker.reset();
  }
}
