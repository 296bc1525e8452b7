/*
 * Joins `key=value` pairs with `&`; an entry of `more` replaces a fixed one with the same key.
 */
import { playerId } from '#core/playerChange';
import { Now } from '#core/serverTime';

/** The query of a share link. */
export function shareQuery(shareType: string, more: Readonly<Record<string, string | number>> = {}): string {
  const pairs = { share_type: shareType, user_id: playerId(), share_timestamp: Now() / 1000, ...more };
  return Object.entries(pairs)
    .map((pair) => pair.join('='))
    .join('&');
}
