/*
 * Plays the bonus centre against a test game, from taps on the view to what the server's player
 * holds. Opening a game intercepts the reward notifications, and the tests read them back as
 * amounts, so a missing or a second payment shows as a wrong list. Where a test changes the
 * player's state directly, it switches to another tab and back, so that the view asks for the
 * state again. The helpers share one game and one list of awards, which open replaces.
 */
import { afterEach, expect, test } from 'vitest';
import { KnifeHitType } from '#board/turn/enums';
import { type Button, type Node, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { sdkPlatform } from '#platform/sdkPlatform';
import { findView } from '#scene/view/openView';
import type { PlayerState } from '#server/State';
import { DAY, HOUR, MINUTE } from '#server/time/days';
import { intercept } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { PresentView } from './PresentView';

let game: TestGame;
let awards: ReturnType<typeof intercept>;
afterEach(() => stage.destroyChildren());

/** Opens the bonus centre from the board. */
async function open(state: Partial<PlayerState> = {}): Promise<PresentView> {
  game = await testGame({ star: 12, ...state });
  awards = intercept('COMMON_GET_AWARD');
  return openAgain();
}

function openAgain(): PresentView {
  // The button may not be there yet when the game has just started, so the tap waits for it.
  game.until(() => controlBar().boxPresent.visible);
  tap(controlBar().boxPresent);
  game.advance(1500);
  return findView(PresentView)!;
}

type Award = { data: { amount: number }[]; callback?: { run(): void } };
/** Closes the rewards that have been shown. Returns the amount of each one's first item. */
const takeAwards = () =>
  awards.splice(0).map(([, award]) => {
    // Some rewards go on when they are closed, such as the big one after the last task, so the
    // callback has to run here.
    (award as Award).callback?.run();
    return (award as Award).data[0]!.amount;
  });

/**
 * Finds a task by its words, so that the tests don't rest on the list's order. Items without a
 * cell are left out.
 */
const rowOf = (view: PresentView, title: string): Node =>
  view.listContent.array
    .flatMap((_, i) => view.listContent.getCell(i) ?? [])
    .find((row) => row.getChildByName<Node & { text: string }>('labTitle')!.text === title)!;

/**
 * Both taps come before time moves on, so the second one hits the button while the first is still
 * being handled. A single award afterwards proves that a double tap isn't paid twice.
 */
function twice(button: Node): void {
  tap(button);
  tap(button);
  game.advance(1500);
}

test('what a wheel costs counts, also if energy has come back in the meantime', async () => {
  await open({ strength: 10 });
  // Energy comes back during this hour, so the balance alone wouldn't tell what was spent. The
  // count has to be the wheel's cost of 1, not a net difference.
  game.skip(HOUR);
  const knife_list = [{ hit_type: KnifeHitType.NORMAL, hit_pos: [7] }];
  const version = String(game.player.wheels);
  game.ask('rotary/commit_box', { user_id: game.userId, knife_list, cost_times: 1, version });
  expect(game.player.daily_tasks.counts).toMatchObject({ strength: 1, spent: 0 });
});

test('what a search costs counts, although it finds some dog food', async () => {
  await open({ star: 220, dogfood_cnt: 500 });
  // Fixes the draw to the first place, which holds food: 500 - 100 for the search + 50 found =
  // 450, while the count keeps the full 100.
  game.server!.random.weighted = (places) => places[0]!;
  game.ask('dog_adventure/explore', { mode: 1 });
  expect([game.player.dogfood_cnt, game.player.daily_tasks.counts.food]).toEqual([450, 100]);
});

test('a task pays once, its points open a gift, and the last one brings the big reward', async () => {
  const view = await open();
  Object.assign(game.player.daily_tasks.counts, { wheels: 15, strength: 20, earned: 3000, spent: 3000 });
  tap(view.tab_hongbao);
  game.advance(1500);
  tap(view.tab_star);
  game.advance(1500);
  twice(rowOf(view, '玩15个转盘').getChildByName('btnClaim')!);
  expect({ awards: takeAwards(), points: view.liveness_tip.text }).toEqual({ awards: [1500], points: '25' });
  twice(view.gifts.getChildAt(0)!);
  expect(takeAwards()).toEqual([1000]);
  for (const task of ['使用20点体力', '赚到3,000金币', '花掉3,000金币'])
    twice(rowOf(view, task).getChildByName('btnClaim')!);
  // The big reward waits until the rewards before it are closed. takeAwards runs their callbacks,
  // and then the box appears.
  expect(view.boxLihe.visible).toBe(false);
  expect(takeAwards()).toEqual([1500, 1500, 1500]);
  expect(view.boxLihe.visible).toBe(true);
  game.skip(DAY);
  // The view has stayed open overnight, and this gives it time to show the new day's empty state.
  game.advance(8000);
  expect(game.player.daily_tasks).toMatchObject({ claimed: [], gifts: [], all_done: false });
  expect(view.liveness_tip.text).toBe('0');
});

test('a claim that comes too late shows the state of the new day', async () => {
  const view = await open();
  game.player.daily_tasks.counts.wheels = 15;
  tap(view.tab_hongbao);
  game.advance(1500);
  tap(view.tab_star);
  game.advance(1500);
  // The view has already loaded the task as finished. Now the count drops without its knowledge,
  // as it does at the change of day, so the button still looks ready but the claim is refused.
  game.player.daily_tasks.counts.wheels = 0;
  tap(rowOf(view, '玩15个转盘').getChildByName('btnClaim')!);
  game.advance(1500);
  const isOffered = !rowOf(view, '玩15个转盘').getChildByName<Button>('btnClaim')!.gray;
  expect({ awards: takeAwards(), isOffered }).toEqual({ awards: [], isOffered: false });
});

test('a tap on a reward that isn’t ready says why', async () => {
  const view = await open();
  const tips = intercept('SHOW_TIPS');
  tap(rowOf(view, '玩15个转盘').getChildByName('btnClaim')!);
  tap(view.tab_guanzhu);
  game.advance(1500);
  tap(view.listInviteReward.getCell(0)!.getChildByName('btnClaim')!);
  tap(view.tab_hongbao);
  game.advance(1500);
  // Looks for a card without its button, so that the test doesn't rest on which window is open at
  // the time.
  const closed = [view.boxReward0, view.boxReward1, view.boxReward2].find(
    (card) => !card.getChildByName('btnGet')!.visible,
  )!;
  tap(closed);
  expect(tips.map(([, body]) => (body as { key?: string }).key)).toEqual([
    'not_finish_task',
    'invitationTips',
    'Sign_get_reward',
  ]);
});

test('a sign-in reward is paid once within its window, after an ad', async () => {
  const view = await open();
  const ads: (() => void)[] = [];
  // Keeps the callbacks, so the test decides when an ad has been watched.
  sdkPlatform()!.reqWatchAd = (_, watched) => ads.push(watched!);
  tap(view.tab_hongbao);
  // The hour of the day in UTC+8, with its fraction.
  const hour = () => (game.server!.time.now() / HOUR + 8) % 24;
  // Moves on to the next nine o'clock: from 14 that is (57 - 14) % 24 = 19 hours, from 3 it is 54
  // % 24 = 6. The 48 is two whole days and keeps the difference positive.
  game.skip(((48 + 9 - hour()) % 24) * HOUR);
  game.advance(1500);
  const [early, noon, evening] = [view.boxReward0, view.boxReward1, view.boxReward2].map((card) =>
    card.getChildByName('btnGet'),
  );
  expect([early!.visible, noon!.visible]).toEqual([true, false]);
  game.skip(1.5 * HOUR);
  game.advance(1500);
  expect([early!.visible, noon!.visible]).toEqual([false, true]);
  expect(noon!.getChildByName('iconWatch')).toMatchObject({ visible: true });
  twice(noon!);
  // The second tap has started no further ad, and nothing is paid before the ad has been watched.
  expect({ ads: ads.length, awards: takeAwards() }).toEqual({ ads: 1, awards: [] });
  // The window closes during the ad.
  game.skip((17 - hour()) * HOUR + 10 * MINUTE);
  // The claim goes out at about 17:10. It is still paid, but the button is gone.
  ads[0]!();
  game.advance(1500);
  expect({ awards: takeAwards(), isOffered: noon!.visible }).toEqual({ awards: [5], isOffered: false });
  // The last one closes with the day.
  twice(evening!);
  game.skip((24 - hour()) * HOUR + 10 * MINUTE);
  // Leaves out the first ad, which has had its reward, and finishes what the evening's taps began.
  for (const watched of ads.splice(1)) watched();
  game.advance(1500);
  // It is ten past midnight, so the first window of the new day is open again.
  const offered = [early, noon, evening].map((button) => button!.visible);
  expect({ awards: takeAwards(), offered }).toEqual({ awards: [5], offered: [true, false, false] });
});

test('an invitation counts once for each new player, and its reward is paid once', async () => {
  const view = await open();
  const follow = (who: string, inviter: string) =>
    game.as(who).request('social/follow_share_link', { share_type: 'invite', player_id: inviter, query: {} });
  // An account two days older than the player's, in seconds, so it doesn't count as new.
  game.as('old', { init_time: game.player.init_time - 2 * 24 * 3600 });
  for (const who of ['ann', 'ann', 'old']) follow(who, game.userId);
  follow('bob', 'ann');
  follow('bob', game.userId);
  // Ann counts once despite two visits, old isn't a new player, and bob had already followed ann's
  // link.
  expect(game.player.invited).toHaveLength(1);
  tap(view.tab_guanzhu);
  game.advance(1500);
  twice(view.listInviteReward.getCell(0)!.getChildByName('btnClaim')!);
  expect(takeAwards()).toEqual([5000]);
  // Two more friends come while the tab is open, so the next reward is due.
  follow('cat', game.userId);
  follow('dan', game.userId);
  // The next keep-alive brings the badge, and with it the friends.
  game.until(() => view.listInviteFriend.array.filter(Boolean).length === 3);
  twice(view.listInviteReward.getCell(1)!.getChildByName('btnClaim')!);
  expect(takeAwards()).toEqual([10_000]);
});
