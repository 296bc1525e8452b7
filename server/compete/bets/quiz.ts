/*
 * Chooses the championship match that players bet on and describes it to a player. `currentMatch`
 * keeps its choice in the world's state until the season or stage changes, so that everybody bets
 * on the same pair. `quizOf` turns it into what the page shows: whether bets are open, when the
 * next stage starts and how the support is split. If a stage has no full pair, `left` is -1,
 * `playersOf` gives an empty list and the quiz is closed.
 */
import { QuizState } from '#compete/bets/enums';
import type { Quiz, QuizPlayer } from '#compete/bets/wire';
import { placesOf, playersLeft } from '#compete/peak/rules';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { neighboursOf } from '#server/neighbours/index';
import { hash } from '#server/neighbours/rivals';
import type { PlayerState } from '#server/State';
import { HOUR, toSeconds } from '#server/time/days';
import { seasonAt, seasonNow } from '#server/time/seasons';
import { powerOf } from '../peak/competitors';
import { currentSeason, stageOf } from '../peak/season';
import { fightPlayer } from '../players';
import { isSame, type StageMatch } from './state';

/** Bets close this long before their match. */
const CLOSED_MS = 2 * HOUR;

/** The stage's most even match, which is chosen when somebody first asks for it. */
export function currentMatch(server: GameServer): StageMatch {
  const season = currentSeason(server);
  const now = { season: season.number, stage: stageOf(season) };
  const { world } = server.state;
  // `isSame` ignores `left`, so the choice stands for the whole stage even if the players'
  // strength changes, and a stage without a match isn't searched again.
  if (!isSame(world.quiz, { ...now, left: -1 })) world.quiz = { ...now, left: mostEven(server, now.stage) };
  return world.quiz;
}

/** The two players of a match, the left one first. Empty if there is none. */
export function playersOf(server: GameServer, { left }: StageMatch): PlayerState[] {
  const { bracket } = server.state.world.peak;
  if (left < 0) return [];
  const players = [left, left + 1].flatMap((place) => server.state.player(bracket[place] ?? '') ?? []);
  // Half a pair counts as none, so callers can simply test for an empty list.
  return players.length === 2 ? players : [];
}

export function quizOf(actor: Actor): Quiz {
  const { server, player } = actor;
  const match = currentMatch(server);
  const players = playersOf(server, match);
  const season = currentSeason(server);
  const bet = player.bets.placed.find((one) => isSame(one, match));
  // Whoever has bet sees the time until the phase ends, the others the time left to bet. For the
  // former the state can stay `OPEN` in the last two hours; `placeBet` turns them away by
  // `bet_player_id`.
  const end = season.phaseEnd - (bet ? 0 : CLOSED_MS);
  const isOpen = players.length > 0 && seasonNow(server) < end;
  const [left_player_info, right_player_info] = withSupport(server, match, players);
  return {
    state: !isOpen ? QuizState.CLOSED : players.includes(player) ? QuizState.EXCLUDED : QuizState.OPEN,
    top_num: playersLeft(match.stage),
    quiz_end_time: toSeconds(end),
    next_quiz_time: toSeconds(nextStageStart(server)),
    bet_player_id: bet?.chosen ?? '',
    left_player_info,
    right_player_info,
    reward_list: bet ? [{ type: T.COIN, amount: bet.stake }] : [],
  };
}

function mostEven(server: GameServer, stage: number): number {
  const pairs = placesOf(stage)
    .filter((place) => place % 2 === 1)
    .map((left) => ({ left, players: playersOf(server, { season: 0, stage, left }) }))
    .filter(({ players }) => players.length === 2)
    .map(({ left, players }) => ({ left, share: shareOfFirst(server, players) }));
  // Powers of 300 and 200 give a share of 0.6, which is 0.1 from even; 300 and 100 give 0.75 and
  // lose to that pair. Without a full pair the result is -1.
  return pairs.sort((a, b) => Math.abs(a.share - 0.5) - Math.abs(b.share - 0.5))[0]?.left ?? -1;
}

function shareOfFirst(server: GameServer, players: readonly PlayerState[]): number {
  const [one, other] = players.map((player) => powerOf(server, player)) as [number, number];
  return one / (one + other);
}

/** The neighbours bet too, more often on the stronger player. */
function withSupport(server: GameServer, match: StageMatch, players: readonly PlayerState[]): QuizPlayer[] {
  if (players.length === 0) return [];
  const share = shareOfFirst(server, players);
  // A vote is 1 for the second player and 0 for the first. The neighbours' votes come from a hash
  // of their id and the match instead of a random draw, so asking again doesn't shuffle them.
  const votes = neighboursOf(server)
    .filter((neighbour) => !players.includes(neighbour))
    .map(({ user_id }) => Number(hash(user_id, match.season, match.left) >= share));
  for (const { bets } of server.state.allPlayers()) {
    const bet = bets.placed.find((one) => isSame(one, match));
    if (bet) votes.push(Number(bet.chosen !== players[0]!.user_id));
  }
  // The mean of the votes is the second player's share. Without a vote both get half.
  const forSecond = votes.length > 0 ? votes.reduce((sum, vote) => sum + vote, 0) / votes.length : 0.5;
  // Players see whole percentages, which add up to 100.
  const percent = Math.round(forSecond * 100);
  // If one of three votes is for the second player, they get 33 and the first the remaining 67.
  // Rounding both would turn 50.5 and 49.5 into 51 and 50.
  return players.map((player, i) => ({
    ...fightPlayer({ server, player }),
    support_ratio: (i === 0 ? 100 - percent : percent) / 100,
  }));
}

/** When the next knockout stage begins. */
function nextStageStart(server: GameServer): number {
  // Steps from the end of one phase to the phase that begins there, at least once, so the running
  // stage isn't returned as the next. Phases for which `playersLeft` gives 0 are skipped.
  let season = currentSeason(server);
  do season = seasonAt('peak_championship', season.phaseEnd);
  while (playersLeft(stageOf(season)) === 0);
  return season.phaseStart;
}
