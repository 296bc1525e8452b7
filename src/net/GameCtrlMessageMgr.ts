import { GameLanguage } from '#config/GameLanguage';
import { CONFIRM, MAINTENANCE, SERVER_BUSY, SIGNED_IN_ELSEWHERE, type TextId } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { toLogin } from '#core/scene/toLogin';
import { clock, Handler } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { lose } from './answers';
import { GameConnection } from './GameConnection';
import { backToLogin, LOGIN_ERROR, type LoginError } from './LoginError';
import type { PendingRecord } from './Request';

declare module '#core/Notifications' {
  interface Notifications {
    /** The server redirects this build to the review servers. */
    LOGIN_REVIEW: void;
  }
}

const { CLOSE, STOP } = GameConnection.DISCONNECT_TYPE;
const MAXNOTAUTHTIMES = 5;
const MAX_RETRIES = 30;
const RETRY_WINDOW = 60_000;
const STREAM_DELAY = 5000;

/**
 * Handles control packets, which the server sends instead of a result. The request is either resent, queued for the
 * next login (if it is marked `needReSend`), or failed.
 */
export class GameCtrlMessageMgr {
  /** Counts "not signed in" packets over the whole run; every sixth one drops the connection. */
  private static notAuthTimes = 0;
  private static retrySendCount = 0;
  private static lastRetryTime = 0;

  private static readonly actions: Readonly<Record<string, (record: PendingRecord) => void>> = {
    'data/no_user_data': GameCtrlMessageMgr.onNotAuthed,
    'auth/not_auth': GameCtrlMessageMgr.onNotAuthed,
    'sys/format_error': (record) => refuse(record, 'format_error'),
    'sys/cmd_denied': (record) => refuse(record, 'cmd_denied'),
    'sys/maintain': GameCtrlMessageMgr.onMaintain,
    'sys/retry': GameCtrlMessageMgr.onRetry,
    'sys/404': GameCtrlMessageMgr.onMaintenance,
    'sys/busy': GameCtrlMessageMgr.onBusy,
    'sys/review': (record) => {
      connection().waitForLogin(record);
      notify('LOGIN_REVIEW');
    },
    'sys/channel_error': (record) => stop(record, LOGIN_ERROR.CHANNEL_ERROR),
    'stream/replace_stream': (record) => stop(record, LOGIN_ERROR.REPLACE_ACCOUNT),
    'stream/stop_stream': GameCtrlMessageMgr.onStreamEnd,
    'stream/finish_stream': (record) => {
      GameLogger.LogWarning(GameLanguage.getTextById(SIGNED_IN_ELSEWHERE));
      GameCtrlMessageMgr.onStreamEnd(record);
    },
  };

  static onCtrlPacket(type: string, subType: string, record: PendingRecord): void {
    const action = GameCtrlMessageMgr.actions[`${type}/${subType}`];
    if (action) action(record);
    else lose(record, 'control');
  }

  /** Resends the request after a delay, with the same handler and options, on whichever connection is open by then. */
  static _delaySend(delay: number, record: PendingRecord): void {
    const again = () => connection().resend(record);
    clock.once(delay, connection(), again);
  }

  private static onNotAuthed(record: PendingRecord): void {
    if (GameCtrlMessageMgr.notAuthTimes < MAXNOTAUTHTIMES) {
      GameCtrlMessageMgr.notAuthTimes++;
      return GameCtrlMessageMgr._delaySend(1000, record);
    }
    GameCtrlMessageMgr.notAuthTimes = 0;
    connection().waitForLogin(record);
    connection().disconnect(CLOSE);
  }

  /** Packets within the time window keep adding to the count, even past the limit. */
  private static onRetry(record: PendingRecord): void {
    const now = clock.wallTime();
    if (now - GameCtrlMessageMgr.lastRetryTime > RETRY_WINDOW) GameCtrlMessageMgr.retrySendCount = 0;
    GameCtrlMessageMgr.lastRetryTime = now;
    if (++GameCtrlMessageMgr.retrySendCount <= MAX_RETRIES) return GameCtrlMessageMgr._delaySend(500, record);
    GameLogger.LogError(`too much retry main:${record.main} sub:${record.sub}`);
    stop(record, LOGIN_ERROR.RETRY_TOO_MUCH);
  }

  /** Maintenance can take a long time, so the player is shown why the game is waiting. */
  private static onMaintain(record: PendingRecord): void {
    notify('SHOW_TIPS', { text: GameLanguage.getTextById(MAINTENANCE), key: 'maintain' });
    GameCtrlMessageMgr._delaySend(4000, record);
  }

  private static onMaintenance(record: PendingRecord): void {
    connection().waitForLogin(record);
    const onConfirm = Handler.once(null, () => {
      if (getRunningScene()?.sceneType === SceneEnum.LOGIN) connection().disconnect(CLOSE);
      else toLogin();
    });
    showMessage(MAINTENANCE, onConfirm, '404_MSG');
  }

  private static onBusy(record: PendingRecord): void {
    connection().waitForLogin(record);
    const onConfirm = Handler.once(null, () => {
      connection().reconnect(5000 + Math.random() * 5000, '服务器繁忙');
    });
    notify('STOP_TIP_LOADING');
    showMessage(SERVER_BUSY, onConfirm);
  }

  private static onStreamEnd(record: PendingRecord): void {
    lose(record, 'control');
    notify('STOP_STREAM');
    clock.once(STREAM_DELAY, {}, () => notify('REGISTER_STREAM'));
  }
}

function showMessage(textId: TextId, onConfirm: Handler, key?: string): void {
  const buttons = [GameLanguage.getTextById(CONFIRM)];
  notify('SHOW_MSG', { text: GameLanguage.getTextById(textId), buttons, key, onConfirm });
}

function connection(): GameConnection {
  return GameConnection.getInstance();
}

function refuse(record: PendingRecord, why: string): void {
  GameLogger.LogError(`ctrl ${why}:${record.sub}`);
  lose(record, 'control');
}

function stop(record: PendingRecord, error: LoginError): void {
  connection().waitForLogin(record);
  connection().disconnect(STOP);
  backToLogin(error);
}
