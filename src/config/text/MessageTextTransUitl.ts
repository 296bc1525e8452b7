import { GameLanguage } from '#config/GameLanguage';
import { getCurConfProxy } from '#config/getGeneralConfig';
import { getTextById } from '#config/texts';
import { parseJSON } from '#util/json';
import { fillText, renderText, type TextValues } from '#util/text/renderText';

/** What stands for a message whose text the client doesn't have. */
const UNKNOWN_MESSAGE = 100277;

/** Turns what the server says into text: it sends plain texts, or the id of one with its values. */
export class MessageTextTransUitl {
  static readonly renderText = renderText;

  /** Renders a message and the messages among its values; anything else comes back as it is, and nothing as ''. */
  static checkString<T>(value: T): T | string {
    const parsed: unknown = typeof value === 'string' ? parseJSON(value) : value;
    if (parsed === undefined && typeof value === 'string') return value;
    if (parsed === undefined || parsed === null) return '';
    const { text_id, meta } = parsed as { text_id?: string | number | null; meta?: TextValues | null };
    if (text_id === undefined || text_id === null || !meta) return value;
    const values = Object.entries(meta).map(([key, one]) => [
      key,
      typeof one === 'string' ? MessageTextTransUitl.checkString(one) : one,
    ]);
    return renderText(GameLanguage.getTextById(text_id), Object.fromEntries(values));
  }

  /** Renders a message as the channel words it. One that lacks a value, or isn't just a message, comes back as it is. */
  static messageToText(msg: string): string {
    const parsed = parseJSON<{ text_id: string | number; meta: TextValues }>(msg);
    const isMessage =
      parsed && typeof parsed === 'object' && Object.keys(parsed).sort().join() === 'meta,text_id';
    if (!isMessage || !getCurConfProxy()) return msg;
    const template = getTextById(parsed.text_id);
    if (!template) return GameLanguage.getTextById(UNKNOWN_MESSAGE);
    let complete = true;
    const text = fillText(template, parsed.meta ?? {}, () => {
      complete = false;
    });
    return complete ? text : msg;
  }
}
