import type { Handler, Node } from '#engine';
import type { CtrlField, ReplyArgs } from './Requests';

/** A response handler. Receives a success flag, the reply's details or the refusal, and the control block. */
export type ReplyHandler<N = unknown> = Handler<ReplyArgs<N>>;

/** A stream handler. Receives true, the whole packet and its control block for each push. */
export type PushHandler = Handler<[ok: true, packet: object, ctrl: CtrlField]>;

/**
 * The controls that are disabled until a request has its response: the pressed one and any that conflict with it. A list
 * or a box stands for everything in it.
 */
export type Hold = Node | Node[];

/** Per-request options. */
export interface RequestOptions {
  /** True: resend after a reconnect even if the owner is gone. False: never resend, and never trigger a reconnect. */
  needReSend?: boolean;
  /** The request changes nothing on the server, so losing its response needs no reload of the player's data. */
  isReadOnly?: boolean;
  /** Reconnect if this request gets no response, however old it is. */
  checkReConnect?: boolean;
  /** The response timeout in milliseconds; 3000 by default. */
  timeout?: number;
  /** How often the request may be resent after a timeout. */
  maxTryCount?: number;
  /** Runs instead of the automatic resend when a `needReSend` request times out. */
  timeoutHandler?: Handler<[main: string, sub: string, args: unknown]>;
  /** Runs each time the request goes out, including resends. */
  onSend?: () => void;
  hold?: Hold;
}

/** A request that awaits its response. */
export interface PendingRecord {
  handler?: ReplyHandler | PushHandler;
  main: string;
  sub: string;
  data: unknown;
  /** When it was made or last sent, by the frame clock. */
  sendTime: number;
  isStream: boolean;
  userdata?: RequestOptions;
  /** The session id of the first attempt, which the server uses to deduplicate resends. */
  firstId: number;
  /** The player and the connection that the request was created for. */
  userId?: string;
  connectionId: number;
  /** How often the request has timed out. */
  timeouts: number;
  /** The request follows from a tap, and so does what its reply brings. */
  isOfTap: boolean;
  /** Re-enables the controls in `hold`, and lets pop-ups open again that waited for what a tap brings. */
  free: () => void;
}
