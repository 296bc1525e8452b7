import { connectionReactions } from '#boot/connectionReactions';
import { GameLanguage } from '#config/GameLanguage';
import { notify } from '#core/GameFacade';
import { clock, Handler } from '#engine';
import { markClosed } from '#login/announcement/dueAnnouncement';
import { netFeature } from '#net/feature';
import { GameConnection } from '#net/GameConnection';
import { sendKeepAlive } from '#net/keepAlive';
import type { ReplyHandler, RequestOptions } from '#net/Request';
import type { ArgsOf, Refusal, ReplyOf, RequestName } from '#net/Requests';
import { setSdkPlatform } from '#platform/sdkPlatform';
import { installFeatures } from '#scene/Feature';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import { findView } from '#scene/view/openView';
import {
  type BoardChoice,
  type Tables,
  tablesFrom,
  withBoard,
  withValues,
} from '#server/configuration/Tables';
import type { Feature } from '#server/Feature';
import { features as gameFeatures } from '#server/features';
import { GameServer, type ServerOptions } from '#server/GameServer';
import { tutorialDone } from '#server/hud/guides/progress';
import type { PlayerState } from '#server/State';
import { memoryStorage } from '#server/storage';
import { skipTime } from '#server/time/index';
import { readTables } from '#tools/content/readTables';
import { memorySockets } from './memorySockets';
import { SEVEN_DAYS_OVER } from './offersSeen';
import { TestPlayer } from './TestPlayer';
import { TestChannel, testLogin } from './testChannel';
import { useTables } from './testTables';

const START = Date.UTC(2026, 0, 5, 12);
/** The server's address. */
export const SERVER_URL = 'ws://localhost';
/** Simulated milliseconds after which `until` gives up. */
const TIMEOUT_MS = 60_000;
const ROUND_TRIP = 50;
const OPENING_MS = 1500;
const QUIET_START = { LOGIN_TO_ROTORY_STAR: 0, MAX_AUTO_OPEN_TASK_STAR: -1, FAMILY_GUIDE_MAX_CNT: 0 };

export interface GameOptions extends Partial<ServerOptions> {
  /** Features in addition to the game's own. */
  features?: readonly Feature[];
  /** The player's knife board. The tables give them the level board. */
  board?: BoardChoice;
  /** Starts as the shipped game does. Otherwise everybody starts on the board, and nothing opens by itself in the home. */
  asShipped?: boolean;
}

let games = 0;

/** The client and its server in one process, run by the engine's clock. */
export class TestGame {
  readonly connection = GameConnection.getInstance();
  /** Null while the server is stopped. */
  server: GameServer | null;
  private readonly others = new Map<string, TestPlayer>();

  constructor(
    readonly options: ServerOptions,
    readonly userId: string,
  ) {
    this.server = new GameServer(options);
  }

  /** The player's state on the server. */
  get player(): PlayerState {
    return this.server!.state.player(this.userId)!;
  }

  /** Advances time for client and server. */
  advance(ms: number): void {
    clock.advance(ms);
  }

  /** Jumps the server's clock forward without running the time in between, and waits until the client knows the new time. */
  skip(ms: number): void {
    skipTime(this.server!, ms);
    sendKeepAlive(this.connection);
    this.advance(ROUND_TRIP);
  }

  /** Signs in another player or a neighbour. One who doesn't exist yet is created with the given state. */
  as(userId: string, state?: Partial<PlayerState>): TestPlayer {
    const server = this.server!;
    if (!server.state.player(userId)) server.state.addPlayer({ name: userId, ...state, user_id: userId });
    if (!this.others.get(userId)?.isOnline) this.others.set(userId, new TestPlayer(server, userId));
    return this.others.get(userId)!;
  }

  until(condition: () => boolean): void {
    const end = clock.now + TIMEOUT_MS;
    while (!condition()) {
      if (clock.now > end) throw new Error(`Timed out waiting for ${condition}`);
      clock.tick(1000 / 60);
    }
  }

  /** Waits until a page has opened, its animation included. */
  opened<V extends BaseUIView>(Page: PageClass<V>): V {
    this.until(() => findView(Page) !== null);
    this.advance(OPENING_MS);
    return findView(Page)!;
  }

  /** Sends a request and waits for its response. */
  ask<N extends RequestName>(name: N, args: ArgsOf<N>, options?: RequestOptions): ReplyOf<N> | Refusal {
    const [main, sub] = name.split('/') as [string, string];
    let response: ReplyOf<N> | Refusal | undefined;
    const handler = Handler.once(null, (_ok: boolean, details: ReplyOf<N> | Refusal) => {
      response = details;
    });
    this.connection.sendRequest(main, sub, args, handler as unknown as ReplyHandler, '', options);
    this.until(() => response !== undefined);
    return response!;
  }

  /** Stops the server; its state stays in its storage. */
  stopServer(): void {
    this.server?.close();
    this.server = null;
  }

  startServer(): void {
    this.server = new GameServer(this.options);
  }
}

/** The game's own tables, read once. */
let tablesOfGame: Promise<Tables> | undefined;

/** Starts a server with a player of the given state, and points the client's connection at it. */
export async function prepareGame(
  state: Partial<PlayerState> = {},
  { board, asShipped, features = [], ...options }: GameOptions = {},
): Promise<TestGame> {
  clock.wallTime = () => START + clock.now;
  const time = { now: clock.wallTime, after: (ms: number, run: () => void) => clock.once(ms, {}, run) };
  tablesOfGame ??= readTables().then(tablesFrom);
  const shipped = await tablesOfGame;
  const tables = withBoard(
    options.tables ?? (asShipped ? shipped : withValues(shipped, 'global/args', QUIET_START)),
    board,
  );
  const storage = memoryStorage();
  const rules = { features: [...gameFeatures, ...features], tables };
  const game = new TestGame({ time, testLogin, storage, seed: 1, ...options, ...rules }, `tester${++games}`);
  const quiet = !asShipped && { seven_days: structuredClone(SEVEN_DAYS_OVER) };
  game.server!.state.addPlayer({ ...tutorialDone(game.server!), ...quiet, ...state, user_id: game.userId });
  // All games have the same tables: no client has to download them again.
  game.server!.tablesLoadedAt = START / 1000;

  markClosed(asShipped ? -1 : Number.MAX_SAFE_INTEGER);
  setSdkPlatform(new TestChannel());
  // Close the previous game's connection.
  game.connection.disconnect('stop');
  game.connection.openSocket = memorySockets(() => game.server);
  game.connection.userId = game.userId;
  GameLanguage.init();
  return game;
}

/** Gives the client the server's tables, as if it had downloaded them. */
export function useServerTables({ options: { tables } }: TestGame): void {
  useTables(Object.fromEntries([...tables!].map(([name, { content }]) => [name, content])));
}

/** Signs a player in without starting a scene: for tests of requests and of the connection. */
export async function testConnection(state?: Partial<PlayerState>, options?: GameOptions): Promise<TestGame> {
  const game = await prepareGame(state, options);
  useServerTables(game);
  connectionReactions.start(game.connection);
  installFeatures([netFeature]);
  notify('LOGIN', { ip: SERVER_URL, version: '1', userId: game.userId });
  game.until(() => game.connection.authFinished);
  return game;
}
