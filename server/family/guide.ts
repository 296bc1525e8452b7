import { RedPointType } from '#hud/badges/enums';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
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
      const today = dayOf(server.time.now());
      const most = constant(server, 'FAMILY_GUIDE_MAX_CNT', 0);
      const should_guide = isFree(session) && count < most && today - day >= DAYS_BETWEEN;
      if (should_guide) player.family_guide = { day: today, count: count + 1 };
      return { should_guide };
    },
  },
};

function isFree(actor: Actor): boolean {
  return isOpen(actor, 'family') && !familyOf(actor);
}
