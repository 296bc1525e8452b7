/*
 * Plays the arena through its real pages against a simulated server whose state the tests can read
 * and change directly. A test usually opens pages by notification and taps, lets game time pass,
 * and then compares what the page shows with the player's stored state. Many cases concern timing:
 * late replies, midnight, double presses, and pages closed or scenes left halfway. Steps depend on
 * their order, since a page must have been opened before its buttons can be tapped.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import { takeErrors } from '#engine/host/headless.setup';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { fightForPlace } from '#server/compete/arena/fights';
import { defenseOf } from '#server/compete/arena/ladder';
import { mostValuable } from '#server/compete/team/teams';
import { inTurn } from '#server/faults';
import { neighboursOf } from '#server/neighbours/index';
import { DAY, dayOf, HOUR } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { PetBattlePlayView } from '../battle/PetBattlePlayView';
import { ArenaPreChallengeView } from '../team/challenge/ArenaPreChallengeView';
import { ArenaSetTeamView } from '../team/defense/ArenaSetTeamView';
import { ArenaMainRankView } from './ArenaMainRankView';
import { ArenaMenuView } from './ArenaMenuView';
import { ArenaPKShopView } from './ArenaPKShopView';
import { ArenaRankResultView } from './ArenaRankResultView';
import { ArenaRecordListView } from './ArenaRecordListView';
import { ArenaSeedPlayerView } from './ArenaSeedPlayerView';
import { ArenaSelectRankView } from './ArenaSelectRankView';
import type { LadderRow, Opponent } from './wire';

let game: TestGame;

beforeEach(async () => {
  // Prices below are worked out from these 35 diamonds: one purchase at 30 leaves 5.
  game = await testGame({ star: 200, diamond_cnt: 35 }, { neighbours: true, seed: 1 });
  giveDogs(game, ...[1, 2, 3, 4, 5].map((kind) => ({ type: `100${kind}`, evaluate: 8 })));
  game.advance(2000);
});
// The stage is shared, so pages left on it would still be there when the next test looks for its
// own.
afterEach(() => stage.destroyChildren());

/**
 * Goes the way a player does, so the ladder stays open beneath the opponents. Several tests rely
 * on finding it there later.
 */
function openOpponents(): ArenaSelectRankView {
  notify('SHOW_ARENA_ENTRY');
  tap(game.opened(ArenaMenuView).boxJinjichang);
  tap(game.opened(ArenaMainRankView).btnDone);
  return game.opened(ArenaSelectRankView);
}

/** Fights the first opponent with the proposed team. */
function fight({ rankList }: ArenaSelectRankView): void {
  // `btnDone` is looked up inside the first cell because the rows repeat the same names.
  tap(rankList.getCell(0)!.getChildByName('btnDone')!);
  tap(game.opened(ArenaPreChallengeView).btnDone);
}

test('a challenge shows the fight, then its result, then the reward, and returns to the ladder', () => {
  const view = openOpponents();
  const food = game.player.dogfood_cnt;
  fight(view);
  tap(game.opened(PetBattlePlayView).btnAttac);
  const result = game.opened(ArenaRankResultView);
  tap(result.blackBg);
  game.opened(CommonGetAwardView);
  // Tapping the result runs the callback from `challengePlayer`, which asks for the ladder again,
  // hides the opponents and then shows the reward. Only the ladder and the reward may be left.
  expect([findView(PetBattlePlayView), findView(ArenaSelectRankView), findView(ArenaRankResultView)]).toEqual(
    [null, null, null],
  );
  expect(findView(ArenaMainRankView)).not.toBeNull();
  expect(game.player.dogfood_cnt).toBeGreaterThan(food);
});

test('whoever the player beats stays behind them for the rest of the day', () => {
  // A poor place, and a team that wins.
  game.player.arena.defense = mostValuable(game.player).slice(-1);
  // Given after the defence was set to a single dog, so this strong dog isn't part of that defence
  // and the player starts from a poor place.
  giveDogs(game, { type: '1006', evaluate: 9, price: 50_000_000 });
  const beaten: string[] = [];
  let view = openOpponents();
  // 0.01 hours is 36 seconds, so three fights follow closely and the fourth leaves three hours
  // before the ladder is read. The rule has to hold in both cases.
  for (const hours of [0.01, 0.01, 0.01, 3]) {
    // Noted before the fight, because the page is opened again with another list afterwards.
    beaten.push((view.rankList.array as Opponent[])[0]!.player_id);
    fight(view);
    game.skip(hours * HOUR);
    tap(game.opened(PetBattlePlayView).btnAttac);
    tap(game.opened(ArenaRankResultView).blackBg);
    game.opened(CommonGetAwardView).closeView();
    game.advance(2000);
    const ladder = findView(ArenaMainRankView)!;
    const ids = (ladder.rankList.array as LadderRow[]).map(({ player_id }) => player_id);
    // With the player at index 3, a beaten rival at 5 is dropped by the filter. One at 2, or one
    // missing from the ladder and so at -1, stays in and fails the test.
    expect(beaten.filter((id) => ids.indexOf(id) < ids.indexOf(game.userId))).toEqual([]);
    tap(ladder.btnDone);
    view = game.opened(ArenaSelectRankView);
  }
});

test('the ladder is up to date when the player returns from the records of attacks', () => {
  game.player.arena.held = 1e9;
  notify('SHOW_ARENA_ENTRY');
  tap(game.opened(ArenaMenuView).boxJinjichang);
  const view = game.opened(ArenaMainRankView);
  const leader = () => (view.rankList.array as LadderRow[])[0]!.player_id;
  expect(leader()).toBe(game.userId);
  // Changed behind the open page's back, so the old leader would stay on show if coming back from
  // the records didn't ask for the ladder again.
  game.player.arena.held = 0;
  tap(view.btnDeploy);
  tap(game.opened(ArenaRecordListView).btnClose);
  expect(leader()).not.toBe(game.userId);
});

test('the ladder follows a new defence team', () => {
  // A team of one dog, so that the team put together in the editor differs and moves the player.
  game.player.arena.defense = mostValuable(game.player).slice(-1);
  notify('SHOW_ARENA_ENTRY');
  tap(game.opened(ArenaMenuView).boxJinjichang);
  const view = game.opened(ArenaMainRankView);
  const place = () =>
    (view.rankList.array as LadderRow[]).findIndex(({ player_id }) => player_id === game.userId);
  const before = place();
  tap(view.btnDefense);
  const editor = game.opened(ArenaSetTeamView);
  tap(editor.btnDeploy);
  game.advance(500);
  tap(editor.btnDone);
  game.advance(1000);
  // `findIndex` gives -1 for a player who isn't listed, and that would also differ from `before`.
  // This check rules it out.
  expect(place()).toBeGreaterThanOrEqual(0);
  expect(place()).not.toBe(before);
});

test('the open list of opponents shows the new day’s free challenges', () => {
  // `day` is set along with the count, so the five used challenges belong to today and lapse when
  // the day changes. It has to happen before the list is asked for.
  Object.assign(game.player.arena, { day: dayOf(game.server!.time.now()), free_used: 5 });
  const view = openOpponents();
  // A function, so that the cell is looked up again after midnight.
  const costsTicket = () =>
    view.rankList.getCell(0)!.getChildByName('btnDone')!.getChildByName('boxPay')!.visible;
  expect(costsTicket()).toBe(true);
  game.skip(DAY);
  game.advance(10_000);
  expect(costsTicket()).toBe(false);
});

test('the open seeds and records show what midnight brings', () => {
  notify('SHOW_ARENA_ENTRY');
  game.opened(ArenaMenuView);
  notify('SHOW_ARENA_SEED_PLAYER');
  notify('SHOW_ARENA_RECORD_LIST');
  const [{ seedList }, { recordList }] = [game.opened(ArenaSeedPlayerView), game.opened(ArenaRecordListView)];
  const shown = () => [(seedList.array as LadderRow[])[0]!.score, recordList.array.length];
  const [score, fights] = shown();
  const server = game.server!;
  const [rival] = neighboursOf(server);
  // The attack runs directly on the server, so the new record doesn't come from anything the open
  // pages asked for.
  server.state.transact(() => fightForPlace(server, rival!, defenseOf(server, rival!), game.player));
  game.skip(3 * DAY);
  game.advance(10_000);
  // Three midnights add 300 to the top score, 100 for each.
  expect(shown()).toEqual([score! + 300, game.player.arena_fights.length]);
  // The comparison above would also hold if no fight had been stored, so the growth is checked
  // separately.
  expect(game.player.arena_fights.length).toBeGreaterThan(fights!);
});

test('opponents that arrive late stay below the shop', () => {
  const view = openOpponents();
  // Set once the list is open, so it meets the reply to the refresh. That reply takes 1500 ms and
  // arrives within the 2000 ms below, while the shop is on top.
  game.server!.misbehave = inTurn({ kind: 'delayReply', ms: 1500 });
  tap(view.btnRefresh);
  tap(view.btn_Add);
  const shop = game.opened(ArenaPKShopView);
  game.advance(2000);
  // There is no `expect` here: being able to tap the shop's button is the check.
  tap(shop.btnClose);
});

test('no page opens late from one that the player has closed', () => {
  const view = openOpponents();
  // Holds back the replies to `query_pre_challenge` and `query_team`, among others, long enough
  // for the player to close the page that asked. Other commands are answered normally.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd.startsWith('query_') ? { kind: 'delayReply', ms: 1500 } : undefined;
  tap(view.rankList.getCell(0)!.getChildByName('btnDone')!);
  tap(view.btnClose);
  game.advance(500);
  const ladder = findView(ArenaMainRankView)!;
  tap(ladder.btnDefense);
  tap(ladder.btnClose);
  // Well past the 1500 ms, so both late replies have arrived by the time the views are looked for.
  game.advance(5000);
  expect([findView(ArenaPreChallengeView), findView(ArenaSetTeamView)]).toEqual([null, null]);
});

test('the reward shows even if the player leaves the scene during the fight', () => {
  const awards = recordNotifications('COMMON_GET_AWARD');
  fight(openOpponents());
  game.opened(PetBattlePlayView);
  // Leaving during the replay takes the `interrupted` path of `challengePlayer` instead of its
  // `callback`. The list below must hold exactly one award, so the two paths may not both pay out.
  notify('SWITCH_SCENE', { from: getRunningScene()!.sceneType, to: SceneEnum.PET_BREED_SCENE });
  game.advance(5000);
  expect(awards).toEqual([
    ['COMMON_GET_AWARD', { data: [{ type: T.DOG_FOOD, amount: expect.any(Number) }] }],
  ]);
});

test('the reward shows even if the page of the result can’t open, and the replay doesn’t stay', () => {
  // Only the first `init` throws; later calls reach the real method again.
  vi.spyOn(ArenaRankResultView.prototype, 'init').mockImplementationOnce(() => {
    throw new Error('out of memory');
  });
  fight(openOpponents());
  tap(game.opened(PetBattlePlayView).btnAttac);
  game.opened(CommonGetAwardView);
  expect([takeErrors().length, findView(PetBattlePlayView)]).toEqual([1, null]);
});

test('the shop sells three tickets, once for each press, and shows what a lack of diamonds means', () => {
  const view = openOpponents();
  tap(view.btn_Add);
  let shop = game.opened(ArenaPKShopView);
  expect(shop.btnBuyGEMS.getChildByName('labPrice').text).toBe('30');
  const awards = recordNotifications('COMMON_GET_AWARD');
  tap(shop.btnBuyGEMS);
  // A second press before the reply. Three tickets and 5 diamonds at the end show that it bought
  // nothing.
  tap(shop.btnBuyGEMS);
  game.until(() => awards.length > 0);
  expect(shop.btnBuyGEMS.disabled).toBe(true);
  // Closing the reward runs the callback set in `buyTickets`, which closes the shop.
  game.opened(CommonGetAwardView).closeView();
  game.advance(2000);
  expect([game.player.diamond_cnt, game.player.bag[T.ARENA_PK_TICKET], view.labelNum.text]).toEqual([
    5,
    3,
    '3',
  ]);
  expect(findView(ArenaPKShopView)).toBeNull();

  const sent = recordNotifications('SHOW_TIPS', 'COMMON_GET_AWARD');
  tap(view.btn_Add);
  shop = game.opened(ArenaPKShopView);
  tap(shop.btnBuyGEMS);
  game.advance(1000);
  expect(sent.map(([name]) => name)).toContain('SHOW_TIPS');
  expect([sent.some(([name]) => name === 'COMMON_GET_AWARD'), game.player.diamond_cnt]).toEqual([false, 5]);
});

test('the open shop sells at the new day’s price', () => {
  // Six tickets bought today raise the price from 30 to 60, more than the 35 diamonds the player
  // has.
  Object.assign(game.player.arena, { day: dayOf(game.server!.time.now()), bought: 6 });
  tap(openOpponents().btn_Add);
  const { btnBuyGEMS } = game.opened(ArenaPKShopView);
  expect(btnBuyGEMS.getChildByName('labPrice').text).toBe('60');
  game.skip(DAY);
  game.advance(10_000);
  tap(btnBuyGEMS);
  game.advance(1000);
  // The new day's price of 30 was charged, leaving 5, and the count began again: 3, not 9.
  expect([game.player.diamond_cnt, game.player.arena.bought]).toEqual([5, 3]);
});

test('the chest pays what the place has earned, once', () => {
  game.ask('pet_arena/get_digest', {});
  game.skip(3 * HOUR + 1000);
  notify('SHOW_ARENA_ENTRY');
  tap(game.opened(ArenaMenuView).boxJinjichang);
  const view = game.opened(ArenaMainRankView);
  const [earned, before] = [Number(view.textRank.text), game.player.dogfood_cnt];
  expect(earned).toBeGreaterThan(0);
  tap(view.boxReward);
  // Makes the page update while the reward is still open. The chest must nevertheless pay once and
  // end at 0.
  notify('UPDATE_ARENA_BASIC_INFO');
  game.opened(CommonGetAwardView).closeView();
  game.advance(2000);
  expect([game.player.dogfood_cnt - before, view.textRank.text]).toEqual([earned, '0']);
});

test('new opponents can be drawn every five seconds, also after the page was closed', () => {
  let view = openOpponents();
  const tips = recordNotifications('SHOW_TIPS');
  tap(view.btnRefresh);
  game.advance(1000);
  view.closeView();
  game.advance(500);
  tap(findView(ArenaMainRankView)!.btnDone);
  view = game.opened(ArenaSelectRankView);
  tap(view.btnRefresh);
  // The second press comes less than five seconds after the first, and the new page still refuses
  // it with a tip.
  expect(tips).toHaveLength(1);
  game.advance(3000);
  tap(view.btnRefresh);
  // Still one tip, so the third press wasn't refused.
  expect(tips).toHaveLength(1);
});
