import type { BaseSDK } from '#platform/BaseSDK';
import { sdkPlatform } from '#platform/sdkPlatform';

declare module '#engine/kernel/Events' {
  interface Events {
    /** The channel's login data is ready. Only the default channel passes it along. */
    EVENT_USER_INFO_RET: [data?: ChannelLogin];
  }
}

export interface ChannelLogin {
  sessionCode: string;
  signature: string;
  rawData: string;
}

/** The channel of this run; start-up has chosen it before the first login. */
export function loginChannel(): BaseSDK {
  const channel = sdkPlatform();
  if (!channel) throw new Error('no channel has been chosen');
  return channel;
}
