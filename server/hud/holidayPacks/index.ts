import type {} from '#hud/gifts/holidayGift';
import { isOnSale } from '#hud/gifts/rules';
import type { Feature } from '#server/Feature';
import { toSeconds } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    /** How often each holiday pack has been bought, by goods id. */
    holiday_buys: Record<number, number>;
  }
}

/** Lists the holiday packs on sale, and how often the player has bought each. */
export const holidayPacks: Feature = {
  newPlayer: () => ({ holiday_buys: {} }),

  handlers: {
    'market/holiday_package_info': (_, { server, player }) => {
      const now = toSeconds(server.time.now());
      const ids = Object.values(server.table('market/holiday_package')).flatMap((row) =>
        row && isOnSale(row, now) ? row.iPackId : [],
      );
      return {
        gift_info_list: ids.map((goods_id) => ({ goods_id, buy_cnt: player.holiday_buys[goods_id] ?? 0 })),
      };
    },
  },
};
