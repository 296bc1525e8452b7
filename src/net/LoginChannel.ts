import type { EventDispatcher } from '#engine';
import { sdkPlatform } from '#platform/sdkPlatform';
import type { AuthRecord } from './requests/connection';

declare module '#engine/kernel/Events' {
  interface Events {
    /** The channel's login data is ready; other channels than the first keep theirs to themselves. */
    EVENT_USER_INFO_RET: [data?: ChannelLogin];
  }
}

declare module '#platform/sdkPlatform' {
  interface Channel extends LoginChannel {}
}

export interface ChannelLogin {
  sessionCode: string;
  signature: string;
  rawData: string;
}

/** What the connection needs of the channel that the client runs on. */
export interface LoginChannel extends EventDispatcher {
  getChannelAlias(): string;
  /** Ends in `EVENT_USER_INFO_RET`, or the channel reports the failure itself. */
  doLogin(): void;
  /** Signs in with the channel's own request; absent where `sendAuth` does. */
  doAuth?(): void;
  /** The device record that goes with an auth request. */
  getDiInfo(): object;
  /** Adds the chosen server or role. */
  checkAuthData(record: AuthRecord): void;
  addSpecialEntry(entry: number): void;
  removeSpecialEntry(entry: number): void;
  /** Switches the channel's special entries by the configuration. */
  setSpecialEntryFromConf(): void;
  onAuthSuccess(extraData: Record<string, unknown>): void;
}

/** The channel of this run; start-up has chosen it before the first login. */
export function loginChannel(): LoginChannel {
  const channel = sdkPlatform();
  if (!channel) throw new Error('no channel has been chosen');
  return channel;
}
