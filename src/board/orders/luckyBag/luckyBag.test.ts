/*
 * Plays the lucky bag through a test game, from taps on the page to the amounts held by the client
 * and the server. The tests advance the game's time by hand after a tap, so that requests, replies
 * and delayed reloads can run. `game.player` is the server's record, while PlayerProxy and
 * LuckyBag hold what the client knows.
 */
import { afterEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import { give } from '#server/player/inventory';
import { DAY } from '#server/time/days';
import { intercept, recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { FuDaiView } from './FuDaiView';
import { LuckyBag } from './LuckyBag';
import { GiveState } from './wire';

let game: TestGame;
afterEach(() => stage.destroyChildren());

/**
 * Gives the same number of each claw and no coins, so that the coins at the end come from the bags
 * alone.
 */
async function start(claws: number): Promise<void> {
  game = await testGame({
    star: 60,
    coin: 0,
    bag: { [T.CAT_CLAW]: claws, [T.DOG_CLAW]: claws, [T.PIG_CLAW]: claws },
  });
  game.advance(1000);
}

function open(): FuDaiView {
  tap(controlBar().box_fu);
  game.advance(600);
  return findView(FuDaiView)!;
}

test('three bags open a day, each for more claws and a larger reward', async () => {
  await start(9);
  const view = open();
  const tips = recordNotifications('SHOW_TIPS');
  const bags = [1, 2, 3].map(() => {
    // The offer is read before the tap, because the page then moves on to the next bag. The need
    // is the part after the slash, so '9/1' gives '1'.
    const offer = [view.gold_num.text, view.num01.text.split('/')[1]];
    tap(view.btn_reward);
    game.advance(2000);
    tap(view.btnCollect);
    game.advance(500);
    return offer.join(' for ');
  });
  // The coins add up to 2,000 + 4,000 + 8,000 = 14,000.
  expect([bags, game.player.coin]).toEqual([['2,000 for 1', '4,000 for 2', '8,000 for 3'], 14_000]);
  const { bag } = PlayerProxy.getCurPlayerProxy();
  const claws = [T.CAT_CLAW, T.DOG_CLAW, T.PIG_CLAW];
  expect(claws.map((type) => bag.getItemAmount(type))).toEqual(claws.map((type) => game.player.bag[type]));
  tap(view.btn_reward);
  game.advance(500);
  // Three bags take at most 1 + 2 + 3 = 6 of a claw, so at least 3 of the 9 remain and the refusal
  // is for the day's limit, not for claws.
  expect([view.nothing.visible, LuckyBag.getInstance().canGetFudaiReward()]).toEqual([true, -2]);
  expect(tips).toMatchObject([['SHOW_TIPS', { key: 'Fudai_get_reward_fail_2' }]]);
  game.skip(DAY);
  expect(game.ask('lucky_bag/get_info', {})).toMatchObject({ leftNum: 3 });
});

test('a bag still shows its reward if the page closes before the response', async () => {
  await start(1);
  const view = open();
  const awards = intercept('COMMON_GET_AWARD');
  tap(view.btn_reward);
  // The page closes while the request is under way, so the reward has to come through
  // COMMON_GET_AWARD.
  view.closeView();
  game.advance(1000);
  expect(awards).toMatchObject([['COMMON_GET_AWARD', { data: [{ amount: 2000 }, { amount: 2 }] }]]);
});

test('its data is requested again when claws have come, and not while nothing changes', async () => {
  await start(2);
  open().closeView();
  game.advance(10_000);
  let requests = 0;
  // Only counts the requests. Returning undefined leaves the server's answer as it is.
  game.server!.misbehave = ({ cmd }) => void (cmd === 'lucky_bag' && requests++);
  game.advance(30_000);
  const atRest = requests;
  PlayerProxy.getCurPlayerProxy().bag.addProp([{ type: T.CAT_CLAW, amount: 1 }]);
  game.advance(30_000);
  // The claw is added on the client only, which then has 3 against the server's 2. The first reply
  // sets the amount back, that change causes a second request, and its reply finds nothing to
  // correct.
  expect({ atRest, requests }).toEqual({ atRest: 0, requests: 2 });
});

test('the entry works again after a failed request, and a bag without claws is refused', async () => {
  await start(0);
  game.server!.misbehave = ({ cmd }) =>
    cmd === 'lucky_bag' ? { kind: 'control', ctrl: { type: 'sys', sub_type: 'cmd_denied' } } : undefined;
  expect(open().visible).toBe(false);
  game.server!.misbehave = () => undefined;
  const view = open();
  const tips = recordNotifications('SHOW_TIPS');
  tap(view.btn_reward);
  game.advance(500);
  // The button looks gray but still takes taps, so that a tap can explain what is lacking.
  expect([view.btn_reward.gray, view.btn_reward.disabled]).toEqual([true, false]);
  expect(tips).toMatchObject([['SHOW_TIPS', { key: 'Fudai_get_reward_fail_1' }]]);
});

test('claws can be given while the player has some and the recipient may get more', async () => {
  await start(2);
  const bob = game.as('bob');
  const results = recordNotifications('UPDATE_GIVE_FUDAI');
  // The player has two of each claw. The third cat claw fails for want of one and does not count
  // towards the limit, so the first dog claw is the third gift and the second one exceeds the
  // limit.
  for (const item_id of [T.CAT_CLAW, T.CAT_CLAW, T.CAT_CLAW, T.DOG_CLAW, T.DOG_CLAW]) {
    notify('REQ_GIVE_FUDAI', { player_id: 'bob', item_id });
    game.advance(300);
  }
  const { GIVEN, NO_CLAW, LIMIT_REACHED } = GiveState;
  expect(results).toMatchObject(
    [GIVEN, GIVEN, NO_CLAW, GIVEN, LIMIT_REACHED].map((ret) => ['UPDATE_GIVE_FUDAI', { ret }]),
  );
  // Bob's bag gets the claws when he collects the three messages, one for each successful gift.
  for (const index of [1, 2, 3]) bob.request('profile/get_msg_reward', { player_id: game.userId, index });
  expect(bob.player.bag).toMatchObject({ [T.CAT_CLAW]: 2, [T.DOG_CLAW]: 1 });
  expect(LuckyBag.getInstance().fudaiData!.fudaiItem).toMatchObject({ [T.CAT_CLAW]: 0, [T.DOG_CLAW]: 1 });
  expect(game.ask('lucky_bag/get_list', {})).toMatchObject({
    contact_list: [{ player_id: 'bob', left_num: 0 }],
  });
});

test('the badge follows claws that arrive in other ways, and the new day', async () => {
  await start(0);
  const badges = recordNotifications('UPDATE_FUDAI_RED');
  const claws = [T.CAT_CLAW, T.DOG_CLAW, T.PIG_CLAW].map((type) => ({ type, amount: 1 }));
  // This changes the server's record only. The sync request below brings the amounts to the
  // client, and the three changes end in a single badge update.
  give(game.server!, game.player, claws);
  notify(
    'REQ_SYNC_PROP',
    claws.map(({ type }) => type),
  );
  game.advance(6000);
  expect(badges).toEqual([['UPDATE_FUDAI_RED', 1]]);
  // Set on the server alone, so the badge drops to 0 only after the resync. No claws were spent,
  // so the new day brings it back to 1.
  game.player.lucky_bag.opened = 3;
  notify('RESYNC_PLAYER');
  game.advance(6000);
  game.skip(DAY);
  game.advance(10_000);
  expect(badges.map(([, badge]) => badge)).toEqual([1, 0, 1]);
});
