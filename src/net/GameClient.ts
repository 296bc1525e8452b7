import { gameConfig } from '#core/gameConfig';
import { clock, EventDispatcher, followsTap, holdClicks, waitForTap } from '#engine';
import { debugMode } from '#log/debugMode';
import { GameLogger } from '#log/GameLogger';
import { AppDetect } from '#platform/native/AppDetect';
import { answer, lose } from './answers';
import { CMD } from './CMD';
import { closeSocket, type GameSocket, type OpenSocket } from './GameSocket';
import { openSocket } from './openSocket';
import { PendingRequests } from './PendingRequests';
import type { PendingRecord, PushHandler, ReplyHandler, RequestOptions } from './Request';
import { type Ctrl, isControl } from './Requests';
import { type CompressInfo, type CryptInfo, type Reply, type RequestFrame, SocketData } from './SocketData';

declare module '#engine/kernel/Events' {
  interface Events {
    EVENT_CONNECTING: [];
    EVENT_CONNECTED: [];
    /** The attempt to connect failed; the disconnect follows. */
    EVENT_CONNECT_FAILED: [report: unknown];
    /** With the disconnect type. */
    EVENT_DISCONNECTED: [type: string];
    /** The server responded with a control packet instead of a result. */
    EVENT_CTRL_PACKET: [ctrl: Ctrl, record: PendingRecord];
  }
}

/** The credentials of the desktop test login and the debug panel, from this machine's settings. */
export interface TestLogin {
  sessionCode: string;
  signature: string;
}

/** The session id of pushes when streams aren't registered. */
const LEGACY_PUSH = -1000;
/** How often a request may time out before it fails. */
const MAX_TRIES = 7;

/** Owns the socket to the game server and all requests sent over it. Every request completes exactly once. */
export class GameClient extends EventDispatcher {
  /** Milliseconds without a response after which the connection counts as broken. */
  static readonly CONNECT_THRESHOLD = 2000;

  openSocket: OpenSocket = openSocket;
  testLogin?: TestLogin;
  sessionCode?: string;
  userId?: string;
  clientVer?: number;

  protected socket: GameSocket | null = null;
  /** 0 closed, 1 connecting, 2 open. */
  protected socketStatus: 0 | 1 | 2 = 0;
  protected connectUrl = '';
  protected socketCryptInfo: CryptInfo = { enable: false, token: '' };
  protected _socketCompressInfo: CompressInfo = { enable: false, compress_method: '' };

  /** The server recognises a resent request by its id, so each run starts at a random one, far from any other run's. */
  private sessionId = Math.floor(Math.random() * 2 ** 52);
  private connectionId = 0;
  protected readonly requests = new PendingRequests();
  private _streamCallback: PushHandler | null = null;

  getSocketStatus(): number {
    return this.socketStatus;
  }

  /** Closes any socket and opens a new one. Pending requests are queued for the next login. */
  connect(address: string): void {
    this.connectUrl = address;
    this.connectionId++;
    this.dropSocket();
    this.requests.keepForLogin();
    const socket = this.open(address);
    if (!socket) return;
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => {
      this.socketStatus = 2;
      this.onConnected();
    };
    socket.onclose = (event: unknown) => this.onSocketClose(event);
    socket.onmessage = ({ data }: { data: string | ArrayBuffer }) => this.onSocketMessage(data);
    socket.onerror = (event: unknown) => this.onSocketError(event);
    this.socket = socket;
    this.socketStatus = 1;
    this.onConnecting();
  }

  disconnect(type = 'close'): void {
    GameLogger.LogInfo('-------->GameClient do disconnect', 'login');
    AppDetect.detect_disconnect();
    if (!this.socket) return;
    this.onSocketClose(type);
  }

  sendRequest(
    cmd: string,
    subCmd: string,
    args?: unknown,
    handler?: ReplyHandler | PushHandler,
    ctrl: string | null = '',
    userdata?: RequestOptions,
  ): void {
    if (!cmd || !subCmd) return GameLogger.LogError('sendRequest require cmd && subCmd');
    this.transmit(this.record(cmd, subCmd, args, handler, userdata), ctrl);
  }

  /** Resends a request, unless it belongs to another player or is the auth request of an earlier connection. */
  resend(record: PendingRecord, ctrl: string | null = ''): void {
    if (record.main === CMD.MAIN.auth && record.connectionId !== this.connectionId) return;
    if (record.userId !== undefined && record.userId !== this.userId) return lose(record, 'replaced');
    if (record.timeouts > (record.userdata?.maxTryCount ?? MAX_TRIES)) return lose(record, 'timeout');
    this.transmit(record, ctrl);
  }

  /** Removes and returns the requests queued for the next login. */
  takeWaiting(): PendingRecord[] {
    return this.requests.takeWaiting();
  }

  /** Queues a `needReSend` request for the next login, and fails any other. */
  waitForLogin(record: PendingRecord): void {
    if (record.userdata?.needReSend) this.requests.keep(record);
    else lose(record, 'offline');
  }

  /** Removes and returns the timed-out requests that must be resent. */
  takeTimedOut(): PendingRecord[] {
    return this.requests.takeTimedOut();
  }

  /** Sends a command of the debug panel. */
  sendWizardRequest(subCmd: string, handler?: ReplyHandler, args?: unknown, userdata?: RequestOptions): void {
    if (!this.socket) return GameLogger.LogError('sendRequest socket == null');
    if (!subCmd) return GameLogger.LogError('sendRequest require subCmd');
    if (!debugMode.IS_DEBUG || !this.testLogin) return GameLogger.LogError('debug commands are off');
    const { sessionCode, signature: token } = this.testLogin;
    const record = this.record('qacmd', subCmd, args, handler, { ...userdata, needReSend: false });
    this.write({
      cmd: 'qacmd',
      sub_cmd: 'main',
      args: { operator: token, token, cmd: 'qacmd', sub_cmd: subCmd, args },
      session_id: this.enter(record),
      session_code: sessionCode,
      user_id: token,
      ctrl: '',
      client_ver: this.clientVer,
    });
  }

  registerStreamCallback(handler: PushHandler): void {
    this._streamCallback = handler;
  }

  stopStream(): void {
    this.requests.stopStreams();
  }

  /** Whether a request is so overdue that the connection must be broken. */
  checkConnectIsBroken(): boolean {
    return this.socketStatus === 2 && this.requests.detectBrokenConnection(GameClient.CONNECT_THRESHOLD);
  }

  protected isOpenFor(_main: string): boolean {
    return this.socketStatus === 2;
  }

  protected onConnecting(): void {
    this.event('EVENT_CONNECTING');
  }

  protected onConnected(): void {
    this.event('EVENT_CONNECTED');
  }

  protected onConnectFailed(report: unknown): void {
    this.event('EVENT_CONNECT_FAILED', report);
  }

  protected onDisconnected(type: string): void {
    this.event('EVENT_DISCONNECTED', type);
  }

  protected onCtrlPacket(ctrl: Ctrl, record: PendingRecord): void {
    this.event('EVENT_CTRL_PACKET', ctrl, record);
  }

  protected onSocketMessage(data: string | ArrayBuffer): void {
    let reply: Reply;
    try {
      reply = SocketData.decode(data, this.socketCryptInfo, this._socketCompressInfo);
    } catch {
      return GameLogger.LogError('a message that is no JSON was dropped');
    }
    const { session_id: id, ctrl } = reply;
    if (id === undefined || id === null)
      return GameLogger.LogError(`sessionId is null:${Object.keys(reply)}`);
    if (!gameConfig.isRegStream && id === LEGACY_PUSH) return this._streamCallback?.run(true, reply, ctrl);
    const record = this.requests.records.get(id);
    if (!record) return GameLogger.LogWarning(`is not reponse session:${id}`);
    if (gameConfig.isRegStream && this.requests.isStream(id)) return answer(record, true, reply, ctrl);
    if (isControl(ctrl)) {
      this.requests.take(id);
      record.timeouts = 0;
      return this.onCtrlPacket(ctrl, record);
    }
    if (reply.ret === undefined) {
      // The request stays pending and is resent after the reconnect.
      GameLogger.LogError('ret not exit');
      return this.onSocketClose(undefined);
    }
    this.requests.take(id);
    // Null details become an empty object, so that handlers can always read them.
    if (reply.ret_details !== undefined)
      return answer(record, Number(reply.ret) === 0, reply.ret_details ?? {}, ctrl);
    GameLogger.LogError('ret_details not exit');
    lose(record, 'control');
  }

  private record(
    main: string,
    sub: string,
    data: unknown,
    handler?: ReplyHandler | PushHandler,
    userdata?: RequestOptions,
  ): PendingRecord {
    const { connectionId, userId } = this;
    // Streams and handshakes may end without a reply, and open no page.
    const isOfTap = followsTap() && main !== CMD.MAIN.stream && main !== CMD.MAIN.auth;
    const release = holdClicks(...[userdata?.hold ?? []].flat());
    const answered = isOfTap ? waitForTap() : undefined;
    const free = () => {
      release();
      answered?.();
    };
    const unsent = { sendTime: clock.now, isStream: false, firstId: 0, timeouts: 0 };
    return { handler, main, sub, data, userdata, userId, connectionId, isOfTap, free, ...unsent };
  }

  /** Assigns a session id to a request and marks it as pending. */
  private enter(record: PendingRecord): number {
    const id = ++this.sessionId;
    record.firstId ||= id;
    record.sendTime = clock.now;
    record.userdata?.onSend?.();
    this.requests.add(id, record);
    return id;
  }

  /** Sends a request, or queues it for the next login while disconnected. */
  private transmit(record: PendingRecord, ctrl: string | null): void {
    const { main, sub, data } = record;
    if (main === CMD.MAIN.stream) {
      if (!gameConfig.isRegStream) return;
      record.isStream = true;
    }
    if (!this.isOpenFor(main)) {
      GameLogger.LogWarning(`socketStatus == ${this.socketStatus} msg:${sub}`);
      return this.requests.keep(record);
    }
    const id = this.enter(record);
    if (record.isStream) this.requests.addStream(id);
    this.write({
      cmd: main,
      sub_cmd: sub,
      args: data ?? {},
      session_id: id,
      session_code: this.sessionCode,
      user_id: this.userId,
      ctrl,
      client_ver: this.clientVer,
      first_session_id: record.firstId === id ? undefined : record.firstId,
    });
  }

  private write(request: RequestFrame): void {
    const text = SocketData.encode(request, this.socketCryptInfo);
    if (text !== null) this.socket?.send(text);
  }

  /** A malformed address is treated as a closed connection. */
  private open(address: string): GameSocket | undefined {
    try {
      return this.openSocket(address);
    } catch (error) {
      this.onConnectFailed(error);
      clock.callLater(this, this.onSocketClose, 'close');
      return undefined;
    }
  }

  private onSocketError(event: unknown): void {
    GameLogger.LogWarning('the socket reported an error');
    if (this.socketStatus === 1) this.onConnectFailed(event);
  }

  private onSocketClose(event: unknown): void {
    const type = typeof event === 'string' ? event : 'close';
    GameLogger.LogInfo(`onSocketClose:${type}`);
    this.dropSocket();
    this.onDisconnected(type);
  }

  private dropSocket(): void {
    const { socket } = this;
    this.socket = null;
    this.socketStatus = 0;
    if (socket) closeSocket(socket);
  }
}
