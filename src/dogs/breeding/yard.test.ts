/*
 * These tests build a yard on a simulated server and clock, act through taps or notifications,
 * advance the time and then read the hub's nodes or the notifications that went out. Replies and
 * animations need that advance, so an expectation placed too early would see the old state. Where
 * a test changes server data directly, a notification then makes the client catch up.
 */
import { afterEach, expect, onTestFinished, test } from 'vitest';
import { OpenServerView } from '#activity/opening/OpenServerView';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { Now } from '#core/serverTime';
import { type Label, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { entries } from '#scene/entries';
import { entryChecks } from '#scene/entryChecks';
import { getChildEx } from '#scene/lookup';
import { findView } from '#scene/view/openView';
import { HOUR } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import { intercept, recordNotifications } from '#testing/notifications';
import { kindBox, testYard, yardHub, yardScene } from '#testing/testYard';
import { NewDogRewards } from '../model/NewDogRewards';
import { GiftBag } from '../shop/GiftBag';
import { VisitRecordType } from '../visits/enums';

const SHIBA = { type: '1001', evaluate: 3 };
/**
 * The checks are copied, since tests assign to entryChecks.yard itself and a mere reference would
 * change along with it.
 */
const [checks, dogShop] = [{ ...entryChecks.yard }, entries.dog_shop];

afterEach(() => {
  stage.destroyChildren();
  // Object.assign cannot remove a key, so a check that a test added is first set to undefined; if
  // the original had one, checks then puts it back.
  Object.assign(entryChecks.yard, { DOG_ACCESSORY_GUIDE: undefined }, checks);
  entries.dog_shop = dogShop;
});

const beds = () => yardHub().puppies.beds.map((bed) => (bed.btnAdd.visible ? '' : bed.puppy?.getPetType()));
const textOf = (kind: string, name: string) => getChildEx<Label>(kindBox(kind).node, name)!.text;

test.each([
  ['btnBack', SceneEnum.HOME_SCENE],
  ['feidao', SceneEnum.NEW_CROWN_SCENE],
] as const)('%s leaves the yard', async (button, to) => {
  const game = await testYard();
  tap(yardHub()[button]);
  game.advance(5000);
  expect(yardScene().sceneType).toBe(to);
});

test('a player with nothing to share enters the yard without a warning in the log', async () => {
  const log = recordNotifications('add_log');
  await testYard([SHIBA], { first_share: { stage: 'none', type: '', evaluate: 0 } });
  expect(log).not.toContainEqual(['add_log', expect.objectContaining({ tag: 'warn' })]);
});

test('a waiting entry check holds back the tutorial until it ends', async () => {
  let finish = () => {};
  // The check keeps its end callback without calling it, so it stays open until the test calls
  // finish. It has to be in place before testYard enters the yard.
  entryChecks.yard.DOG_ACCESSORY_GUIDE = (end) => {
    finish = end;
  };
  const game = await testYard();
  const guide = recordNotifications('START_TRIGGER_GUIDE');
  game.advance(1000);
  expect(guide).toEqual([]);
  finish();
  game.advance(1000);
  expect(guide).toHaveLength(1);
});

test('the dog-level page pops up once when levels are earned, but not over a page that the player has asked for', async () => {
  const game = await testYard();
  const popped = intercept('SHOW_PET_LEVEL_VIEW');
  // The reply for the page stays away for 1900 ms, so the levels are earned after the tap but
  // before the page is there. Returning undefined leaves other commands alone.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'query_open_server_data' ? { kind: 'delayReply', ms: 1900 } : undefined;
  tap(yardHub().box_open_server);
  giveDogs(game, { type: '1002', evaluate: 10 }, { type: '1003', evaluate: 10 });
  game.advance(5000);
  expect(popped).toEqual([]);
  tap(findView(OpenServerView)!.btnBack);
  game.advance(5000);
  expect(popped).toHaveLength(1);
});

test('puppies keep their order, move up when one leaves, and a newborn waits for its entrance', async () => {
  // Dogs without an evaluate are the puppies here: 1003 and 1005 get beds, the other two do not.
  const game = await testYard([SHIBA, { type: '1002', evaluate: 4 }, { type: '1003' }, { type: '1005' }]);
  const [breedInfo] = giveDogs(game, { type: '1001' });
  const newborn = { ownerId: game.userId, breedInfo: breedInfo! };
  // Hidden first, the newborn gets no bed although the player already owns it.
  // PET_PUPPY_ANIM_APPEAR then fills the third bed at once, with no advance in between.
  notify('PET_PUPPY_ANIM_HIDE', newborn);
  game.advance(500);
  expect(beds()).toEqual(['1003', '1005', '', '']);
  notify('PET_PUPPY_ANIM_APPEAR', newborn);
  expect(beds()).toEqual(['1003', '1005', '1001', '']);
  game.ask('breed_pet/sell_pet', { type: '1003', index: 1 });
  notify('REQ_GET_PET_BREED_INFO');
  game.advance(500);
  expect(beds()).toEqual(['1005', '1001', '', '']);
});

test('taps open a kind, a hungry puppy and mating; a fed puppy has to wait', async () => {
  const game = await testYard([SHIBA, { type: '1003' }, { type: '1004' }]);
  // dogs[2] is 1004. Its last upgrade is set to now, in seconds, so it has just been fed and must
  // wait.
  game.player.dogs[2]!.last_upgrade_time = Math.floor(Now() / 1000);
  notify('REQ_GET_PET_BREED_INFO');
  game.advance(500);
  const sent = intercept(
    'SHOW_PET_TYPE_LIST_VIEW',
    'SHOW_PET_BREED_INFO',
    'SHOW_PET_MATING_VIEW',
    'SHOW_TIPS',
  );
  const [hungry, fed, empty] = yardHub().puppies.beds;
  for (const node of [kindBox('1001').touch, hungry!.boxPuppy, fed!.boxPuppy, empty!.btnAdd]) tap(node);
  expect(sent).toMatchObject([
    ['SHOW_PET_TYPE_LIST_VIEW', { type: '1001', isOwnPet: true }],
    ['SHOW_PET_BREED_INFO', { type: '1003', index: 1 }],
    ['SHOW_TIPS', { text: expect.stringContaining('后可再次培养') }],
    ['SHOW_PET_MATING_VIEW'],
  ]);
  expect([hungry!.iconPrompt.visible, fed!.iconPrompt.visible]).toEqual([true, false]);
});

test('a full bowl fills again as soon as the player is a VIP, and is empty after a missed collection', async () => {
  const game = await testYard();
  game.skip(24 * HOUR);
  notify('REQ_PET_BANK_INFO');
  game.advance(1500);
  const full = yardHub().labNum.text;
  // Read as seconds, 2 ** 32 lies far in the future, so the player counts as a VIP and the limit
  // rises from 200 to 400.
  game.player.breed_vip_end_time = 2 ** 32;
  notify('FIRST_GET_USER_INFO');
  game.advance(1500);
  expect([full, yardHub().labNum.text]).toEqual(['200/200', '400/400']);

  // The reply to a collection was missed.
  game.player.bank.since.ALL_DOGFOOD = Math.floor(Now() / 1000);
  // With since at the present moment nothing has had time to gather, hence 0, while the VIP limit
  // of 400 remains.
  notify('RESYNC_PLAYER');
  game.advance(1500);
  expect(yardHub().labNum.text).toBe('0/400');
});

// The total is split by price: 3000 of 4000 takes 5000 * 3/4 = 3750, and 1000 of 4000 takes 1250.
// A VIP gets 30% more, 6500, split in the same way into 4875 and 1625.
test.each([
  { vip: 0, shares: ['+3750', '+1250'], paid: 5000 },
  { vip: 2 ** 32, shares: ['+4875', '+1625'], paid: 6500 },
])('a bubble collects all coins, and each kind shows its share: $paid', async ({ vip, shares, paid }) => {
  const dogs = [
    { ...SHIBA, price: 3000 },
    { type: '1010', evaluate: 3, price: 1000 },
  ];
  const game = await testYard(dogs, { coin: 0, breed_vip_end_time: vip });
  game.player.bank.since.ALL_COIN = Math.floor(Now() / 1000) - 6 * 3600;
  notify('REQ_PET_BANK_INFO');
  game.advance(300);
  const { gold } = kindBox('1010');
  // Only the bubble of 1010 is tapped, yet 1001 must show its share too.
  tap(gold);
  game.advance(3000);
  expect([textOf('1001', 'labGold'), textOf('1010', 'labGold')]).toEqual(shares);
  expect([game.player.coin, yardScene().userInfoView!.coinsValue, gold.visible]).toEqual([paid, paid, false]);
});

test('the bubbles come back if collecting fails, and the bowl fills with time', async () => {
  const game = await testYard();
  const hub = yardHub();
  // The bowl's own image is among the children of dogFood, so 1 is taken off to count just the
  // kibble.
  const bowl = () => [
    hub.labNum.text,
    hub.dogFood.children.filter((piece) => piece.visible).length - 1,
    hub.loop_msg.isPlaying,
  ];
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'get_bank_reward' ? { kind: 'refuse' } : undefined);
  tap(kindBox('1001').gold);
  game.advance(2000);
  // Half full means 25 / 2 = 12.5 pieces, shown as 13. The button does not pulse before the bowl
  // is full.
  expect([kindBox('1001').gold.visible, ...bowl()]).toEqual([true, '100/200', 13, false]);
  game.skip(7 * HOUR);
  game.advance(2000);
  expect(bowl()).toEqual(['200/200', 25, true]);
});

test('arrivals play one kind at a time, and the counter ends on the true amount', async () => {
  const game = await testYard([SHIBA, { type: '1003', evaluate: 3 }], { coin: 900 });
  const rewards = NewDogRewards.getInstance();
  giveDogs(game, { type: '1001', evaluate: 6 });
  game.advance(500);
  rewards.addNewPetReward('1003');
  rewards.addNewPetReward('1001', 400);
  notify('Event_PetBreedInfoView_Close');
  game.advance(1200);
  const { userInfoView } = yardScene();
  // The counter holds back the 400 that came with the reward: 900 - 400 = 500 during the arrival,
  // and 900 once all has played.
  expect([userInfoView!.coinsValue, textOf('1001', 'addStarLabel'), kindBox('1001').bestScore]).toEqual([
    500,
    '+2',
    6,
  ]);
  expect(['1001', '1003'].map((kind) => rewards.getNewPetReward(kind).doAction)).toEqual([false, true]);
  game.advance(5000);
  expect(userInfoView!.coinsValue).toBe(900);
});

test('the shadow dog shows what is missing, and offers the kinds once they are earned', async () => {
  const game = await testYard([{ ...SHIBA, price: 300_000 }]);
  const sent = intercept('SHOW_TIPS', 'SHOW_CHOOSE_NEW_PET_VIEW');
  const { shadow, dayNum1, dayNum2, tips } = yardHub();
  tap(shadow.touch);
  game.advance(600);
  // The worth of 300,000 reads as 30W, W being ten thousand, and is met, hence the second colour.
  // One day of two is not enough, hence the first.
  expect([tips.scaleX, dayNum1.text, dayNum1.color, dayNum2.text, dayNum2.color]).toEqual([
    1,
    '1/2天',
    '#f4492d',
    '30W/30W',
    '#267d00',
  ]);
  game.skip(24 * HOUR);
  entryChecks.yard.NEW_PET_CHECK!(() => {});
  game.advance(600);
  tap(shadow.touch);
  expect(sent).toMatchObject([
    ['SHOW_TIPS', {}],
    ['SHOW_CHOOSE_NEW_PET_VIEW', { selectDogList: [1005, 1006, 1007, 1008, 1009, 1010] }],
  ]);
});

test('a kind that a new dog earns is offered without leaving the yard', async () => {
  // Two days are already played, so only the total worth is missing until the new dog arrives.
  const breed_locks = { unlocked: {}, achieve_level: 4, play_days: 2, last_day: 0 };
  const game = await testYard([SHIBA], { breed_locks });
  giveDogs(game, { ...SHIBA, price: 300_000 });
  notify('REQ_GET_PET_BREED_INFO');
  game.advance(600);
  const sent = intercept('SHOW_CHOOSE_NEW_PET_VIEW');
  tap(yardHub().shadow.touch);
  expect(sent).toHaveLength(1);
});

test('a kind that the player has waited for is offered at midnight', async () => {
  // Here the worth is there from the start and the days are short, so the kind has to wait for the
  // change of day.
  const breed_locks = { unlocked: {}, achieve_level: 4, play_days: 0, last_day: 0 };
  const game = await testYard([{ ...SHIBA, price: 300_000 }], { breed_locks });
  const sent = intercept('SHOW_CHOOSE_NEW_PET_VIEW');
  tap(yardHub().shadow.touch);
  expect(sent).toHaveLength(0);
  game.skip(24 * HOUR);
  game.advance(6000);
  tap(yardHub().shadow.touch);
  expect(sent).toHaveLength(1);
});

test('a newly released kind is claimed from the shadow dog, once', async () => {
  const game = await testYard();
  const row = game.server!.table('breed_pet/pet')[1009]!;
  const { cNewPetEndTime } = row;
  // The row belongs to the server's table, which afterEach does not restore, so the test puts its
  // end time back itself, even when it fails.
  onTestFinished(() => void Object.assign(row, { cNewPetEndTime }));
  Object.assign(row, { cNewPetEndTime: Now() / 1000 + 3600 });
  entryChecks.yard.NEW_PET_CHECK!(() => {});
  game.advance(600);
  const awards = recordNotifications('COMMON_GET_AWARD');
  tap(yardHub().shadow.touch);
  game.advance(3000);
  expect(awards).toMatchObject([['COMMON_GET_AWARD', { data: [{ attr: { type: '1009' } }] }]]);
  // A second claim is answered with a reason, not a reward.
  expect(game.ask('lock_breed_pet/get_new_breed_pet_reward', {})).toHaveProperty('reason');
});

test('a stall’s keeper drops by for a few seconds', async () => {
  const game = await testYard(undefined, { star: 400 });
  // While the page covers the yard the countdown stands still, so the banner outlasts the 10
  // seconds. It runs out once the page is gone.
  notify('SHOW_MSG', { text: 'This page covers the yard.', buttons: ['OK'] });
  game.advance(10_000);
  expect([yardHub().cuteHouseTips.visible, !!yardHub().labStallName.text]).toEqual([true, true]);
  getRunningScene()!.views.at(-1)!.destroy();
  game.advance(7000);
  expect(yardHub().cuteHouseTips.visible).toBe(false);
});

test('the free bag flies in and opens the dog shop', async () => {
  const game = await testYard();
  let opened = 0;
  // Counts openings in place of the real entry, which afterEach puts back.
  entries.dog_shop = { open: () => opened++ };
  GiftBag.getInstance().setDayFreePetNum(0);
  notify('EVNET_PAID_PROGRESS_CHANGE');
  game.advance(2000);
  tap(yardHub().boxDogShop02);
  expect([opened, yardHub().boxDogShop01.visible]).toEqual([1, false]);
});

test('visitors are counted once each, in notices that follow one another', async () => {
  const game = await testYard();
  const { AlarmBellBlocked, Stolen, Like } = VisitRecordType;
  const reward_list = [
    { type: T.COIN, amount: 25_000 },
    { type: T.DOG_FOOD, amount: 1234 },
  ];
  // Visitor a came twice but counts once, so 2 are blocked. Below, c also counts once, with a
  // second theft that has no msg_meta, and a Like gives no notice.
  const blocked = ['a', 'a', 'b'].map((user_id) => ({ user_id, type: AlarmBellBlocked }));
  const others = [
    { user_id: 'c', type: Stolen, msg_meta: { reward_list } },
    { user_id: 'c', type: Stolen },
    { user_id: 'd', type: Like },
  ];
  notify('REQ_UNREAD_RECORD_CHECK_RET', { unread_visit_record: [...others, ...blocked] });
  // Each round reads the banner, then waits 5600 ms, longer than the 5000 ms of a notice. The
  // third read finds the queue empty and the banner hidden.
  const shown = [1, 2, 3].map(() => {
    const text = yardHub().visitorTips.visible && yardHub().labVisitor.text;
    game.advance(5600);
    return text;
  });
  // The bell notice leads although the thefts come first in the records, because noticesOf fixes
  // the order.
  expect(shown).toEqual([
    '主人不在时，有2位不速之客来访，都被警铃成功拦截！',
    '主人不在时，有1位不速之客来访，损失金币2w，狗粮1234',
    false,
  ]);
});
