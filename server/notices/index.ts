import { keepHostProfile } from '../auth/hostProfile';
import { text, whole } from '../check';
import type { Feature } from '../Feature';

declare module '../State' {
  interface PlayerState {
    /** The device's id for push notifications, and whether they are switched on. */
    notices: { regid?: string; on: boolean };
    /** Whether personalised gift offers are switched on. */
    wants_recommended: boolean;
    /** Whether the game may use the player's name and avatar from the host. */
    profile_shared: boolean;
  }
}

/** Stores notification and privacy settings. The local server never sends a device notification. */
export const notices: Feature = {
  newPlayer: () => ({ notices: { on: true }, wants_recommended: true, profile_shared: false }),

  handlers: {
    'post_auth/confirm': ({ rawData, signature }, { player, server }) => {
      player.profile_shared = text(rawData, 2000) !== '' && text(signature) !== '';
      if (player.profile_shared) keepHostProfile(player, { rawData }, server);
      return {};
    },
    'user/switch_recommend': ({ on }, { player }) => {
      player.wants_recommended = whole(on, 0, 1) === 1;
      return {};
    },
    'qxpush/syn_regid': ({ regid }, { player }) => {
      player.notices = { regid: text(regid), on: true };
      return {};
    },
    'qxpush/subscribe': ({ args, regid }, { player }) => {
      const device = regid === undefined ? player.notices.regid : text(regid);
      player.notices = { regid: device, on: whole(args, 0, 1) === 1 };
      return {};
    },
  },
};
