/*
 * Tests the pets from the client's pages down to the server's records. Tests that need a home
 * adopt pets on the server, send `REQ_GET_PET` so that the client loads them, then tap or notify
 * and move the clock on, since replies and timers come as time passes. They check what a page
 * shows and what the server has stored, such as coins. The meal and name rules are tested
 * directly, as they need no game.
 */
import { expect, it } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { tap, type } from '#engine/input/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import { PetID, PetStatus, PetInitStatus as S } from '#player/records/homePet';
import { findView } from '#scene/view/openView';
import { adoptPet, recordOf } from '#server/home/pets/pets';
import { DAY, HOUR } from '#server/time/days';
import { PetTouchState } from '#social/model/enums';
import { SocialMgr } from '#social/SocialMgr';
import { intercept, recordNotifications } from '#testing/notifications';
import type { TestGame } from '#testing/testGame';
import { enterHome, testHome } from '#testing/testHome';
import { PetFeedingView } from './feeding/PetFeedingView';
import { PetItem } from './map/PetItem';
import { PetTraditionNameView } from './naming/PetTraditionNameView';
import { homePets } from './requests';
import { mealAt, nameProblem, nextMealTime } from './rules';
import { lookAt, mapPet } from './testing';

async function homeWithDog(coin = 0): Promise<TestGame> {
  const game = await testHome(1030101, { coin });
  adoptPet(game.player, PetID.DEFAULT_DOG, 'Rex');
  reloadPets(game);
  return game;
}

/**
 * A change to the server's records shows on the client only after this request, and the 1.5
 * seconds leave time for its reply.
 */
function reloadPets(game: TestGame): void {
  notify('REQ_GET_PET');
  game.advance(1500);
}

/** Skips to the start of a meal: tests begin at 20:00. */
const skipToMeal = (game: TestGame) =>
  game.skip(nextMealTime([[21, 23]], game.server!.time.now()) - game.server!.time.now());

const MEALS = [
  [7, 9],
  [21, 23],
];
/**
 * Hours are on the meals' clock of UTC+8, hence the 8 taken off, and may pass 24: `at(31)` is 7:00
 * the next day.
 */
const at = (hour: number) => Date.UTC(2026, 0, 5) + (hour - 8) * HOUR;

// A meal includes its start but not its end, so 7 is in the first meal and 9 in none. The next
// start must lie strictly later: at 21 it is 7 the next day, written as 24 + 7 = 31.
it.each([
  [6.99, 0, 7],
  [7, 1, 21],
  [9, 0, 21],
  [21, 2, 31],
])('at %f o’clock the meal is %i, and the next starts at %i', (hour, meal, next) => {
  expect([mealAt(MEALS, at(hour)), nextMealTime(MEALS, at(hour))]).toEqual([meal, at(next)]);
});

// A limit of 7 allows 14 half widths. Seven wide characters take exactly 14 and pass, eight take
// 16, and fifteen letters take 15, one too many.
it.each([
  ['a', undefined],
  ['狗'.repeat(7), undefined],
  ['狗'.repeat(8), 'long'],
  ['a'.repeat(15), 'long'],
  [' ', 'empty'],
  ['null', 'empty'],
])('the name "%s" is %s', (name, problem) => {
  expect(nameProblem(name, 7)).toBe(problem);
});

it('walks its path round, stops for an action, and stands still in clothes', async () => {
  const game = await homeWithDog();
  const dog = new PetItem('1001', 'pos_101_pet_1');
  const start = dog.centerPos;
  const animations = new Set<number>();
  game.advance(100);
  game.until(() => {
    animations.add(dog.petAniState);
    return dog.centerPos === start;
  });
  expect([...animations]).toEqual([1001003, 1001002]);

  dog.randomPlayPetAni();
  expect(dog.isPetIdle()).toBe(false);
  game.until(() => dog.centerPos !== start);
  dog.changeClothes(1001000);
  const { centerPos } = dog;
  // In these clothes neither a reaction nor five seconds of time may change the animation or the
  // place.
  dog.react();
  game.advance(5000);
  expect([dog.petAniState, dog.centerPos]).toEqual([1001000, centerPos]);
  dog.destroy();
});

it('takes only the dog along on a visit, and shows no pet that is away', async () => {
  const game = await homeWithDog();
  adoptPet(game.player, PetID.DEFAULT_CAT, 'Tom');
  reloadPets(game);
  const shown = () => ['1001', '2001'].filter((pet) => mapPet(pet));
  expect(shown()).toEqual(['1001', '2001']);
  game.as('bob');
  enterHome(game, 'bob');
  expect(shown()).toEqual(['1001']);
  recordOf(game.player).petStatus = PetStatus.OUTHOME;
  reloadPets(game);
  expect(shown()).toEqual([]);
});

it.each([
  ['the sick dog, which stays where it was found', S.WAITING_SAVE],
  ["the player's dog, which is on the map already", S.ALREADY_GOT],
])('seats a waiting cat beside %s', async (_, petInitStatus) => {
  const game = await testHome(1030101, { star: 20 });
  if (petInitStatus === S.ALREADY_GOT) adoptPet(game.player, PetID.DEFAULT_DOG, 'Rex');
  else Object.assign(recordOf(game.player), { petInitStatus, metTime: game.server!.time.now() / 1000 });
  enterHome(game);
  const cat = recordOf(game.player, PetID.DEFAULT_CAT);
  // Each round sets the cat back to not triggered and then to waiting, so it is seated twelve
  // times. A clash that depends on chance could be missed in a single round.
  const spots = Array.from({ length: 12 }, () => {
    for (const state of [S.NOT_TRIGGER, S.WAITING_FISH]) {
      cat.petInitStatus = state;
      reloadPets(game);
    }
    return mapPet('2001')!.petPosId;
  });
  expect(spots).not.toContain(mapPet()!.petPosId);
});

it('is fed once at a mealtime, and pays by the wishes granted', async () => {
  const game = await homeWithDog(2000);
  const tips = intercept('SHOW_TIPS');
  tap(lookAt(mapPet()!));
  game.advance(2500);
  expect(findView(PetFeedingView)).toBeNull();

  skipToMeal(game);
  game.advance(31_000);
  lookAt(mapPet()!);
  tap(mapPet()!.overlays.bubble);
  game.advance(1000);
  const view = findView(PetFeedingView)!;
  const add = (type: number) => tap(view[`boxReward${type as 1}`].getChildByName('btnAdd'));
  // No food is chosen yet, so this tap must not use up the meal; the result further down comes
  // from the later taps.
  tap(view.btnFeed);
  const theme = Object.values(game.server!.table('pet/pet_feed_theme')).find(
    (row) => row!.cName === view.lab_zhuti.text,
  )!;
  // Adds the full amount of each wish in the theme, so all are granted and the reward is the 5,000
  // checked below.
  for (const { type, max } of theme.arrWish) for (let i = 0; i < max; i++) add(type);
  const cost = Number(view.costNum.text.replace(',', ''));
  tap(view.btnFeed);
  // A second tap before the reply must not pay twice: 2000 + 5000 - cost is expected on the server
  // and on the client alike.
  tap(view.btnFeed);
  game.advance(2500);
  expect([tips.length, view.rewardNum.text, view.boxFeed.visible]).toEqual([1, '+5,000', false]);
  expect([game.player.coin, PlayerProxy.getCurPlayerProxy().bag.coin]).toEqual([7000 - cost, 7000 - cost]);

  tap(view.btnOK);
  game.advance(2500);
  tap(lookAt(mapPet()!));
  game.advance(1500);
  expect(findView(PetFeedingView)!.boxResult.visible).toBe(true);
});

it('shows what a meal has earned even if its page closes before the reply', async () => {
  const game = await homeWithDog(2000);
  skipToMeal(game);
  game.advance(31_000);
  lookAt(mapPet()!);
  tap(mapPet()!.overlays.bubble);
  game.advance(1000);
  const view = findView(PetFeedingView)!;
  for (const type of [1, 2, 3]) tap(view[`boxReward${type as 1}`].getChildByName('btnAdd'));
  const awards = intercept('COMMON_GET_AWARD');
  const { coin } = game.player;
  tap(view.btnFeed);
  tap(view.btn_close);
  game.advance(1500);
  const cost = Number(view.costNum.text.replace(',', ''));
  const earned = game.player.coin - coin + cost;
  expect(awards).toMatchObject([['COMMON_GET_AWARD', { data: [{ type: T.COIN, amount: earned }] }]]);
});

it('refuses meals that break the rules, and charges nothing for them', async () => {
  const game = await homeWithDog(300);
  const feed = (active_id: number, ...foods: [number, number][]) =>
    game.ask('pet_feed/do_feed', {
      pet_id: '1001',
      active_id,
      food_list: foods.map(([type, amount]) => ({ type, amount })),
    });
  const refused = [feed(4, [3, 1])];
  skipToMeal(game);
  // In turn: another `active_id`, no food, four of one food, the same four split over two entries,
  // a food type of 9, and two of type 1.
  refused.push(
    feed(3, [3, 1]),
    feed(4),
    feed(4, [3, 4]),
    feed(4, [3, 2], [3, 2]),
    feed(4, [9, 1]),
    feed(4, [1, 2]),
  );
  expect(game.player.coin).toBe(300);
  expect(feed(4, [3, 1])).toHaveProperty('meal_ret');
  // The last request repeats the meal just accepted, and a day later the same request is accepted
  // again.
  for (const reply of [...refused, feed(4, [3, 1])]) expect(reply).toHaveProperty('reason');
  game.skip(DAY);
  expect(feed(4, [3, 1])).toHaveProperty('meal_ret');
});

it('renames an adopted dog without telling its story again', async () => {
  const game = await homeWithDog();
  const sent = recordNotifications('PET_AFTER_NAMED', 'PET_CHANGE_NAME');
  notify('SHOW_TRADITION_PET_NAME_VIEW', { type: '1001' });
  game.advance(1000);
  const view = findView(PetTraditionNameView)!;
  type(view.input, '麻薯');
  tap(view.btnOk);
  game.advance(500);
  expect([sent, homePets().getPetName()]).toEqual([[['PET_CHANGE_NAME', '1001']], '麻薯']);
});

it("pays for patting another player's pet once a day", async () => {
  const game = await homeWithDog();
  adoptPet(game.as('bob').player);
  intercept('COMMON_GET_AWARD', 'SHOW_TIPS');
  // Only the first pat should pay. The others are a repeat, the player's own pet and an empty id,
  // for which `sendReqPetTouchHead` asks nothing.
  for (const playerId of ['bob', 'bob', game.userId, '']) {
    notify('PET_REQ_TOUCH_HEAD', { playerId, petId: '1001' });
    game.advance(200);
  }
  expect(SocialMgr.getInstance().touchStates.getPlayerPetTouchState('bob', '1001')).toBe(
    PetTouchState.PATTED,
  );
  expect(game.player.coin).toBe(200);
});
