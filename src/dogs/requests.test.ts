/*
 * Checks rules of the dog feature through its shared instances and requests: refused loans,
 * wardrobe order, gift bags, kind locks and the price of skipping a rest. A new test game before
 * each test gives the calls their server and tables.
 */
import { beforeEach, expect, test } from 'vitest';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { intercept } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { Wardrobe } from './clothes/Wardrobe';
import { sendReqAuthPetMate } from './lending/requests';
import { getSkipCDCostInfo } from './mating/rules';
import { GiftBag, PET_GIFT_BAG_TYPE } from './shop/GiftBag';
import { BreedLocks, BreedPetLockState } from './unlock/BreedLocks';

let game: TestGame;

beforeEach(async () => {
  game = await testGame();
});

test('a refused loan shows why, and keeps the chat message', () => {
  const sent = intercept('SHOW_TIPS', 'PET_BORROW_ANSWERED');
  // Other commands get undefined and are answered as usual.
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'auth_mate' ? { kind: 'refuse' } : undefined);
  sendReqAuthPetMate('bob', 1, 1);
  game.advance(100);
  // One tip and no PET_BORROW_ANSWERED: the array must match in length too.
  expect(sent).toMatchObject([['SHOW_TIPS', {}]]);
});

test('the wardrobe is ordered, and knows the best clothes of a kind', () => {
  const [plain, fine, other, unowned] = [65102, 65105, 65201, 65101];
  const wardrobe = Wardrobe.getInstance();
  wardrobe.setWardrobeInfo({
    pet_clothes: [fine, other, plain].map((clothes_id) => ({ clothes_id, valid_time: 0 })),
  });
  // The expected order is neither that of the input nor that of the ids, as 65201 comes first.
  expect(wardrobe.getWardrobeInfo()!.clothes.map(({ type }) => type)).toEqual([other, plain, fine]);
  expect([
    wardrobe.isBestClothes(fine),
    wardrobe.isBestClothes(unowned),
    wardrobe.getBetterClothes(unowned).length,
  ]).toEqual([true, false, 2]);
  expect([wardrobe.getPetHeadIcon('1001', true), wardrobe.getPetHeadIcon('1003', true)]).toEqual([
    'clothesHeads/65105.png',
    'dogheads/1003.png',
  ]);
});

test('no gift bag is offered before the counters have loaded', () => {
  const sent = intercept('REQ_PET_PAID_INFO');
  const bag = GiftBag.getInstance();
  // Elements are evaluated left to right, so sent.length is read after genPetGiftBag() has had the
  // chance to ask for the counters.
  expect([bag.genPetGiftBag(), sent.length]).toEqual([PET_GIFT_BAG_TYPE.NONE, 1]);
  bag.setDayFreePetNum(0);
  expect([bag.getCurPetBag(), bag.genPetGiftBag()]).toEqual([
    PET_GIFT_BAG_TYPE.NONE,
    PET_GIFT_BAG_TYPE.ORDIRNARY_BAG,
  ]);
});

test('the lock state follows the free places and a released kind', () => {
  const locks = BreedLocks.getInstance();
  const stateWith = (data: object) => {
    // Changes are merged into the present data, so they add up: the last state has level 5, all
    // kinds unlocked and a released kind.
    locks.updateBreedPetLockData({ ...locks.breedPetLockData, ...data });
    return BreedPetLockState[locks.getBreedPetLockState()];
  };
  const all = Object.fromEntries(
    Object.keys(getGeneralConfig('breed_pet/pet')!).map((kind) => [kind, { unlock_time: 0 }]),
  );
  const states = [
    { achieve_level: 4 },
    { achieve_level: 5 },
    { unlock_breed_pet: all },
    { new_pet: { state: 1, end_time: 9e9 } },
  ].map(stateWith);
  expect(states).toEqual(['NoEnoughCondition', 'SelectNewDog', 'NoDog', 'ReleaseNewDog']);
});

test('skipping a rest is priced by whole minutes, and by the last row beyond the table', () => {
  const rows = getGeneralConfig('breed_pet/mate_cd_skip')!;
  // 599 seconds are 9 whole minutes and cost 2 gems, 600 are 10 and cost 5; a million lies beyond
  // the table and costs 30.
  expect([599, 600, 1e6].map((seconds) => getSkipCDCostInfo(rows, seconds)?.gem)).toEqual([2, 5, 30]);
});
