import type { ItemAmount } from '#config/items';
import type { VisitRecordType } from '#dogs/visits/enums';
import type { VisitRecord } from '#dogs/visits/wire';
import type { Actor } from '#server/Feature';
import type { PlayerState } from '#server/State';
import { profileOf } from '#server/social/players/profiles';
import { nowOf } from '../bank/stores';

declare module '#server/State' {
  interface PlayerState {
    guest_book: {
      /** The latest visits, oldest first. */
      visits: {
        user_id: string;
        type: VisitRecordType;
        timestamp: number;
        tag: number;
        items: ItemAmount[];
      }[];
      /** The last visit that the yard has announced, and the last that the player has seen in the list. */
      announced_tag: number;
      read_tag: number;
    };
  }
}

const MOST_VISITS = 50;

export const lastTag = ({ guest_book }: PlayerState): number => guest_book.visits.at(-1)?.tag ?? 0;

/** Notes in the owner's book what the visitor did, and what the owner lost or gained by it. */
export function addRecord(
  visitor: Actor,
  owner: PlayerState,
  type: VisitRecordType,
  items: ItemAmount[] = [],
): void {
  const visit = {
    user_id: visitor.player.user_id,
    type,
    timestamp: nowOf(visitor),
    tag: lastTag(owner) + 1,
    items,
  };
  owner.guest_book.visits = [...owner.guest_book.visits, visit].slice(-MOST_VISITS);
}

/** The visits after a tag, with their visitors' current profiles. */
export function recordsAfter({ server, player }: Actor, after: number): VisitRecord[] {
  return player.guest_book.visits.flatMap(({ items, ...visit }) => {
    const visitor = visit.tag > after && server.state.player(visit.user_id);
    if (!visitor) return [];
    const { name, icon, avatar, avatar_ext_param } = profileOf({ server, player: visitor });
    return { ...visit, icon, avatar, avatar_ext_param, msg_meta: { name, reward_list: items } };
  });
}
