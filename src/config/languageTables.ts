import { GameLanguage } from './GameLanguage';

/** The base names of the tables that exist once for each language. */
export const multiLanguage = new Set<string>();

/** Detects the localised tables from the list of names: those that have a Chinese variant. */
export function noteLanguages(names: readonly string[]): void {
  for (const name of names) {
    const at = name.indexOf('_cn');
    if (at > 0 && at + 3 === name.length) multiLanguage.add(name.slice(0, at));
  }
}

/** Whether a table is needed for the current language. */
export function isForPlayer(name: string): boolean {
  const base = GameLanguage.getOrignConfigName(name);
  return !multiLanguage.has(base) || name === GameLanguage.getConfigName(base);
}
