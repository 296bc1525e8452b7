/*
 * Runs a lottery in which each opened chest holds tickets for main levels. One lottery item covers
 * a whole round: it must be held for each draw, but is paid only when the round is concluded.
 * Until then the opened chests collect in `level_lottery`, whose length also picks the table row
 * for the next draw.
 */
import { CHESTS, DrawResult, type OpenedChest, ticketsIn } from '#board/newCrown/lottery/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { CHEST_LOCKED, DIAMONDS_SHORT } from '#config/TextId';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { amountOf, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';

declare module '#server/State' {
  interface PlayerState {
    /** The chests opened with the current lottery chance. */
    level_lottery: OpenedChest[];
  }
}

const hasChance = ({ server, player }: Actor) => amountOf(server, player, T.QUICK_PASSLEVEL_LOTTERY_ITEM) > 0;
/**
 * The number of opened chests is the row index: none opened reads row 0, one opened reads row 1.
 * Past the last row it is undefined, which refuses a draw and shows a cost of 0.
 */
const nextDraw = ({ server, player }: Actor) => server.table('crown/lottery')[player.level_lottery.length];

/** The level lottery: four chests with tickets that skip main levels. The first is free, and each further one holds more. */
export const levelLottery: Feature = {
  newPlayer: () => ({ level_lottery: [] }),

  handlers: {
    'crown_draw_lottery/query_crown_draw_lottery_info': (_, session) => ({
      cur_lottery_times: hasChance(session) ? session.player.level_lottery.length + 1 : 0,
      cost: nextDraw(session)?.iCost ?? 0,
      draw_lottery_opened_box: session.player.level_lottery,
    }),

    'crown_draw_lottery/draw_lottery': (args, session) => {
      const { server, player } = session;
      // Chest ids run from 0 to `CHESTS` - 1.
      const box_id = whole(args.box_id, 0, CHESTS - 1);
      const draw = nextDraw(session);
      const refusal = (reason: string) => ({ ret_code: DrawResult.REFUSED, reason, reward_list: [] });
      if (!draw || !hasChance(session) || player.level_lottery.some((chest) => chest.box_id === box_id)) {
        return refusal(textReason(CHEST_LOCKED));
      }
      // Checked before paying, so that a lack of diamonds comes back as a refusal in the reply and
      // the chest stays closed.
      if (amountOf(server, player, T.DIAMOND_ITEM_TYPE) < draw.iCost)
        return refusal(textReason(DIAMONDS_SHORT));
      pay(server, player, [{ type: T.DIAMOND_ITEM_TYPE, amount: draw.iCost }]);
      const amount = server.random.int(draw.iMin, draw.iMax);
      // The tickets are only recorded here and named in the reply. They move the main level when
      // the round is concluded.
      player.level_lottery.push({ box_id, draw_level: amount });
      return { ret_code: DrawResult.DRAWN, reward_list: [{ type: T.QUICK_PASSLEVEL_TICKET, amount }] };
    },

    'crown_draw_lottery/conclude_draw': (_, { server, player }) => {
      // Without an opened chest there is nothing to conclude, and the lottery item is kept.
      if (player.level_lottery.length === 0) throw new Refused(textReason(CHEST_LOCKED));
      pay(server, player, [{ type: T.QUICK_PASSLEVEL_LOTTERY_ITEM, amount: 1 }]);
      player.levels.main += ticketsIn(player.level_lottery);
      // An empty list makes the next round start at row 0 again, with all chests closed.
      player.level_lottery = [];
      return {};
    },
  },
};
