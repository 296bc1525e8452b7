import type { IncomingMessage } from 'node:http';
import type { ArgsOf, ReplyOf, RequestName } from '#net/Requests';
import type { GameServer } from './GameServer';
import type { Session } from './Session';
import type { PlayerState, WorldState } from './State';

/** Answers requests by name. A handler checks first and changes state afterwards, so that a refusal changes nothing. */
export type Handlers = {
  readonly [N in RequestName]?: (args: ArgsOf<N>, session: Session) => ReplyOf<N>;
};

/**
 * What a folder of the server brings along: its answers, what a new player or a new world starts with, and commands
 * for the debug panel. Listed in `features.ts`.
 */
export interface Feature {
  readonly handlers?: Handlers;
  /** Answers to HTTP requests with a JSON body, by path. `text` is the body as it came. */
  readonly routes?: Readonly<
    Record<string, (body: unknown, server: GameServer, from: IncomingMessage, text: string) => unknown>
  >;
  /** Runs when a client starts to listen to its player's stream: tells what he has missed. */
  readonly joined?: (session: Session) => void;
  readonly newPlayer?: (now: number) => Partial<PlayerState>;
  readonly newWorld?: (now: number) => Partial<WorldState>;
  /** Each answers with a message for the panel. */
  readonly debug?: Readonly<Record<string, (session: Session, ...args: unknown[]) => string>>;
}
