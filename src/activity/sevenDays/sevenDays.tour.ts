/*
 * Opens the seven days' page in three situations for the tour: an early round, one with a gap, and
 * the last. Each stop gives its own state and waits until the page is open and has had a second to
 * settle.
 */
import { notify } from '#core/GameFacade';
import type { PlayerState } from '#server/State';
import type { TourStops } from '#tools/tour/stops';
import { tourHome } from '#tools/tour/tourHome';
import { SevenDaysView } from './SevenDaysView';
import { RoundDog } from './wire';

async function open(seven_days: Omit<PlayerState['seven_days'], 'last_day'>) {
  const game = await tourHome(1020101, { seven_days: { ...seven_days, last_day: 0 } });
  notify('SHOW_SEVEN_DAYS_VIEW', {});
  await game.opened(SevenDaysView);
  await game.advance(1000);
  return game;
}

export default {
  'activity/sevenDays': async () => {
    await open({ dogs: [RoundDog.SHIBA], opened: 3, claimed: [1, 2, 3] });
  },
  'activity/sevenDays/next': async () => {
    // Day 3 is open but unclaimed, between days that have been claimed.
    await open({ dogs: [RoundDog.SHIBA, RoundDog.POODLE], opened: 6, claimed: [1, 2, 4, 5] });
  },
  'activity/sevenDays/last': async () => {
    // The fourth dog is the mystery one, so day 7 would bring the husky here.
    await open({
      dogs: [RoundDog.SHIBA, RoundDog.POODLE, RoundDog.CORGI, RoundDog.MYSTERY],
      opened: 1,
      claimed: [],
    });
  },
} satisfies TourStops;
