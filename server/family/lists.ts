/*
 * Answers the requests with which a player looks for a family. Both the list and the quick join
 * start from the same order in recommended, which puts open families first and keeps those the
 * player can't enter at the end. Nothing here changes a family: joining goes through
 * 'family/join_family', which makes its own checks.
 */
import { FAMILY_GONE, NO_FAMILY_TO_JOIN } from '#config/TextId';
import { FamilyRet } from '#family/enums';
import { text } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { starsReached } from '#server/gates/index';
import { ranked } from '#server/neighbours/rivals';
import { entryOf } from '../social/players/entryOf';
import {
  applicantsOf,
  type Family,
  familiesOf,
  familyNamed,
  isFull,
  leaderOf,
  refused,
  scoreOf,
} from './families';
import { requireFree } from './membership';
import { briefInfo } from './records';

const LONGEST_LIST = 50;

/** Finding a family: by recommendation, by search, or the first that fits. */
export const familyLists: Feature = {
  handlers: {
    'family/family_list': ({ input }, session) => {
      const { server, player } = session;
      const wanted = input === undefined ? '' : text(input).trim().toLowerCase();
      // An id has to match as a whole, a name in any part and in any case.
      const found = recommended(session).filter(
        ({ id, name }) => id === wanted || name.toLowerCase().includes(wanted),
      );
      return {
        family_list: found.slice(0, LONGEST_LIST).map((family) => briefInfo(server, family)),
        concerns: player.follows,
        wanted: familiesOf(server)
          .filter((family) => hasApplied(session, family))
          .map(({ id }) => id),
      };
    },

    'family/quick_join': (_, session) => {
      requireFree(session);
      // The order alone isn't enough, since recommended also returns full families and those that
      // want more stars. A family that already has the player's application is passed over, as
      // join_family would refuse a second one.
      const family = recommended(session).find((one) => mayJoin(session, one) && !hasApplied(session, one));
      if (!family) throw refused(FamilyRet.FAMILY_REJECT_JOIN, NO_FAMILY_TO_JOIN);
      return { family_list: [briefInfo(session.server, family)] };
    },

    'family/get_family_leader_basic_info': ({ family_id }, session) => {
      const family = familyNamed(session.server, text(family_id));
      if (!family) throw refused(FamilyRet.FAMILY_DISMISS, FAMILY_GONE);
      return entryOf(session, session.server.state.player(leaderOf(family).user_id)!);
    },
  },
};

/** Families that would take the player at once come first, then those that ask for an application; the best lead. */
export function recommended(actor: Actor): Family[] {
  const { server } = actor;
  const families = ranked(familiesOf(server), (family) => scoreOf(server, family)).map(({ one }) => one);
  // A lower number comes first: with filter 0 a family sorts as 0, with filter 1 as 1, and one the
  // player can't join as 2. The sort is stable, so families of equal effort keep the order that
  // ranked gave them.
  const effort = (family: Family) => (mayJoin(actor, family) ? family.join_condition.filter : 2);
  return families.sort((a, b) => effort(a) - effort(b));
}

function hasApplied({ server, player }: Actor, family: Family): boolean {
  return applicantsOf(server, family).some(({ user_id }) => user_id === player.user_id);
}

export function mayJoin({ server, player }: Actor, family: Family): boolean {
  return !isFull(server, family) && starsReached(player) >= family.join_condition.star;
}
