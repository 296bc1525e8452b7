// States of players to whom something no longer opens by itself.
import { RoundDog } from '#activity/sevenDays/wire';

/** The `super_shop` of a player to whom the shop never opens by itself. */
export const SHOP_SHOWN = { counter: 0, index: 0, shown_day: Number.MAX_SAFE_INTEGER };

/** The `seven_days` of a player who has had all rounds. */
export const SEVEN_DAYS_OVER = {
  dogs: [RoundDog.SHIBA, RoundDog.HUSKY, RoundDog.POODLE, RoundDog.MYSTERY],
  opened: 7,
  last_day: 0,
  claimed: [1, 2, 3, 4, 5, 6, 7],
};
