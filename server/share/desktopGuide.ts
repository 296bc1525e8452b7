import type { Feature } from '#server/Feature';

declare module '#server/State' {
  interface PlayerState {
    desktop_guide_seen: boolean;
  }
}

/** The invitation to add the game's icon to the desktop, offered until the player closes it. */
export const desktopGuide: Feature = {
  newPlayer: () => ({ desktop_guide_seen: false }),

  gates: { desktop_guide: ({ player }) => !player.desktop_guide_seen },

  handlers: {
    'desktop_guide/disable': (_, { player }) => {
      player.desktop_guide_seen = true;
      return {};
    },
  },
};
