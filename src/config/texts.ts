import { configChannel } from './channel';
import { GameLanguage, TEXTID_PATTEN } from './GameLanguage';
import { getGeneralConfig } from './getGeneralConfig';
import type { Rows } from './Tables';
import type { TextId } from './TextId';

declare module './Tables' {
  interface Tables {
    /** Maps text ids to the replacements used on channels other than the default one. */
    'channel/text_map': Rows<number>;
  }
}

/**
 * Returns the server's text for an id in the channel's wording, or '' if there is none. Unlike
 * `GameLanguage.getTextById`, it doesn't fall back to built-in texts or to the id.
 */
export function getTextById(id: TextId): string {
  const table = getGeneralConfig(GameLanguage.confName);
  const text = table?.[configChannel()?.getChannelTextID(Number(id)) ?? id];
  if (!text) return '';
  return (TEXTID_PATTEN.test(text) && table?.[text]) || text;
}
