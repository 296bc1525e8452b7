import { GameLanguage } from '#config/GameLanguage';
import { RECONNECTING } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { getRoleList, getServerList } from '#net/accounts';
import { GameConnection } from '#net/GameConnection';
import { GameCtrlMessageMgr } from '#net/GameCtrlMessageMgr';
import { sendKeepAlive } from '#net/keepAlive';
import { backToLogin, LOGIN_ERROR } from '#net/LoginError';
import type { PendingRecord } from '#net/Request';
import type { Ctrl } from '#net/Requests';
import { reconnectPace } from '#net/reconnectPace';
import { sdkPlatform } from '#platform/sdkPlatform';

const { AUTH_FAIL, RECONNECT, STOP, REVIEW } = GameConnection.DISCONNECT_TYPE;
/** Deliberate disconnects: the caller decides what happens next. */
const DELIBERATE: readonly string[] = [RECONNECT, STOP, REVIEW];
const CHANNEL_RETRY_MS = 100_000;

/** Stores keep what they know of a player who is sent back to the login. What changes until they return is missed. */
const visit = perPlayer(() => ({ hasPlayed: false, isBack: false }));

/** Reconnects after a lost connection, and returns to the login scene when authentication fails. */
export const connectionReactions = {
  start(connection: GameConnection): void {
    connection.on('EVENT_DISCONNECTED', this, this.onDisconnected);
    connection.on('EVENT_LOGIN_SUCCEEDED', this, this.loginSuccess);
    connection.on('EVENT_LOGIN_FAILED', this, this.loginFailed);
    connection.on('EVENT_CTRL_PACKET', this, this.onCtrlPacket);
    sdkPlatform()?.on('EVENT_LOGIN_FAILED', this, this.onSdkLoginFailed);
    stage.on('SCENE_ENTERED', this, this.onSceneEntered);
  },

  onDisconnected(type: string): void {
    GameLogger.Log('GameMain onDisconnected');
    if (!type || DELIBERATE.includes(type)) return;
    if (type === AUTH_FAIL) {
      GameLogger.LogInfo('disconnect auth fail');
      sdkPlatform()?.clearAuthData();
      if (!isInLogin()) backToLogin(LOGIN_ERROR.LOGOUT);
      return;
    }
    showReconnecting();
    reconnect('超时');
  },

  loginSuccess(): void {
    reconnectPace.onSignedIn();
    sendKeepAlive(GameConnection.getInstance());
    // The login registers the streams itself, once the tables are there. If it has been left meanwhile, nobody else does.
    if (getRunningScene() && !isInLogin()) notify('REGISTER_STREAM');
    notify('RECONNECT_TRY_TO_RESEND');
    getServerList();
    getRoleList();
    if (isInLogin()) {
      visit().isBack = visit().hasPlayed;
      return;
    }
    notify('STOP_TIP_LOADING');
    // Responses and pushes were lost while the client was disconnected.
    notify('RESULT_MISSED');
  },

  onSceneEntered(): void {
    if (visit().isBack) notify('RESULT_MISSED');
    Object.assign(visit(), { hasPlayed: true, isBack: false });
    // The change of scenes has removed the waiting indicator.
    const connection = GameConnection.getInstance();
    if (!connection.authFinished && !connection.isStopped) showReconnecting();
  },

  /** The login scene handles its own failures. */
  loginFailed(): void {
    if (!getRunningScene() || isInLogin()) return;
    notify('STOP_TIP_LOADING');
    reconnect('onauth登陆认证失败');
  },

  /** Matters only to a connection that waits for it: a lost one already has its reconnect. */
  onSdkLoginFailed(): void {
    const connection = GameConnection.getInstance();
    const isAwaited = connection.getSocketStatus() === 2 && !connection.authFinished;
    if (!isAwaited || !getRunningScene() || isInLogin()) return;
    reconnectPace.onDisconnected();
    connection.reconnect(CHANNEL_RETRY_MS, 'sdk 登陆失败');
  },

  onCtrlPacket({ type, sub_type }: Ctrl, record: PendingRecord): void {
    GameCtrlMessageMgr.onCtrlPacket(type, sub_type, record);
  },
};

function showReconnecting(): void {
  notify('START_TIP_RETRYING', GameLanguage.getTextById(RECONNECTING));
}

function reconnect(reason: string): void {
  reconnectPace.onDisconnected();
  GameConnection.getInstance().reconnect(reconnectPace.getReconnectWaitTime(), reason);
  reconnectPace.addReconnect();
}

function isInLogin(): boolean {
  return getRunningScene()?.sceneType === SceneEnum.LOGIN;
}
