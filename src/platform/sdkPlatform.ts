import type { GAME_CONF_TYPE } from '#config/GAME_CONF_TYPE';
import type { GameLanguageSupport } from '#config/GameLanguageSupport';
import { SDK_TYPE } from './SDK_TYPE';

/**
 * What the lower layers ask of the channel object, which stands for the host that the game runs in. A layer adds its own
 * operations by declaration merging; the channel classes implement all of them.
 */
export interface Channel {
  getConfType(): GAME_CONF_TYPE;
  /** The folder of the configuration tables on the CDN, with a slash at its end. */
  confsCDNPath(): string;
  /** The id of the text that stands for this one on the channel. */
  getChannelTextID(textId: number): number;
  getLocale(): GameLanguageSupport;
  /** A device that the channel counts as weak. */
  isLowPerformance(): boolean;
  /** Asks the host to collect garbage, where it can. */
  triggerGC(): void;
}

let channel: Channel | null = null;
let kind = SDK_TYPE.SDK_NULL;

/** The kind of this run's channel, known from the game configuration before the channel is made. */
export function cur_sdk(): SDK_TYPE {
  return kind;
}

export function set_cur_sdk(type: SDK_TYPE): void {
  kind = type;
}

/** The channel of this run; none before start-up has chosen it. */
export function sdkPlatform(): Channel | null {
  return channel;
}

export function setSdkPlatform(chosen: Channel | null): void {
  channel = chosen;
}
