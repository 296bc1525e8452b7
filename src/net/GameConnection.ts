import { GameLanguage } from '#config/GameLanguage';
import { notify } from '#core/GameFacade';
import { setPlayer } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import { clock, Handler } from '#engine';
import { debugMode } from '#log/debugMode';
import { GameLogger } from '#log/GameLogger';
import type { LoginDetails } from '#platform/applyLogin';
import { AppDetect } from '#platform/native/AppDetect';
import { fromBase64, utf8Text } from '#util/crypt/bytes';
import { parseJSON } from '#util/json';
import { CMD } from './CMD';
import { GameClient, type TestLogin } from './GameClient';
import { startKeepAlive } from './keepAlive';
import { type ChannelLogin, loginChannel } from './LoginChannel';
import type { ReplyArgs } from './Requests';
import type { AuthReply } from './requests/connection';
import { sendAuth } from './sendAuth';

declare module '#engine/kernel/Events' {
  interface Events {
    EVENT_LOGIN_SUCCEEDED: [];
    /** Also raised by the channel, which can specify whether to retry and whether to show the reason. */
    EVENT_LOGIN_FAILED: [reason: string, autoReconnect?: boolean, showBox?: boolean];
  }
}

/** The parameters of a login. */
export interface LoginInfo {
  ip?: string;
  version?: string;
  /** The account and the language, for debug builds. */
  userId?: string;
  lang?: number;
}

const TEST_ACCOUNT = 'player';
const WATCH_INTERVAL = 500;
/** The timeout of a connection attempt. */
const CONNECT_LIMIT = 15_000;
const LOCAL = /^ws:\/\/(localhost|127\.\d+\.\d+\.\d+|\[::1\])([:/]|$)/;

/** The connection to the game server: opens the socket, signs in, and reconnects after a drop. */
export class GameConnection extends GameClient {
  /** The client's address as the server sees it. */
  static MY_LOACL_IP = '127.0.0.1';
  /** The reasons for a disconnect. Only "close" and "auth_fail" trigger further action. */
  static readonly DISCONNECT_TYPE = {
    CLOSE: 'close',
    RECONNECT: 'reconnect',
    STOP: 'stop',
    REVIEW: 'review',
    AUTH_FAIL: 'auth_fail',
  } as const;

  private static instance?: GameConnection;

  connectIP = '';
  private innerLang?: number;
  private authData: ChannelLogin = { sessionCode: '', signature: '', rawData: '' };
  private signedIn = false;
  private connectStart = 0;

  static getInstance(): GameConnection {
    GameConnection.instance ??= new GameConnection();
    return GameConnection.instance;
  }

  get authFinished(): boolean {
    return this.signedIn;
  }

  /** Whether the client is disconnected with no reconnect scheduled, so the player has to sign in. */
  get isStopped(): boolean {
    return !this.socket && !clock.has(this, this.connectAgain);
  }

  checkIPAndVersion({ ip, version, userId, lang }: LoginInfo): void {
    const number = Number(String(version ?? '').replace(',', ''));
    if (number > 0) {
      this.clientVer = number;
      GameLogger.LogInfo(`connect version : ${number}`, 'login');
    }
    if (ip?.startsWith('ws://') || ip?.startsWith('wss://')) {
      this.connectIP = secured(ip);
      GameLogger.LogInfo(`connect ip : ${this.connectIP}`, 'login');
    }
    if (userId) {
      this.userId = userId;
      GameLogger.LogInfo(`connect userId : ${userId}`, 'login');
    }
    if (lang !== undefined) {
      this.innerLang = lang;
      GameLogger.LogInfo(`connect lang : ${lang}`, 'login');
    }
  }

  startConnect(): void {
    GameLogger.LogInfo(`connect IP: ${this.connectIP}`, 'login');
    this.connect(this.connectIP);
    AppDetect.set_detect_game_server_ip(this.connectIP);
  }

  override connect(address: string): void {
    this.signedIn = false;
    // The host may still be answering the last connection, and this one isn't encrypted yet.
    loginChannel().off('EVENT_USER_INFO_RET', this, this.onSDKLogin);
    super.connect(address);
    GameLogger.LogInfo(`GameConnection connect:${address}`, 'login');
    this.connectStart = clock.now;
    clock.timeout(CONNECT_LIMIT, this, this.endAttempt);
  }

  /** A "stop" disconnect also cancels any scheduled reconnect. */
  override disconnect(type?: string): void {
    if (type === GameConnection.DISCONNECT_TYPE.STOP) clock.clear(this, this.connectAgain);
    super.disconnect(type);
  }

  /** Reconnects after a delay, replacing any reconnect already scheduled. */
  reconnect(delayTime = 3000, reason = ''): void {
    GameLogger.LogInfo(`do reconnect, socketStatus: ${this.socketStatus}`, 'login');
    if (this.socketStatus === 1) return;
    if (this.socket) this.disconnect(GameConnection.DISCONNECT_TYPE.RECONNECT);
    clock.once(delayTime, this, this.connectAgain, reason);
  }

  /** Until the player is signed in, the server rejects all other requests. */
  protected override isOpenFor(main: string): boolean {
    return super.isOpenFor(main) && (this.signedIn || main === CMD.MAIN.auth);
  }

  protected override onConnected(): void {
    clock.clear(this, this.endAttempt);
    super.onConnected();
    this.doPreAuth();
    GameLogger.Log(`connect time:${clock.now - this.connectStart}`, true);
    clock.loop(WATCH_INTERVAL, this, this.watch);
  }

  protected override onDisconnected(type: string): void {
    clock.clear(this, this.endAttempt);
    clock.clear(this, this.watch);
    super.onDisconnected(type);
    this.signedIn = false;
  }

  /** Negotiates encryption and compression. Traffic is plain text until the response arrives. */
  doPreAuth(): void {
    this.socketCryptInfo = { enable: false, token: '' };
    const args = { channel: loginChannel().getChannelAlias(), accept_compress: ['gzip'] };
    this.sendRequest(CMD.MAIN.auth, CMD.SUB.pre_do_auth, args, Handler.once(this, this.onPreAuth));
  }

  onPreAuth(...[ok, details]: ReplyArgs<'auth/pre_do_auth'>): void {
    const token = ok ? readToken(details.token) : null;
    if (!ok || token === null) return this.reconnect(5000 + Math.random() * 5000, 'preauth状态不正确');
    if (token) this.socketCryptInfo = { enable: true, token };
    if (details.compress_method) {
      this._socketCompressInfo = { enable: true, compress_method: details.compress_method };
      GameLogger.Log(`compress_method:${details.compress_method}`);
    }
    if (debugMode.IS_DEBUG && this.testLogin) this.doTestLogin(this.testLogin);
    else this.doSDKLogin();
  }

  doSDKLogin(): void {
    loginChannel().once('EVENT_USER_INFO_RET', this, this.onSDKLogin);
    loginChannel().doLogin();
  }

  onSDKLogin(data?: ChannelLogin): void {
    this.wxAuth(data);
  }

  /** Signs in with the channel's login data, or delegates to the channel's own auth request. */
  wxAuth(data?: ChannelLogin): void {
    const channel = loginChannel();
    if (channel.doAuth) return channel.doAuth();
    if (data) this.authData = data;
    this.sessionCode = this.authData.sessionCode;
    this.doAuth();
  }

  doAuth(): void {
    sendAuth(this, this.authData, Handler.once(this, this.onAuth));
  }

  /** Handles the response to any channel's auth request. Only an empty `reason` means success. */
  onAuth(...[, details]: ReplyArgs<'auth/do_auth_wx'>): void {
    if (!details) return;
    const data: Partial<AuthReply> = details;
    const { reason, user_id } = data;
    if (reason !== '' || !user_id) return this.onAuthRefused(reason ?? '');
    this.userId = user_id;
    this.signedIn = true;
    setPlayer(user_id);
    const login = extraData(data);
    if (login.ip) GameConnection.MY_LOACL_IP = login.ip;
    loginChannel().onAuthSuccess(login);
    startKeepAlive(this);
    this.event('EVENT_LOGIN_SUCCEEDED');
    AppDetect.begin_login_time = clock.wallTime();
  }

  private onAuthRefused(reason: string): void {
    this.disconnect(GameConnection.DISCONNECT_TYPE.AUTH_FAIL);
    GameLogger.LogInfo(`onAuth failed:${reason}`, 'login');
    this.event('EVENT_LOGIN_FAILED', reason);
    AppDetect.detect_login_state(0, `onAuth failed:${reason}`);
  }

  /** Signs in without a channel, on a desktop with this machine's credentials. */
  private doTestLogin({ sessionCode, signature }: TestLogin): void {
    this.userId ??= TEST_ACCOUNT;
    const rawData = JSON.stringify({ lang: this.innerLang ?? GameLanguage.getCurLan() });
    this.authData = { sessionCode, signature, rawData };
    this.sessionCode = sessionCode;
    this.doAuth();
  }

  private connectAgain(reason: string): void {
    if (this.testLogin) this.connect(this.connectUrl);
    else this.startConnect();
    AppDetect.detect_reconnect(getRunningScene()?.sceneType, reason);
  }

  private watch(): void {
    if (!this.checkConnectIsBroken()) {
      if (this.requests.expireTimedOut()) notify('TRY_TO_RESEND');
      return;
    }
    GameLogger.LogInfo('checkConnectIsBroken reture true, do reconnect', 'login');
    this.disconnect();
  }

  private endAttempt(): void {
    this.onConnectFailed('timeout');
    this.disconnect();
  }
}

/** Decodes the token; returns null if it isn't valid text. */
function readToken(token: string): string | null {
  try {
    return utf8Text(fromBase64(token ?? ''));
  } catch {
    return null;
  }
}

/**
 * Returns the channel's login details, which some servers send as JSON text, merged with `host_id` and `sdk_base_url`.
 */
function extraData({ extra_data = {}, host_id, sdk_base_url }: Partial<AuthReply>): LoginDetails {
  return { ...(typeof extra_data === 'string' ? parsed(extra_data) : extra_data), host_id, sdk_base_url };
}

function parsed(text: string): object {
  const data = parseJSON<object>(text);
  if (!data) GameLogger.LogError('the extra data of the login is no JSON');
  return data ?? {};
}

/** Forces a secure WebSocket, except in debug builds and for addresses on this machine. */
function secured(address: string): string {
  return debugMode.IS_DEBUG || LOCAL.test(address) ? address : address.replace(/^ws:/, 'wss:');
}
