import type { Actor, Feature } from '#server/Feature';
import { isNeighbour } from '#server/neighbours/rivals';
import { dayOf, MINUTE, SECOND } from '#server/time/days';
import { leaderOf, scoreOf } from './families';
import { isFree, mayRemind } from './guide';
import { mayJoin, recommended } from './lists';

declare module '#server/State' {
  interface PlayerState {
    /** The day on which a family was last looked for to invite the player, and the families that have invited them. */
    family_invited: number;
    family_inviters: string[];
  }
}

const SETTLED_IN = 5 * MINUTE;

/** Now and then, a neighbour who leads a family invites a player without one who has been playing for a while. */
export const invitations: Feature = {
  newPlayer: () => ({ family_invited: 0, family_inviters: [] }),

  afterRequest: (session) => {
    const { server, player } = session;
    const { family_invited: day, family_inviters: inviters } = player;
    if (!mayRemind(server, day, inviters.length) || !isFree(session) || !hasSettledIn(session)) return;
    player.family_invited = dayOf(server.time.now());
    invite(session);
  },
};

function hasSettledIn({ server, player }: Actor): boolean {
  return server.time.now() - player.last_login_time * SECOND > SETTLED_IN;
}

/** Sends a letter from a family that hasn't invited the player yet. */
function invite(actor: Actor): void {
  const { server, player } = actor;
  const others = recommended(actor).filter(({ id }) => !player.family_inviters.includes(id));
  const family = others.find((one) => {
    const leader = server.state.player(leaderOf(one).user_id)!;
    return mayJoin(actor, one) && isNeighbour(server, leader) && leader !== player;
  });
  if (!family) return;
  player.family_inviters.push(family.id);
  const { user_id, post } = leaderOf(family);
  const { name, icon, star } = server.state.player(user_id)!;
  server.push(player.user_id, 'family/invite', {
    family_data: { family_id: family.id, family_name: family.name, family_score: scoreOf(server, family) },
    invite_player: { name, post, icon, star },
  });
}
