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

export function isWords(value: unknown): value is Words {
  return typeof value === 'object' && value !== null && 'cn' in value && 'en' in value;
}
