import type { Handler, Node } from '#engine';
import type { CtrlField, ReplyArgs } from './Requests';

/** What gets a request's answer: whether it succeeded, the reply's details or the refusal, and the control block. */
export type ReplyHandler<N = unknown> = Handler<ReplyArgs<N>>;

/** What gets each push of a stream: true, the whole packet and its control block. */
export type PushHandler = Handler<[ok: true, packet: object, ctrl: CtrlField]>;

/** How a request wants to be treated. */
export interface RequestOptions {
  /** True: sent again after a reconnect whoever asked; false: never, and never a reason to reconnect. */
  needReSend?: boolean;
  /** Unanswered, it has the client reconnect, whatever its age. */
  checkReConnect?: boolean;
  /** Milliseconds that the answer may take, in place of 3000. */
  timeout?: number;
  /** How often it may go out again. */
  maxTryCount?: number;
  /** Takes over a request that must be sent again and got no answer in time. */
  timeoutHandler?: Handler<[main: string, sub: string, args: unknown]>;
  /** Controls that take no clicks until the answer: the pressed one and its rivals. */
  hold?: Node | Node[];
}

/** A request on its way. */
export interface PendingRecord {
  handler?: ReplyHandler | PushHandler;
  main: string;
  sub: string;
  data: unknown;
  /** When it was made or last sent, by the frame clock. */
  sendTime: number;
  isStream: boolean;
  userdata?: RequestOptions;
  /** The number that it first went out under: the server counts a request once, however often it comes. */
  firstId: number;
  /** For whom and on which line it was made. */
  userId?: string;
  connectionId: number;
  /** How often the server has let it wait for too long. */
  timeouts: number;
  /** Gives held controls back. */
  free?: () => void;
}
