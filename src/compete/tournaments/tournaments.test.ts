/*
 * Plays the star and family tournaments through their pages against a simulated server, often by
 * changing the server's player record and then letting the client find out. Each test starts from
 * a fresh game, whose clock is moved to a point in the week after the current one, counted from
 * its Monday. `skipTo`, `opened` and `joinFamily` carry that set-up; the tests then tap nodes,
 * move the clock and compare what the page shows with what the server holds. Time is moved by the
 * game's own calls, so where a check stands among them matters.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { KnifeHitType } from '#board/turn/enums';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import type { PetBreedInfo } from '#dogs/model/wire';
import { type Label, type Node, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { FamilyPost } from '#family/enums';
import { sendReqJoinFamily } from '#family/model/membership';
import type { MainControlMediator } from '#hud/widgets';
import { AdMarketView } from '#market/adMarket/AdMarketView';
import { PlayerProxy } from '#player/PlayerProxy';
import { getChildEx } from '#scene/lookup';
import { getMediator } from '#scene/VexaMediator';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import { findView } from '#scene/view/openView';
import { familiesOf, leaderOf } from '#server/family/families';
import { addPoints } from '#server/neighbours/rivals';
import { DAY, HOUR, startOfWeek, WEEK, weekOf } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import { intercept, recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { FamilyImmediateFinishTipView } from './family/FamilyImmediateFinishTipView';
import { FamilyTournamentView } from './family/FamilyTournamentView';
import { FamilyTournaResultView } from './family/FamilyTournaResultView';
import { guideToTournament } from './guides';
import { TournamentView } from './star/TournamentView';
import { tournamentMgr } from './TournamentMgr';

/**
 * Offsets count from Monday at 0:00, so the fourth day begins after three full ones: 72 hours.
 */
const THURSDAY = 3 * DAY;

let game: TestGame;
let monday: number;

beforeEach(async () => {
  game = await testGame({ star: 200, coin: 50_000, diamond_cnt: 15 }, { neighbours: true, seed: 1 });
  // The Monday after the current week lies ahead of the starting time, so the first skip goes
  // forwards whatever the day.
  monday = startOfWeek(weekOf(game.server!.time.now())) + WEEK;
});
afterEach(() => stage.destroyChildren());

/** Moves to a time after next Monday. The client learns of it with the next reply. */
function skipTo(time: number): void {
  // `skip` takes a length of time, not a moment. The difference must be positive, so a second call
  // in a test needs a later offset than the first.
  game.skip(monday + time - game.server!.time.now());
  notify('REQ_SYNC_BASIC_INFO');
  game.advance(3000);
}

function opened<V extends BaseUIView>(Page: PageClass<V>): V {
  // The wait for the page comes first, since its opening may depend on a reply; the fixed 1500
  // that follows lets it settle before it is tapped.
  game.until(() => findView(Page) !== null);
  game.advance(1500);
  return findView(Page)!;
}

const bar = () => getMediator<MainControlMediator>('MainControlMediator')!.view;
const captionOf = (box: Node, part: string) => getChildEx<Label>(box, part)!.text;

test('a player opens the star tournament from the board, claims the gift for new stars and is rewarded at the end', () => {
  skipTo(HOUR);
  const { tournamentBox } = bar();
  expect({ shown: tournamentBox.visible, rank: captionOf(tournamentBox, 'num') }).toEqual({
    shown: true,
    rank: expect.stringMatching(/^\d+$/),
  });
  game.player.star += 35;
  notify('REQ_SYNC_BASIC_INFO');
  game.advance(6000);
  expect(captionOf(tournamentBox, 'num')).toBe('1');

  tap(getChildEx(tournamentBox, 'button')!);
  const view = opened(TournamentView);
  const claim = view.boxProgress.getChildByName('btnClaim');
  // Taken before the two quick taps, so the 8000 below proves that the gift is paid once.
  const coins = game.player.coin;
  tap(claim);
  tap(claim);
  opened(CommonGetAwardView).closeView();
  game.advance(1500);
  expect({ coins: game.player.coin - coins, canClaim: claim.visible }).toEqual({
    coins: 8000,
    canClaim: false,
  });

  expect([view.btnGetStar.visible, view.btnGetFinalReward.visible]).toEqual([true, false]);
  // 72 minus 2 hours is Wednesday at 22:00, when the race is over. The page stays open across it,
  // so the buttons have to swap without a new opening.
  skipTo(THURSDAY - 2 * HOUR);
  expect([view.btnGetStar.visible, view.btnGetFinalReward.visible]).toEqual([false, true]);
  const awards = recordNotifications('COMMON_GET_AWARD');
  tap(view.btnGetFinalReward);
  // Closes the page before time is given for the reply to the claim; the reward must be announced
  // nevertheless.
  view.closeView();
  game.advance(1500);
  expect(awards.length).toBeGreaterThan(0);
});

test('the open star tournament counts stars that were earned elsewhere, below what has been opened over it', () => {
  skipTo(HOUR);
  notify('GET_STAR_TOURNA_COMPETITOR_LIST');
  const claim = opened(TournamentView).boxProgress.getChildByName('btnClaim');
  notify('SHOW_AD_MARKET_VIEW');
  const shop = opened(AdMarketView);
  // Adds the points on the server without telling the client. The resync makes the open page ask
  // for its list again.
  addPoints(game.server!, game.player, 'star_tournament', 35);
  notify('RESYNC_PLAYER');
  game.advance(1000);
  // The shop must still be the topmost view: the refresh redraws the tournament page without
  // raising it.
  expect([claim.visible, getRunningScene()!.views.at(-1)]).toEqual([true, shop]);
});

test('a gift that was left unclaimed at the end has gone out by mail, and is no longer offered', () => {
  skipTo(HOUR);
  game.player.star += 35;
  notify('REQ_SYNC_BASIC_INFO');
  game.advance(1000);
  notify('GET_STAR_TOURNA_COMPETITOR_LIST');
  const claim = opened(TournamentView).boxProgress.getChildByName('btnClaim');
  // The same button node is read before and after the end, so the page has to withdraw the offer
  // without being reopened.
  const offers = [claim.visible];
  skipTo(THURSDAY - 2 * HOUR);
  offers.push(claim.visible);
  expect(offers).toEqual([true, false]);
});

/** Joins a family on the Thursday on which its tournament begins. */
function joinFamily(): void {
  skipTo(THURSDAY + HOUR);
  sendReqJoinFamily(familiesOf(game.server!)[3]!.id);
  game.advance(3000);
  notify('HIDE_FAMILY_MAIN_UI');
  game.advance(2000);
}

test("a family task is finished from the board: its bar, the leader's thanks, and the next task", () => {
  joinFamily();
  const { taskProgressBox } = bar();
  expect(taskProgressBox.visible).toBe(true);
  tap(getChildEx(taskProgressBox, 'button')!);
  const view = opened(FamilyTournamentView);
  expect({ hint: view.boxBegin.visible, task: view.boxTask.visible }).toEqual({ hint: true, task: false });
  tap(view.btnKnow);
  game.advance(1000);
  const first = game.player.family_task.given;

  // The first one is free, and one press finishes one task.
  tap(view.btnChangeTask);
  tap(view.btnChangeTask);
  game.advance(1500);
  expect({ thanks: view.boxComplete.visible, instant: game.player.family_task.instant }).toEqual({
    thanks: true,
    instant: 1,
  });
  tap(view.imgBlack);
  game.advance(1500);
  for (let page = findView(CommonGetAwardView); page; page = findView(CommonGetAwardView)) {
    page.closeView();
    game.advance(1500);
  }
  expect(game.player.family_task.given).toBe(first + 1);

  tap(view.btnChangeTask);
  // `btnNo` is the button that goes ahead with the paid finish: 15 diamonds at the start less 10
  // leaves the 5 expected below.
  tap(opened(FamilyImmediateFinishTipView).btnNo);
  game.advance(2000);
  expect({ diamonds: game.player.diamond_cnt, instant: game.player.family_task.instant }).toEqual({
    diamonds: 5,
    instant: 2,
  });
});

test('a task whose request is lost with the connection is finished once', () => {
  joinFamily();
  notify('SHOW_FAMILY_TOURNAMENT');
  const view = opened(FamilyTournamentView);
  tap(view.btnKnow);
  game.advance(1000);
  let sent = 0;
  // `&&` keeps other requests out of the count. The first `immediate_do_task` is cut off; the
  // second gets `undefined` and goes through as usual.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'immediate_do_task' && ++sent === 1 ? { kind: 'cutBefore' } : undefined;
  tap(view.btnChangeTask);
  game.advance(500);
  expect({ held: view.btnChangeTask.disabled, sent }).toEqual({ held: true, sent: 1 });
  game.until(() => game.player.family_task.instant === 1);
  game.advance(5000);
  expect({ instant: game.player.family_task.instant, sent }).toEqual({ instant: 1, sent: 2 });
});

test("the board's task follows a lost push, its time limit and the new day, and so does the open page", () => {
  joinFamily();
  // Both are functions so that each check reads the present state of server and client, not an
  // object kept from an earlier step.
  const state = () => game.player.family_task;
  const shown = () => tournamentMgr().task;
  state().progress = 1;
  notify('RESYNC_PLAYER');
  game.advance(1500);
  expect(shown()?.cnt).toBe(1);

  const { given } = state();
  // The limit is an hour from now, and 1500 pass before the skip of a full hour, so the task has
  // run out by the time the client looks.
  state().expires = game.server!.time.now() + HOUR;
  notify('RESYNC_PLAYER');
  game.advance(1500);
  game.skip(HOUR);
  game.advance(4000);
  expect({ given: state().given, id: shown()?.task_id }).toEqual({ given: given + 1, id: state().id });

  // With no task at hand and 99 finished, the day's allowance is used up, so the page must show
  // its empty state until the next day.
  Object.assign(state(), { id: 0, finished: 99 });
  notify('SHOW_FAMILY_TOURNAMENT');
  const view = opened(FamilyTournamentView);
  tap(view.btnKnow);
  game.advance(1000);
  const page = () => ({ task: view.boxCurrentTask.visible, none: view.emptyTask.visible });
  expect([page(), shown()]).toEqual([{ task: false, none: true }, undefined]);
  game.skip(DAY);
  game.advance(8000);
  expect([page(), shown()?.task_id]).toEqual([{ task: true, none: false }, state().id]);
});

/** Throws a single knife. */
function commitWheel(): void {
  const knife_list = [{ hit_type: KnifeHitType.NORMAL, hit_pos: [7] }];
  const version = String(game.player.wheels);
  game.ask('rotary/commit_box', { user_id: game.userId, knife_list, cost_times: 1, version });
}

test('a finished task can be claimed long after its time', () => {
  joinFamily();
  const task = game.player.family_task;
  const { iThreshold, iTaskScore } = game.server!.table('tournament/family_tournament_task')[1]!;
  const expires = game.server!.time.now() + HOUR;
  // One short of the threshold, so the single wheel below completes it: with a threshold of 20 it
  // would start at 19.
  Object.assign(task, { id: 1, progress: iThreshold - 1, expires });
  notify('SHOW_FAMILY_TOURNAMENT');
  const view = opened(FamilyTournamentView);
  tap(view.btnKnow);
  game.advance(1000);
  commitWheel();
  game.skip(DAY);
  game.advance(8000);
  tap(view.btnDoTaskDone);
  game.advance(1000);
  expect(game.player.season_points.family_tournament?.points).toBe(iTaskScore);
});

test('the energy of a wheel counts for a task, although some has come back in the meantime', () => {
  joinFamily();
  // Some energy returns during the hour, so a count based on the difference between two balances
  // could miss what the wheel spends. The progress has to be 1.
  Object.assign(game.player, { strength: 10 });
  Object.assign(game.player.family_task, { id: 1, progress: 0 });
  game.skip(HOUR);
  commitWheel();
  expect(game.player.family_task.progress).toBe(1);
});

test('the stars of a dog count for a task', () => {
  joinFamily();
  Object.assign(game.player, { dogfood_cnt: 100 });
  Object.assign(game.player.family_task, { id: 5, progress: 0 });
  // Four upgrades are done already, and the one requested next brings exactly one star, hence the
  // progress of 1.
  const [{ type, index }] = giveDogs(game, { type: '1002', upgrade_times: 4 }) as [PetBreedInfo];
  game.ask('breed_pet/upgrade_pet', { type, index });
  expect(game.player.family_task.progress).toBe(1);
});

test('a family tournament that ends while its page is open hands over its letter', () => {
  joinFamily();
  // One task is finished directly on the server, so the player has a part in the result when the
  // tournament ends.
  game.ask('family_tournament/immediate_do_task', { task_id: game.player.family_task.id, give_up_cnt: 0 });
  notify('SHOW_FAMILY_TOURNAMENT');
  tap(opened(FamilyTournamentView).btnKnow);
  skipTo(6 * DAY + 22 * HOUR);
  expect(findView(FamilyTournaResultView)).not.toBeNull();
});

test('the open page no longer shows the family of a player who has been expelled', () => {
  joinFamily();
  notify('SHOW_FAMILY_TOURNAMENT');
  const view = opened(FamilyTournamentView);
  const parts = () => [view.boxRanks.visible, view.boxNotjoined.visible];
  expect(parts()).toEqual([true, false]);
  const { user_id } = leaderOf(familiesOf(game.server!).find(({ id }) => id === game.player.family_id)!);
  // The leader acts from another account, so the player's client has to hear of it without having
  // asked for anything.
  game.as(user_id).request('family/post_member', { player_id: game.userId, post: FamilyPost.REMOVE });
  game.advance(1000);
  expect(parts()).toEqual([false, true]);
});

test('a prize shows even if the page has closed, and pushed progress moves the bar of its own task alone', () => {
  joinFamily();
  const tournaments = tournamentMgr();
  const task = tournaments.task!;
  const { dyn_achieve_id, threshold } = task;
  // An entry for a neighbouring id, though complete, must leave the current task untouched. The
  // next call mixes a foreign entry with the right one, and just `cnt` may change.
  tournaments.progress([{ dyn_achieve_id: dyn_achieve_id - 1, cnt: threshold, threshold }]);
  expect(tournaments.task).toEqual(task);
  tournaments.progress([
    { dyn_achieve_id: 0, cnt: 1, threshold },
    { dyn_achieve_id, cnt: 2, threshold },
  ]);
  expect(tournaments.task).toEqual({ ...task, cnt: 2 });

  // Makes each draw through `int` return 1, which wins the prize, so the award doesn't depend on
  // luck.
  game.server!.random.int = () => 1;
  const awards = recordNotifications('COMMON_GET_AWARD');
  notify('SHOW_FAMILY_TOURNAMENT');
  const view = opened(FamilyTournamentView);
  tap(view.btnKnow);
  game.advance(1000);
  tap(view.btnChangeTask);
  // Beside the window.
  tap(view.blackBg, { x: view.blackBg.width / 2 - 355, y: view.blackBg.height / 2 });
  game.advance(2000);
  expect({ closed: view.destroyed, awards: awards.length }).toEqual({ closed: true, awards: 1 });
});

test('the coins of a prize fly out of the pool once the player has seen the rest of it', () => {
  joinFamily();
  game.server!.random.int = () => 1;
  notify('SHOW_FAMILY_TOURNAMENT');
  const view = opened(FamilyTournamentView);
  tap(view.btnKnow);
  game.advance(1000);
  // Both names go into one record, in order of arrival. `toMatchObject` also compares the length
  // of arrays, so a third notification or a swapped order fails.
  const shown = recordNotifications('COMMON_GET_AWARD', 'FLY_GET_COIN');
  tap(view.btnChangeTask);
  game.advance(2000);
  tap(view.imgBlack);
  opened(CommonGetAwardView).closeView();
  game.advance(1500);
  expect(shown).toMatchObject([
    ['COMMON_GET_AWARD', { data: [{ type: T.DOG_FOOD }] }],
    ['FLY_GET_COIN', { valueStr: expect.stringMatching(/^\+\d+$/) }],
  ]);
});

test('the letter about a family tournament pays its share when it is closed', () => {
  joinFamily();
  game.ask('family_tournament/immediate_do_task', { task_id: game.player.family_task.id, give_up_cnt: 0 });
  skipTo(6 * DAY + 23 * HOUR);
  notify('SHOW_FAMILY_TOURNAMENT');
  const letter = opened(FamilyTournaResultView);
  tap(letter.blackBg);
  game.advance(1000);
  // Read after the first tap on the letter has been dealt with, so the rise below is due to the
  // button that closes it.
  const { coin } = game.player;
  tap(letter.btnOk);
  game.advance(2000);
  expect(game.player.coin).toBeGreaterThan(coin);
  expect(findView(FamilyTournaResultView)).toBeNull();
  expect(findView(FamilyTournamentView)!.boxEnd.visible).toBe(true);
});

test('a guide leads to the tournament until the player has opened it, and never holds up the home', () => {
  skipTo(HOUR);
  const { guideData } = PlayerProxy.getCurPlayerProxy().guides;
  // The mark is kept by client and server; both are cleared, or the guide would count as done.
  guideData.guide_star_tournament = game.player.guide.guide_star_tournament = 0;
  const sent = intercept('TRIGGER_GUIDE', 'TRIGGER_DIALOG');
  const end = vi.fn();
  guideToTournament(end);
  expect({ sent, ended: end.mock.calls.length }).toEqual({ sent: [['TRIGGER_GUIDE', 10027]], ended: 0 });
  notify('END_GUIDE', 10027);
  expect(end).toHaveBeenCalledOnce();

  notify('GET_STAR_TOURNA_COMPETITOR_LIST');
  opened(TournamentView);
  expect(sent.at(-1)).toMatchObject(['TRIGGER_DIALOG', { mainId: '5002' }]);
  expect([guideData.guide_star_tournament, game.player.guide.guide_star_tournament]).toEqual([1, 1]);
  // Now that the mark is 1, there is no guide to wait for and the callback runs at once, which
  // makes two calls in total.
  guideToTournament(end);
  expect(end).toHaveBeenCalledTimes(2);
});
