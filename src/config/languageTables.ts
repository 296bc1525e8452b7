import { GameLanguage } from './GameLanguage';

/** The base names of the tables that exist once for each language. */
export const multiLanguage = new Set<string>();

/** Learns from the names of all tables which ones have languages: those with a Chinese variant. */
export function noteLanguages(names: readonly string[]): void {
  for (const name of names) {
    const at = name.indexOf('_cn');
    if (at > 0 && at + 3 === name.length) multiLanguage.add(name.slice(0, at));
  }
}

/** Whether a table is of use in the current language. */
export function isForPlayer(name: string): boolean {
  const base = GameLanguage.getOrignConfigName(name);
  return !multiLanguage.has(base) || name === GameLanguage.getConfigName(base);
}
