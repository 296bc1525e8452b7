/*
 * Connects the ways of getting a dog to drawDog, which moves the counters in player.dog_shop, and
 * adds payment, coins and progress around it. Draws for diamonds or common tickets are charged
 * before the dog is drawn, and the replies to paid draws read the progress afterwards, so it
 * includes them. Claiming the progress reward spends the counter that paid draws raise. Choice
 * tickets go through ticketUses instead and do not reach drawDog.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { FREE_DOG_TAKEN, MORE_DRAWS_TO_GO } from '#config/TextId';
import { CASH_DRAW_GOODS, TEN, tenDrawPrice } from '#dogs/shop/rules';
import type { DrawProgress, SingleDraw } from '#dogs/shop/wire';
import type { Actor, Feature } from '#server/Feature';
import { payDiamonds } from '#server/market/goods/purchases';
import { amountOf, give, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { pushOrKeep } from '#server/streams/pushOrKeep';
import { dayOf } from '#server/time/days';
import { withRank } from '../ranks/index';
import { drawDog } from './draws';
import { ticketUses } from './tickets';

/** One free dog a day, dogs for diamonds, tickets or money, and a reward for every so many paid ones. */
export const shop: Feature = {
  newPlayer: () => ({ dog_shop: { free_day: 0, free_cnt: 0, paid_cnt: 0, progress: 0 } }),

  itemUses: ticketUses,

  sellers: [
    {
      sells: (id) => id === CASH_DRAW_GOODS,
      // The result travels under the name of the diamond draw and in the same shape, instead of as
      // the return value.
      deliver: (buyer) => {
        pushOrKeep(buyer.server, buyer.player, 'pet_market/get_paid_gift', paidDraw(buyer));
        return undefined;
      },
    },
  ],

  handlers: {
    'pet_market/query_paid_info': (_, session) => ({
      day_free_cnt: Number(hadFreeDog(session)),
      paid_cnt: session.player.dog_shop.paid_cnt,
      ...progressOf(session),
    }),

    'pet_market/get_free_gift': (_, session) => {
      if (hadFreeDog(session)) throw new Refused(textReason(FREE_DOG_TAKEN));
      // drawDog counts the free dog but does not note the day, so it is set here. A second request
      // on the same day then meets the refusal above.
      session.player.dog_shop.free_day = dayOf(session.server.time.now());
      const { dog, replace_reward } = drawDog(session, 'free');
      return { pet_info: dog, replace_reward };
    },

    'pet_market/get_paid_gift': (_, session) => {
      payDiamonds(session, session.server.table('pet_market/paid_args').COST_GEM_PRO);
      return paidDraw(session);
    },

    'pet_market/get_multiple_paid_gift': (_, session) => {
      const { server, player } = session;
      // The number of tickets held decides how the price is split between tickets and diamonds.
      const { tickets, diamonds } = tenDrawPrice(amountOf(server, player, T.COMMON_PET_TICKET));
      pay(server, player, [{ type: T.COMMON_PET_TICKET, amount: tickets }]);
      payDiamonds(session, diamonds);
      const arrivals = Array.from({ length: TEN }, () => drawDog(session, 'paid'));
      // Ranks are worked out after all the draws. If the second dog was the best of its kind until
      // the seventh beat it, the second is reported with -1.
      return {
        pets: arrivals.map(({ dog }) => ({ pet_info: withRank(session, dog) })),
        reward: arrivals.flatMap(({ replace_reward }) => replace_reward),
        protect_reward: giveProtection(session, TEN),
        ...progressOf(session),
      };
    },

    'pet_market/get_progress_gift': (_, session) => {
      const { server, player } = session;
      const { PROGRESS_DRAWS, PROGRESS_REWARD } = server.table('pet_market/paid_args');
      if (player.dog_shop.progress < PROGRESS_DRAWS) throw new Refused(textReason(MORE_DRAWS_TO_GO));
      // Subtracting keeps the surplus. If a reward took 10 draws, a progress of 23 would allow two
      // claims and leave 3.
      player.dog_shop.progress -= PROGRESS_DRAWS;
      return { reward_list: give(server, player, PROGRESS_REWARD), ...progressOf(session) };
    },
  },
};

function hadFreeDog({ server, player }: Actor): boolean {
  // Day numbers are compared, so the next free dog comes with the change of day and not 24 hours
  // after the last one.
  return player.dog_shop.free_day === dayOf(server.time.now());
}

function paidDraw(buyer: Actor): SingleDraw {
  const { dog, replace_reward } = drawDog(buyer, 'paid');
  return { pet_info: dog, replace_reward, protect_reward: giveProtection(buyer, 1), ...progressOf(buyer) };
}

export function giveProtection({ server, player }: Actor, dogs: number) {
  // The coins grow with the number of dogs, so a ten-draw gives ten times PROTECT_COIN in a single
  // entry.
  const amount = dogs * server.table('pet_market/paid_args').PROTECT_COIN;
  return give(server, player, [{ type: T.COIN, amount }]);
}

function progressOf({ server, player }: Actor): DrawProgress {
  const args = server.table('pet_market/paid_args');
  return {
    cur_progress_cnt: player.dog_shop.progress,
    total_progress_cnt: args.PROGRESS_DRAWS,
    progress_reward_id: args.PROGRESS_REWARD,
  };
}
