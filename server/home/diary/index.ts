import type { Feature } from '#server/Feature';
import { dayOf } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    /** The last day that was counted, as `dayOf` numbers it. */
    diary_day: number;
  }
}

/** The home's diary has a page for every day on which the player signs in. */
export const diary: Feature = {
  newPlayer: () => ({ diary_day: 0 }),

  joined: ({ player, server }) => {
    const day = dayOf(server.time.now());
    if (player.diary_day === day) return;
    Object.assign(player, { diary_day: day, diary_days: player.diary_days + 1, diary_days_showed: 0 });
  },

  handlers: {
    'home_diary/show_date': (_, { player }) => {
      player.diary_days_showed = 1;
      return { showed: 1 };
    },
  },
};
