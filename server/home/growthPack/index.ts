/*
 * Answers the growth diary's requests and gives the server its badges, weekly restocking and pack
 * seller. All of them work on the player's `growth_pack`. A purchase through the seller sets a
 * pack's history to `Purchased`, and each sign-in here then pays one day until the last one sets
 * it to `Received`. Replies that carry diary data build it with `diaryData` after the change, so
 * the client sees the new counts.
 */
import { BUY_PACK_FIRST, REWARD_NOT_DUE } from '#config/TextId';
import { isSignInDue, GrowthGiftpackPurchaseState as State } from '#home/growthDiary/rules';
import { RedPointType } from '#hud/badges/enums';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { starsReached } from '#server/gates/index';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { dayOf, startOfDay, toSeconds, weekOf } from '#server/time/days';
import { packSeller } from './seller';
import { diaryData, isSoldOut, newGrowthPack, restock, soldThisWeek } from './state';

/** The diary doesn't open by itself before these stars, by which the first guides are over. */
const POP_IN_STARS = 60;

const canSignIn = ({ server, player }: Actor): boolean =>
  player.growth_pack.sign_in_history.some((history) => isSignInDue(history, server.time.now()));

/** The growth diary's packs and their sign-in days. */
export const growthPack: Feature = {
  // Creation counts as an opening, so nothing opens by itself on the first day. For a player
  // created on day 100, due sign-ins can open the diary from day 101, and a mere offer from day
  // 102.
  newPlayer: (now) => ({ growth_pack: { ...newGrowthPack(), popped_day: dayOf(now) } }),

  catchUp: restock,

  sellers: [packSeller],

  badges: {
    // Needs `restock` to have set `week`: the badge shows when the last look was in an earlier
    // week than the current stock and nothing of that stock is sold.
    [RedPointType.GROWTH_GIFTPACK_NOT_PURCHASED]: (actor, seen) =>
      soldThisWeek(actor) === 0 && weekOf(seen) < actor.player.growth_pack.week,
    [RedPointType.GROWTH_GIFTPACK_CAN_RECEIVE]: canSignIn,
  },

  handlers: {
    'growth_diary/query_growth_diary_data': ({ show }, session) => ({
      ...(show === 1 && { show }),
      client_data: diaryData(session),
    }),

    'growth_diary/pop_in_home': (_, session) => {
      const { player } = session;
      const { growth_pack: state, returning } = player;
      const today = dayOf(session.server.time.now());
      // The day of a return has enough to show.
      const mayPop =
        starsReached(player) >= POP_IN_STARS && state.popped_day < today && returning.day < today;
      // Only one offer a day opens by itself, and the others want their turn.
      const mayOffer = state.popped_day < today - 1 && !isSoldOut(session);
      const isDue = mayPop && (canSignIn(session) || mayOffer);
      // Recorded only when the diary does open, so a second request on the same day gets 0.
      if (isDue) state.popped_day = today;
      return { pop_in_home: Number(isDue) };
    },

    'growth_diary/sign_in': ({ giftpack_type }, session) => {
      const { server, player } = session;
      const now = server.time.now();
      const history = player.growth_pack.sign_in_history[whole(giftpack_type)];
      if (!history || history.purchase_state === State.NotPurchased)
        throw new Refused(textReason(BUY_PACK_FIRST));
      if (!isSignInDue(history, now)) throw new Refused(textReason(REWARD_NOT_DUE));
      const days = server.table('growth_diary/newgrowth_base')[giftpack_type]!.arrSignIn;
      // The count before the increment is the index of the day to pay: at 0 this pays `days[0]`
      // and leaves 1.
      const item_list = give(server, player, days[history.sign_in_counts++]!);
      // The next day starts with the calendar day, not 24 hours after this sign-in.
      history.next_valid_timestamp = toSeconds(startOfDay(dayOf(now) + 1));
      if (history.sign_in_counts === days.length) history.purchase_state = State.Received;
      return { item_list, client_data: diaryData(session) };
    },

    'growth_diary/set_show_tips': (_, { player }) => {
      player.growth_pack.show_tips = 0;
      return {};
    },
  },
};
