import { RedPointType } from '#hud/badges/enums';
import type { Feature } from '#server/Feature';
import { requireMember } from './authority';
import { familyOf } from './families';

declare module '#server/State' {
  interface PlayerState {
    /** The last group chat on the host that the player has joined with their family. */
    group_chat: string;
  }
}

/** Reminds members of the family's group chat until they have joined it. */
export const groupChat: Feature = {
  newPlayer: () => ({ group_chat: '' }),

  badges: {
    [RedPointType.FAMILY_CHAT]: (actor) => {
      const key = familyOf(actor)?.chat_key;
      return !!key && key !== actor.player.group_chat;
    },
  },

  handlers: {
    'family/join_group_chat': (_, session) => {
      session.player.group_chat = requireMember(session).family.chat_key;
      return {};
    },
  },
};
