import { playerId } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { clock } from '#engine';
import { isRecord } from '#util/json';
import { SHARE_TYPE, type ShareType } from './enums';

/** The pairs of a share link. They come from outside, and may be anything. */
export type ShareQuery = Readonly<Record<string, string>>;

export interface ShareLink {
  shareType: string;
  /** The sharer. */
  playerId: string;
  query: ShareQuery;
}

type Pairs = Readonly<Record<string, string | number>>;

/** The kinds that are stamped with the server's clock rather than the device's. */
const SERVER_TIMED: readonly ShareType[] = [
  SHARE_TYPE.SHARE_HELP_ORDER,
  SHARE_TYPE.SHARE_HELP_DOG_FOOD,
  SHARE_TYPE.SHARE_FIRST_PET,
  SHARE_TYPE.SHARE_HELP_SKILL_POINT,
  SHARE_TYPE.SHARE_HELP_STRENGTH,
  SHARE_TYPE.SHARE_PET_PHOTO,
];

/** The query of a share that the player makes now, followed by the feature's own pairs. */
export function shareQuery(share_type: ShareType, more: Pairs = {}): string {
  const now = SERVER_TIMED.includes(share_type) ? Now() : clock.wallTime();
  return queryText({ share_type, user_id: playerId(), share_timestamp: now / 1000, ...more });
}

/** Joins pairs into a query, without encoding them. */
export function queryText(pairs: Pairs): string {
  return Object.entries(pairs)
    .map((pair) => pair.join('='))
    .join('&');
}

/** Splits a query into its pairs, without decoding them. Pieces that don't have exactly one "=" are dropped. */
export function getquery(text: string): Record<string, string> {
  const pairs = text.split('&').map((pair) => pair.split('='));
  return Object.fromEntries(pairs.filter(({ length }) => length === 2));
}

/** The link in a host's launch or show query; undefined unless it names a kind and a sharer. */
export function readShareLink(plain: ShareQuery = {}): ShareLink | undefined {
  const linked = linkParamsOf(plain);
  const shareType = plain.share_type || linked.share_type;
  const sharer = plain.user_id || linked.user_id;
  if (!shareType || !sharer) return undefined;
  return { shareType, playerId: sharer, query: Object.keys(linked).length > 0 ? linked : plain };
}

/** Some hosts pack a link's query into one value. */
function linkParamsOf({ linkParams = '{}' }: ShareQuery): ShareQuery {
  try {
    const parsed: unknown = JSON.parse(decodeURIComponent(linkParams));
    if (!isRecord(parsed)) return {};
    return Object.fromEntries(Object.entries(parsed).map(([key, value]) => [key, String(value)]));
  } catch {
    return {};
  }
}
