import { areaOfPos, houseOfArea } from '#home/data/rules';
import { text, whole } from '#server/check';
import type { Feature } from '#server/Feature';
import { lookOf } from '../building/looks';
import { refusal } from '../building/texts';

declare module '#server/State' {
  interface PlayerState {
    /** The position whose piece of the share set is on offer; empty for none. */
    furniture_share_offer: string;
  }
}

const SHARE_SET = 'share';

/** The pieces of furniture that are earned by sharing or by inviting. */
export const furnitureShare: Feature = {
  newPlayer: () => ({ furniture_share_offer: '' }),

  handlers: {
    'furniture_share/try_furniture_share': ({ house_id }, { server, player }) => {
      const lastStep = player.home.steps.at(-1) ?? 0;
      const [pos_id] =
        Object.entries(server.table('furniture_share/info')).find(([, row]) =>
          row?.iSubTaskArr.includes(lastStep),
        ) ?? [];
      if (!pos_id || houseOfArea(areaOfPos(pos_id)) !== whole(house_id)) throw refusal('noLook');
      player.furniture_share_offer = pos_id;
      return { pos_id, set_id: SHARE_SET };
    },

    'furniture_share/furniture_share_option': ({ pos_id, choose_share }, { player }) => {
      if (!text(pos_id) || pos_id !== player.furniture_share_offer) throw refusal('noLook');
      player.furniture_share_offer = '';
      if (whole(choose_share) !== 1) return { choose_share, set_info: [] };
      const look = lookOf(player, pos_id);
      Object.assign(look, { cur_set_id: SHARE_SET, paid_set: [...new Set([...look.paid_set, SHARE_SET])] });
      return { choose_share, set_info: [{ reason: '', pos_id, set_id: SHARE_SET, paid_set: look.paid_set }] };
    },

    // This server keeps no invitations, so it offers no furniture for them.
    'furniture_invite/query_reward_list': () => ({ invite_num: 0, content: [], invite_user: [] }),
  },
};
