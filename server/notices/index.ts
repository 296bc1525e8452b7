import type {} from '#account/authorize/confirmProfile';
import { text, whole } from '../check';
import type { Feature } from '../Feature';

declare module '../State' {
  interface PlayerState {
    /** Where notifications to the player's device go, and whether he wants them. */
    notices: { regid?: string; on: boolean };
    /** He sees gifts that are chosen by how he plays. */
    wants_recommended: boolean;
    /** He lets the game use his name and picture of the host. */
    profile_shared: boolean;
  }
}

/** Remembers the players' devices and wishes. There is no service here that would send them anything. */
export const notices: Feature = {
  newPlayer: () => ({ notices: { on: true }, wants_recommended: true, profile_shared: false }),

  handlers: {
    'post_auth/confirm': ({ rawData, signature }, { player }) => {
      player.profile_shared = text(rawData, 2000) !== '' && text(signature) !== '';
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
