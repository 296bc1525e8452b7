import type { ArgsOf, Refusal, ReplyOf, RequestName } from '#net/Requests';

/** A response callback. Receives the reply, or null and the refusal. */
export type ReplyCallback<N> = (reply: ReplyOf<N> | null, refusal?: Refusal) => void;

/** The part of the game server connection that channels use. */
export interface ServerLink {
  /** The address of the game server; empty before the first login. */
  readonly connectIP: string;
  readonly clientVer?: number;
  /** The client's address as the server sees it. */
  readonly clientIP: string;
  /** Disconnects without reconnecting. */
  stop(): void;
  /** Signs in with a channel-specific request. The connection handles the response. */
  signIn<N extends RequestName>(name: N, sessionCode: string, record: ArgsOf<N>): void;
  /** Requests the channel's switches and applies them. */
  queryPlatformSwitch(): void;
  /** Sends a request. The callback runs exactly once, even if the connection drops. */
  ask<N extends RequestName>(name: N, args: ArgsOf<N>, callback?: ReplyCallback<N>): void;
}

const offline: ServerLink = {
  connectIP: '',
  clientIP: '',
  stop() {},
  signIn() {},
  queryPlatformSwitch() {},
  ask: (_name, _args, callback) => callback?.(null, { reason: '', lost: 'offline' }),
};

/** The channel can't import the network layer, whose feature sets its implementation here. */
export const serverLink: { now: ServerLink } = { now: offline };
