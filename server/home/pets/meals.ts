/*
 * Serves the dog's meals, which are numbered from 1 in the order of `PET_MEAL_TIME`. The info
 * request lists each meal of the day with its theme, the menu and any result so far. Feeding goes
 * through the open meal's number, the price of the portions, payment, judgement and reward, and
 * then stores the result in `player.meals`. That stored result is what the info request shows and
 * what stops a second feeding.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { mealAt } from '#home/pets/rules';
import type { Meal, MealResult, Portion } from '#home/pets/wire';
import { PetID } from '#player/records/enums';
import { listOf, whole } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { give, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { dayOf } from '#server/time/days';
import { ownedPet } from './pets';

declare module '#server/State' {
  interface PlayerState {
    /** The meals that the dog has had on a day, by their number. */
    meals: { day: number; fed: Record<number, MealResult | undefined> };
  }
}

const TEXT = { noMeal: 100333, tooMuch: 100334, noFood: 100335, fedAlready: 61600002 } as const;
/**
 * Fills in for a meal without a result, so that each entry has the same fields.
 */
const UNFED: MealResult = { meal_info: [], meal_ret: 0, reward: [], top_reward: [], text: '' };

const mealTimes = (server: GameServer) => constant(server, 'PET_MEAL_TIME', []);
const openMeal = (server: GameServer) => mealAt(mealTimes(server), server.time.now());
/**
 * An amount of 0 becomes an empty list, not an entry of zero coins.
 */
const coins = (amount: number) => (amount > 0 ? [{ type: T.COIN, amount }] : []);

/** The dog's meals. Each has a theme with three wishes, and pays by how many of them the food grants. */
export const meals: Feature = {
  newPlayer: () => ({ meals: { day: 0, fed: {} } }),

  handlers: {
    'pet_feed/get_feeding_info': (_, session) => {
      const { server } = session;
      const fed = fedToday(session);
      const active_id = openMeal(server);
      const meal_list = mealTimes(server).map((_, i) => ({
        theme: themeOf(server, i + 1),
        food_info: menu(server),
        ...(fed[i + 1] ?? UNFED),
      }));
      return { active_id, meal_list, next_theme: themeOf(server, active_id + 1) };
    },

    'pet_feed/do_feed': ({ active_id, food_list }, session) => {
      const { server, player } = session;
      const fed = fedToday(session);
      // The client's number has to match the meal that is open now, so a meal can't be fed early
      // or made up for later.
      if (whole(active_id, 1) !== openMeal(server)) throw new Refused(textReason(TEXT.noMeal));
      if (fed[active_id]) throw new Refused(textReason(TEXT.fedAlready));
      const portions = listOf(food_list, portionOf, menu(server).length);
      // `priceOf` also checks the portions, so a bad list is refused before payment.
      pay(server, player, coins(priceOf(server, portions)));
      const result = judge(server, themeOf(server, active_id), portions);
      give(server, player, [...result.reward, ...result.top_reward]);
      // The whole result is kept, not just a mark, since the info request sends it back.
      fed[active_id] = result;
      return { ...result, next_theme: themeOf(server, active_id + 1) };
    },
  },
};

function fedToday({ server, player }: Actor) {
  const day = dayOf(server.time.now());
  ownedPet(player, PetID.DEFAULT_DOG);
  // The first request of a new day drops the old results. The day has to match before `fed` is
  // read, as meal numbers repeat daily.
  if (player.meals.day !== day) player.meals = { day, fed: {} };
  return player.meals.fed;
}

/** The themes take turns. The meal after today's last is tomorrow's first. */
function themeOf(server: GameServer, meal: number): number {
  const themes = Object.keys(server.table('pet/pet_feed_theme'));
  // With 3 meals a day and 7 themes, meal 4 on day 10 gives (30 + 4) % 7 = 6, and meal 1 on day 11
  // gives (33 + 1) % 7 = 6. That is why callers may ask for the number after the last meal.
  return Number(themes[(dayOf(server.time.now()) * mealTimes(server).length + meal) % themes.length]);
}

function menu(server: GameServer): Meal['food_info'] {
  return Object.entries(server.table('pet/pet_feed_food')).map(([type, row]) => ({
    type: Number(type),
    price: row!.iPrice,
    amount: row!.iAmount,
  }));
}

function portionOf(value: unknown): Portion {
  // A null entry becomes an empty object, so it reaches the checks on its fields instead of
  // failing here.
  const { type, amount } = (value ?? {}) as Portion;
  return { type: whole(type), amount: whole(amount, 1) };
}

/** Refuses an empty meal, a food named twice, and more of a food than is on offer. */
function priceOf(server: GameServer, portions: readonly Portion[]): number {
  if (portions.length === 0) throw new Refused(textReason(TEXT.noFood));
  const onOffer = new Map(menu(server).map((food) => [food.type, food]));
  return portions.reduce((sum, { type, amount }) => {
    const food = onOffer.get(type);
    if (!food || amount > food.amount) throw new Refused(textReason(TEXT.tooMuch));
    // A food counts once: a second portion of it finds nothing in the map and is refused, so an
    // amount can't be split to get past the limit.
    onOffer.delete(type);
    return sum + food.price * amount;
  }, 0);
}

function judge(server: GameServer, theme: number, meal_info: Portion[]): MealResult {
  const granted = server.table('pet/pet_feed_theme')[theme]!.arrWish.filter(({ type, min, max }) => {
    // Food that wasn't given counts as 0, so a wish whose `min` is 0 is granted by leaving that
    // food out.
    const amount = meal_info.find((portion) => portion.type === type)?.amount ?? 0;
    return min <= amount && amount <= max;
  });
  // A meal that grants no wish is paid like one that grants a single wish, so the lowest row read
  // is 1.
  const meal_ret = Math.max(1, granted.length);
  const { iCoin, iTopCoin, iText } = server.table('pet/pet_feed_ret')[meal_ret]!;
  return { meal_info, meal_ret, reward: coins(iCoin), top_reward: coins(iTopCoin), text: textReason(iText) };
}
