/*
 * Runs the checks that follow an arrival at home against a simulated server, and asserts how far
 * their queue gets and what it leaves on screen. homeScenePrecheck starts the queue; a check
 * passes it on by calling its end callback, and a page opened by a check can hold it until the
 * page is closed. The spy from watchLastCheck tells when the last check is reached. Game time
 * moves when a test drives it, so the moments between a request and its reply can be examined. The
 * later tests follow new players from the checks into the tutorial.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { BotQueryView } from '#account/botQuery/BotQueryView';
import { RealtimeRankView } from '#compete/ranks/page/RealtimeRankView';
import { ConfProxy } from '#config/ConfProxy';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import type { Handler } from '#engine';
import { tap } from '#engine/input/testing';
import { skipDialogue } from '#hud/dialogue/testing';
import { guideProxy } from '#hud/guide/GuideProxy';
import { showGuide } from '#hud/guide/overlay/showGuide';
import { OfflineRewardView } from '#hud/offline/OfflineRewardView';
import { PopFlashSaleView } from '#market/offers/PopFlashSaleView';
import type { LaunchOptions } from '#platform/miniHost';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { sdkPlatform, set_cur_sdk } from '#platform/sdkPlatform';
import { entryChecks } from '#scene/entryChecks';
import { findView } from '#scene/view/openView';
import type { Fault } from '#server/faults';
import { adoptPet } from '#server/home/pets/pets';
import { newcomer, stepsDoneBefore } from '#server/hud/guides/progress';
import { DAY, dayOf } from '#server/time/days';
import { intercept, recordNotifications } from '#testing/notifications';
import { SEVEN_DAYS_OVER } from '#testing/offersSeen';
import { allowPayments } from '#testing/payments';
import { testGame } from '#testing/testGame';
import { enterHome, testHome } from '#testing/testHome';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { homeControl } from '../controlBar/homeControl';
import { HomeGiftView } from '../overlay/gifts/HomeGiftView';
import { overlay, taskButton } from '../overlay/testing';
import { homeScenePrecheck } from './homeChecks';

const launchWith = (options: LaunchOptions) =>
  vi.spyOn(sdkPlatform()!, 'getLaunchOptionsSync').mockReturnValue(options);

/** Replaces the last check, to count how often the queue has got that far. */
function watchLastCheck() {
  // The replacement calls end at once, so the queue finishes without opening the task list.
  const check = vi.spyOn(entryChecks.home, 'AUTO_OPEN_TASKLIST').mockImplementation((end) => end());
  // entryChecks.home is shared, so a replacement left behind would reach into later tests.
  onTestFinished(() => check.mockRestore());
  return check;
}

// A first run without faults collects the requests that the checks make. Then each of them fails
// once in each of four ways, and the queue still has to reach its end.
it('reaches the tutorial and the last check whichever request is refused or lost', async () => {
  const game = await testHome(2010102, { star: 60 });
  const server = game.server!;
  game.player.add_app_claimed = true;
  game.player.desktop_day = dayOf(server.time.now());
  launchWith({ scene: 1104 });
  vi.spyOn(sdkPlatform()!, 'isEnterFromDesktopIcon').mockReturnValue(true);
  const lastCheck = watchLastCheck();
  const started = recordNotifications('START_TRIGGER_GUIDE');
  const runChecks = () => {
    // Emptied in place, because the recorder keeps adding to this same array.
    started.length = 0;
    lastCheck.mockClear();
    homeScenePrecheck();
    game.until(() => started.length > 0 && lastCheck.mock.calls.length > 0);
    game.advance(500);
  };
  game.ask('home/mark_2nd_house_dialog', {});
  enterHome(game);
  game.advance(3000);

  const requests = new Set<string>();
  // The void makes the hook return undefined, so this run only records and breaks nothing. Log
  // commands are left out.
  server.misbehave = ({ cmd, sub_cmd }) => void (cmd !== 'log' && requests.add(sub_cmd));
  runChecks();
  // Guards the loop below: if one of these checks weren't due, its failures would go untested
  // without notice.
  expect([...requests]).toEqual(
    expect.arrayContaining(['show_mansion_letter', 'get_offline_profit', 'get_add_app_reward', 'get_reward']),
  );

  // The set no longer grows here, since the hook that filled it is replaced before the next run.
  for (const broken of requests) {
    for (const kind of ['refuse', 'loseRequest', 'loseReply', 'cutAfter'] as const) {
      let isDue = true;
      server.misbehave = ({ sub_cmd }) => {
        // Only the first matching request is broken. A repeat of it goes through, so recovery by
        // asking again is possible.
        if (sub_cmd !== broken || !isDue) return undefined;
        isDue = false;
        return { kind } as Fault;
      };
      runChecks();
    }
  }
});

/** Comes home on the next day, with earnings that wait. */
async function comeHome(delay = 0) {
  const game = await testHome(1020401, { star: 100, init_time: 0 });
  allowPayments(game);
  adoptPet(game.player);
  game.advance(3000);
  game.skip(DAY);
  game.player.offline_coin = 700;
  // Delays just the reply about the earnings, which leaves the caller time to act before it
  // arrives.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'get_offline_profit' ? { kind: 'delayReply', ms: delay } : undefined;
  enterHome(game);
  return game;
}

it('lets the earnings wait if the player has asked for a page meanwhile', async () => {
  const game = await comeHome(1000);
  // The reply is still a second away, so the rank page is open by the time it comes.
  tap(homeControl()!.view.boxRank);
  game.advance(3000);
  expect([findView(RealtimeRankView)?.isOpen, findView(OfflineRewardView)]).toEqual([true, null]);
  findView(RealtimeRankView)!.closeView();
  // The earnings were put off and not dropped: they appear once the page is closed.
  game.until(() => findView(OfflineRewardView) !== null);
});

it('makes the day’s offer right after the earnings', async () => {
  // Fixes the random draws, so the outcome is the same on each run.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  onTestFinished(() => void vi.restoreAllMocks());
  const game = await comeHome();
  tap(game.opened(OfflineRewardView).btnNoThanks);
  game.until(() => findView(OfflineRewardView) === null);
  game.advance(300);
  expect(findView(PopFlashSaleView)?.visible).toBe(true);
});

it('goes on once the reward for the desktop icon has been seen', async () => {
  const game = await testHome(1020101);
  game.advance(1000);
  vi.spyOn(sdkPlatform()!, 'isEnterFromDesktopIcon').mockReturnValue(true);
  const [lastCheck, shown] = [watchLastCheck(), intercept('COMMON_GET_AWARD')];
  homeScenePrecheck();
  game.advance(1000);
  // The reward has been announced, but the queue waits for its callback.
  expect([shown.length, lastCheck.mock.calls.length]).toEqual([1, 0]);
  // The notification was intercepted, so no page will run the callback. The test does it in place
  // of the player.
  (shown[0]![1] as { callback: Handler }).callback.run();
  game.advance(1000);
  expect(lastCheck).toHaveBeenCalledOnce();
});

// The second column is the host's answer to canSubscribeBot. A refusal and an error both have to
// let the queue pass without a page.
it.each([
  ['offers it', () => Promise.resolve(true), true],
  ['has it already', () => Promise.resolve(false), false],
  ['fails', () => Promise.reject(new Error('no answer')), false],
])('gets past the messenger bot when the host %s', async (_, canSubscribe, isOffered) => {
  const game = await testGame({ star: 5 }, { asShipped: true });
  const news = { 1: { ...getGeneralConfig('annouce/content')![1], iEndTime: 0 } };
  ConfProxy.getCurConfProxy()!.setGeneralConfig('annouce/content_cn', news, false);
  // The only news has id 1, so a stored maximum of 1 leaves none that is newer.
  LocalStorageMgr.setJSON('ANNOUCE_MAX_ID', 1);
  const asked = vi.spyOn(sdkPlatform()!, 'canSubscribeBot').mockImplementation(canSubscribe);
  const table = 'module_switch/switch_info_simple';
  // The spread keeps the other switches of the table as they are.
  ConfProxy.getCurConfProxy()!.setGeneralConfig(
    table,
    { ...getGeneralConfig(table), BOT_QUERY_OPEN: 1 },
    false,
  );
  set_cur_sdk(SDK_TYPE.SDK_FACEBOOK);
  // The current platform is global and has to be put back for the tests that follow.
  onTestFinished(() => set_cur_sdk(SDK_TYPE.SDK_NULL));
  const lastCheck = watchLastCheck();
  homeScenePrecheck();
  game.until(() => asked.mock.calls.length > 0);
  // The host's answer is a real promise, which advancing the game's clock doesn't settle. Waiting
  // for setImmediate lets its handlers run first.
  await new Promise(setImmediate);
  game.advance(1000);
  // An offered page holds the queue until it is closed. In the other two cases the end has been
  // reached by now.
  expect(lastCheck).toHaveBeenCalledTimes(isOffered ? 0 : 1);
  if (isOffered) tap(findView(BotQueryView)!.btnClose);
  game.advance(1000);
  expect(lastCheck).toHaveBeenCalledOnce();
});

// The limit is inclusive: 50 stars still open the list, 51 don't.
it.each([
  [50, 1],
  [51, 0],
])('with %i stars it opens the task list %i times, after the announcement', async (star, times) => {
  const game = await testGame({ star, seven_days: SEVEN_DAYS_OVER }, { asShipped: true });
  const news = { 1: { ...getGeneralConfig('annouce/content')![1], iEndTime: 0 } };
  ConfProxy.getCurConfProxy()!.setGeneralConfig('annouce/content_cn', news, false);
  LocalStorageMgr.setJSON('ANNOUCE_MAX_ID', 1);
  const opened = recordNotifications('TRY_OPEN_TASK_LIST');
  enterHome(game);
  game.advance(2000);
  expect(opened).toHaveLength(times);

  // Without the stored id the announcement counts as unread. The second arrival must then add no
  // further opening, so the count stays at 1 or 0.
  LocalStorageMgr.removeItem('ANNOUCE_MAX_ID');
  enterHome(game);
  game.advance(2000);
  expect(opened).toHaveLength(times);
});

const link = { share_type: 'reform', user_id: 'bob' };

// A packed link carries its parameters as URI-encoded JSON. `%{` can't be decoded, so the query is
// then used as it stands, linkParams included.
it.each([
  ['a plain link', link, link],
  ['a packed link', { linkParams: encodeURIComponent(JSON.stringify(link)) }, link],
  ['a link with broken packing', { ...link, linkParams: '%{' }, { ...link, linkParams: '%{' }],
  ['no link without a player', { share_type: 'reform' }, undefined],
])('follows %s', async (_, query, followed) => {
  const game = await testHome(1020101);
  game.advance(1000);
  launchWith({ query });
  // Set up after the first second, so that notifications from the arrival itself aren't counted.
  const sent = intercept('SHARE_LOGIC', 'START_TRIGGER_GUIDE');
  homeScenePrecheck();
  game.advance(1000);
  // Exactly one notification is expected: following a link takes the place of starting the
  // tutorial.
  expect(sent).toMatchObject([
    followed ? ['SHARE_LOGIC', { playerId: 'bob', query: followed }] : ['START_TRIGGER_GUIDE'],
  ]);
});

it('greets a new player without any news, and guides them to their first step', async () => {
  const game = await testGame({ ...newcomer(), plot_seen: true }, { asShipped: true });
  game.until(skipDialogue);
  game.advance(1500);
  tap(homeControl()!.view.btnDoTask);
  game.advance(2000);
  tap(taskButton());
  game.advance(500);
  // 1010101 is the first step of task 10101, so the guided taps have built just that one.
  expect(game.player.home.steps).toEqual([1010101]);
});

it('welcomes a new player before the server has answered any check', async () => {
  await testHome(1010101, { ...newcomer(), plot_seen: true });
  // Clears any guide from the arrival, so that the one found below comes from the new run of the
  // checks.
  notify('CANCEL_GUIDE');
  homeScenePrecheck();
  // No time has passed since the checks began, so the guide can't depend on a reply.
  expect(guideProxy().guideId).toBe(10001);
});

it('welcomes a player who has opened the task list before the checks were done', async () => {
  const game = await testHome(1010101, { ...newcomer(), plot_seen: true, star: 1 });
  notify('CANCEL_GUIDE');
  homeScenePrecheck();
  tap(homeControl()!.view.btnDoTask);
  game.until(skipDialogue);
  // The list was asked for before the welcome, yet it isn't showing once the dialogue has been
  // skipped.
  expect(overlay().upgrademodule.visible).toBe(false);
});

it('welcomes a new player who opens the task list while the guide is loading, and goes on from there', async () => {
  const game = await testHome(1010101, { ...newcomer(), plot_seen: true });
  notify('CANCEL_GUIDE');
  // Holds back the start of the guide, as if it were still loading, which lets the list open
  // first. The call to showGuide below then plays the part of the finished load.
  intercept('TRIGGER_GUIDE');
  homeScenePrecheck();
  tap(homeControl()!.view.btnDoTask);
  game.until(() => overlay().upgrademodule.visible);
  showGuide(10001);
  game.until(skipDialogue);
  game.until(() => guideProxy().guideId === 10002);
  expect(overlay().upgrademodule.visible).toBe(true);
});

it('leads to the board only after the first gift, which then opens no task list', async () => {
  // The guides before 10006 count as done, so 10006 is the next one due.
  const game = await testHome(1010103, { star: 2, guide_task: stepsDoneBefore(10006) });
  tap(homeControl()!.view.btnDoTask);
  // These are functions because a button or page may not exist until the tap before it has taken
  // effect.
  for (const button of [
    taskButton,
    () => overlay().btnSureColor,
    taskButton,
    () => findView(HomeGiftView)!,
  ]) {
    game.advance(3000);
    // A dialogue at this point would mean that the guide had started before the gift was taken.
    expect(skipDialogue()).toBe(false);
    tap(button());
  }
  game.until(skipDialogue);
  game.advance(3000);
  expect(guideProxy().guideId).toBe(10006);
});
