import type { Tables as TableContents, TableName } from '#config/Tables';
import type { Pushes, PushName } from '#net/Requests';
import type { Tables } from './configuration/Tables';
import type { Feature } from './Feature';
import { failures } from './failures';
import type { Misbehaviour } from './faults';
import type { LocalLogin } from './localLogin';
import { mergeUnique } from './mergeUnique';
import { seedNeighbours } from './neighbours';
import { Random } from './Random';
import { Controlled, notAuthed } from './refusals';
import { type Connection, Session, type Stream } from './Session';
import { type PlayerState, State } from './State';
import { memoryStorage, type Storage } from './storage';

/** The server's clock and timers. Tests connect them to the client's clock. */
export interface ServerTime {
  /** Milliseconds. */
  now(): number;
  after(ms: number, run: () => void): void;
}

export interface ServerOptions {
  /** The game's rules, in the order in which their hooks run. The shipped game's are in `features.ts`. */
  features: readonly Feature[];
  storage?: Storage;
  time?: ServerTime;
  tables?: Tables;
  /** The credentials of the desktop test login. Without them nobody can sign in. */
  testLogin?: LocalLogin;
  log?: (text: string) => void;
  /** Fills the world with seeded players. */
  neighbours?: boolean;
  /** Makes `random` repeat itself. */
  seed?: number;
}

const REAL_TIME: ServerTime = { now: Date.now, after: (ms, run) => void setTimeout(run, ms) };

/** The game's rules and state, independent of how frames are transported. */
export class GameServer {
  readonly state: State;
  readonly time: ServerTime;
  readonly random: Random;
  readonly features: readonly Feature[];
  /** How many game servers there are to choose from. */
  readonly serverCount = 3;
  tables: Tables = new Map();
  /** In seconds. When it increases, clients download the tables again. */
  tablesLoadedAt = 0;
  /** Rejects every request with "in maintenance". */
  maintenance = false;
  misbehave: Misbehaviour = () => undefined;
  readonly routes: ReadonlyMap<string, NonNullable<Feature['routes']>[string]>;
  readonly itemUses: ReadonlyMap<string, NonNullable<Feature['itemUses']>[number]>;
  readonly leaderboards: ReadonlyMap<string, NonNullable<Feature['leaderboards']>[string]>;
  private readonly handlers: ReadonlyMap<string, (args: never, session: Session) => unknown>;
  private readonly debugCommands: ReadonlyMap<string, NonNullable<Feature['debug']>[string]>;
  private readonly sessions = new Set<Session>();
  private readonly catchingUp = new Set<PlayerState>();
  private readonly unknown = new Set<string>();

  constructor(readonly options: ServerOptions) {
    const { now: realNow, after } = options.time ?? REAL_TIME;
    this.time = { now: () => realNow() + (this.state?.world.skipped_ms ?? 0), after };
    this.random = new Random(options.seed);
    this.loadTables(options.tables ?? new Map());
    const { features } = options;
    this.features = features;
    const merged = <T extends object>(kind: string, part: (feature: Feature) => T | undefined): T =>
      mergeUnique(kind, features.map(part));
    this.handlers = new Map(Object.entries(merged('request', ({ handlers }) => handlers)));
    this.routes = new Map(Object.entries(merged('route', ({ routes }) => routes)));
    this.debugCommands = new Map(Object.entries(merged('debug command', ({ debug }) => debug)));
    this.itemUses = new Map(Object.entries(merged('item use', ({ itemUses }) => itemUses)));
    this.leaderboards = new Map(Object.entries(merged('leaderboard', ({ leaderboards }) => leaderboards)));
    for (const hook of ['itemUses', 'leaderboards', 'neighbours'] as const) {
      merged<object>(`${hook} entry`, (feature) => feature[hook]);
    }
    const initial = {
      world: () => merged('world field', ({ newWorld }) => newWorld?.(this.time.now())),
      player: (user_id: string) => ({
        user_id,
        account: user_id,
        lsid: 0,
        ...merged('player field', ({ newPlayer }) => newPlayer?.(this.time.now())),
      }),
    };
    this.state = new State(options.storage ?? memoryStorage(), initial, (text) => this.log(text));
    this.runHooks('a repair', ({ repair }) => repair?.(this));
    if (options.neighbours) this.state.transact(() => seedNeighbours(this));
  }

  loadTables(tables: Tables): void {
    this.tables = tables;
    this.tablesLoadedAt = this.time.now() / 1000;
  }

  /** The content of a table. For a table that exists in several languages, the Chinese one. */
  table<N extends TableName>(name: N): TableContents[N] {
    const table = this.tables.get(name) ?? this.tables.get(`${name}_cn`);
    if (!table) throw new Error(`there is no table ${name}`);
    return table.content as TableContents[N];
  }

  connect(connection: Connection): Session {
    const session = new Session(this, connection);
    this.sessions.add(session);
    return session;
  }

  disconnected(session: Session): void {
    this.sessions.delete(session);
  }

  /** The connections that a player is signed in on. */
  sessionsOf(userId: string): Session[] {
    return [...this.sessions].filter((session) => session.userId === userId);
  }

  /** Sends a command to a player who is online. */
  push<N extends PushName>(userId: string, name: N, details: Pushes[N], stream: Stream = 'common'): void {
    for (const session of this.sessionsOf(userId)) session.push(stream, name, details);
  }

  /** Sends a command to everyone who is online. */
  pushToAll<N extends PushName>(name: N, details: Pushes[N], stream: Stream = 'world'): void {
    for (const session of this.sessions) session.push(stream, name, details);
  }

  /** Called when a client has registered its player's stream. */
  joined(session: Session): void {
    this.runHooks('a step after joining', ({ joined }) => joined?.(session));
  }

  /** Runs a request's handler, for `Session` and `actAs`. An unknown request is denied, and logged once. */
  handle(name: string, args: unknown, session: Session): unknown {
    // The debug panel must be able to end maintenance.
    if (this.maintenance && name !== 'qacmd/main')
      throw new Controlled({ type: 'sys', sub_type: 'maintain' });
    const handler = this.handlers.get(name);
    if (!name.startsWith('auth/') && !session.userId) throw notAuthed();
    if (!handler) {
      if (!this.unknown.has(name)) this.log(`there is no handler for ${name}`);
      this.unknown.add(name);
      throw new Controlled({ type: 'sys', sub_type: 'cmd_denied' });
    }
    const wasSignedIn = session.userId !== undefined;
    const details = handler(args as never, session);
    if (wasSignedIn) this.runHooks(`a step after ${name}`, ({ afterRequest }) => afterRequest?.(session));
    return details;
  }

  /** Brings a player up to date. Call it before reading or changing a player other than the one who sent the request. */
  catchUp(player: PlayerState): void {
    // A hook may involve another player, whose hooks may involve this one again.
    if (this.catchingUp.has(player)) return;
    this.catchingUp.add(player);
    try {
      this.runHooks(`catching up ${player.user_id}`, ({ catchUp }) => catchUp?.({ server: this, player }));
    } finally {
      this.catchingUp.delete(player);
    }
  }

  /** Runs a hook of every feature. One that fails, on a damaged save for example, is undone and reported; the others stand. */
  private runHooks(what: string, run: (feature: Feature) => void): void {
    try {
      this.state.transact(() => this.features.forEach(run));
    } catch (error) {
      // All were undone. A transaction for each costs more, so it is only made when one of them fails.
      const failed = this.features.filter((feature) => !this.attempt(what, () => run(feature)));
      // What failed by chance may have succeeded now.
      if (failed.length === 0) this.reportFailure(what, error);
    }
  }

  /** Does something that nobody waits for, and returns whether it succeeded. A failure is undone and reported. */
  attempt(what: string, work: () => void): boolean {
    try {
      this.state.transact(work);
      return true;
    } catch (error) {
      this.reportFailure(what, error);
      return false;
    }
  }

  debug(name: string): NonNullable<Feature['debug']>[string] | undefined {
    return this.debugCommands.get(name);
  }

  log(text: string): void {
    (this.options.log ?? console.warn)(text);
  }

  /** Logs an unexpected error: a bug in a handler, or a save that failed. */
  reportFailure(what: string, error: unknown): void {
    this.log(`${what} failed: ${error instanceof Error ? error.stack : error}`);
    failures.listener?.(error);
  }

  /** Closes every connection and writes a snapshot. */
  close(): void {
    for (const session of this.sessions) session.close();
    this.state.writeSnapshot();
  }
}
