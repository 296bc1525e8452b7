/*
 * Sells packs through the rows of the holiday package table. An id belongs to this seller if some
 * row names it, and a purchase passes only while one of those rows is on sale. The handler reports
 * how often the buyer has bought the goods it is asked about.
 */
import { NOT_FOR_SALE } from '#config/TextId';
import { isOnSale } from '#hud/gifts/rules';
import { listOf, whole } from '#server/check';
import type { Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { Refused, textReason } from '#server/refusals';
import { toSeconds } from '#server/time/days';
import { boughtCount } from '../goods/purchases';

function salesOf(server: GameServer, id: number) {
  return Object.values(server.table('market/holiday_package')).flatMap((row) =>
    row?.iPackId === id ? row : [],
  );
}

/** Packs that are sold only around a holiday. */
export const holiday: Feature = {
  sellers: [
    {
      sells: (id, server) => salesOf(server, id).length > 0,
      check({ server, id }) {
        const now = toSeconds(server.time.now());
        // One current row is enough, so a pack with an ended sale and a running one still sells.
        if (!salesOf(server, id).some((sale) => isOnSale(sale, now)))
          throw new Refused(textReason(NOT_FOR_SALE));
      },
    },
  ],

  handlers: {
    'market/query_common_paid_gift': ({ goods_ids }, buyer) => ({
      gift_info_list: listOf(goods_ids, whole).map((goods_id) => ({
        goods_id,
        buy_cnt: boughtCount(buyer, goods_id),
      })),
    }),
  },
};
