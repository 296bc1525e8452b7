import { GameLanguageSupport } from '#config/GameLanguageSupport';
import { host } from '#engine';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

const { CN, EN, CN_TRA } = GameLanguageSupport;
const STORED = 'LANGUAGE';

/** The language of the web page: the one that the player chose, or else the browser's. */
export function pageLanguage(): GameLanguageSupport {
  const chosen = LocalStorageMgr.getJSON(STORED);
  if (typeof chosen === 'number' && chosen in GameLanguageSupport) return chosen;
  const tag = host.language?.() ?? 'zh';
  if (/^zh-(hant|tw|hk|mo)\b/i.test(tag)) return CN_TRA;
  return /^zh\b/i.test(tag) ? CN : EN;
}

/** Stores the player's choice and restarts, because tables, layouts and images are loaded for one language. */
export function choosePageLanguage(language: GameLanguageSupport): void {
  if (LocalStorageMgr.setJSON(STORED, language)) host.restart?.();
}
