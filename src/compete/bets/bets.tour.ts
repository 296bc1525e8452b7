/*
 * Brings the bets pages into the states that the tour stops at, one for each key of the export.
 * Each stop starts a game of its own, moves its clock to a stage, places bets by direct requests
 * where it needs them, and then opens the page or sends the notification that opens it.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { HOUR } from '#server/time/days';
import { seasonAt } from '#server/time/seasons';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { PeakArenaQuizResultView } from './PeakArenaQuizResultView';
import { PeakArenaQuizView } from './PeakArenaQuizView';
import { openBets } from './requests';
import type { PastBet, QuizInfo } from './wire';

async function gameAt(phase: string): Promise<TourGame> {
  const game = await tourGame({ star: 220, coin: 80_000 });
  const now = game.server!.time.now();
  let season = seasonAt('peak_championship', now);
  // Steps at least once, so the stage is reached from its start even if one of that name is
  // running now.
  do season = seasonAt('peak_championship', season.phaseEnd);
  while (season.phase !== phase);
  game.skip(season.phaseStart + HOUR - now);
  await game.advance(100);
  return game;
}

const infoOf = (game: TourGame) => game.ask('arena_quiz/get_quiz_info', {}) as QuizInfo;

/** Bets in two stages, then goes to the next one. */
async function withHistory(): Promise<TourGame> {
  const game = await gameAt('TOP32');
  // Bets on the left player in the first stage and on the right one in the next, so the history
  // shows both cases of `chosenFirst`.
  for (const side of ['left_player_info', 'right_player_info'] as const) {
    const select_player_id = infoOf(game).quiz_now[side]!.player_id;
    game.ask('arena_quiz/select_quiz', { select_player_id, level: 2 });
    game.skip(24 * HOUR);
  }
  return game;
}

async function open(game: TourGame): Promise<PeakArenaQuizView> {
  openBets([]);
  return game.opened(PeakArenaQuizView);
}

async function showResult(win: boolean): Promise<void> {
  const game = await withHistory();
  const { quiz_history, ...info } = infoOf(game);
  // The newest bet with its outcome replaced, so that a win and a loss can both be shown whatever
  // the matches led to.
  const quiz_result: PastBet = { ...quiz_history[0]!, win };
  // Sent directly because a request would bring the server's own outcome instead.
  notify('SHOW_PEAK_QUIZ_VIEW', { ...info, quiz_history, quiz_result });
  await game.opened(PeakArenaQuizResultView);
}

export default {
  'bets/match': async () => void (await open(await gameAt('TOP4'))),
  'bets/placed': async () => {
    const game = await gameAt('TOP32');
    const { left_player_info } = infoOf(game).quiz_now;
    game.ask('arena_quiz/select_quiz', { select_player_id: left_player_info!.player_id, level: 3 });
    await open(game);
  },
  'bets/next': async () => {
    const game = await gameAt('GROUP');
    tap((await open(game)).tab_quiz);
    await game.advance(500);
  },
  'bets/none': async () => {
    const game = await gameAt('TOP32');
    tap((await open(game)).tab_history);
    await game.advance(500);
  },
  'bets/history': async () => {
    const game = await withHistory();
    // Takes the untold outcome beforehand; otherwise `open` would meet the result page instead of
    // the bets.
    infoOf(game);
    const view = await open(game);
    tap(view.tab_history);
    await game.advance(500);
  },
  'bets/won': () => showResult(true),
  'bets/lost': () => showResult(false),
} satisfies TourStops;
