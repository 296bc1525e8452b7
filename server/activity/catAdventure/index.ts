/*
 * Runs a flight as a set of request handlers over two parts of the player's state, cat_flight for
 * the flight itself and cat_energy for what was spent today. A flight starts for one dragonfly,
 * which puts the cat at level 1, and goes on balloon by balloon while its state is NORMAL. An
 * eagle turns the state to FAIL, from which skip_level leads on and runaway leads home. Handlers
 * check the level and state first and throw Refused before they change the flight. Separately,
 * energy spent in a day unlocks tiers of rewards.
 */
import { AdventureState, SkipType } from '#activity/catAdventure/enums';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import {
  CAT_ADVENTURE,
  CAT_ELSEWHERE,
  COPTER_NEEDED,
  DART_NEEDED,
  REWARD_NOT_CLAIMABLE,
  type TextId,
} from '#config/TextId';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { addPoints } from '#server/neighbours/rivals';
import { amountOf, give, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import {
  activityItems,
  argsOf,
  newEnergyDay,
  onTheGround,
  openBalloon,
  recordOf,
  skipTypeOf,
  startDay,
  takings,
  topOf,
} from './flight';

/** An ordinary player rises by about 45 levels a day. */
const PAR = 315;
/** Where a guide tells the player that the cat can fly home at any time. */
const HOME_HINT_LEVEL = 6;

const answer = (actor: Actor) => ({ cat_adventure_data: recordOf(actor) });

/** A cat flies up from balloon to balloon, until the eagle comes or the player goes home with what it has collected. */
export const catAdventure: Feature = {
  newPlayer: () => ({ cat_flight: onTheGround(), cat_energy: newEnergyDay(0) }),

  catchUp: startDay,

  strengthSpent: ({ player }, amount) => {
    player.cat_energy.spent += amount;
  },

  littleActivities: { cat_adventure: { season: 'cat_adventure', par: PAR, title: CAT_ADVENTURE } },

  handlers: {
    'cat_adventure/cat_adventure_data': (_, session) => answer(session),

    'cat_adventure/start_adventure': (_, session) => {
      if (session.player.cat_flight.level > 0) throw new Refused(textReason(CAT_ELSEWHERE));
      payOne(session, T.DRAGON_FLY, COPTER_NEEDED);
      // The record is replaced before the rise, so rise() counts from 0 and the flight begins at
      // level 1 with no rewards and no revives.
      session.player.cat_flight = onTheGround();
      rise(session);
      session.player.guide.guide_cat_adventure_start = 1;
      return answer(session);
    },

    'cat_adventure/next_level': ({ level }, session) => {
      const { cat_flight: flight, guide } = session.player;
      requireAt(session, level, AdventureState.NORMAL);
      if (flight.level >= topOf(session)) throw new Refused(textReason(CAT_ELSEWHERE));
      guide.guide_cat_adventure_click_ballon = 1;
      if (flight.level >= HOME_HINT_LEVEL) guide.guide_cat_adventure_runaway = 1;
      // An eagle leaves the level as it is and sets the state to FAIL, so a further next_level is
      // refused until skip_level has set it back to NORMAL.
      if (openBalloon(session)) rise(session);
      return answer(session);
    },

    'cat_adventure/skip_level': ({ skip_type, level }, session) => {
      const { cat_flight: flight, cat_energy: energy } = session.player;
      requireAt(session, level, AdventureState.FAIL);
      // The offer depends on the revives so far. With FREE_MAX_CNT 1 and PAY_MAX_CNT 2, the first
      // is free, the second and third take an ad or a dart, and after three the offer is NONE.
      const offered = skipTypeOf(session);
      // The day's ad may not be available, so a dart does as well.
      const isDart = skip_type === SkipType.PAY && offered === SkipType.AD;
      if (offered === SkipType.NONE || (skip_type !== offered && !isDart))
        throw new Refused(textReason(CAT_ELSEWHERE));
      if (skip_type === SkipType.PAY) payOne(session, T.DART, DART_NEEDED);
      if (skip_type === SkipType.AD) energy.ad_used = true;
      session.player.guide.guide_cat_adventure_skip = 1;
      // Free revives count here too, as skipTypeOf compares this one number with both limits. The
      // rise that follows passes the balloon without opening it, so this level adds no reward.
      Object.assign(flight, { state: AdventureState.NORMAL, revives: flight.revives + 1 });
      rise(session);
      return answer(session);
    },

    'cat_adventure/runaway': (_, session) => {
      const { server, player } = session;
      if (player.cat_flight.level === 0) throw new Refused(textReason(CAT_ELSEWHERE));
      // The takings are read from the flight, so they must be worked out before the next line
      // empties it.
      const reward_list = give(server, player, takings(session));
      player.cat_flight = onTheGround();
      return { ...answer(session), reward_list };
    },

    'cat_adventure/get_cost_award': (_, session) => {
      const { server, player } = session;
      const { TODAY_ENENGY_COST_LIMIT: tiers, COST_REWARDS } = argsOf(session);
      const { spent, claimed } = player.cat_energy;
      // Tiers add up: with tiers of 10 and 20, the first reward needs 10 spent and the second
      // needs 30 in all, not 20 more than nothing.
      const needed = tiers.slice(0, claimed + 1).reduce((sum, tier) => sum + tier, 0);
      if (claimed >= tiers.length || spent < needed) throw new Refused(textReason(REWARD_NOT_CLAIMABLE));
      player.cat_energy.claimed++;
      // The local claimed still holds the count from before the increment, which is the index of
      // the reward just earned.
      return {
        reward_list: give(server, player, COST_REWARDS[claimed]!),
        activity_items: activityItems(session),
      };
    },
  },
};

/** Lifts the cat by a level, which counts for the ranking. */
function rise({ server, player }: Actor): void {
  player.cat_flight.level++;
  addPoints(server, player, 'cat_adventure', 1);
}

/** Refuses what was sent for another level, such as a second tap. */
function requireAt({ player: { cat_flight } }: Actor, level: unknown, state: AdventureState): void {
  // Level 0 is refused by itself, because a cat on the ground is also in state NORMAL and would
  // otherwise match a sent level of 0.
  if (cat_flight.level === 0 || cat_flight.level !== whole(level) || cat_flight.state !== state)
    throw new Refused(textReason(CAT_ELSEWHERE));
}

function payOne({ server, player }: Actor, type: T, shortage: TextId): void {
  if (amountOf(server, player, type) < 1) throw new Refused(textReason(shortage));
  pay(server, player, [{ type, amount: 1 }]);
}
