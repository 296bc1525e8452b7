import type { GAME_CONF_TYPE } from './GAME_CONF_TYPE';
import type { GameLanguageSupport } from './GameLanguageSupport';

/** What tables and texts need from the channel, which is a tier above them. */
export interface ConfigChannel {
  getLocale(): GameLanguageSupport;
  getChannelTextID(textId: number): number;
  getConfType(): GAME_CONF_TYPE;
  confsCDNPath(): string;
  isLowPerformance(): boolean;
  triggerGC(): void;
}

let channel: ConfigChannel | null = null;

/** Null until start-up has chosen the channel. */
export function configChannel(): ConfigChannel | null {
  return channel;
}

export function setConfigChannel(chosen: ConfigChannel | null): void {
  channel = chosen;
}
