import { RECRUITED_TOO_SOON } from '#config/TextId';
import { FamilyPost, FamilyRet } from '#family/enums';
import type { RecruitInfo } from '#family/wire';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { isNeighbour } from '#server/neighbours/rivals';
import { HOUR, toSeconds } from '#server/time/days';
import { SocialMessageType as Type } from '#social/model/enums';
import type { WorldBody } from '#social/model/records';
import { postWorldMessage } from '../social/world/channel';
import { requirePost } from './authority';
import { type Family, familiesOf, familyOf, isFull, leaderOf, memberOf, refused } from './families';
import { briefInfo } from './records';

const COOLDOWN = HOUR / 1000;

/** One tap posts the family's card to the world chat, at most once an hour for the whole family. */
export const recruiting: Feature = {
  handlers: {
    'family/auto_recruit_info': (_, session) => infoOf(session, familyOf(session)),

    'family/auto_recruit': (_, session) => {
      const { family } = requirePost(session, FamilyPost.VICE_LEADER);
      const now = toSeconds(session.server.time.now());
      if (now < family.recruit_time + COOLDOWN)
        throw refused(FamilyRet.FAMILY_MSG_FREQUENT, RECRUITED_TOO_SOON);
      family.recruit_time = now;
      postWorldMessage(session, recruitment(session));
      return infoOf(session, family);
    },
  },
};

/** The world message with which a leader or vice leader looks for members. */
export function recruitment(actor: Actor): WorldBody {
  const { family } = requirePost(actor, FamilyPost.VICE_LEADER);
  return { msg_type: Type.FAMILY_RECRUIT, msg_meta: { family_info: briefInfo(actor.server, family) } };
}

/** Lets a neighbour recruit for their family, each family in turn. Returns whether one could. */
export function recruitForNeighbours(server: GameServer, turn: number): boolean {
  const leaders = familiesOf(server)
    .filter((family) => !isFull(server, family))
    .map((family) => server.state.player(leaderOf(family).user_id)!)
    .filter((leader) => isNeighbour(server, leader));
  const player = leaders[turn % leaders.length];
  if (player) postWorldMessage({ server, player }, recruitment({ server, player }));
  return player !== undefined;
}

function infoOf({ player }: Actor, family?: Family): RecruitInfo {
  const member = family && memberOf(family, player);
  return {
    can_recruit: !!member && member.post < FamilyPost.MEMBER,
    recruit_cold_time: (family?.recruit_time ?? 0) + COOLDOWN,
  };
}
