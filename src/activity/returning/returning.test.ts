/*
 * Plays the whole feature against a test game and its server: greeting, claims over a failing
 * connection, sweeping, recharge tasks, launch link and gift. The tests tap the real buttons and
 * then compare what the client shows with what the server has stored. Time moves when a test moves
 * it, through `until`, `advance` and `skip`, so each wait has to be long enough for replies and
 * page animations.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { isBoardReady } from '#board/testing';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { homeControl } from '#home/controlBar/homeControl';
import { controlBar } from '#hud/control/testing';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { sdkPlatform, set_cur_sdk } from '#platform/sdkPlatform';
import { findView } from '#scene/view/openView';
import type { Fault } from '#server/faults';
import { DAY, dayOf } from '#server/time/days';
import { entryOn } from '#testing/entryOn';
import { intercept, recordNotifications } from '#testing/notifications';
import { allowPayments, payOrder } from '#testing/payments';
import { type TestGame, testGame } from '#testing/testGame';
import { enterHome, testHome } from '#testing/testHome';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { RetRewardRecommendView } from './RetRewardRecommendView';
import { ReturnPlayerRechargeView } from './ReturnPlayerRechargeView';
import { ReturnRewardGiftView } from './ReturnRewardGiftView';
import { returnPlayerMgr } from './returnPlayerMgr';

const TODAY = dayOf(Date.UTC(2026, 0, 5, 12));
/**
 * `away(9)` puts the last visit nine days before the fixed day.
 */
const away = (days: number) => ({ star: 60, seen_day: TODAY - days });
/**
 * The `!` merely spares the callers a check: the result is null while no greeting is open, and
 * several tests wait for just that.
 */
const greeting = () => findView(ReturnRewardGiftView)!;

// Pages left on the stage would be found by `findView` in the next test.
afterEach(() => stage.destroyChildren());

async function greeted(): Promise<TestGame> {
  const game = await testGame(away(9), { board: 'classic' });
  game.until(() => greeting() !== null);
  game.advance(1000);
  return game;
}

/** Takes the shown reward, and waits until the entry's last check has run. */
function takeReward(game: TestGame): void {
  // Closing the award page is what sets off the greeting's callback, so without this step the
  // greeting would stay open.
  game.until(() => findView(CommonGetAwardView) !== null);
  game.advance(2000);
  findView(CommonGetAwardView)!.closeView();
}

test('greets a player on the board, pays once, and lets the entry go on', async () => {
  // Recording begins before the game starts, so that a guide which came too early would be
  // noticed.
  const started = recordNotifications('START_TRIGGER_GUIDE');
  const game = await greeted();
  // No guide may have started while the greeting is open, and its text has to name the nine days.
  expect([started.length, greeting().leave_time.text]).toEqual([0, expect.stringContaining('9')]);
  const { coin } = game.player;
  tap(greeting().get_reward_btn);
  // The second tap comes while the first claim is under way, and the 30,000 coins below show that
  // it pays nothing more.
  tap(greeting().get_reward_btn);
  takeReward(game);
  game.until(() => started.length > 0);
  expect({ paid: game.player.coin - coin, page: greeting(), ready: isBoardReady() }).toEqual({
    paid: 30_000,
    page: null,
    ready: true,
  });
});

test.each(['refuse', 'loseRequest', 'loseReply', 'cutAfter'] as const)(
  'a claim that ends with %s never locks the player out of the board',
  async (kind) => {
    const started = recordNotifications('START_TRIGGER_GUIDE');
    const game = await greeted();
    let isDue = true;
    game.server!.misbehave = ({ sub_cmd }) => {
      if (sub_cmd !== 'get_back_flow_reward' || !isDue) return undefined;
      // Only the first claim meets the fault, so a repeated one gets through.
      isDue = false;
      return { kind } as Fault;
    };
    const { coin } = game.player;
    tap(greeting().get_reward_btn);
    game.advance(15_000);
    // If the page is still open and the server hasn't marked the player as greeted, nothing was
    // paid and the player taps again. Whichever way the fault went, the sum must come to 30,000
    // once.
    if (greeting() && !game.player.returning.greeted) tap(greeting().get_reward_btn);
    game.advance(3000);
    findView(CommonGetAwardView)?.closeView();
    game.until(() => started.length > 0 && greeting() === null);
    expect(game.player.coin - coin).toBe(30_000);
  },
);

test('a player who leaves the greeting finds it at home, and then their home is swept', async () => {
  const game = await testHome(1020101, { seen_day: TODAY - 9 });
  const swept = recordNotifications('DO_RET_REWARD_CLEAN');
  game.until(() => greeting() !== null);
  // Entering the home afresh leaves the first greeting unclaimed, so the server still owes the
  // reward and the page has to come back.
  enterHome(game);
  game.until(() => greeting() !== null);
  game.advance(1000);
  tap(greeting().get_reward_btn);
  takeReward(game);
  game.until(() => swept.length > 0);
  game.advance(3000);
  expect([game.player.returning.swept, greeting()]).toEqual([true, null]);
});

test('shows the recharge tasks once a day, counts payments and pays each task once', async () => {
  const game = await testGame({ ...away(9), first_charge: { start_day: 0, paid: {} } });
  allowPayments(game);
  // With greeting and sweeping already done, no greeting holds back the recharge page, which
  // `checkPopFirstShow` won't open in a scene where the player was greeted.
  game.player.returning.greeted = game.player.returning.swept = true;
  enterHome(game);
  const page = () => findView(ReturnPlayerRechargeView)!;
  game.until(() => page() !== null);
  game.advance(1000);
  expect(entryOn(homeControl()!.view, 'recharge_task')?.visible).toBe(true);
  const awards = intercept('COMMON_GET_AWARD');
  const claim = (row: number) => {
    const button = page().listContent.getCell(row)!.getChildByName('btnClaim')!;
    tap(button);
    game.advance(1000);
  };
  claim(0);
  // The first task can be claimed without a payment. Afterwards no other is ready, as nothing has
  // been paid.
  expect([awards.length, returnPlayerMgr().canClaim]).toEqual([1, false]);
  // The payment is written straight into the server's state, so the client learns of it through
  // the reload that follows.
  game.server!.state.transact(() => {
    game.player.returning.paid = 6;
  });
  notify('GET_RETURN_PLAYER_DATA');
  game.advance(1000);
  claim(1);
  expect(game.player.returning.claimed).toEqual([0, 1]);
  tap(page().btnClose);
  game.advance(1000);
  // A second visit on the same day mustn't show the page again, because its first opening was
  // reported to the server.
  enterHome(game);
  game.advance(3000);
  expect(page()).toBeNull();
  // Seven days later `end_time` has passed, and that alone ends the activity.
  game.skip(7 * DAY);
  expect(returnPlayerMgr().isRechargeActive).toBe(false);
});

test('recommends a gift that can be bought once, whose recharge rewards come by mail if nobody claims them', async () => {
  const game = await testGame({ ...away(9), star: 60 }, { board: 'classic' });
  allowPayments(game);
  game.until(() => greeting() !== null);
  game.advance(1000);
  tap(greeting().get_reward_btn);
  takeReward(game);
  // No tap leads here: closing the award activates the gift, and its page then opens in turn.
  game.until(() => findView(RetRewardRecommendView) !== null);
  game.advance(1000);
  const { coin } = game.player;
  tap(findView(RetRewardRecommendView)!.btnBuy.getChildByName('btnBuy'));
  payOrder(game);
  game.advance(2000);
  const { paid, gift_bought } = game.player.returning;
  expect({
    coins: game.player.coin - coin,
    paid,
    gift_bought,
    page: findView(RetRewardRecommendView),
  }).toEqual({
    coins: 100_000,
    paid: 12,
    gift_bought: true,
    page: null,
  });
  expect(game.ask('back_flow_play/back_flow_recommend_gift_info', {})).toMatchObject({ reason: '' });

  // The activity runs out unclaimed, and a further day passes before the mails are looked at.
  game.skip(7 * DAY);
  game.advance(1000);
  game.skip(DAY);
  game.advance(1000);
  const left = [
    { type: T.COIN, amount: 50_000 },
    { type: T.STRENGTH, amount: 10 },
    { type: T.DIAMOND_ITEM_TYPE, amount: 30 },
  ];
  // Rewards are gathered from all mails, and a mail without any adds nothing. The gift's payment
  // of 12 has earned these three.
  expect(game.player.mails.flatMap(({ reward_list = [] }) => reward_list)).toEqual(left);
});

test('a launch link starts its activity for a player who was away for a few days', async () => {
  const game = await testGame(away(4));
  set_cur_sdk(SDK_TYPE.SDK_QQMINI);
  // The name in the query must equal the `cActiveKey` of a possible activity, here the one with id
  // 2.
  vi.spyOn(sdkPlatform()!, 'getLaunchOptionsSync').mockReturnValue({ query: { activity: 'comeback' } });
  enterHome(game);
  game.advance(2000);
  // Set back before the expectation, so that its failure wouldn't leave the host set for the next
  // test.
  set_cur_sdk(SDK_TYPE.SDK_NULL);
  expect([returnPlayerMgr().recharge?.activity_id, game.player.returning.activity]).toEqual([2, 2]);
});

test('offers the gift again on another day, when a dog has grown up', async () => {
  const game = await testGame(away(9));
  allowPayments(game);
  // An end of 1 lies far in the past, so the earlier offer is over.
  Object.assign(game.player.returning, { greeted: true, gift_end: 1 });
  // The gift must be loaded and waiting before the next notification, or `activateGift` returns
  // without asking. The 500 ms leave time for the reply.
  notify('BACK_FLOW_RECOMMAND_GIFT_INFO');
  game.advance(500);
  notify('ACTIVE_BACK_FLOW_RECOMMAND_GIFT');
  tap(game.opened(RetRewardRecommendView).btnClose);
  game.advance(1000);
  // Closing the page without buying keeps the gift on offer, so its entry stays on the bar.
  expect(entryOn(controlBar(), 'return_gift')).toBeDefined();
});
