/*
 * Plays the opening events through a test game with its own server, and compares what the page
 * shows with what the player has on that server. Most tests go in through `enter`, which starts
 * the game and taps its way to the page; `select` then changes tabs, and `game.ask` puts requests
 * to the server directly, also ones that it has to refuse. The helpers share the variable `game`,
 * so a test must have set it before it uses them. After a jump in time with `skip`, an `advance`
 * gives the open page time to catch up.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { DogShopView } from '#dogs/shop/DogShopView';
import { type Label, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { skipDialogue } from '#hud/dialogue/testing';
import { countDayGifts } from '#market/offers/unasked';
import { entryChecks } from '#scene/entryChecks';
import { getChildEx } from '#scene/lookup';
import { findView, openView } from '#scene/view/openView';
import type { PlayerState } from '#server/State';
import { DAY } from '#server/time/days';
import { answerBox } from '#testing/answerBox';
import { badgedOn } from '#testing/entryOn';
import { giveDogs } from '#testing/giveDogs';
import { intercept, recordNotifications } from '#testing/notifications';
import { allowPayments, payOrder } from '#testing/payments';
import { type TestGame, testGame } from '#testing/testGame';
import { skipClothesNews, YARD_PLAYER, yardHub } from '#testing/yard';
import { MessageBoxUI } from '#ui/message/MessageBoxUI';
import { FundOfferView } from './FundOfferView';
import { OpenServerView } from './OpenServerView';
import { passReward } from './rules';
import type { TabKey } from './tabs';
import type { ClaimedSteps, OpenServerData } from './wire';

let game: TestGame;
// The stage outlives a single test. Without this, `findView` could find the page of the test
// before.
afterEach(() => stage.destroyChildren());

/**
 * Looked up on every call, because tests close the page and open it again, and a kept reference
 * would point to the closed one. It must be open when this is called.
 */
const page = () => findView(OpenServerView)!;

async function enter(state: Partial<PlayerState> = {}, neighbours = false): Promise<void> {
  // `state` comes last, so a test can replace the 60 stars, as the first one does with 215.
  game = await testGame({ star: 60, ...state }, { neighbours });
  allowPayments(game);
  open();
}

/** Opens the page from the board. */
function open(): void {
  // The entry isn't there from the start, so the tap has to wait for it.
  game.until(() => controlBar().box_open_server.visible);
  tap(controlBar().box_open_server);
  game.until(() => findView(OpenServerView) !== null);
  game.advance(1000);
}

function select(key: TabKey): void {
  const { tabPanel } = page();
  // The position is looked up each time, as tabs come and go with their events. The key must
  // belong to a running one. Scrolling comes before the tap because a cell out of view may not
  // exist.
  const index = tabPanel.array.indexOf(key);
  tabPanel.scrollTo(index);
  game.advance(500);
  tap(tabPanel.getCell(index)!);
  game.advance(500);
}

/** The claim button of a fund's step. */
const stepButton = (step: number) => page().listFund.getCell(step)!.getChildByName('btnClaim')!;

test('a fund pays once it is bought, also after a new login, and makes way for the next one', async () => {
  await enter({ star: 215 });
  const awards = intercept('COMMON_GET_AWARD');
  select('growth_fund');
  const before = game.player.diamond_cnt;
  // While the fund isn't bought, the claim button leads to the offer instead of paying.
  tap(stepButton(0));
  game.advance(500);
  tap(findView(FundOfferView)!.btnBuy);
  payOrder(game);
  game.advance(4000);
  expect({ offer: findView(FundOfferView), buys: page().btnFund.visible }).toEqual({
    offer: null,
    buys: false,
  });

  // A restart of the server shows that the purchase was stored. The awards are emptied afterwards,
  // so that only the claims below count.
  game.stopServer();
  game.startServer();
  game.advance(5000);
  awards.length = 0;
  // The second tap comes before any time has passed, and must not pay again. `before` dates from
  // before the purchase, so 360 is all that the purchase and both taps have brought.
  tap(stepButton(0));
  tap(stepButton(0));
  game.advance(1000);
  expect({ awards: awards.length, diamonds: game.player.diamond_cnt - before }).toEqual({
    awards: 1,
    diamonds: 360,
  });
  // The server refuses by itself, whatever the page offers: the first step is already claimed, and
  // the other fund was never bought.
  expect(game.ask('open_server/get_reward', { type: 'growth_fund', index: [0] })).toHaveProperty('reason');
  expect(game.ask('open_server/get_reward', { type: 'arena_fund', index: [0] })).toHaveProperty('reason');

  // Marks the steps 0 to 6 as claimed directly on the server, so that step 7 is the last one left.
  // The page has to be opened again to learn of it.
  game.player.funds.growth_fund = [0, 1, 2, 3, 4, 5, 6];
  tap(page().btnBack);
  game.advance(1000);
  open();
  select('growth_fund');
  page().listFund.scrollTo(7);
  game.advance(1000);
  tap(stepButton(7));
  game.advance(1000);
  // With its last step claimed, the fund leaves the tabs and the page moves on to its successor.
  expect([page().cur_tab, page().tabPanel.array.includes('growth_fund')]).toEqual([
    'super_growth_fund',
    false,
  ]);
});

test('the pass pays levels of its round: free ones first, the others once it is bought, the rest later', async () => {
  await enter();
  // Raises the pass by way of the main levels. This happens behind the page's back, hence the way
  // out and in again.
  game.player.levels.main += 6;
  tap(page().btnBack);
  game.advance(1000);
  open();
  select('crown_battle_cash');
  const button = () => page().BattlePass.getCell(0)!.getChildByName('btn_buy')!;
  const awards = intercept('COMMON_GET_AWARD');
  // One button does three things in turn: the first tap claims the free reward, the second opens
  // the offer, and the third, after the payment, claims the paid reward.
  tap(button());
  game.advance(1000);
  tap(button());
  game.advance(1000);
  tap(findView(FundOfferView)!.btnBuy);
  payOrder(game);
  game.advance(4000);
  tap(button());
  game.advance(1000);
  expect(game.player.crown_pass).toMatchObject({
    bought: true,
    claimed: { crown_battle_free: [0], crown_battle_cash: [0] },
  });
  awards.length = 0;

  // Long enough for a new round, which starts unbought and at level 0. What the player reached but
  // didn't claim in the old one stays owed.
  game.skip(15 * DAY);
  game.advance(3000);
  expect({
    bought: game.player.crown_pass.bought,
    level: page().data.crown_battle_round_info!.pass_level,
  }).toEqual({ bought: false, level: 0 });
  // Read just before the claim, so the difference is the old round's rewards alone. Coins and dog
  // food are added up, and the sum only has to pass 3000.
  const { dogfood_cnt, coin } = game.player;
  tap(page().btnLastPass);
  game.advance(1000);
  expect(awards).toHaveLength(1);
  expect(game.player.coin - coin + game.player.dogfood_cnt - dogfood_cnt).toBeGreaterThan(3000);
  expect(page().btnLastPass.visible).toBe(false);
});

test.each([72004, 72005])('the pass pays what it shows, before and after (with bubble %i)', async (owned) => {
  game = await testGame({ star: 60, bag: { [owned]: 1 } });
  game.player.levels.main += 90;
  game.player.crown_pass.bought = true;
  // Works out the rewards of steps 8 and 14 as the page does, from the config and the bubbles that
  // the server reports.
  const shown = () => {
    const { bubble_list } = game.ask('open_server/query_open_server_data', {}) as OpenServerData;
    return [8, 14].map((i) =>
      passReward(getGeneralConfig('growth_fund/crown_battle_cash')![i]!, bubble_list),
    );
  };
  // Taken before the claim and compared twice: with what the claim pays, and with what the steps
  // show afterwards. A claim must not change the display of its own step.
  const before = shown();
  const claimed = game.ask('open_server/get_reward', { type: 'crown_battle_cash', index: [8, 14] });
  expect([(claimed as ClaimedSteps).reward, shown()]).toEqual([before, before]);
});

test('nothing is paid or sold before the events begin', async () => {
  // The levels would do, but 10 stars are too few, so even the plain query for data is refused.
  game = await testGame({ star: 10 });
  game.player.levels.main = 60;
  for (const reply of [
    game.ask('open_server/query_open_server_data', {}),
    game.ask('open_server/get_reward', { type: 'crown_battle_free', index: [0] }),
    game.ask('open_server/buy_fast_promotion_gift', { gift_index: 1 }),
  ])
    expect(reply).toHaveProperty('reason');
});

test('one package can be bought a day, and the second one brings an extra reward', async () => {
  await enter();
  intercept('COMMON_GET_AWARD');
  // The counter expected after each day's purchase: the first leaves 1, and the second completes
  // the pair and sets it back to 0.
  for (const counter of [1, 0]) {
    select('super_shop');
    tap(page().discount1);
    tap(page().btnBuyPack);
    payOrder(game);
    game.advance(4000);
    open();
    select('super_shop');
    const { btnBuyPack, discount2 } = page();
    // Only the first package was bought, yet the second is disabled too, since the limit of one a
    // day covers all of them.
    expect({
      counter: game.player.super_shop.counter,
      buy: btnBuyPack.disabled,
      other: discount2.disabled,
    }).toEqual({ counter, buy: true, other: true });
    // Without a new day, the purchase in the next pass of the loop would find the button disabled.
    game.skip(DAY);
    game.advance(3000);
  }
  expect(game.player.bag[72003]).toBe(2);
});

test('a promotion gift is paid once, in diamonds', async () => {
  await enter({ diamond_cnt: 100 });
  // Leaves the tab and returns before buying. If showing it twice made one tap count twice, the
  // awards and the diamonds below would tell.
  for (const key of ['fast_promotion', 'growth_fund', 'fast_promotion'] as const) select(key);
  const awards = intercept('COMMON_GET_AWARD');
  tap(page().listGifts.getCell(0)!.getChildByName('btnBuy')!);
  game.advance(500);
  const question = getRunningScene()!.views.find((view) => view instanceof MessageBoxUI)!;
  tap(getChildEx(question.twoBtnBox2, 'btnConfirm')!);
  game.advance(1000);
  // The gift costs 80 of the 100 diamonds, which leaves 20.
  expect({
    left: game.player.diamond_cnt,
    awards: awards.length,
    got: page().listGifts.getCell(0)!.getChildByName('got')!.visible,
  }).toEqual({ left: 20, awards: 1, got: true });
  // Requests count gifts from 1, while the list counts cells from 0, so gift 1 is the one just
  // bought. Gift 2 is still unsold, but 20 diamonds are left, and the answer is a return code
  // instead of a reason.
  expect(game.ask('open_server/buy_fast_promotion_gift', { gift_index: 1 })).toHaveProperty('reason');
  expect(game.ask('open_server/buy_fast_promotion_gift', { gift_index: 2 })).toMatchObject({ ret_code: 3 });
});

test('a new player competes daily, then weekly, and finds the rewards on the next opening', async () => {
  // The only test that asks for neighbours.
  await enter({}, true);
  giveDogs(game, ...Array.from({ length: 3 }, () => ({ type: '1001', evaluate: 8 })));
  const awards = intercept('COMMON_GET_AWARD');
  game.skip(DAY);
  game.skip(DAY);
  game.advance(3000);
  // The dogs given above all have grade 8, so the one of grade 3 can only be the prize.
  expect(game.player.dogs.filter(({ evaluate }) => evaluate === 3)).toHaveLength(1);
  const desc = '名犬赛：你进了前10名！';
  expect(awards.map(([, body]) => body)).toMatchObject([
    { data: [{ type: 50101 }], desc },
    { data: [{ type: 10005 }, { type: 71006 }], desc },
  ]);
  // In the second round the player has no dog that counts: the score is 0, and a rank of -1 means
  // unranked.
  expect(page().data.pet_breed).toMatchObject({ round: 2, rank_me: { rank: -1, score: 0 } });

  // Seven days in all. The daily competition is over, and the open page moves to the weekly one
  // without a tap.
  game.skip(5 * DAY);
  game.advance(3000);
  expect([page().cur_tab, page().data.title_contention!.round, page().data.area]).toEqual([
    'title_contention',
    1,
    1,
  ]);
  // By the thirteenth day the area has gone up to 2 and the promotion has left the data, while the
  // tab stays.
  game.skip(6 * DAY);
  game.advance(3000);
  expect([page().cur_tab, page().data.area, page().data.fast_promotion]).toEqual([
    'title_contention',
    2,
    undefined,
  ]);
});

test('a new player competes with the breeds that they have unlocked, which the weekly show doesn’t wait for', async () => {
  await enter();
  // The daily competition is preferred as long as the server sends one, and the weekly show takes
  // over after it.
  const contest = () => {
    const data = game.ask('open_server/query_open_server_data', {}) as OpenServerData;
    return (data.pet_breed ?? data.title_contention)!;
  };
  const kinds = Array.from({ length: 12 }, (_, i) => {
    game.skip(DAY);
    // The day's contest stays the same.
    if (i === 5) game.player.breed_locks.unlocked[1005] = game.server!.time.now() / 1000;
    return Number(contest().kind) - 1000;
  });
  // Four kinds take turns at first, so the fifth day is back at 1. Kind 5 is unlocked on the sixth
  // day, which keeps its kind 2, and has its turn on the eleventh.
  expect(kinds).toEqual([1, 2, 3, 4, 1, 2, 1, 2, 3, 4, 5, 1]);

  // Goes on week by week until the show picks a kind that was never unlocked here. Then the page
  // hides the button to the draws and its rule speaks of unlocking; a week later, both are back to
  // normal.
  game.skip(DAY);
  while (contest().kind !== '1006') game.skip(7 * DAY);
  game.advance(3000);
  const { btnDrawDogs, labContestRule } = page();
  expect([btnDrawDogs.visible, labContestRule.text]).toEqual([false, expect.stringContaining('解锁')]);
  game.skip(7 * DAY);
  game.advance(3000);
  expect([btnDrawDogs.visible, labContestRule.text]).toEqual([true, expect.not.stringContaining('解锁')]);
});

test('when events end, the open page reloads once and stays on its tab', async () => {
  await enter();
  // Visits several tabs that run on a clock. If one that was left still reacted to the end of its
  // event, there would be more than one reload.
  for (const tab of ['super_shop', 'fast_promotion', 'crown_battle_cash', 'growth_fund'] as const)
    select(tab);
  const reloads = recordNotifications('UPDATE_OPEN_SERVER_DATA');
  // The night in which the promotion ends.
  const { end_time } = page().data.fast_promotion!;
  // `end_time` is in seconds and the server's clock in milliseconds. The jump lands 5 seconds
  // before the end, and 2 more pass before the count is cleared, so reloads caused by the jump
  // itself don't count.
  game.skip(end_time * 1000 - game.server!.time.now() - 5000);
  game.advance(2000);
  reloads.length = 0;
  game.advance(120_000);
  expect([reloads.length, page().cur_tab, page().data.fast_promotion]).toEqual([1, 'growth_fund', undefined]);
});

test('offers with clothes tickets say when those can be used, until then', async () => {
  await enter();
  // Collects the notes of two packages, two gifts and the clothes fund. In each pair, only the
  // second has tickets, so the first stays without a note throughout.
  const notes = () => {
    select('super_shop');
    const packs = ([2, 3] as const).map((pack) => {
      tap(page()[`discount${pack}`]);
      return page().labPackNote.text;
    });
    select('fast_promotion');
    const gifts = [1, 2].map((gift) => page().listGifts.getCell(gift)!.getChildByName<Label>('note')!.text);
    select('clothes_fund');
    return [packs, gifts, page().labFundRule.text];
  };
  const early = ['', expect.stringContaining('120')];
  expect(notes()).toEqual([early, early, early[1]]);
  // The stars change on the server only; the notification makes the client fetch them.
  game.player.star = 120;
  notify('RESYNC_PLAYER');
  game.advance(1000);
  expect(notes()).toEqual([['', ''], ['', ''], expect.not.stringContaining('120')]);
});

test('the pass is offered for its round, at whose end the offer closes', async () => {
  await enter();
  select('crown_battle_cash');
  tap(page().btnPass);
  const offer = game.opened(FundOfferView);
  const { end_time } = page().data.crown_battle_round_info!;
  // Stops 65 seconds before the end of the round. After 2 more, 63 are left, which the offer shows
  // as one minute; the 70 seconds below then run past the end.
  game.skip(end_time * 1000 - game.server!.time.now() - 65_000);
  game.advance(2000);
  expect(offer.labTerms.text).toMatch(/本轮.*1分/);
  game.advance(70_000);
  expect(findView(FundOfferView)).toBeNull();
});

test('a player with one dog to train is led to the trainer, and only one without is sent to the draws', async () => {
  await enter();
  // Serves as the sign that the trainer was reached. Without a dog, a question appears instead and
  // nothing is recorded.
  const entries = recordNotifications('PET_LEVEL_SYSTEM_INFO');
  const questions = () => getRunningScene()!.views.filter((view) => view instanceof MessageBoxUI).length;
  select('fast_promotion');
  tap(page().btnTrain);
  game.advance(500);
  expect([questions(), entries.length]).toEqual([1, 0]);
  // Removes the question, so that it isn't in the way of the next tap.
  getRunningScene()!
    .views.find((view) => view instanceof MessageBoxUI)!
    .destroy();
  giveDogs(game, { type: '1001', evaluate: 8 });
  notify('RESYNC_PLAYER');
  game.advance(1000);
  tap(page().btnTrain);
  game.until(() => entries.length === 1);
});

test('a dog that was won for a full kind waits until the player takes it in, or its price', async () => {
  await enter();
  // Four dogs make a kind full, so a fifth can't simply move in.
  giveDogs(game, ...Array.from({ length: 4 }, () => ({ type: '1001', evaluate: 8 })));
  const awards = intercept('COMMON_GET_AWARD');
  const answer = (name: 'btnConfirm' | 'btnCancel') => {
    // Puts the prize straight into the server's state and opens the page anew, because that is
    // when the player is asked. `splice(0)` empties the awards, so each answer sees only its own.
    game.player.opening_prizes.pet_breed = [{ type: 50101, amount: 1 }];
    tap(page().btnBack);
    game.advance(1000);
    open();
    answerBox(name);
    game.advance(1000);
    const won = awards.splice(0).map(([, body]) => (body as { data: { type: number }[] }).data[0]!.type);
    return { won, grades: game.player.dogs.map(({ evaluate }) => evaluate) };
  };
  // Cancelling pays out item 10001 and leaves the dogs alone. Confirming brings the dog of grade 3
  // in the place of one of the four, so this case has to come second: the first needs them
  // untouched.
  expect(answer('btnCancel')).toEqual({ won: [10001], grades: [8, 8, 8, 8] });
  expect(answer('btnConfirm')).toEqual({ won: [50101], grades: [8, 8, 8, 3] });
});

test('the open page asks about one waiting dog after the other, also those won at midnight', async () => {
  await enter();
  giveDogs(game, ...['1001', '1002'].flatMap((type) => Array(4).fill({ type, evaluate: 8 })));
  const awards = intercept('COMMON_GET_AWARD');
  // Three dogs wait, from two competitions, and both kinds are full, so each of them needs an
  // answer.
  game.player.opening_prizes = {
    pet_breed: [50101, 50102].map((type) => ({ type, amount: 1 })),
    title_contention: [{ type: 50101, amount: 1 }],
  };
  // `countdown` is a point in time in seconds, not a duration. The jump ends right when the daily
  // round does.
  game.skip(page().data.pet_breed!.countdown * 1000 - game.server!.time.now());
  for (const button of ['btnConfirm', 'btnCancel', 'btnConfirm'] as const) {
    game.advance(3000);
    answerBox(button);
  }
  game.advance(3000);
  const won = awards.map(([, body]) => (body as { data: { type: number }[] }).data[0]!.type);
  // The answers apply in order: the first dog is taken in, the second is exchanged for its price,
  // and the one from the other competition comes last.
  expect(won).toEqual([50101, 10001, 50101]);
});

test('dogs that are drawn over the page, and results missed in a reconnect, appear on it', async () => {
  await enter();
  const worth = () => page().data.pet_breed!.rank_me.score;
  expect(worth()).toBe(0);
  // Either message alone has to refresh the page. The dogs are given on the server, so the score
  // can't grow until the page asks again.
  for (const news of ['REQ_GET_PET_BREED_INFO', 'RESYNC_PLAYER'] as const) {
    const before = worth();
    giveDogs(game, { type: '1001', evaluate: 8 });
    notify(news, undefined as never);
    game.advance(1000);
    expect(worth()).toBeGreaterThan(before);
  }
});

test('the entry is marked for a new round, for prizes, and for what the last pass round has left', async () => {
  await enter();
  tap(page().btnBack);
  game.advance(1000);
  const marked = () => badgedOn(controlBar(), 'open_server') !== undefined;
  const after = (change: () => void) => {
    game.server!.state.transact(change);
    // The next keep-alive brings the badges.
    game.advance(16_000);
    return marked();
  };
  // The super shop has a mark of its own, which would hide what the test looks for.
  game.ask('red_point/cancel_red_point', { type: 'open_server_super_shop' });
  expect(after(() => {})).toBe(false);
  // The competition that begins then has no rounds to announce.
  game.skip(8 * DAY);
  // Clears what eight days may have brought, the prizes and the shop's mark, so that only the new
  // competition could still mark the entry.
  game.player.opening_prizes = { pet_breed: [], title_contention: [] };
  game.ask('red_point/cancel_red_point', { type: 'open_server_super_shop' });
  expect(after(() => {})).toBe(false);
  const owed = [{ type: 1, amount: 5 }];
  expect(after(() => game.player.opening_prizes.pet_breed.push(...owed))).toBe(true);
  // The prize is taken away again, so that the last check depends on the pass alone.
  expect(after(() => game.player.opening_prizes.pet_breed.pop())).toBe(false);
  expect(after(() => game.player.crown_pass.owed.push(...owed))).toBe(true);
});

test('the super shop opens on the board once a day, after the home’s gifts, and the other entry checks wait for it', async () => {
  await enter();
  tap(page().btnBack);
  game.advance(1000);
  // Stands for whatever check follows the shop's. It ends at once, so the chain goes on, and its
  // calls tell whether the shop let it through.
  const nextCheck = vi.spyOn(entryChecks.board, 'POP_FLASH_SALE_GIFT').mockImplementation((end) => end());
  onTestFinished(() => nextCheck.mockRestore());
  const visitBoard = () => {
    // Announces an arrival on the board without really changing scenes.
    notify('SWITCH_SCENE', { from: SceneEnum.NEW_CROWN_SCENE, to: SceneEnum.NEW_CROWN_SCENE });
    game.advance(5000);
    return { tab: findView(OpenServerView)?.cur_tab, checks: nextCheck.mock.calls.length };
  };
  // The home's gifts haven't been counted today, so the shop stays closed and the next check runs.
  expect(visitBoard()).toEqual({ tab: undefined, checks: 1 });
  nextCheck.mockClear();
  countDayGifts();
  // On a slow connection, the player is faster.
  game.server!.misbehave = ({ sub_cmd }) => {
    // Opens another view while the request is still under way. The shop must not cover it: it
    // waits, and holds back the next check, until that view is closed.
    if (sub_cmd === 'show_in_crown') openView(FundOfferView);
    return undefined;
  };
  expect(visitBoard()).toEqual({ tab: undefined, checks: 0 });
  findView(FundOfferView)!.closeView();
  game.advance(2000);
  game.server!.misbehave = () => undefined;
  expect(page().cur_tab).toBe('super_shop');
  tap(page().btnBack);
  game.advance(1000);
  game.skip(DAY);
  countDayGifts();
  nextCheck.mockClear();
  expect(visitBoard()).toEqual({ tab: 'super_shop', checks: 0 });
  tap(page().btnBack);
  game.advance(1000);
  // Two calls: one that was held back until the shop closed, and one for this second visit, on
  // which the shop doesn't open again.
  expect(visitBoard()).toEqual({ tab: undefined, checks: 2 });
});

test.each(['btnBack', 'btnDrawDogs'] as const)(
  'the guide leads nobody to the events who has just come from them by %s',
  async (way) => {
    game = await testGame({ ...YARD_PLAYER, star: 60 });
    // Makes the guide count as not yet done; otherwise its silence would prove nothing.
    delete game.player.guide_task[10049];
    skipClothesNews();
    giveDogs(game, { type: '1001', evaluate: 3 });
    const guides = recordNotifications('TRIGGER_GUIDE');
    open();
    tap(page()[way]);
    game.advance(1000);
    // Back leads to the board, from where the player still has to go to the yard. The other way
    // opens the dog shop, and closing that is enough.
    if (way === 'btnBack') {
      game.until(() => controlBar().btn_breed.visible);
      tap(controlBar().btn_breed);
    } else game.opened(DogShopView).closeView();
    game.advance(6000);
    expect([yardHub() !== undefined, guides]).toEqual([true, []]);
  },
);

test('the guide still leads to events that the server has sent, but nobody has seen', async () => {
  game = await testGame({ ...YARD_PLAYER, star: 60 });
  delete game.player.guide_task[10049];
  // Fetching the data doesn't count as a visit, so the server still answers with 1.
  game.ask('open_server/query_open_server_data', {});
  expect(game.ask('open_server/query_open_server_guide', {})).toEqual({ guide: 1 });
});

test('a guide in the yard leads to the events, once; from there it is a tap to the dog shop', async () => {
  game = await testGame({ ...YARD_PLAYER, star: 60 });
  delete game.player.guide_task[10049];
  skipClothesNews();
  giveDogs(game, { type: '1001', evaluate: 3 });
  game.until(() => controlBar().btn_breed.visible);
  tap(controlBar().btn_breed);
  // Tries again until there is a dialogue to skip, as it takes a moment to appear.
  game.until(skipDialogue);
  game.advance(1000);
  tap(yardHub()!.box_open_server);
  game.until(() => findView(OpenServerView) !== null);
  game.advance(1000);
  tap(page().btnDrawDogs);
  game.opened(DogShopView).closeView();
  game.advance(1000);
  tap(page().btnBack);
  game.advance(1000);
  // The visit has used the guide up, so it won't lead there a second time.
  expect(game.ask('open_server/query_open_server_guide', {})).toEqual({ guide: 0 });
});
