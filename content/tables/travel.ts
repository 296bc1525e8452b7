/*
 * Builds the tables for pet trips and for longer area trips, with their costs, rewards, places and
 * postcard texts. `TRIPS` drives the ordinary trips and `AREA_STARS` the area ones, while places
 * and stories come from the imported lists. Rows refer to each other by ids computed from list
 * positions, so reordering a list changes what an id means.
 */
import type { TableName, Tables } from '#config/Tables';
import { MAX_PET_EXP } from '#home/pets/travel/rules';
import { rewards } from '../rewards';
import { EMERGENCIES, POSTCARDS } from '../travelStories';
import { AREA_PLACES, GEAR, type Place, photoPath, TRIP_PLACES } from '../travels';
import type { Words, Written } from '../Words';

/**
 * Reads just the first two entries, so a whole postcard entry can be passed for its name.
 */
const words = ([cn, en]: readonly [string, string, ...string[]]): Words => ({ cn, en });
/**
 * Ids follow list order from `first`: with 61601, the third trip's reward is 61603.
 */
const byId = <T, R>(list: readonly T[], first: number, row: (item: T, index: number) => R) =>
  Object.fromEntries(list.map((item, i) => [first + i, row(item, i)]));

const nameOf = (place: Place) => words(POSTCARDS[place]);
const named = (place: Place) => ({ cName: nameOf(place), cNameDetail: nameOf(place) });
/**
 * The `{data.…}` parts stay in the text as placeholders; only the ending from `POSTCARDS` is
 * filled in here.
 */
const message = (place: Place) => ({
  cn: `{data.petName}在{data.place}${POSTCARDS[place][2]}`,
  en: `At {data.place}, {data.petName} ${POSTCARDS[place][3]}`,
});
const cShareText = {
  cn: '{data.petName}从{data.place}寄来了明信片！',
  en: '{data.petName} sent a postcard from {data.place}!',
};

/** The first round pays stars for its gear. The second visits the same places, repeats for ever and pays coins only. */
const PRICES = [300, 800, 1500, 3000, 5000, 8000, 12_000, 20_000];
const MINUTES = [2, 10, 20, 30, 60, 90, 120, 180];
/**
 * Trips share places and texts by the remainder of their index by `ROUND`. The last trip leads to
 * `ROUND + 1`, which is the start of the second round only while there are as many places as
 * prices.
 */
const ROUND = TRIP_PLACES.length;
/**
 * Price and stars go on each of a trip's three conditions. The first trip thus lists 300 three
 * times, with one star each, and pays 600 coins.
 */
const TRIPS = [
  ...PRICES.map((price, i) => ({ price, minutes: MINUTES[i]!, stars: 1, coin: price * 2 })),
  ...PRICES.map(() => ({ price: 2000, minutes: 240, stars: 0, coin: 10_000 })),
];
/**
 * Gives the first trip 11, 12 and 13, and the sixteenth 161 to 163. The task and condition tables
 * both call this, which keeps their ids in step.
 */
const condsOf = (trip: number) => [1, 2, 3].map((n) => (trip + 1) * 10 + n);
const LOVE_BY_LEVEL = [50, 100, 150, 250, 400, 600, 900, 1300, 1800, MAX_PET_EXP];
const [TRIP_REWARDS, AREA_REWARDS] = [61601, 61651];
const [DOG_PLACES, CAT_PLACES, TEXTS] = [101, 201, 61601001];

/**
 * The keys must cover those of `AREA_PLACES`. The lookup casts its key, so the type check would
 * miss an absent name and `words` would fail on it.
 */
const AREA_NAMES = {
  111: ['田园', 'Countryside'],
  222: ['海岸', 'Coast'],
  333: ['群山', 'Mountains'],
  444: ['远方', 'Far Lands'],
} as const;
const AREA_STARS = [135, 140, 150, 160, 170, 185, 200, 220];
const areas = Object.entries(AREA_PLACES);
/**
 * Numbers places within their area, so area 111 begins at 1111 and 222 at 2221. `arrPlace` repeats
 * this sum and must change with it.
 */
const areaPlaces = <R>(row: (place: Place) => R) =>
  Object.fromEntries(
    areas.flatMap(([area, places]) => Object.entries(byId(places, Number(area) * 10 + 1, row))),
  );

export default {
  ...rewards({
    ...byId(TRIPS, TRIP_REWARDS, ({ coin }) => ({ coin })),
    ...byId(AREA_STARS, AREA_REWARDS, (_, i) => ({ coin: 5000 + i * 500 })),
  }),

  'pet/pet_exp': { 1001: LOVE_BY_LEVEL, 2001: LOVE_BY_LEVEL },

  'pet_travel/travel_task': byId(TRIPS, 1, ({ minutes }, i) => ({
    arrCond: condsOf(i),
    arrDuration: [minutes, minutes * 1.5],
    arrEmergencies: EMERGENCIES.map((_, n) => n + 1),
    arrInteractDuration: [0.1, Math.max(0.3, minutes / 20)],
    iMaxEmergencyTime: 3,
    iReward: TRIP_REWARDS + i,
    mapPlace: { 1001: DOG_PLACES + (i % ROUND), 2001: CAT_PLACES + (i % ROUND) },
    iText: TEXTS + (i % ROUND),
    iNext: i + 1 < TRIPS.length ? i + 2 : ROUND + 1,
  })),
  'pet_travel/travel_cond': Object.fromEntries(
    TRIPS.flatMap(({ price, stars }, i) =>
      condsOf(i).map((id, n) => [
        id,
        {
          iGold: price,
          iGiveStar: stars,
          iPetLove: 20,
          cIcon: `petPage/${GEAR[(i * 3 + n) % GEAR.length]}.png`,
        },
      ]),
    ),
  ),
  'pet_travel/travel_place': {
    ...byId(TRIP_PLACES, DOG_PLACES, (place) => ({ ...named(place), cIcon: photoPath(place, 'dog') })),
    ...byId(TRIP_PLACES, CAT_PLACES, (place) => ({ ...named(place), cIcon: photoPath(place, 'cat') })),
  },
  'pet_travel/travel_text': byId(TRIP_PLACES, TEXTS, (place) => ({
    cName: nameOf(place),
    cText: message(place),
    cShareText,
  })),
  'pet_travel/travel_emergency_text': byId(EMERGENCIES, 1, ({ icon, news, choices }) => ({
    cIcon: `petPage/${icon}.png`,
    cText: words(news),
    arrChoices: choices.map(([label, outcome]) => ({ cLabel: words(label), cOutcome: words(outcome) })),
  })),

  'pet_area_travel/travel_task': byId(AREA_STARS, 1, (iStarNeed, i) => ({
    iStarNeed,
    iReward: AREA_REWARDS + i,
    iMinutes: 240,
    cComingBackExpect: { cn: '路有点远，大约要走四个小时', en: 'It’s a long way: about four hours' },
  })),
  'pet_area_travel/travel_area': Object.fromEntries(
    areas.map(([area, places]) => [
      area,
      {
        arrPlace: places.map((_, i) => Number(area) * 10 + 1 + i).join(),
        cNameBeizhu: words(AREA_NAMES[Number(area) as keyof typeof AREA_NAMES]),
      },
    ]),
  ),
  'pet_area_travel/travel_place': areaPlaces((place) => ({
    ...named(place),
    cIcon: photoPath(place, 'dog'),
    cCatIcon: photoPath(place, 'cat'),
  })),
  'pet_area_travel/travel_text': areaPlaces((place) => {
    // One text serves both pets, as the pet's name is a placeholder.
    const text = { cName: nameOf(place), cDescription: message(place), cShareText };
    return { 1001: text, 2001: text };
  }),
} satisfies { [N in TableName]?: Written<Tables[N]> };
