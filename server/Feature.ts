import type { IncomingMessage } from 'node:http';
import type { ArgsOf, ReplyOf, RequestName } from '#net/Requests';
import type { RedPoint } from '#player/Badges';
import type { RankEntry } from '#player/records/Ranks';
import type { GameServer } from './GameServer';
import type { Flag } from './gates/ladder';
import type { GuideRule } from './hud/guides/steps';
import type { ItemHandler } from './player/items';
import type { Session } from './Session';
import type { PlayerState, WorldState } from './State';
import type { PhaseEnds } from './time/seasons';

/** A player on a server. A `Session` is one too. */
export interface Actor {
  readonly server: GameServer;
  readonly player: PlayerState;
}

/** Request handlers by name. A handler returns the reply, or throws `Refused`. */
export type Handlers = {
  readonly [N in RequestName]?: (args: ArgsOf<N>, session: Session) => ReplyOf<N>;
};

/**
 * Everything that one folder adds to the server. It is listed in its area's `feature.ts`; see README.md.
 *
 * If a feature's `repair`, `joined`, `catchUp` or `afterRequest` throws, on a damaged save for example, only that is undone and
 * reported. The other features' then run a second time, so what they keep outside the state must allow for that.
 */
export interface Feature {
  readonly handlers?: Handlers;
  /** Handlers of HTTP requests with a JSON body, by path. `text` is the raw body. */
  readonly routes?: Readonly<
    Record<string, (body: unknown, server: GameServer, from: IncomingMessage, text: string) => unknown>
  >;
  /**
   * Runs at each start: forgets players whom the save no longer has, because it was damaged or edited, and completes what an
   * earlier version has saved.
   */
  readonly repair?: (server: GameServer) => void;
  /** Runs at each login and reconnect, as soon as the client can receive pushes. */
  readonly joined?: (session: Session) => void;
  /** The initial values of the fields that the feature adds to `PlayerState` and `WorldState`. */
  readonly newPlayer?: (now: number) => Partial<PlayerState>;
  readonly newWorld?: (now: number) => Partial<WorldState>;
  /** Runs before each request of a player: applies what the passing of time has brought them. */
  readonly catchUp?: (actor: Actor) => void;
  /** Runs once for everybody when a phase of a competition ends, by competition. */
  readonly phaseEnds?: PhaseEnds;
  /** Runs after each request that succeeded. */
  readonly afterRequest?: (session: Session) => void;
  /** The view flags that this feature opens: `true` for the ladder's stars alone, or a further condition. */
  readonly gates?: { readonly [F in Flag]?: true | ((actor: Actor) => boolean) };
  /** Computes each badge, by its key. `seen` is when the player last cancelled it in milliseconds, or 0. */
  readonly badges?: Readonly<Record<string, (actor: Actor, seen: number) => boolean | RedPoint>>;
  /** When each guide of the tutorial begins, by its main id. */
  readonly guides?: Readonly<Record<number, GuideRule>>;
  /** Steps that fill in each neighbour, by a unique name. Each runs once per world, also in a world saved earlier. */
  readonly neighbours?: Readonly<Record<string, (neighbour: Actor) => void>>;
  /** What `item/use_item` does, by item type. */
  readonly itemUses?: Readonly<Record<number, ItemHandler>>;
  /** The score of each leaderboard, by its type. Players with a score of 0 are not listed. */
  readonly leaderboards?: Readonly<Record<string, (player: PlayerState, server: GameServer) => number>>;
  /** The fields that a leaderboard adds to each of its entries, by its type. */
  readonly rankFields?: Readonly<Record<string, (actor: Actor) => Partial<RankEntry>>>;
  /** Commands of the debug panel. Each returns a message to show. */
  readonly debug?: Readonly<Record<string, (session: Session, ...args: unknown[]) => string>>;
}
