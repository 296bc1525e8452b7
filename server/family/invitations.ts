import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import { isOpen } from '#server/gates/index';
import { isNeighbour } from '#server/neighbours/rivals';
import { dayOf, MINUTE, SECOND } from '#server/time/days';
import { leaderOf, scoreOf } from './families';
import { mayJoin, recommended } from './lists';

declare module '#server/State' {
  interface PlayerState {
    /** The day on which a family last invited the player. */
    family_invited: number;
  }
}

const SETTLED_IN = 5 * MINUTE;

/** Once a day, a neighbour who leads a family invites a player without one who has been playing for a while. */
export const invitations: Feature = {
  newPlayer: () => ({ family_invited: 0 }),

  afterRequest: (session) => {
    const { server, player } = session;
    const today = dayOf(server.time.now());
    if (player.family_id || player.family_invited === today || !isReady(session)) return;
    player.family_invited = today;
    invite(session);
  },
};

function isReady(actor: Actor): boolean {
  const { server, player } = actor;
  const played = server.time.now() - player.last_login_time * SECOND;
  return played > SETTLED_IN && constant(server, 'FAMILY_GUIDE_MAX_CNT', 0) > 0 && isOpen(actor, 'family');
}

function invite(actor: Actor): void {
  const { server, player } = actor;
  const family = recommended(actor).find((one) => {
    const leader = server.state.player(leaderOf(one).user_id)!;
    return mayJoin(actor, one) && isNeighbour(server, leader) && leader !== player;
  });
  if (!family) return;
  const { user_id, post } = leaderOf(family);
  const { name, icon, star } = server.state.player(user_id)!;
  server.push(player.user_id, 'family/invite', {
    family_data: { family_id: family.id, family_name: family.name, family_score: scoreOf(server, family) },
    invite_player: { name, post, icon, star },
  });
}
