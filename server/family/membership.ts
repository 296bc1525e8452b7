/*
 * Handles how a player enters and leaves a family. A join request either adds the player at once
 * or stores an application, depending on the family's filter; a leader or vice leader later turns
 * the application into a membership. Neighbours go through the same handlers by way of actAs, so
 * the checks here hold for them too. The handlers check first, then change the family through
 * members.ts, and sync the other members last, so that these receive the finished state.
 */
import {
  ALREADY_A_MEMBER,
  ALREADY_APPLIED,
  ALREADY_IN_A_FAMILY,
  APPLICANT_JOINED_ANOTHER,
  APPLICATION_EXPIRED,
  FAMILIES_NOT_OPEN,
  FAMILY_GONE,
  FAMILY_IS_FULL,
  TOO_FEW_STARS_TO_JOIN,
  TOO_MANY_APPLICATIONS,
} from '#config/TextId';
import { FamilyOptionType, FamilyPost, FamilyRet } from '#family/enums';
import { text } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import { isOpen, starsReached } from '#server/gates/index';
import { LADDER } from '#server/gates/ladder';
import { applicantInfo } from './applicantInfo';
import { requireMember, requirePost } from './authority';
import {
  type Applicant,
  applicantsOf,
  type Family,
  familyNamed,
  familyOf,
  isFull,
  memberOf,
  refused,
} from './families';
import { welcomeToFamily } from './life';
import { acceptMember, addMember, forgetLostPlayers, removeMember, syncMembers } from './members';
import { familyData } from './records';

/** Joining and leaving a family, and the applications to it. */
export const membership: Feature = {
  repair: forgetLostPlayers,

  handlers: {
    'family/player_family': (_, session) => {
      const { family } = requireMember(session);
      return { option_type: FamilyOptionType.COMMON, family_data: familyData(session.server, family) };
    },

    'family/join_family': ({ family_id }, session) => {
      const { server, player } = session;
      requireFree(session);
      const family = familyNamed(server, text(family_id));
      if (!family) throw refused(FamilyRet.FAMILY_DISMISS, FAMILY_GONE);
      if (isFull(server, family)) throw refused(FamilyRet.FAMILY_MAX_NUM, FAMILY_IS_FULL);
      if (starsReached(player) < family.join_condition.star)
        throw refused(FamilyRet.FAMILY_STAR_LOW, TOO_FEW_STARS_TO_JOIN);
      // Any filter above 0 means that the family wants to decide. The player stays without a
      // family for now, so the reply carries no family_data.
      if (family.join_condition.filter > 0) {
        apply(session, family);
        return { join_type: 1 };
      }
      addMember(server, family, player);
      // Comes after addMember because the line is chosen by the number of members, the new one
      // included: a family that grows from 3 to 4 gets welcome 4 % 3 = 1.
      welcomeToFamily(session, family);
      // The new member is left out, since the reply below already brings them the same data.
      syncMembers(server, family, FamilyOptionType.CHANGE, player);
      return { join_type: 0, family_data: familyData(server, family) };
    },

    'family/leave_family': (_, session) => {
      const { server, player } = session;
      const { family } = requireMember(session);
      removeMember(server, family, player);
      // The leaver is no longer in family.members and gets only the reply. If they led the family,
      // removeMember has already appointed the next leader, so the others see the new posts. With
      // nobody left, nothing is sent.
      syncMembers(server, family, FamilyOptionType.CHANGE);
      return {};
    },

    'family/get_candidates': (_, session) => {
      const { family } = requirePost(session, FamilyPost.VICE_LEADER);
      return {
        candidates: applicantsOf(session.server, family).map((one) => applicantInfo(session.server, one)),
      };
    },

    'family/view_candidates': (_, session) => {
      const { family, member } = requirePost(session, FamilyPost.VICE_LEADER);
      for (const { viewed_list } of family.applicants) {
        // Each application remembers who has seen it, and the check keeps a second viewing from
        // adding the same id again.
        if (!viewed_list.includes(member.user_id)) viewed_list.push(member.user_id);
      }
      return {};
    },

    'family/permit_join': ({ player_id }, session) => {
      const { server, player } = session;
      const { family } = requirePost(session, FamilyPost.VICE_LEADER);
      const applicant = server.state.player(text(player_id));
      // This has to come before the next check, which would otherwise tell the leader that their
      // own member had joined another family.
      if (applicant && memberOf(family, applicant))
        throw refused(FamilyRet.FAMILY_ALREADY_MEMBER, ALREADY_A_MEMBER);
      if (applicant && familyOf({ server, player: applicant }))
        throw refused(FamilyRet.FAMILY_APPLY_HAS_FAMILY, APPLICANT_JOINED_ANOTHER);
      // An unknown player gets the same refusal as one whose application is no longer listed, and
      // the two checks above skip them.
      if (!applicant || !applicantsOf(session.server, family).some(({ user_id }) => user_id === player_id))
        throw refused(FamilyRet.FAMILY_APPLY_TIMEOUT, APPLICATION_EXPIRED);
      acceptMember(server, family, applicant);
      // Neither needs this push: the one who accepts gets the data in the reply, and acceptMember
      // has already informed the applicant.
      syncMembers(server, family, FamilyOptionType.CHANGE, player, applicant);
      return { family_data: familyData(server, family) };
    },
  },
};

/** Refuses the request of a player who has a family, or whose stars don't open families yet. */
export function requireFree(actor: Actor): void {
  // Tested before the family, so a player whose stars are too few is told about the stars in
  // either case.
  if (!isOpen(actor, 'family'))
    throw refused(FamilyRet.FAMILY_STAR_LOW, FAMILIES_NOT_OPEN, { val0: LADDER.family });
  if (familyOf(actor)) throw refused(FamilyRet.SELF_HAVE_FAMILY, ALREADY_IN_A_FAMILY);
}

function apply(actor: Actor, family: Family): void {
  const { server, player } = actor;
  const applicants = applicantsOf(server, family);
  if (applicants.some(({ user_id }) => user_id === player.user_id))
    throw refused(FamilyRet.FAMILY_ALREADY_APPLY, ALREADY_APPLIED);
  if (applicants.length >= constant(server, 'FAMILY_APPLY_LIST_LEN', 30))
    throw refused(FamilyRet.FAMILY_REJECT_JOIN, TOO_MANY_APPLICATIONS);
  // Kept in seconds; life.ts multiplies by SECOND before it compares the waiting time.
  const timestamp = Math.floor(server.time.now() / 1000);
  const applicant: Applicant = { user_id: player.user_id, timestamp, viewed_list: [] };
  // The stored list is rebuilt from what applicantsOf returned, so an application that it leaves
  // out is dropped here for good.
  family.applicants = [...applicants, applicant];
  for (const { user_id, post } of family.members) {
    // A lower post is a higher rank. Ordinary members can't accept anyone, so they aren't told.
    if (post >= FamilyPost.MEMBER) continue;
    server.push(user_id, 'family/candidates_change', { candidates: [applicantInfo(server, applicant)] });
  }
}
