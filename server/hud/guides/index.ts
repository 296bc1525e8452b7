import { GuideTaskStatus } from '#hud/guide/enums';
import { whole } from '#server/check';
import type { Feature } from '#server/Feature';
import { firstHour } from './firstHour';
import { itemGuideHandlers, pushItemGuides } from './items';
import { tutorialDone } from './progress';
import { openSteps } from './steps';

declare module '#server/State' {
  interface PlayerState {
    /** Whether the player has watched or skipped the opening story. */
    plot_seen: boolean;
  }
}

/** The opening story and the tutorial's steps. */
export const guides: Feature = {
  newPlayer: () => ({ plot_seen: false }),

  gates: { novice_plot: ({ player }) => !player.plot_seen },

  guides: firstHour,

  neighbours: {
    tutorial: ({ server, player }) => {
      Object.assign(player, tutorialDone(server));
    },
  },

  afterRequest: (session) => {
    openSteps(session);
    pushItemGuides(session);
  },

  handlers: {
    // The client also reports the steps that its features start by themselves. Those have no status.
    'guide/do_guide_task': ({ guide_task_id }, session) => {
      const { guide_task } = session.player;
      const step = guide_task[whole(guide_task_id)];
      if (step?.status === GuideTaskStatus.START) step.status = GuideTaskStatus.FINISH;
      openSteps(session);
      return { guide_task };
    },

    'view/disable_novice_plot': (_, { player }) => {
      player.plot_seen = true;
      return {};
    },

    ...itemGuideHandlers,
  },
};
