import { GameLogger } from '#log/GameLogger';

/** The values for a text's placeholders. */
export type TextValues = Readonly<Record<string, unknown>>;

const PLACEHOLDER = /\{data\.([^}]+)\}/g;

/**
 * Fills a text's `{data.key}` placeholders in one pass, so that a value is never mistaken for a placeholder. One
 * without a value is left in place and reported to `missing`.
 */
export function fillText(text: string, values: TextValues, missing: (key: string) => void): string {
  return text.replace(PLACEHOLDER, (placeholder, key: string) => {
    if (Object.hasOwn(values, key)) return String(values[key]);
    missing(key);
    return placeholder;
  });
}

/** Fills a text's placeholders; without values it is returned unchanged. */
export function renderText(content: unknown, meta?: TextValues | null): string {
  const text = String(content);
  if (!meta || Object.keys(meta).length === 0) return text;
  return fillText(text, meta, (key) => GameLogger.LogWarning(`RenderText: ${key} not exist in ${text}`));
}
