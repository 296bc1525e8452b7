/*
 * Checks the kennel and what builds on it, namely income, bank, worth texts and grades, in a
 * simulated game that is set up anew for each test. Tests that need dogs give them first and then
 * advance the clock, because the kennel shows them only after the replies have come in. The last
 * test needs neither, as it calls plain functions and a property without a dog.
 */
import { beforeEach, expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { giveDogs } from '#testing/giveDogs';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { BreedBank } from '../bank/BreedBank';
import { IdleIncome } from '../income/IdleIncome';
import { PetMessageHandler } from '../PetMessageHandler';
import { NewDogRewards } from './NewDogRewards';
import { PetManager } from './PetManager';
import { PetProperty, PetQualification } from './PetProperty';
import { getDogEvaluateInReward } from './rules';
import { makePetSplitNumberText, renderPetEnumStr } from './texts';

const HOUR = 3_600_000;
let game: TestGame;
let kennel: PetManager;

beforeEach(async () => {
  game = await testGame({ star: 60 });
  kennel = PetManager.getInstance();
});

test('lists and sums count only adults, and ties follow the kennel order', () => {
  const adult = (type: string, price: number, evaluate = 4) => ({ type, price, evaluate });
  // The 1003 dog has had its five raises but gets no grade here, so it must still be listed as a
  // puppy and add nothing to the sums.
  giveDogs(game, adult('1005', 9000), adult('1002', 9000), adult('1002', 9000, 6), {
    type: '1003',
    upgrade_times: 5,
  });
  game.advance(100);
  expect(kennel.getAdultDogList()).toEqual({ 1002: [1, 2], 1005: [1] });
  expect(kennel.getPuppyModelList()).toEqual([['1003', 1]]);
  expect([
    kennel.getAllPetPrice(),
    kennel.getTypePetSumPrice(1002),
    kennel.getTypePetSumPrice('1003'),
  ]).toEqual([27_000, 18_000, 0]);
  // All three adults are worth 9000. The sort is stable, so the best is the first in kennel order,
  // 1002 before 1005 although 1005 was given first, and the worst of 1002 is its last, index 2.
  expect(kennel.getBestTypeDog()).toMatchObject({ type: '1002', index: 1 });
  expect(kennel.getBestTypeDog('1002', 'score')?.index).toBe(2);
  expect([kennel.getWorstTypeDog('1002')?.index, kennel.getWorstTypeDog('1003')]).toEqual([2, null]);
  // Grades 4, 4 and 6 make three dogs of grade 4 or better, but only two of exactly 4.
  expect([kennel.getStarByPetType(1002), kennel.isHasDog(3, 4, true), kennel.isHasDog(3, 4)]).toEqual([
    3,
    true,
    false,
  ]);
  expect(NewDogRewards.getInstance().getIncreaseStar(1002)).toBe(3);
});

test('a model reads its dog live, and a visited kennel never takes in the player’s own dogs', () => {
  const [own] = giveDogs(game, { type: '1001', evaluate: 7, race_ratio: 9443 });
  game.advance(100);
  // Taken once and kept on purpose: the same property must later show the new price, and then
  // nothing at all.
  const property = kennel.getPetBreedModel(1001, 1)!.getProperty()!;
  expect(renderPetEnumStr(kennel.getPlayerPetData(1001, 1)!.breedInfo)).toBe(
    '快来看我的SSS级狗狗柴犬，纯度94%！',
  );
  own!.price = 123;
  PetMessageHandler.sendReqQueryPetBreedInfo(game.userId, '1001', 1);
  game.advance(100);
  expect(property.getPrice()).toBe(123);

  giveDogs(game.as('bob'), { type: '1002', evaluate: 7 });
  notify('REQ_GET_PET_BREED_INFO', 'bob');
  // Asks for the player's own dog while the visit to bob is under way. Its reply must not put 1001
  // into bob's kennel, where the old property would find it again.
  PetMessageHandler.sendReqQueryPetBreedInfo(game.userId, '1001', 1);
  game.advance(100);
  expect([kennel.getOwnerId(), kennel.getAdultDogList(), property.getPrice()]).toEqual([
    'bob',
    { 1002: [1] },
    undefined,
  ]);
  // Bob does own a dog of grade 7, but the question concerns the player's own dogs, so in a
  // visited kennel the list is empty.
  expect(kennel.isHasDog(1, 7)).toBe(false);
});

test('income flattens for great worth, and stops eight hours after the last collection', () => {
  giveDogs(
    game,
    { type: '1001', evaluate: 4, price: 6_000_000 },
    { type: '1002', evaluate: 4, price: 2_000_000 },
    { type: '1003', evaluate: 4, price: 7_000_000 },
  );
  game.advance(100);
  const income = IdleIncome.getInstance();
  const daily = [income.getCoinRate(1001), income.getCoinRate(1002), income.getDogfoodRate()].map((rate) =>
    Math.round(rate * 86_400),
  );
  // A worth of 2,000,000 earns as many coins a day, while three times that worth earns only 1.8
  // times as much.
  expect(daily).toEqual([3_600_000, 2_000_000, 750]);
  const coins = income.coins(1001);
  const after = (hoursAgo: number) => {
    // The stored 50,000 is scaled by 10,000 and stands for 5 coins. At 3,600,000 a day, two hours
    // add 300,000; thirty hours count as eight and add 1,200,000; a start one hour ahead adds
    // nothing.
    coins.restart(50_000, Now() / 1000 - hoursAgo * 3600);
    return Math.round(coins.amount);
  };
  expect([after(2), after(30), after(-1)]).toEqual([300_005, 1_200_005, 5]);
});

test('the bank is empty until loaded, stops at its cap, and reminds at intervals while it is full', () => {
  const bank = BreedBank.getInstance();
  const reminders = recordNotifications('EVENT_COIN_OVERFLOW_REMIND', 'EVENT_DOGFOOD_OVERFLOW_REMIND');
  game.advance(6000);
  expect([bank.getBankCoin(), reminders]).toEqual([0, []]);
  const now = Now() / 1000;
  // The coins have run for 20 hours with no end set, long enough to reach their cap. The dog food
  // has a fixed span of nine hours, which gives 150 of 200, so only the coins may send a reminder.
  bank.updateAllBankIdleTimestamp({
    ALL_COIN: { start_idle_timestamp: now - (20 * HOUR) / 1000, end_idle_timestamp: -1 },
    ALL_DOGFOOD: { start_idle_timestamp: 0, end_idle_timestamp: (9 * HOUR) / 1000 },
  });
  game.advance(6000);
  expect([bank.getBankCoin(), bank.getBankDogfood(), bank.getBankMaxDogfood()]).toEqual([10_000, 150, 200]);
  expect(reminders).toEqual([['EVENT_COIN_OVERFLOW_REMIND']]);
});

test('worth figures, reward grades and default grades', () => {
  const figures = [
    [12_345.9, 7],
    [0, 6],
    [999, 6],
    [1000, 6],
    [1_234_567, 7],
  ] as const;
  // 12,345.9 is cut to 12345 and padded to 0,012,345, whose leading "0,0" turns into "aba". For 0
  // the last digit stays lit, so the text never consists of unlit signs alone.
  expect(figures.map(([value, width]) => makePetSplitNumberText(value, width))).toEqual([
    'aba12,345',
    'aaabaa0',
    'aaab999',
    'aa1,000',
    '1,234,567',
  ]);
  const purities = [
    [7000, 8000],
    [8000, 8300],
    [8300, 9300],
    [9900, 9500],
    [10_000, 0],
  ] as const;
  // 8000 to 8300 lies in no single range, and 9900 to 9500 runs backwards, so both give 0. From a
  // low end of 10,000 on, the high end no longer matters.
  expect(purities.map((breed_purity) => getDogEvaluateInReward({ breed_purity }))).toEqual([6, 0, 7, 0, 9]);
  expect(
    [3, 4, 7, 9, 10].map((value) => new PetProperty(undefined, new PetQualification(value)).getScore()),
  ).toEqual([1, 2, 3, 4, 5]);
});
