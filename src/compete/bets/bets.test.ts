/*
 * Plays whole bets through the real page against a test server, from the choice of a stake to the
 * outcome. The tests start from `gameAt`, which moves the clock to a given hour of a stage, and
 * then mix taps on the page with direct requests through `game.ask`. Direct requests reach the
 * server's own rules without the page's buttons in between. Reading the quiz info isn't neutral:
 * it also hands over an outcome that is still untold, so the order of these reads matters.
 */
import { afterEach, expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { RedPointType } from '#hud/badges/enums';
import { getChildEx } from '#scene/lookup';
import { findView } from '#scene/view/openView';
import { HOUR } from '#server/time/days';
import { seasonAt } from '#server/time/seasons';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { MessageBoxUI } from '#ui/message/MessageBoxUI';
import { PeakArenaPlayerInfoView } from '../peak/records/PeakArenaPlayerInfoView';
import type { PeakBasicInfo } from '../peak/wire';
import { PeakArenaQuizResultView } from './PeakArenaQuizResultView';
import { PeakArenaQuizView } from './PeakArenaQuizView';
import { openBets } from './requests';
import type { QuizDigest, QuizInfo } from './wire';

// Views left on the stage would otherwise be found by `findView` in the next test.
afterEach(() => stage.destroyChildren());

const COINS = 50_000;

/** The game some hours after the next time that a stage of the championship begins. */
async function gameAt(phase: string, hours = 1): Promise<TestGame> {
  const game = await testGame({ star: 220, coin: COINS }, { neighbours: true, seed: 1 });
  const now = game.server!.time.now();
  let season = seasonAt('peak_championship', now);
  // Moves on before it checks, so a stage that is already running is passed over and the test gets
  // one from its beginning.
  do season = seasonAt('peak_championship', season.phaseEnd);
  while (season.phase !== phase);
  // `phaseStart` lies ahead of `now`, so the difference is the time to skip, plus the hours into
  // the stage.
  game.skip(season.phaseStart + hours * HOUR - now);
  game.advance(100);
  return game;
}

function open(game: TestGame): PeakArenaQuizView {
  openBets([]);
  return game.opened(PeakArenaQuizView);
}

function answerQuestion(game: TestGame): void {
  // Looked up anew on each call, since the box appears only some time after the tap.
  const question = () => getRunningScene()!.children.find((node) => node instanceof MessageBoxUI);
  game.until(() => question()?.visible === true);
  game.advance(500);
  tap(getChildEx(question()!.twoBtnBox2, 'btnConfirm')!);
  game.advance(500);
}

/**
 * Asks the server directly. As with the page's own request, an outcome in the reply counts as told
 * afterwards.
 */
const info = (game: TestGame) => game.ask('arena_quiz/get_quiz_info', {}) as QuizInfo;

test('a bet shows the shares of both players, and once the match is over its outcome', async () => {
  const game = await gameAt('TOP32');
  const view = open(game);
  const { left_player_info, right_player_info } = info(game).quiz_now;
  const shares = () =>
    [view.player01, view.player02].map((card) => card.getChildByName('supportRate').visible);
  const percents = () =>
    [view.player01, view.player02].map((card) =>
      Number.parseInt(card.getChildByName('supportRate').text, 10),
    );
  // One tap goes from level 1 to level 2, and the stake of 4,000 is twice the base amount.
  tap(view.quizAddBtn);
  expect({ stake: view.quizGoldLabel.text, shares: shares() }).toEqual({
    stake: '4,000',
    shares: [false, false],
  });
  tap(view.player01.getChildByName('btnDone'));
  answerQuestion(game);
  expect({
    coins: game.player.coin,
    shares: shares(),
    sum: percents()[0]! + percents()[1]!,
    again: view.player02.getChildByName('btnDone').visible,
  }).toEqual({
    coins: COINS - 4000,
    shares: [true, true],
    sum: 100,
    again: false,
  });
  const { top_map, quiz_slot_info } = game.ask('peak_arena/get_basic_info', {}) as PeakBasicInfo;
  // Slots count from 1 and `top_map` from 0, hence the subtraction.
  expect(top_map[quiz_slot_info.slot_id! - 1]!.player_id).toBe(left_player_info!.player_id);
  const bet = (select_player_id: string) =>
    game.ask('arena_quiz/select_quiz', { select_player_id, level: 1 });
  // A second bet on the same match is refused, even on the other player.
  expect(bet(right_player_info!.player_id)).toHaveProperty('reason');
  tap(view.btnClose);
  game.advance(500);

  game.skip(24 * HOUR);
  // Opening the bets now leads to the outcome first, because the match was decided in the skipped
  // day.
  openBets([]);
  game.until(() => findView(PeakArenaQuizResultView) !== null);
  game.advance(1000);
  const [past] = game.player.bets.placed;
  // The bracket is laid out like a binary heap: the winner of places 5 and 6 moves to (5 - 1) / 2
  // = 2.
  const place = (past!.left - 1) / 2;
  const hasWon = game.server!.state.world.peak.bracket[place] === left_player_info!.player_id;
  const result = findView(PeakArenaQuizResultView)!;
  // A right guess pays the stake back twice: 50,000 - 4,000 + 8,000 = 54,000. A wrong one leaves
  // 46,000.
  expect({ won: result.boxGold.visible, coins: game.player.coin }).toEqual({
    won: hasWon,
    coins: COINS + (hasWon ? 4000 : -4000),
  });
  tap(result.btnDone);
  game.until(() => findView(PeakArenaQuizView) !== null);
  game.advance(500);
  expect(findView(PeakArenaQuizView)!.historyList.array).toHaveLength(1);
  // The outcome is told only once.
  expect(info(game)).not.toHaveProperty('quiz_result');
});

test('what the bets lead to opens over them, and a bet whose reply was lost shows after a reload', async () => {
  const game = await gameAt('TOP32');
  const view = open(game);
  tap(view.player01.getChildByName('boxHead'));
  tap(game.opened(PeakArenaPlayerInfoView).btnClose);
  game.advance(500);
  const { player_id } = info(game).quiz_now.left_player_info!;
  // Bets behind the page's back, as if the reply had never arrived; the resync then has to bring
  // the page up to date.
  game.ask('arena_quiz/select_quiz', { select_player_id: player_id, level: 1 });
  notify('RESYNC_PLAYER');
  game.advance(500);
  expect(view.player01.getChildByName('iconCai').visible).toBe(true);

  const isBadgeOn = () => {
    const type = RedPointType.PEAK_ARENA;
    const { red_point_result } = game.ask('red_point/multi_get_red_point', { type_list: [type] }) as {
      red_point_result: Record<string, { status: number }>;
    };
    return red_point_result[type]!.status === 1;
  };
  // The player has already bet on this match and its outcome is still to come, so there is no
  // news.
  expect(isBadgeOn()).toBe(false);
  game.skip(24 * HOUR);
  expect(isBadgeOn()).toBe(true);

  // The outcome can be looked at even if the player is in the next match.
  const isOpen = () => (game.ask('arena_quiz/get_quiz_digest', {}) as QuizDigest).open === 1;
  expect(isOpen()).toBe(true);
  const { peak, quiz } = game.server!.state.world;
  // Puts the player into the current match, which they then can't bet on; the untold outcome alone
  // keeps the bets open.
  peak.bracket[quiz.left] = game.userId;
  expect(isOpen()).toBe(true);
  // Takes the outcome, and with it the last reason to keep the bets open.
  info(game);
  expect(isOpen()).toBe(false);
  peak.bracket[quiz.left] = '';
  expect(isBadgeOn()).toBe(false);
});

test('when the bets close, the open page turns to the earlier ones once, and then stays where the player goes', async () => {
  // 21.99 hours is 36 seconds before bets close at 22 hours, so the minute below crosses that
  // point.
  const game = await gameAt('TOP8', 21.99);
  const view = open(game);
  // Starts after the page is open, so the notification that opened it isn't counted.
  const reloads = recordNotifications('SHOW_PEAK_QUIZ_VIEW');
  game.advance(60_000);
  expect([reloads.length, view.boxHistory.visible]).toEqual([1, true]);
  tap(view.tab_quiz);
  notify('RESYNC_PLAYER');
  // The second reload comes from the resync. It must not turn the page away from the tab that the
  // player picked.
  game.advance(60_000);
  expect([reloads.length, view.boxQuiz.visible]).toEqual([2, true]);
});

test('once bets are closed, the page shows the player’s own until its match is decided', async () => {
  // In the final, bets close after 20 hours and the match is decided after 22, so this is six
  // minutes before closing.
  const game = await gameAt('TOP2', 19.9);
  let view = open(game);
  tap(view.player01.getChildByName('btnDone'));
  answerQuestion(game);
  tap(view.btnClose);
  game.skip(HOUR);
  view = open(game);
  const { boxQuiz, player01, LeftTimeLabel } = view;
  // At a little over 20.9 hours, just under 1 hour and 6 minutes are left, and the label now
  // counts down to the decision.
  expect({
    shown: boxQuiz.visible && player01.getChildByName('iconCai').visible,
    time: LeftTimeLabel.text.slice(0, 5),
  }).toEqual({ shown: true, time: '01:05' });
  game.skip(1.1 * HOUR);
  game.until(() => findView(PeakArenaQuizResultView) !== null);
});

test('no bet is taken without coins, above the highest stake, or in the last two hours before the match', async () => {
  const game = await gameAt('TOP8');
  const { left_player_info } = info(game).quiz_now;
  const bet = (level: number) =>
    game.ask('arena_quiz/select_quiz', { select_player_id: left_player_info!.player_id, level });
  // Level 6 is above the highest for this stage; the player has enough coins to rule out the other
  // refusal.
  expect(bet(6)).toHaveProperty('reason');
  game.player.coin = 100;
  // 100 coins don't cover even level 1. The code is `NOT_ENOUGH_COINS`, which `explain` answers
  // with an offer instead of a reason.
  expect(bet(1)).toMatchObject({ ret_code: 9 });
  game.player.coin = COINS;
  // Together with the first hour this makes 22.5, half an hour after bets closed.
  game.skip(21.5 * HOUR);
  expect(bet(1)).toHaveProperty('reason');
  const { quiz_now } = info(game);
  // State 2 is `QuizState.CLOSED`, and the refused bets have cost nothing.
  expect({ state: quiz_now.state, coins: game.player.coin }).toEqual({ state: 2, coins: COINS });
  // The reply counts in seconds and the server's clock in milliseconds.
  expect(quiz_now.next_quiz_time * 1000).toBeGreaterThan(game.server!.time.now());
  expect(open(game).quizNothing.visible).toBe(true);
});
