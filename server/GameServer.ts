import type { Tables as TableContents, TableName } from '#config/Tables';
import type { Pushes, PushName } from '#net/Requests';
import type { Tables } from './configuration/Tables';
import type { Feature } from './Feature';
import type { Misbehaviour } from './faults';
import { features as gameFeatures } from './features';
import type { LocalLogin } from './localLogin';
import { seedNeighbours } from './neighbours';
import { Random } from './Random';
import { Controlled, notAuthed } from './refusals';
import { type Line, Session, type Stream } from './Session';
import { type PlayerState, State } from './State';
import { memoryStorage, type Storage } from './storage';

/** The server's clock and timers; a test lets them run with the client's. */
export interface ServerTime {
  /** Milliseconds. */
  now(): number;
  after(ms: number, run: () => void): void;
}

export interface ServerOptions {
  storage?: Storage;
  time?: ServerTime;
  tables?: Tables;
  /** What the desktop test login must know; without it nobody can sign in that way. */
  testLogin?: LocalLogin;
  log?: (text: string) => void;
  /** Answers besides the game's own, for tests. */
  features?: readonly Feature[];
  /** Fills the world with seeded players. */
  neighbours?: boolean;
  /** Makes `random` repeat itself. */
  seed?: number;
}

const REAL_TIME: ServerTime = { now: Date.now, after: (ms, run) => void setTimeout(run, ms) };

/** The game's rules and state behind the wire protocol, whatever carries its frames. */
export class GameServer {
  readonly state: State;
  readonly time: ServerTime;
  readonly random: Random;
  readonly features: readonly Feature[];
  /** How many game servers there are to choose from. */
  readonly serverCount = 3;
  tables: Tables = new Map();
  /** Seconds; a later time than before has the clients ask for new tables. */
  tablesLoadedAt = 0;
  /** Answers every request with "in maintenance". */
  maintenance = false;
  misbehave: Misbehaviour = () => undefined;
  private readonly storage: Storage;
  private readonly handlers = new Map<string, (args: never, session: Session) => unknown>();
  private readonly debugCommands = new Map<string, NonNullable<Feature['debug']>[string]>();
  readonly routes = new Map<string, NonNullable<Feature['routes']>[string]>();
  private readonly joins: NonNullable<Feature['joined']>[] = [];
  private readonly sessions = new Set<Session>();
  private readonly unknown = new Set<string>();

  constructor(readonly options: ServerOptions = {}) {
    const { now: realNow, after } = options.time ?? REAL_TIME;
    this.time = { now: () => realNow() + (this.state?.world.skipped_ms ?? 0), after };
    this.random = new Random(options.seed);
    this.storage = options.storage ?? memoryStorage();
    this.loadTables(options.tables ?? new Map());
    const features = [...gameFeatures, ...(options.features ?? [])];
    this.features = features;
    for (const { handlers = {}, routes = {}, debug = {}, joined } of features) {
      if (joined) this.joins.push(joined);
      for (const [name, handler] of Object.entries(handlers)) this.handlers.set(name, handler);
      for (const [path, route] of Object.entries(routes)) this.routes.set(path, route);
      for (const [name, command] of Object.entries(debug)) this.debugCommands.set(name, command);
    }
    const now = this.time.now();
    this.state = new State(
      this.storage,
      Object.assign({}, ...features.map(({ newWorld }) => newWorld?.(now))),
      () => Object.assign({}, ...features.map(({ newPlayer }) => newPlayer?.(this.time.now()))),
    );
    if (options.neighbours) seedNeighbours(this);
  }

  loadTables(tables: Tables): void {
    this.tables = tables;
    this.tablesLoadedAt = this.time.now() / 1000;
  }

  /** The content of a table, for the rules in it; of one in several languages, the first. */
  table<N extends TableName>(name: N): TableContents[N] {
    const table = this.tables.get(name) ?? this.tables.get(`${name}_cn`);
    if (!table) throw new Error(`there is no table ${name}`);
    return table.content as TableContents[N];
  }

  connect(line: Line): Session {
    const session = new Session(this, line);
    this.sessions.add(session);
    return session;
  }

  disconnected(session: Session): void {
    this.sessions.delete(session);
  }

  /** The lines that a player is signed in on. */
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

  /** A client listens to its player's stream from now on. */
  joined(session: Session): void {
    for (const join of this.joins) join(session);
  }

  /** Runs the handler of a request; one that has none is logged once. */
  handle(name: string, args: unknown, session: Session): unknown {
    // The debug panel ends what it began.
    if (this.maintenance && name !== 'qacmd/main')
      throw new Controlled({ type: 'sys', sub_type: 'maintain' });
    const handler = this.handlers.get(name);
    if (!name.startsWith('auth/') && !session.userId) throw notAuthed();
    if (handler) return this.withHooks(session, () => handler(args as never, session));
    if (!this.unknown.has(name)) this.log(`nothing answers ${name}`);
    this.unknown.add(name);
    throw new Controlled({ type: 'sys', sub_type: 'cmd_denied' });
  }

  /** Brings a player up to date. Call it before reading or changing a player other than the one who sent the request. */
  catchUp(player: PlayerState): void {
    for (const { catchUp } of this.features) catchUp?.({ server: this, player });
  }

  private withHooks(session: Session, handle: () => unknown): unknown {
    if (!session.userId) return handle();
    this.catchUp(session.player);
    const reply = handle();
    for (const { afterRequest } of this.features) afterRequest?.(session);
    return reply;
  }

  debug(name: string): NonNullable<Feature['debug']>[string] | undefined {
    return this.debugCommands.get(name);
  }

  log(text: string): void {
    (this.options.log ?? console.warn)(text);
  }

  /** Drops every line and writes what is unsaved, as when the server is stopped. */
  close(): void {
    for (const session of this.sessions) session.line.close();
    this.sessions.clear();
    this.storage.flush();
  }
}
