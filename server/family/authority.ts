import { NO_FAMILY_RIGHT, NOT_IN_A_FAMILY } from '#config/TextId';
import { type FamilyPost, FamilyRet } from '#family/enums';
import type { Actor } from '#server/Feature';
import { type Family, familyOf, type Member, memberOf, refused } from './families';

interface Membership {
  readonly family: Family;
  readonly member: Member;
}

/** The player's family and their place in it. Refuses the request of a player without a family. */
export function requireMember(actor: Actor): Membership {
  const family = familyOf(actor);
  if (!family) throw refused(FamilyRet.SELF_NO_FAMILY, NOT_IN_A_FAMILY);
  return { family, member: memberOf(family, actor.player)! };
}

/** The same, for what only members with this post or a higher one may do. */
export function requirePost(actor: Actor, lowest: FamilyPost): Membership {
  const membership = requireMember(actor);
  if (membership.member.post > lowest) throw refused(FamilyRet.NO_AUTHORITY, NO_FAMILY_RIGHT);
  return membership;
}
