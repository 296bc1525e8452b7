import { GameLanguage } from '#config/GameLanguage';
import { getCurConfProxy } from '#config/getGeneralConfig';
import { getItemConfig } from '#config/items';
import { getTextById } from '#config/texts';
import { parseJSON } from '#util/json';
import { fillText, renderText, type TextValues } from '#util/text/renderText';
import { externalTextId, UNKNOWN_MESSAGE } from '../TextId';

/** Turns server messages into text. A message is either plain text or a text id with its values. */
export class MessageTextTransUitl {
  static readonly renderText = renderText;

  /**
   * Renders a message, including messages and items (`{ item_type }`, shown by name) in its values. Other values are
   * returned unchanged; null and undefined give ''.
   */
  static checkString<T>(value: T): T | string {
    const parsed: unknown = typeof value === 'string' ? parseJSON(value) : value;
    if (parsed === undefined && typeof value === 'string') return value;
    if (parsed === undefined || parsed === null) return '';
    const { text_id, meta } = parsed as { text_id?: string | number | null; meta?: TextValues | null };
    if (text_id === undefined || text_id === null || !meta) return value;
    const values = Object.entries(meta).map(([key, one]) => [key, valueText(one)]);
    return renderText(GameLanguage.getTextById(externalTextId(text_id)), Object.fromEntries(values));
  }

  /**
   * Renders a message in the channel's wording. It is returned unchanged if it lacks a value or isn't a plain
   * message.
   */
  static messageToText(msg: string): string {
    const parsed = parseJSON<{ text_id: string | number; meta: TextValues }>(msg);
    const isMessage =
      parsed && typeof parsed === 'object' && Object.keys(parsed).sort().join() === 'meta,text_id';
    if (!isMessage || !getCurConfProxy()) return msg;
    const template = getTextById(externalTextId(parsed.text_id));
    if (!template) return GameLanguage.getTextById(UNKNOWN_MESSAGE);
    let complete = true;
    const text = fillText(template, parsed.meta ?? {}, () => {
      complete = false;
    });
    return complete ? text : msg;
  }
}

function valueText(value: unknown): unknown {
  if (typeof value === 'string') return MessageTextTransUitl.checkString(value);
  const item = (value as { item_type?: number } | null)?.item_type;
  return item === undefined ? value : (getItemConfig()[item]?.cName ?? '');
}
