import { setConfigChannel } from '#config/channel';
import { GameLogger } from '#log/GameLogger';
import type { BaseSDK } from './BaseSDK';
import type { PlatformBridge } from './native/PlatformBridge';
import { SDK_TYPE } from './SDK_TYPE';

let channel: BaseSDK | null = null;
let kind = SDK_TYPE.SDK_NULL;

/** The kind of this run's channel, known from the game configuration before the channel is made. */
export function cur_sdk(): SDK_TYPE {
  return kind;
}

export function set_cur_sdk(type: SDK_TYPE): void {
  kind = type;
}

/** The channel of this run; none before start-up has chosen it. */
export function sdkPlatform(): BaseSDK | null {
  return channel;
}

/** Returns the bridge to the native shell; null outside the apps. */
export function shellBridge(): PlatformBridge | null {
  return channel?.getBridgeWrapper() ?? null;
}

export function setSdkPlatform(chosen: BaseSDK | null): void {
  channel = chosen;
  setConfigChannel(chosen);
  GameLogger.hostLog = chosen;
}
