import type { Ctrl, Pushes, PushName } from '#net/Requests';
import { type Fault, garbled, truncated } from './faults';
import { type Frame, isPlain, type Protection, readFrame, writeReply } from './frames';
import type { GameServer } from './GameServer';
import { Controlled, notAuthed, Refused } from './refusals';
import type { PlayerState } from './State';

/** The server's end of a connection: a real socket, or one within the process. */
export interface Connection {
  readonly address: string;
  send(data: string): void;
  close(): void;
}

interface Reply {
  session_id: number;
  [member: string]: unknown;
}

/** The push streams that a client subscribes to. */
export type Stream = 'common' | 'world';

/** One client's connection. The player is the one who signed in on it, never one that a request names. */
export class Session {
  readonly protection: Protection = { token: '', gzip: false };
  /** The registered streams, each with the session id that its pushes carry. */
  readonly streams = new Map<Stream, number>();
  /** The request that is being handled. */
  frame!: Frame;
  private signedIn?: PlayerState;
  private highestId = Number.NEGATIVE_INFINITY;
  private closed = false;

  constructor(
    readonly server: GameServer,
    readonly connection: Connection,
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

  /** Closes the connection. Frames that are still on their way are ignored. */
  close(): void {
    this.closed = true;
    this.server.disconnected(this);
    this.connection.close();
  }

  /** Handles a message from the client. Never throws, whatever it contains. */
  receive(data: string): void {
    if (this.closed) return;
    try {
      this.dispatch(data);
    } catch (error) {
      this.server.reportFailure(`a message from ${this.connection.address}`, error);
      this.close();
    }
  }

  /** Sends a command once the running request is saved. It is dropped if the client hasn't registered the stream. */
  push<N extends PushName>(stream: Stream, name: N, details: Pushes[N]): void {
    const id = this.streams.get(stream);
    if (id === undefined) return;
    const [cmd, sub_cmd] = (name as string).split('/');
    const packet = { session_id: id, ctrl: '', cmd, sub_cmd, args: { ret: 0, ret_details: details } };
    const data = writeReply(packet, this.protection);
    this.server.state.afterSave(() => this.connection.send(data));
  }

  /** Ends a stream, or notifies the client that another one has taken it over. */
  endStream(stream: Stream, sub_type: 'finish_stream' | 'stop_stream' | 'replace_stream'): void {
    const id = this.streams.get(stream);
    this.streams.delete(stream);
    if (id !== undefined) this.send({ session_id: id, ctrl: { type: 'stream', sub_type } });
  }

  private dispatch(data: string): void {
    const frame = readFrame(data, this.protection);
    const fault = frame && this.server.misbehave(frame);
    if (fault?.kind === 'loseRequest') return;
    if (fault?.kind === 'cutBefore') return this.close();
    if (!frame || fault?.kind === 'garbleRequest') {
      this.server.log(`${this.connection.address} sent an invalid frame; closing the connection`);
      return this.close();
    }
    if (isPlain(data) && this.protection.token) return this.control(frame, notAuthed().ctrl);
    if (fault?.kind === 'control') return this.control(frame, fault.ctrl);
    this.respond(frame, fault);
    if (fault?.kind === 'repeatRequest') this.respond(frame, fault);
  }

  private control(frame: Frame, ctrl: Ctrl): void {
    this.send({ session_id: frame.session_id, ctrl });
  }

  private respond(frame: Frame, fault?: Fault): void {
    // Encryption and compression that this request turns on apply from the next frame.
    const protection = { ...this.protection };
    this.frame = frame;
    const refusal = { ctrl: '', ret: 1, ret_details: { reason: 'refused' } };
    const result = fault?.kind === 'refuse' ? refusal : this.resultOf(frame);
    if (result) this.send({ session_id: frame.session_id, ...result }, fault, protection);
  }

  private resultOf(frame: Frame): object | undefined {
    const name = `${frame.cmd}/${frame.sub_cmd}`;
    const { signedIn } = this;
    try {
      const json = this.runOnce(name, frame);
      return json === undefined ? undefined : { ctrl: '', ret: 0, ret_details: JSON.parse(json) };
    } catch (error) {
      this.signedIn = signedIn;
      if (error instanceof Controlled) return { ctrl: error.ctrl };
      if (!(error instanceof Refused)) this.server.reportFailure(name, error);
      const { details, reason } = error instanceof Refused ? error : new Refused('server error');
      return { ctrl: '', ret: 1, ret_details: { ...details, reason } };
    }
  }

  /** Runs the handler in a transaction, unless the request has been carried out before. Returns its details as JSON. */
  private runOnce(name: string, { args, session_id, first_session_id }: Frame): string | undefined {
    const { server, userId } = this;
    const key = userId === undefined ? undefined : { userId, name, id: first_session_id ?? session_id };
    const isRepeat = first_session_id !== undefined || session_id <= this.highestId;
    this.highestId = Math.max(this.highestId, session_id);
    const cached = key && isRepeat ? server.state.responses.find(key) : undefined;
    if (cached !== undefined) return cached;
    // In a transaction of its own, so that a refusal doesn't undo it.
    if (key) server.state.transact(() => server.catchUp(this.player));
    return server.state.transact(() => {
      const json: string | undefined = JSON.stringify(server.handle(name, args, this));
      if (key && json !== undefined) server.state.cacheResponse({ ...key, json });
      return json;
    });
  }

  private send(reply: Reply, fault?: Fault, protection = this.protection): void {
    const { connection, server } = this;
    if (fault?.kind === 'wrongSession') reply = { ...reply, session_id: reply.session_id + 100_000 };
    if (fault?.kind === 'noResult') reply = { session_id: reply.session_id, ctrl: '' };
    if (fault?.kind === 'wrongShape') reply = { ...reply, ret_details: fault.details };
    const data = writeReply(reply, protection);
    if (fault?.kind === 'garbleReply') connection.send(garbled(data));
    else if (fault?.kind === 'truncateReply') connection.send(truncated(data));
    else if (fault?.kind === 'delayReply') server.time.after(fault.ms, () => connection.send(data));
    else if (fault?.kind === 'cutAfter') this.close();
    else if (fault?.kind !== 'loseReply') connection.send(data);
    if (fault?.kind === 'repeatReply') connection.send(data);
  }
}
