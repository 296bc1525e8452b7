/*
 * Turns a player's drawing into a donut and lets the player choose which of the owned donuts stay
 * off the board. Making one checks the drawing, takes inspiration at a price that depends on how
 * many were made today, and then gives the donut with its reward. The choice is kept as a list of
 * unpicked types, and at least one owned donut has to stay out of it.
 */
import { CANVAS_SIZE, costOf, MAX_NUMBERS, roundness } from '#activity/donuts/rules';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { DONUT_IN_PLAY, DONUT_NOT_OWNED, LAST_DONUT } from '#config/TextId';
import { listOf, whole } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import { give, pay } from '#server/player/inventory';
import { Refused, textReason, wrongFormat } from '#server/refusals';
import { dayOf } from '#server/time/days';
import { drawDonut, rewardOf } from './drawDonut';

declare module '#server/State' {
  interface PlayerState {
    donuts: {
      /** The day of the last donut, and the number made on it. */
      day: number;
      today: number;
      /** The number ever made. */
      total: number;
      /** The donuts that the player keeps off the board. */
      unpicked: number[];
    };
  }
}

/** Donuts are drawn by hand, for inspiration that is won on the board, and then appear there as wheels. */
export const donuts: Feature = {
  newPlayer: () => ({ donuts: { day: 0, today: 0, total: 0, unpicked: [] } }),

  gates: { mengwu: true },

  handlers: {
    'donut/make_count': (_, actor) => ({ count: madeToday(actor), unpicked: actor.player.donuts.unpicked }),

    'donut/make_donut': ({ points }, actor) => {
      const { server, player } = actor;
      const drawing = listOf(points, (value) => whole(value, 0, CANVAS_SIZE), MAX_NUMBERS);
      // The numbers belong together in pairs, so an odd count is refused, as is an empty drawing.
      if (drawing.length === 0 || drawing.length % 2 === 1) throw wrongFormat();
      const made = madeToday(actor);
      const amount = costOf(constant(server, 'INSPIRATION_COST', []), made);
      pay(server, player, [{ type: T.INSPIRATION, amount }]);
      const type = drawDonut(server, roundness(drawing));
      // The reward has to come before the donut: rewardOf looks in the bag to tell a first donut
      // of its type from a repeated one.
      give(server, player, rewardOf(server, player, type));
      const [donut] = give(server, player, [{ type, amount: 1 }]);
      const first_make = player.donuts.total === 0 ? 1 : 0;
      Object.assign(player.donuts, {
        day: dayOf(server.time.now()),
        today: made + 1,
        total: player.donuts.total + 1,
      });
      return { donut: donut!, first_make };
    },

    'donut/pick': ({ donut_type, pick }, actor) => {
      const { player } = actor;
      const type = whole(donut_type);
      const owned = donutsOf(actor);
      if (!owned.includes(type)) throw new Refused(textReason(DONUT_NOT_OWNED));
      // Taking the type out first serves both choices: a pick of 1 is then done, and a pick of 0
      // adds it back once, without a duplicate.
      const others = player.donuts.unpicked.filter((other) => other !== type);
      if (whole(pick, 0, 1) === 0) {
        if (player.box?.type === type && !player.box.reward) throw new Refused(textReason(DONUT_IN_PLAY));
        // With donuts 1, 2 and 3 owned and 2 unpicked, 1 can still be put away because 3 remains.
        // After that, 3 is refused.
        if (owned.every((one) => one === type || others.includes(one)))
          throw new Refused(textReason(LAST_DONUT));
        others.push(type);
      }
      player.donuts.unpicked = others;
      return { unpicked: others };
    },
  },
};

function madeToday({ server, player }: Actor): number {
  // A count from an earlier day reads as 0. The stored number is replaced when the next donut is
  // made.
  return player.donuts.day === dayOf(server.time.now()) ? player.donuts.today : 0;
}

const donutsOf = ({ server, player }: Actor): number[] =>
  Object.keys(server.table('donut/info'))
    .map(Number)
    .filter((type) => (player.bag[type] ?? 0) > 0);
