import type { FamilyGift } from '#family/gifts/wire';
import type { Actor } from '#server/Feature';
import { addPoints, isNeighbour } from '#server/neighbours/rivals';
import type { PlayerState } from '#server/State';
import { profileOf } from '../../social/players/profiles';
import { familyOf } from '../families';
import { playersOf } from '../records';

declare module '#server/State' {
  interface PlayerState {
    /** The family's gifts that wait for the player, the oldest first. */
    family_gifts: StoredGift[];
    last_gift: number;
  }
}

/** `user_id` is who gave it. */
export interface StoredGift {
  tag: string;
  user_id: string;
  reason: string;
}

/** A player who stays away finds this many of the newest. */
const MOST_GIFTS = 99;

/** Gives every member of the giver's family a gift, the giver included. Neighbours wouldn't open theirs. */
export function shareGifts(giver: Actor, count: number, reason: string): void {
  const { server, player } = giver;
  const family = familyOf(giver);
  if (!family || count === 0) return;
  addPoints(server, player, 'family_gifts', count);
  for (const member of playersOf(server, family)) {
    if (isNeighbour(server, member)) continue;
    for (let i = 0; i < count; i++) addGift(member, player, reason);
    if (member !== player) server.push(member.user_id, 'family/new_gifts', {});
  }
}

export function addGift(to: PlayerState, { user_id }: PlayerState, reason: string): void {
  const tag = String(++to.last_gift);
  to.family_gifts = [...to.family_gifts, { tag, user_id, reason }].slice(-MOST_GIFTS);
}

export function giftRecords({ server, player }: Actor): FamilyGift[] {
  return player.family_gifts.map(({ tag, user_id, reason }) => {
    const { name, icon, avatar, avatar_ext_param, expire_date } = profileOf({
      server,
      player: server.state.player(user_id)!,
    });
    return { tag, user_id, reason, name, icon, avatar, avatar_ext_param, expire_date };
  });
}
