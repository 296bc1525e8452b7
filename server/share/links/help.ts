import type { ItemAmount } from '#config/items';
import type { TextId } from '#config/TextId';
import type { ShareQuery } from '#platform/share/query';
import type { Actor } from '#server/Feature';

/** What a followed link has given. */
export interface Help {
  toSharer?: readonly ItemAmount[];
  /** Replaces the coins that the table gives a follower. */
  toFollower?: readonly ItemAmount[];
}

/** Carries out one kind of link. Returns what it gave, or the text that says why it didn't count. */
export type HelpRule = (follower: Actor, sharer: Actor, query: ShareQuery) => Help | TextId;

export const REFUSAL = {
  expired: 63300002,
  badLink: 63300004,
  repeated: 63300005,
  notNeeded: 63300006,
  empty: 63300007,
  noAds: 63300008,
} as const satisfies Record<string, TextId>;
