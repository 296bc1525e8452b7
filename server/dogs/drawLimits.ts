import { NO_DRAWS_TODAY } from '#config/TextId';
import { DRAW_LIMITS, type GambleKind } from '#dogs/drawLimits/wire';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import { Refused, textReason } from '#server/refusals';
import { dayOf } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    /** The day of the counts in `gamble_auth`. */
    gamble_day: number;
  }
}

/** How often each player plays the lotteries in a day. */
export const drawLimits: Feature = {
  newPlayer: () => ({ gamble_day: 0 }),

  catchUp: ({ server, player }) => {
    const day = dayOf(server.time.now());
    if (player.gamble_day !== day) Object.assign(player, { gamble_day: day, gamble_auth: {} });
  },
};

/** Counts a lottery's draws. Refuses the request if they exceed the day's limit, so call it before taking payment. */
export function countDraws({ server, player }: Actor, kind: GambleKind, draws = 1): void {
  const drawn = player.gamble_auth[kind]?.cnt ?? 0;
  const left = Math.max(0, constant(server, DRAW_LIMITS[kind], 0) - drawn);
  const cnt = drawn + draws;
  const hasLimit = server.table('module_switch/switch_info_simple').LOTTERY_NUMBER_LIMIT_OPEN === 1;
  if (hasLimit && draws > left) throw new Refused(textReason(NO_DRAWS_TODAY, { left }));
  player.gamble_auth[kind] = { cnt };
  server.push(player.user_id, 'gamble_auth/counts', { [kind]: { cnt } });
}
