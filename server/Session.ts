import type { Ctrl, Pushes, PushName } from '#net/Requests';
import { type Fault, garbled, truncated } from './faults';
import { type Frame, isPlain, type Protection, readFrame, writeReply } from './frames';
import type { GameServer } from './GameServer';
import { Controlled, notAuthed, Refused } from './refusals';
import type { PlayerState } from './State';

/** The server's end of a connection, over a real socket or within one process. */
export interface Line {
  readonly address: string;
  send(data: string): void;
  close(): void;
}

interface Reply {
  session_id: number;
  [member: string]: unknown;
}

/** The push streams that a client listens to. */
export type Stream = 'common' | 'world';

/** One client on its line. Who the player is follows from the line alone, never from what a request says. */
export class Session {
  readonly protection: Protection = { token: '', gzip: false };
  /** Registered streams with the request that pushes answer. */
  readonly streams = new Map<Stream, number>();
  /** The request that is being answered. */
  frame!: Frame;
  private signedIn?: PlayerState;

  constructor(
    readonly server: GameServer,
    readonly line: Line,
  ) {}

  get player(): PlayerState {
    if (!this.signedIn) throw notAuthed();
    return this.signedIn;
  }

  get userId(): string | undefined {
    return this.signedIn?.user_id;
  }

  signIn(player: PlayerState): void {
    this.signedIn = player;
  }

  receive(data: string): void {
    const frame = readFrame(data, this.protection);
    const fault = frame && this.server.misbehave(frame);
    if (fault?.kind === 'loseRequest') return;
    if (fault?.kind === 'cutBefore') return this.line.close();
    if (!frame || fault?.kind === 'garbleRequest') {
      this.server.log(`${this.line.address}: what came is no request; the line is closed`);
      return this.line.close();
    }
    if (isPlain(data) && this.protection.token) return this.control(frame, notAuthed().ctrl);
    if (fault?.kind === 'control') return this.control(frame, fault.ctrl);
    this.answer(frame, fault);
    if (fault?.kind === 'repeatRequest') this.answer(frame, fault);
  }

  /** Sends a command on one of the player's streams; without the stream it is dropped. */
  push<N extends PushName>(stream: Stream, name: N, details: Pushes[N]): void {
    const id = this.streams.get(stream);
    const [cmd, sub_cmd] = (name as string).split('/');
    if (id !== undefined)
      this.send({ session_id: id, ctrl: '', cmd, sub_cmd, args: { ret: 0, ret_details: details } });
  }

  /** Ends a stream, or tells that another client has taken it over. */
  endStream(stream: Stream, sub_type: 'finish_stream' | 'stop_stream' | 'replace_stream'): void {
    const id = this.streams.get(stream);
    this.streams.delete(stream);
    if (id !== undefined) this.send({ session_id: id, ctrl: { type: 'stream', sub_type } });
  }

  private answer(frame: Frame, fault?: Fault): void {
    // What this request agrees on counts from the next frame on.
    const protection = { ...this.protection };
    this.frame = frame;
    const reply = this.resultOf(frame);
    if (reply) this.send({ session_id: frame.session_id, ...reply }, fault, protection);
  }

  private control(frame: Frame, ctrl: Ctrl): void {
    this.send({ session_id: frame.session_id, ctrl });
  }

  /** Runs the handler, or finds the answer that the same request got before. */
  private resultOf({
    cmd,
    sub_cmd,
    args,
    session_id,
    first_session_id = session_id,
  }: Frame): object | undefined {
    const { server, userId } = this;
    const name = `${cmd}/${sub_cmd}`;
    const before = userId && server.state.answer(userId, first_session_id, name);
    if (before) return before;
    try {
      const details = server.handle(name, args, this);
      if (details === undefined) return undefined;
      const reply = { ctrl: '', ret: 0, ret_details: details };
      if (userId) server.state.keepAnswer(userId, name, { id: first_session_id, reply });
      server.state.changed();
      return reply;
    } catch (error) {
      if (error instanceof Controlled) return { ctrl: error.ctrl };
      if (!(error instanceof Refused)) server.log(`${name} failed: ${(error as Error).stack}`);
      const refused = error instanceof Refused ? error : new Refused('server error');
      return { ctrl: '', ret: 1, ret_details: { ...refused.details, reason: refused.reason } };
    }
  }

  private send(reply: Reply, fault?: Fault, protection = this.protection): void {
    const { line, server } = this;
    if (fault?.kind === 'wrongSession') reply = { ...reply, session_id: reply.session_id + 100_000 };
    if (fault?.kind === 'noResult') reply = { session_id: reply.session_id, ctrl: '' };
    if (fault?.kind === 'wrongShape') reply = { ...reply, ret_details: fault.details };
    const data = writeReply(reply, protection);
    if (fault?.kind === 'garbleReply') line.send(garbled(data));
    else if (fault?.kind === 'truncateReply') line.send(truncated(data));
    else if (fault?.kind === 'delayReply') server.time.after(fault.ms, () => line.send(data));
    else if (fault?.kind === 'cutAfter') line.close();
    else if (fault?.kind !== 'loseReply') line.send(data);
    if (fault?.kind === 'repeatReply') line.send(data);
  }
}
