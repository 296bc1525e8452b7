/*
 * Offers two stops of the home's bar for the tour: one with an ordinary player, and one with every
 * name in `ALL` switched on. The second replaces the shared entries in the callback that it hands
 * to `tourHome`.
 */
import { entries } from '#scene/entries';
import { entryChecks } from '#scene/entryChecks';
import type { EntryName } from '#scene/view/entryNames';
import type { TourStops } from '#tools/tour/stops';
import { tourHome } from '#tools/tour/tourHome';

const ALL: readonly EntryName[] = [
  ...([
    'rank',
    'family',
    'email',
    'walkdog',
    'suite',
    'mansion_invitation',
    'mansion_task',
    'friend_rank',
  ] as const),
  ...([
    'first_charge',
    'monthly_gift',
    'growth_diary',
    'seven_day',
    'little_activities',
    'recharge_task',
  ] as const),
  ...(['shop', 'chat', 'visit', 'pet_backyard', 'travel', 'cat', 'pet_event'] as const),
];

export default {
  'home/bar': () => tourHome(1020401, { star: 12, coin: 5000 }),

  /** Every entry at once, each with a stand-in. */
  'home/bar/full': () => {
    const view = Object.fromEntries(ALL.map((name) => [name, { visible: 1 }]));
    return tourHome(1060101, { star: 300, view }, () => {
      // These entries have neither `isShown` nor `badge`, so no condition of a real feature can
      // hide one or mark it.
      for (const name of ALL) entries[name] = { open() {} };
      // Or else the login rewards would lie over the bar.
      entryChecks.home.SEVEN_DAY_CHECK = (end) => end();
    });
  },
} satisfies TourStops;
