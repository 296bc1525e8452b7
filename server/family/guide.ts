import { RedPointType } from '#hud/badges/enums';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { isOpen } from '#server/gates/index';
import { DAY, dayOf } from '#server/time/days';
import { mayFight } from './battle/phases';
import { familyOf } from './families';
import { hasWelfare } from './welfare';

declare module '#server/State' {
  interface PlayerState {
    /** The day on which the player was last invited to look for a family, and how often that has happened. */
    family_guide: { day: number; count: number };
  }
}

const DAYS_BETWEEN = 3;

/** Opens families, and leads players without one to them a few times. */
export const familyGuide: Feature = {
  newPlayer: () => ({ family_guide: { day: 0, count: 0 } }),

  gates: { family: true },

  badges: {
    // The client derives the status.
    [RedPointType.HomeFamily]: (actor, seen) => {
      const family = familyOf(actor);
      return {
        status: 0,
        cur_data: {
          can_family_pk: family !== undefined && mayFight(actor.server, family),
          can_get_progress_reward: hasWelfare(actor),
          can_show_family_join_guide: isFree(actor) && seen + DAY < actor.server.time.now(),
        },
      };
    },
  },

  handlers: {
    'family/guide_join': (_, session) => {
      const { server, player } = session;
      const { day, count } = player.family_guide;
      const should_guide = isFree(session) && mayRemind(server, day, count);
      if (should_guide) player.family_guide = { day: dayOf(server.time.now()), count: count + 1 };
      return { should_guide };
    },
  },
};

/** Whether a player who has been reminded of families `count` times, last on `day`, may be reminded again. */
export function mayRemind(server: GameServer, day: number, count: number): boolean {
  return (
    count < constant(server, 'FAMILY_GUIDE_MAX_CNT', 0) && dayOf(server.time.now()) - day >= DAYS_BETWEEN
  );
}

export function isFree(actor: Actor): boolean {
  return !familyOf(actor) && isOpen(actor, 'family');
}
