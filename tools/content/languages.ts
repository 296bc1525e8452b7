import { Converter } from 'opencc-js/cn2t';
import type { Words } from '#content/Words';

/** The languages, with the suffix of their file names. */
export const LANGUAGES = { cn: '', en: '_eng', tra: '_tracn' } as const;
export type Language = keyof typeof LANGUAGES;
export const EVERY_LANGUAGE = Object.keys(LANGUAGES) as Language[];

const toTraditional = Converter({ from: 'cn', to: 'twp' });

export function inLanguage(words: Words, language: Language): string {
  return words[language] ?? toTraditional(words.cn);
}

function isWords(value: unknown): value is Words {
  return typeof value === 'object' && value !== null && 'cn' in value && 'en' in value;
}

/** Whether a table or layout contains any translatable `Words`. */
export function holdsWords(value: unknown): boolean {
  return isWords(value) || (isObject(value) && Object.values(value).some(holdsWords));
}

/** A table or layout with all `Words` replaced by their text in one language. */
export function translated(value: unknown, language: Language): unknown {
  if (isWords(value)) return inLanguage(value, language);
  if (Array.isArray(value)) return value.map((one) => translated(one, language));
  if (!isObject(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, translated(one, language)]));
}

function isObject(value: unknown): value is object {
  return typeof value === 'object' && value !== null;
}
