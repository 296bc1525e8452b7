import { Converter } from 'opencc-js/cn2t';
import type { Words } from '#content/Words';

/** The languages and what the client puts behind the names of their files. */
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

/** Whether there are words anywhere in a table or a layout. */
export function holdsWords(value: unknown): boolean {
  return isWords(value) || (isObject(value) && Object.values(value).some(holdsWords));
}

/** A table or a layout with the text of one language in place of all words. */
export function translated(value: unknown, language: Language): unknown {
  if (isWords(value)) return inLanguage(value, language);
  if (Array.isArray(value)) return value.map((one) => translated(one, language));
  if (!isObject(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, translated(one, language)]));
}

function isObject(value: unknown): value is object {
  return typeof value === 'object' && value !== null;
}
