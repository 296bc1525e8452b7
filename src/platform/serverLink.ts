import type { ArgsOf, Refusal, ReplyOf, RequestName } from '#net/Requests';

/** What gets an answer: the reply, or null with the refusal. */
export type ReplyCallback<N> = (reply: ReplyOf<N> | null, refusal?: Refusal) => void;

/** What a channel asks of the connection to the game server. */
export interface ServerLink {
  /** The address of the game server; empty before the first login. */
  readonly connectIP: string;
  readonly clientVer?: number;
  /** Signs in with a request of the channel's own; the connection takes the answer. */
  signIn<N extends RequestName>(name: N, sessionCode: string, record: ArgsOf<N>): void;
  /** Asks for the channel's switches, and sets them. */
  queryPlatformSwitch(): void;
  /** Answers once, whatever happens to the line. */
  ask<N extends RequestName>(name: N, args: ArgsOf<N>, callback?: ReplyCallback<N>): void;
}

const offline: ServerLink = {
  connectIP: '',
  signIn() {},
  queryPlatformSwitch() {},
  ask: (_name, _args, callback) => callback?.(null, { reason: '', lost: 'offline' }),
};

/** The connection lies above the channel: it puts itself here when it is loaded. */
export const serverLink: { now: ServerLink } = { now: offline };
