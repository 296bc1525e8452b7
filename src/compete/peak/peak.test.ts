/*
 * Plays the championship against a test server with a clock that the tests move. Most tests jump
 * to an hour of the next season, open the page through the menu as a player would, and then check
 * which panel or title is shown. Replies take time, so a tap is followed by an advance of the
 * clock before its result is read. Hours such as 9.99 mean 36 seconds before a stage ends.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { type Label, type Node, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { inTurn } from '#server/faults';
import { DAY, HOUR, startOfWeek, weekOf } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { ArenaMenuView } from '../arena/ArenaMenuView';
import { PeakArenaQuizView } from '../bets/PeakArenaQuizView';
import { placeBet } from '../bets/requests';
import type { QuizInfo } from '../bets/wire';
import { ArenaSetTeamView } from '../team/defense/ArenaSetTeamView';
import type { BracketView } from './BracketView';
import { PeakArenaMainRankView } from './PeakArenaMainRankView';
import { peakArenaMgr } from './PeakArenaMgr';
import { PeakArenaPlayerInfoView } from './records/PeakArenaPlayerInfoView';
import { placesUnder } from './rules';

let game: TestGame;

beforeEach(async () => {
  // 290 stars are enough to enter; the test of the tips lowers them to 199.
  game = await testGame({ star: 290 }, { neighbours: true, seed: 1 });
  // More than the three dogs that the group stage asks for, so the player takes part.
  giveDogs(
    game,
    ...[1, 2, 3, 4, 5, 6].map((kind) => ({ type: `100${kind}`, evaluate: 8, price: 2_500_000 })),
  );
  game.advance(1000);
});
afterEach(() => stage.destroyChildren());

/** Goes to an hour of the next season, and opens the menu of competitions. */
function openMenu(day: number, hour = 12): ArenaMenuView {
  const monday = startOfWeek(weekOf(game.server!.time.now()) + 1);
  // The target lies in the following week, so the clock only moves forward, also when a test calls
  // this twice.
  game.skip(monday + day * DAY + hour * HOUR - game.server!.time.now());
  notify('SHOW_ARENA_ENTRY');
  return game.opened(ArenaMenuView);
}

function openPeak(day: number, hour?: number): PeakArenaMainRankView | null {
  tap(openMenu(day, hour).boxDianfeng);
  game.advance(2000);
  return findView(PeakArenaMainRankView);
}

/**
 * Returns every visible panel, so comparing with a list of one also proves that the others are
 * hidden.
 */
const shownPanels = (view: PeakArenaMainRankView): string[] =>
  (['boxPeak', 'boxGroup', 'boxGrouping', 'boxJinji', 'boxSchedule'] as const).filter(
    (name) => view[name].visible,
  );

// The groups begin at 10 on day 0, so at 5 the page still opens on the summit. 22.5 on day 6 is
// after the final.
test.each([
  [0, 5, 'boxPeak', 'boxSchedule'],
  [0, 12, 'boxGroup', 'boxGroup'],
  [2, 12, 'boxJinji', 'boxSchedule'],
  [6, 22.5, 'boxPeak', 'boxSchedule'],
])('on day %i at %f it opens on %s, and its second tab shows %s', (day, hour, first, second) => {
  const view = openPeak(day, hour)!;
  expect(shownPanels(view)).toEqual([first]);
  // Both rows of tabs have a tabSchedule, and only the visible row counts.
  tap((view.boxTab.visible ? view.boxTab : view.boxPlayer).getChildByName('tabSchedule'));
  expect(shownPanels(view)).toEqual([second]);
});

test('between two seasons, and with too few stars, a tip says when it opens', () => {
  const tips = recordNotifications('SHOW_TIPS');
  // The season is over at 23 on day 6, so half an hour later there is nothing to enter.
  expect(openPeak(6, 23.5)).toBeNull();
  Object.assign(game.player, { star: 199, highest_star: 199 });
  expect(openPeak(1)).toBeNull();
  expect(tips).toHaveLength(2);
});

test('the bracket shows who has won, greys who is out, and opens the match between them', () => {
  const records = recordNotifications('SHOW_FIGHT_RECORD_VIEW');
  const view = openPeak(6, 22.5)!;
  tap(view.boxPlayer.getChildByName('tabSchedule'));
  const { boxPlayers, boxLine, boxWatch } = view.boxSchedule.getChildAt<BracketView>(0)!;
  const nameOf = (position: number) =>
    boxPlayers.getChildAt(position)!.getChildByName<Label>('labelName')!.text;
  const champion = nameOf(0);
  // The finalists stand at positions 1 and 2, so 3 - loser is the winner's position.
  const loser = nameOf(1) === champion ? 2 : 1;
  const facts = [0, 3 - loser, loser].map((position) => ({
    name: nameOf(position) === champion,
    gray: boxPlayers.getChildAt(position)!.gray,
    hasWon: boxLine.getChildByName(`line0${position + 1}`)?.zOrder,
  }));
  // Position 0 leads nowhere and has no line, hence undefined. The winner's line has the higher
  // zOrder, so the loser's can't cover it where they meet.
  expect(facts).toEqual([
    { name: true, gray: false, hasWon: undefined },
    { name: true, gray: false, hasWon: 1 },
    { name: false, gray: true, hasWon: 0 },
  ]);
  tap(boxWatch.getChildAt(0)!);
  game.advance(500);
  expect(records).toHaveLength(1);
});

test('finalists have their teams also in a save from before these were stored apart', () => {
  const view = openPeak(6, 22.5)!;
  tap(view.boxPlayer.getChildByName('tabSchedule'));
  const { state } = game.server!;
  // Emptying the stored teams imitates the older save, and the restart below makes the server
  // begin with it.
  state.transact(() => {
    state.world.peak_teams = {};
  });
  game.stopServer();
  game.startServer();
  game.advance(5000);
  const { boxPlayers } = view.boxSchedule.getChildAt<BracketView>(0)!;
  tap(boxPlayers.getChildAt(1)!.getChildByName('boxHead')!);
  expect(game.opened(PeakArenaPlayerInfoView).listTeam.array).toHaveLength(3);
});

test('when a stage ends, the open page shows the next one', () => {
  const view = openPeak(2, 23.99)!;
  const title = view.boxJinji.getChildByName('labelName');
  const before = title.text;
  game.advance(60_000);
  // The two titles are worded differently: the match names the round that is fought for, and the
  // strip above names the stage itself.
  expect([before, view.boxQu.getChildByName('title').text]).toEqual(['16强争夺战', '16强赛']);
});

test('the next stage also shows if the connection is bad when the last one ends', () => {
  const view = openPeak(0, 23.99)!;
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'query_digest' ? { kind: 'loseReply' } : undefined);
  // The stage ends after 36 seconds, so replies to query_digest are still lost for 4 seconds after
  // that. The page has to catch up within the next 20.
  game.advance(40_000);
  game.server!.misbehave = inTurn();
  game.advance(20_000);
  expect(view.boxQu.getChildByName('title').text).toBe('64强赛');
});

test('an open page reloads once at the end of each stage, and leaves the player on the tab that they choose then', () => {
  const view = openPeak(0, 9.99)!;
  const reloads = recordNotifications('SHOW_PEAK_ARENA_MAIN_RANK');
  game.advance(40_000);
  // One reload counts as two notifications, as it does after a choice of division further down.
  expect([reloads.length, shownPanels(view)]).toEqual([2, ['boxGroup']]);
  tap(view.boxPlayer.getChildByName('tabPeak'));
  game.advance(60_000);
  // Redraws by hand, since a redraw must not move the player off the chosen tab. The count stays
  // at 2 because no other stage ends in this minute.
  view.updateView();
  expect([reloads.length, shownPanels(view)]).toEqual([2, ['boxPeak']]);
});

test('a page that is open at the end of the season counts down to the next one', () => {
  const view = openPeak(6, 22.99)!;
  const tips = recordNotifications('SHOW_TIPS');
  tap(view.boxPlayer.getChildByName('tabSchedule'));
  game.advance(60_000);
  // The page stays open without a tip and returns to the summit, although the bracket was on show.
  expect([tips.length, view.destroyed, shownPanels(view)]).toEqual([0, false, ['boxPeak']]);
});

test('the open menu shows when the groups begin', () => {
  const stageBox = openMenu(0, 9.99).boxDianfeng.getChildByName('boxMsg');
  expect(stageBox.visible).toBe(false);
  game.advance(60_000);
  expect(stageBox.visible).toBe(true);
});

test('it shows the new stage if the menu was open when the last one ended', () => {
  openPeak(1, 23.9)!.closeView();
  game.advance(500);
  // Passes midnight with only the menu open, from 23:54 to 0:54, so the tap below has to fetch the
  // new stage.
  game.skip(HOUR);
  tap(findView(ArenaMenuView)!.boxDianfeng);
  expect(game.opened(PeakArenaMainRankView).boxQu.getChildByName('title').text).toBe('32强赛');
});

test('a page that the player has left doesn’t come back when its next records arrive', () => {
  const view = openPeak(2)!;
  view.showDivision(1);
  // Leaves before the records of the division can arrive; the two seconds after it give them time
  // to.
  tap(view.btnBack);
  game.advance(2000);
  expect(findView(PeakArenaMainRankView)).toBeNull();
});

test('a group of the bracket has the places that lead to one of the last eight', () => {
  // With 127 places the 64 players start at positions 63 to 126. Below 7 come 15 and 16, then 31
  // to 34, then 63 to 70: 1 + 2 + 4 + 8 = 15 places.
  expect(placesUnder(7, 127)).toEqual([7, 15, 16, 31, 32, 33, 34, 63, 64, 65, 66, 67, 68, 69, 70]);
  expect(placesUnder(0, 15)).toEqual(Array.from({ length: 15 }, (_, i) => i));
});

test('with several divisions, the name of the one on show drops down a list of up to eight', () => {
  const view = openPeak(0, 5)!;
  const list = view.boxQu.getChildByName('boxDivisions');
  tap(view.boxQu.getChildByName('btn_bg'));
  // With a single division there is nothing to choose, so the tap leaves the list closed.
  expect(list.visible).toBe(false);
  peakArenaMgr().basic_info[1]!.max_division_id = 12;
  view.updateView();
  tap(view.boxQu.getChildByName('btn_bg'));
  // Eight rows of 57 and a margin of 15 above and below make 486; all twelve would need 714.
  expect([list.visible, list.height]).toEqual([true, 486]);
  const asked = recordNotifications('SHOW_PEAK_ARENA_MAIN_RANK');
  tap(list.getChildByName('list_tab').getCell(0)!);
  game.advance(500);
  expect([list.visible, asked.length]).toEqual([false, 2]);
});

test('the bets open from the championship, which then shows the group of the bet', async () => {
  const view = openPeak(2)!;
  tap(view.btnQuiz);
  game.until(() => findView(PeakArenaQuizView) !== null);
  game.advance(1000);
  // Asks the server directly, so the expected name doesn't depend on what the page shows.
  const { quiz_now } = game.ask('arena_quiz/get_quiz_info', {}) as QuizInfo;
  const { player_id, name } = quiz_now.right_player_info!;
  game.player.coin = 10_000;
  placeBet(player_id, 1, [], () => {});
  game.advance(1000);
  tap(findView(PeakArenaQuizView)!.btnClose);
  game.advance(500);
  tap((view.boxTab.visible ? view.boxTab : view.boxPlayer).getChildByName('tabSchedule'));
  game.advance(500);
  // Skips hidden children with all that is below them, so a name left in a hidden place can't pass
  // the test.
  const textsIn = (node: Node): unknown[] => [
    (node as Label).text,
    ...node.children.filter(({ visible }) => visible).flatMap(textsIn),
  ];
  expect(textsIn(view.boxSchedule)).toContain(name);
});

test('the group leads to the player’s teams, and avatars to those of others', () => {
  const view = openPeak(0)!;
  const action = view.boxGroup.getChildByName('box01');
  const badge = action.getChildByName('img_red');
  expect(badge.visible).toBe(true);
  tap(view.listGroup.getCell(1)!.getChildByName('box_head')!);
  game.opened(PeakArenaPlayerInfoView).closeView();
  game.advance(500);
  tap(action.getChildByName('btnDone'));
  game.until(() => findView(ArenaSetTeamView) !== null);
  // Opening the teams is enough to clear the badge; nothing has to be changed there.
  expect(badge.visible).toBe(false);
});
