import type { BaseSDK } from './BaseSDK';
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

export function setSdkPlatform(chosen: BaseSDK | null): void {
  channel = chosen;
}
