import { GameLogger } from '#log/GameLogger';

/** What placeholders are filled from. */
export type TextValues = Readonly<Record<string, unknown>>;

const PLACEHOLDER = /\{data\.([^}]+)\}/g;

/**
 * Fills the placeholders `{data.key}` of a text in one pass, so that a value is never taken for a placeholder. One without
 * a value stays, and `missing` hears of it.
 */
export function fillText(text: string, values: TextValues, missing: (key: string) => void): string {
  return text.replace(PLACEHOLDER, (placeholder, key: string) => {
    if (Object.hasOwn(values, key)) return String(values[key]);
    missing(key);
    return placeholder;
  });
}

/** A text with its placeholders filled; without values it comes back as it is. */
export function renderText(content: unknown, meta?: TextValues | null): string {
  const text = String(content);
  if (!meta || Object.keys(meta).length === 0) return text;
  return fillText(text, meta, (key) => GameLogger.LogWarning(`RenderText: ${key} not exist in ${text}`));
}
