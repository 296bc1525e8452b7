/*
 * Plays the stalls from the yard's tip to the finished trade, against a test server whose clock
 * the tests move. The first three tests work through the page, and the last sends requests
 * directly to see what the server itself refuses. They share a kennel of eight dogs, in which two
 * of grade 5 and 300 dog food pay for a dog of grade 6.
 */
import { afterEach, expect, test } from 'vitest';
import { Now } from '#core/serverTime';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { DAY } from '#server/time/days';
import { recordNotifications } from '#testing/notifications';
import { testYard, yardHub } from '#testing/testYard';
import { CuteHouseView } from './CuteHouseView';

// The stage is shared, so a page left open by one test would be found by the next.
afterEach(() => stage.destroyChildren());

/** The last adult of a kind can't be traded, so each kind has a second one. */
const KENNEL = [6, 5, 5, 5, 1, 1, 1, 1].map((evaluate, i) => ({ type: String(1001 + (i % 4)), evaluate }));
/**
 * Index 1 is the first dog of its kind, so naming a kind twice names the same dog twice.
 */
const keys = (...kinds: number[]) => kinds.map((kind) => ({ type: String(kind), index: 1 }));

test('fitting dogs are traded for the dog on offer, and the list follows', async () => {
  const game = await testYard(KENNEL, { star: 200, dogfood_cnt: 400 });
  game.advance(1000);
  expect(yardHub().cuteHouseTips.visible).toBe(true);
  tap(yardHub().boxDogExchange);
  game.advance(1500);
  expect(yardHub().cuteHouseTips.visible).toBe(false);
  const view = findView(CuteHouseView)!;
  const tips = recordNotifications('SHOW_TIPS');
  tap(view.done);
  // The dogs of grade 5 come first in the list. Cell 3 is the dog of grade 6 and is turned down,
  // cells 2 and 0 are accepted, and cell 1 is one too many. The first of the three tips came from
  // tapping `done` with nothing chosen.
  for (const index of [3, 2, 0, 1]) {
    tap(view.dogs.getCell(index)!);
    game.advance(50);
  }
  expect(tips).toMatchObject(
    ['选择的狗狗数量不够', '这只狗狗的品级不符合要求', '已经选够狗狗了'].map((text) => [
      'SHOW_TIPS',
      { text },
    ]),
  );
  tap(view.done);
  game.advance(500);
  tap(view.btnDone);
  game.advance(2000);
  // Eight dogs less two, plus the new one of grade 6, make seven. The dog of kind 1003 is the one
  // of grade 5 that wasn't chosen, and 400 dog food less 300 leaves 100.
  expect(view.dogs.array.map(({ evaluate }) => evaluate)).toEqual([5, 6, 6, 1, 1, 1, 1]);
  expect([view.dogs.array[0]!.type, view.labFinish.visible, view.labSdogfood.text]).toEqual([
    '1003',
    true,
    '100/300',
  ]);
});

test('the offers outlast a loss of stars, and an open page gets the next ones', async () => {
  const game = await testYard(KENNEL, { star: 200 });
  tap(yardHub().boxDogExchange);
  game.advance(1500);
  game.player.star = 150;
  expect(game.ask('cute_house/get_stall_info', {})).toHaveProperty('stall_info_list');

  const { expire_time } = game.player.stalls;
  game.player.star = 200;
  // Three days outlast the offers, so the open page has to ask for new ones by itself.
  game.skip(3 * DAY);
  game.advance(5000);
  expect(game.player.stalls.expire_time).toBeGreaterThan(expire_time);
});

test('a trade that is confirmed as the offers change isn’t made for a dog that the player hasn’t seen', async () => {
  const game = await testYard(KENNEL, { star: 200, dogfood_cnt: 400 });
  tap(yardHub().boxDogExchange);
  game.advance(1500);
  const view = findView(CuteHouseView)!;
  for (const index of [0, 1]) {
    tap(view.dogs.getCell(index)!);
    game.advance(50);
  }
  tap(view.done);
  // `expire_time` is in seconds and `Now()` in milliseconds. This stops half a second before the
  // offers end.
  game.skip(game.player.stalls.expire_time * 1000 - Now() - 500);
  // The server renews its offers at once, but the page hears of it two seconds later. In that gap
  // it still shows the old dog.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'get_stall_info' ? { kind: 'delayReply', ms: 2000 } : undefined;
  game.until(() => game.player.stalls.expire_time * 1000 > Now() + DAY);
  tap(view.btnDone);
  game.advance(3000);
  // The kennel is as large as before and the confirmation has closed. A trade would have left one
  // dog fewer.
  expect([game.player.dogs.length, view.tipsExchange.visible]).toEqual([KENNEL.length, false]);
});

test('the server refuses the wrong dogs, a second trade and an offer that has ended', async () => {
  const game = await testYard([...KENNEL, { type: '1005', evaluate: 5 }], { star: 220, dogfood_cnt: 900 });
  const trade = (...kinds: number[]) =>
    game.ask('cute_house/exchange_pet', { pet_indexes: keys(...kinds), stall_index: 0 });
  game.ask('cute_house/get_stall_info', {});
  // In turn: the same dog twice, a dog of grade 6, too few dogs, a kind that the player doesn't
  // own, and the last adult of its kind.
  for (const wrong of [[1002, 1002], [1001, 1002], [1002], [1002, 1009], [1002, 1005]])
    expect(trade(...wrong)).toHaveProperty('reason');
  game.skip(3 * DAY);
  expect(trade(1002, 1003)).toHaveProperty('reason');
  // Time alone doesn't bring new offers: the trade above is refused until the list is asked for
  // again.
  game.ask('cute_house/get_stall_info', {});
  expect(trade(1002, 1003)).toHaveProperty('pet_info');
  expect(trade(1004, 1005)).toHaveProperty('reason');
  // 900 less 300: the one trade that went through was paid for, and the refused ones cost nothing.
  expect(game.player.dogfood_cnt).toBe(600);
});
