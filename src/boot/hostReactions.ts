/*
 * Turns events of the stage and the host into log entries, notifications and prompts. start makes
 * the subscriptions; the handlers keep no state of their own. Crashes, undecryptable data and the
 * limit for minors lead to the login once the player answers a prompt. For undecryptable data, the
 * stopped connection serves as the memory that the prompt is still due.
 */
import { GameLanguage } from '#config/GameLanguage';
import { CRASHED, REPORT_CRASH } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { pausePlayerMouiseEnable } from '#core/inputPause';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { toLogin } from '#core/scene/toLogin';
import { ShowDebugPanel } from '#debug/ShowDebugPanel';
import { Handler, host, nameOf, onError, stackOf, stage } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { GameConnection } from '#net/GameConnection';
import { backToLogin, LOGIN_ERROR } from '#net/LoginError';
import { sdkPlatform } from '#platform/sdkPlatform';

/**
 * Adds the two notifications to the shared interface, so that notify accepts their names; neither
 * carries a body.
 */
declare module '#core/Notifications' {
  interface Notifications {
    /** The device is low on memory: listeners free what they can. */
    MEMORY_WARNING: void;
    /** Textures that were not visible have been freed. */
    SCENE_DO_RES_GC: void;
  }
}

const NO_MINORS_NOW =
  '根据国家防沉迷通知的相关要求，由于您是未成年玩家，仅能在周五、周六、周日和法定节假日每日20时至21时登陆游戏，在上述时段以外无法游戏，请注意休息。';

/** Handles application-wide events: crashes, low memory, undecryptable data and the play-time limit for minors. */
export const hostReactions = {
  start(): void {
    // Errors thrown in engine callbacks are only logged. Errors that nothing caught become
    // APP_CRASH, on hosts that offer such a hook.
    onError(logError);
    host.onUncaught?.((error) => stage.event('APP_CRASH', stackOf(error)));
    stage.on('APP_CRASH', this, this.onAppCrash);
    stage.on('LIST_RENDER_ITEM_EXCEPTION', this, GameLogger.LogStackTrace);
    stage.on('MEMORY_WARNING', this, this.onMemoryWarning);
    stage.on('EVENT_CRYPT_ERROR', this, this.onSocketDataCryptError);
    // Each entered scene repeats the check, because a prompt does not survive a scene switch.
    stage.on('SCENE_ENTERED', this, this.checkConnection);
    stage.on('ADDICT_LIMIT_TRRIGER', this, this.onAddictTrigger);
    stage.on('DO_RES_GC', this, () => notify('SCENE_DO_RES_GC'));
  },

  /** After a crash the game restarts at the login scene. */
  onAppCrash(stack: string): void {
    // Without a running scene the crash is neither shown nor logged here.
    if (!getRunningScene()) return;
    // Logging the stack and leaving for the login both wait for the player's confirmation.
    const report = () => {
      GameLogger.LogStackTrace(stack);
      notify('SWITCH_SCENE', { from: SceneEnum.GAME_SCENE, to: SceneEnum.LOGIN });
    };
    notify('SHOW_MSG', {
      text: GameLanguage.getTextById(CRASHED),
      buttons: [GameLanguage.getTextById(REPORT_CRASH)],
      key: '__APP_CRASH_MSG_BOX__',
      onConfirm: Handler.once(null, report),
    });
    if (import.meta.env.MODE !== 'release') ShowDebugPanel(stack);
  },

  // The order matters: listeners and the running scene let go of their resources first, so that
  // the channel's garbage collection afterwards has something to free.
  onMemoryWarning(): void {
    pausePlayerMouiseEnable();
    notify('MEMORY_WARNING');
    getRunningScene()?.resources.clear_scene_ext_res();
    const channel = sdkPlatform();
    channel?.triggerGC();
    const device_info = channel?.getPlatformSystemInfo();
    GameLogger.LogInfo(JSON.stringify({ info: 'memory_warning', device_info }), 'system');
  },

  onSocketDataCryptError(): void {
    // Stopping comes before the prompt, since isStopped is what lets checkConnection show the
    // prompt again in a later scene.
    GameConnection.getInstance().disconnect(GameConnection.DISCONNECT_TYPE.STOP);
    this.showSignInPrompt();
  },

  /** Shows the prompt again if it was closed by a scene switch. */
  checkConnection(): void {
    // A missing scene counts as in game, because undefined differs from LOGIN. In the login scene
    // itself the prompt is not repeated.
    const isInGame = getRunningScene()?.sceneType !== SceneEnum.LOGIN;
    if (isInGame && GameConnection.getInstance().isStopped) this.showSignInPrompt();
  },

  showSignInPrompt(): void {
    notify('SHOW_MSG', {
      text: 'crypt error',
      key: '__onSocketDataCryptError',
      onConfirm: Handler.once(null, toLogin),
    });
  },

  onAddictTrigger(): void {
    // Both answers share one handler that runs once, so declining leads to the login just as
    // confirming does.
    const leave = Handler.once(null, () => backToLogin(LOGIN_ERROR.LOGOUT));
    notify('SHOW_MSG', {
      text: NO_MINORS_NOW,
      buttons: ['确定'],
      title: '温馨提示',
      onConfirm: leave,
      onDecline: leave,
    });
  },
};

/** Logs an error thrown by a callback; the frame continues. */
function logError(error: unknown, owner: object | null): void {
  console.error(`Error in ${nameOf(owner)}:`, error);
  GameLogger.LogStackTrace(stackOf(error));
}
