import { gameConfig } from '#core/gameConfig';
import { isRecord } from '#util/json';
import { renderText, type TextValues } from '#util/text/renderText';
import { builtInTexts } from './builtInTexts';
import { configChannel } from './channel';
import { GameLanguageSupport } from './GameLanguageSupport';
import { getGeneralConfig } from './getGeneralConfig';
import { readStoredTable } from './storedTables';
import { externalTextId, type TextId } from './TextId';

/** Texts by id. */
export type TextTable = Readonly<Record<string, string>>;
export type LanguageTail = 'cn' | 'eng' | 'tracn';
type TextConfigName = `text/text_${LanguageTail}`;

declare module './Tables' {
  interface Tables extends Record<'text/text' | TextConfigName, TextTable> {}
}

const { CN, EN, CN_TRA } = GameLanguageSupport;

/** Matches a text that consists only of another text's id. */
export const TEXTID_PATTEN = /^\d{6,8}$/;
const TAILED = /^(.+)_(?:cn|eng|tracn)$/;
const LABEL = /^textid#(\d+)$/;
const POSITIONAL = /\$\{.+?\}/g;

/** The current language, its texts by id, and the localised names of tables and files. */
export class GameLanguage {
  static readonly textConfigTail: Readonly<Record<GameLanguageSupport, LanguageTail>> = {
    [CN]: 'cn',
    [EN]: 'eng',
    [CN_TRA]: 'tracn',
  };
  static confName: TextConfigName = 'text/text_tracn';
  private static _curLanguage = CN_TRA;
  /** Fallbacks for texts missing from the server's table. */
  private static fallback: TextTable = {};
  private static prepared = false;

  /** Chooses the language of the run. */
  static init(callback?: () => void): void {
    const language = GameLanguage.getLanguage(gameConfig.default_language);
    GameLanguage._curLanguage = language;
    GameLanguage.confName = GameLanguage.getTextConfigName(language);
    GameLanguage.fallback = builtInTable(language);
    GameLanguage.prepared = true;
    callback?.();
  }

  /** Overrides the built-in texts with those stored by an earlier run. */
  static performOnVersionPrepared(callback?: () => void): void {
    if (!GameLanguage.prepared) return;
    const stored = readStoredTable(GameLanguage.confName);
    if (isRecord(stored)) GameLanguage.fallback = stored as TextTable;
    callback?.();
  }

  /** Returns the language with the configured name, or the channel's language if the name is unknown. */
  static getLanguage(name: string): GameLanguageSupport {
    const member = GameLanguageSupport[name.toUpperCase() as keyof typeof GameLanguageSupport];
    return typeof member === 'number' ? member : (configChannel()?.getLocale() ?? CN);
  }

  static getCurLan(): GameLanguageSupport {
    return GameLanguage._curLanguage;
  }

  static getCurLanTail(): LanguageTail {
    return GameLanguage.textConfigTail[GameLanguage._curLanguage];
  }

  /** Returns the text for an id, or the id itself if the text is missing. */
  static getTextById(textId: TextId): string {
    const text = GameLanguage.lookUp(textId);
    if (!text) return String(textId);
    return (TEXTID_PATTEN.test(text) && GameLanguage.lookUp(text)) || text;
  }

  /** The text of an id with its placeholders filled: `${...}` in reading order, `{data.key}` by name. */
  static getFormatTextByTextID(textId: TextId, args?: readonly unknown[] | TextValues): string {
    let count = 0;
    const text = GameLanguage.getTextById(textId).replace(POSITIONAL, () => `{data.val${count++}}`);
    const values = Array.isArray(args)
      ? Object.fromEntries(args.map((value, i) => [`val${i}`, value]))
      : args;
    return renderText(text, values as TextValues);
  }

  /** Names in tables may be given as `textid#` and the id of a text. */
  static checkLabelText(value: string): string {
    const textId = LABEL.exec(value)?.[1];
    return textId === undefined ? value : GameLanguage.getTextById(externalTextId(textId));
  }

  static getTextConfigName(language: GameLanguageSupport): TextConfigName {
    return `text/text_${GameLanguage.textConfigTail[language] ?? 'cn'}`;
  }

  /** The name that a table or file has in the current language. */
  static getConfigName(configName: string, ignoreCn = false): string {
    if (ignoreCn && GameLanguage._curLanguage === CN) return configName;
    return `${configName}_${GameLanguage.getCurLanTail()}`;
  }

  /** The name of a table or file without its language. */
  static getOrignConfigName(configName: string): string {
    return TAILED.exec(configName)?.[1] ?? configName;
  }

  /** The folder of the language on the CDN. */
  static getLanExtraRoot(): string {
    const { _curLanguage } = GameLanguage;
    return _curLanguage === CN ? '' : `${GameLanguageSupport[_curLanguage].toLowerCase()}/`;
  }

  /** Inserts the language folder before the last path segment, if the CDN has language folders. */
  static getResPath(resPath: string): string {
    const folder = GameLanguage.getLanExtraRoot();
    if (!gameConfig.enable_cdn || !folder) return resPath;
    return resPath.replace(/\/?$/, '/').replace(/[^/]*\/$/, (last) => folder + last);
  }

  private static lookUp(textId: string | number): string | undefined {
    return getGeneralConfig(GameLanguage.confName)?.[textId] || GameLanguage.fallback[textId];
  }
}

function builtInTable(language: GameLanguageSupport): TextTable {
  const column = { [CN]: 0, [EN]: 1, [CN_TRA]: 2 }[language];
  const texts = Object.entries(builtInTexts).map(([textId, text]) => [textId, text[column]]);
  return Object.fromEntries(texts);
}
