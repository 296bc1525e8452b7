import { notify } from '#core/GameFacade';
import { device, isDesktopBrowser, stage } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { sameNames } from '#util/sameNames';
import type { LaunchOptions } from './miniHost';
import { nativeRuntime } from './native/runtime';
import { SDK_TYPE } from './SDK_TYPE';
import { cur_sdk } from './sdkPlatform';

/** 0 none, 1 Wi-Fi, 2 to 4 mobile networks of that generation, 5 unknown. */
export type NetworkType = 0 | 1 | 2 | 3 | 4 | 5;

declare module '#engine/kernel/Events' {
  /** Host events, dispatched on the stage. */
  interface Events {
    APP_CRASH: [text: string];
    MEMORY_WARNING: [text: string];
    NET_WORK_CHANGE: [type: NetworkType];
    NATIVE_BACK_BTN_PRESSED: [];
    PLATFORM_ON_HIDE: [];
    PLATFORM_ON_SHOW: [options?: LaunchOptions];
    /** The game was launched or resumed with these options. */
    platform_on_show: [options: LaunchOptions];
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** The game has gone to the background. */
    PLATFORM_ON_HIDE: void;
    /** The game has returned to the foreground, possibly through a shared link. */
    PLATFORM_ON_SHOW: LaunchOptions | undefined;
    /** The server has accepted the login, and the channel knows the player. */
    DO_AUTH_SUCCESS: void;
  }
}

/** Forwards host events to the game. */
export class Platform {
  static readonly EVENT = sameNames(
    'APP_CRASH',
    'LIST_RENDER_ITEM_EXCEPTION',
    'DO_GC',
    'PLATFORM_ON_HIDE',
    'PLATFORM_ON_SHOW',
    'MEMORY_WARNING',
    'NET_WORK_CHANGE',
    'NATIVE_BACK_BTN_PRESSED',
    'LOG_ERROR_STACK',
    'DO_AUTH_SUCCESS',
  );

  /**
   * Subscribes to browser or native shell events. Called before the channel exists; mini-game channels subscribe
   * themselves.
   */
  static init(): void {
    if (!device.miniGame && cur_sdk() !== SDK_TYPE.SDK_FACEBOOK) {
      stage.on('visibilitychange', Platform, Platform.onVisibilityChange);
    }
    try {
      Platform.listenToShell();
    } catch (error) {
      GameLogger.LogError(`listen network change failed: ${(error as Error).stack}`);
    }
  }

  /** Stops listening to the browser's visibility events, for hosts that send their own. */
  static clearVisibleChange(): void {
    stage.off('visibilitychange', Platform, Platform.onVisibilityChange);
  }

  /** Whether this is the desktop test page. */
  static isOnPCDebug(): boolean {
    return isDesktopBrowser() && cur_sdk() === SDK_TYPE.SDK_WXIN;
  }

  static onVisibilityChange(visible: boolean): void {
    if (visible) notify('PLATFORM_ON_SHOW');
    else notify('PLATFORM_ON_HIDE');
  }

  private static listenToShell(): void {
    const shell = nativeRuntime();
    shell?.onNetworkChange?.((type) => {
      GameLogger.LogInfo(`native network event:${type}`);
      stage.event('NET_WORK_CHANGE', type);
    });
    shell?.onBackPressed?.(() => {
      GameLogger.LogInfo('native onBackPressed');
      stage.event('NATIVE_BACK_BTN_PRESSED');
    });
  }
}
