import { sdkPlatform } from '#platform/sdkPlatform';
import { GameLanguage, TEXTID_PATTEN } from './GameLanguage';
import { getGeneralConfig } from './getGeneralConfig';
import type { Rows } from './Tables';

declare module './Tables' {
  interface Tables {
    /** The text that stands for another one on other channels than the first. */
    'channel/text_map': Rows<number>;
  }
}

/**
 * The server's text for an id as the channel words it; empty when there is none. `GameLanguage` has built-in texts as
 * well, and answers with the id in the end.
 */
export function getTextById(id: string | number): string {
  const table = getGeneralConfig(GameLanguage.confName);
  const text = table?.[sdkPlatform()?.getChannelTextID(Number(id)) ?? id];
  if (!text) return '';
  return (TEXTID_PATTEN.test(text) && table?.[text]) || text;
}
