/*
 * Lets players stake coins on one match per knockout stage of the peak championship and shows how
 * their bets went. Requests find the match and its state through `quizOf`; `placeBet` takes the
 * stake and stores an open bet, and `settle` decides the open bets when the stage ends and pays
 * the winners. A decided bet counts as news until the player opens the page, which marks it as
 * announced.
 */
import { QuizState } from '#compete/bets/enums';
import { NOT_ENOUGH_COINS, type PastBet } from '#compete/bets/wire';
import { playersLeft } from '#compete/peak/rules';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { BETS_CLOSED, COINS_SHORT } from '#config/TextId';
import { text, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { amountOf, give, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { isOpenTo } from '../peak/competitors';
import { recordOf } from '../peak/records';
import { DIVISION, type PeakSeason, stageOf } from '../peak/season';
import { fightPlayer } from '../players';
import { currentMatch, playersOf, quizOf } from './quiz';
import { type Bet, betSlotOf, isNews, isSame, keyOf } from './state';

/** How many past bets a player can look at. */
const KEPT = 20;

/** Bets on one match of each knockout stage. Whoever is right gets their stake back twice. */
export const bets: Feature = {
  newPlayer: () => ({ bets: { placed: [], seen: '' } }),
  newWorld: () => ({ quiz: { season: -1, stage: 0, left: -1 } }),

  handlers: {
    'arena_quiz/get_quiz_digest': (_, session) => {
      const { bets } = session.player;
      const { state, bet_player_id } = quizOf(session);
      // The digest reads `isAnnounced` and `seen` but leaves them alone, so asking for it doesn't
      // put out the red point. Opening the page does.
      const hasNews = bets.placed.some(isNews);
      const isNew =
        state === QuizState.OPEN && !bet_player_id && bets.seen !== keyOf(currentMatch(session.server));
      return {
        open: isOpenTo(session.player) && (state !== QuizState.EXCLUDED || hasNews) ? 1 : 0,
        red_point: isNew || hasNews ? 1 : 0,
      };
    },

    'arena_quiz/get_quiz_info': (_, session) => {
      const { server, player } = session;
      const { bets } = player;
      bets.seen = keyOf(currentMatch(server));
      // `filter` makes a new array, so `reverse` puts the newest first without disturbing the
      // order of `placed`, from which `placeBet` drops the oldest.
      const past = bets.placed.filter(({ outcome }) => outcome !== 'open').reverse();
      // Has to be found before the loop below marks the bets. If several were decided since the
      // last visit, the newest is shown as the result, and the others appear in the history alone.
      const news = past.find(isNews);
      for (const bet of past) bet.isAnnounced = true;
      return {
        quiz_now: quizOf(session),
        quiz_history: past.map((bet) => pastBet(server, bet)),
        ...(news && { quiz_result: pastBet(server, news) }),
      };
    },

    'arena_quiz/select_quiz': ({ select_player_id, level }, session) => {
      placeBet(session, text(select_player_id), whole(level, 1));
      return { quiz_now: quizOf(session), quiz_slot_info: betSlotOf(session.player, DIVISION) };
    },
  },

  /** Runs after the championship has decided the stage's matches. */
  phaseEnds: { peak_championship: settle },
};

function placeBet(session: Actor, chosen: string, level: number): void {
  const { server, player } = session;
  const { state, top_num, bet_player_id } = quizOf(session);
  const match = currentMatch(server);
  const players = playersOf(server, match);
  const row = server.table('pet_arena/peak_arena_quiz')[top_num];
  const isAllowed = isOpenTo(player) && state === QuizState.OPEN && !bet_player_id;
  // Without a match `players` is empty, so every choice is refused here. Past this line both
  // players exist, which the code below relies on.
  if (!isAllowed || !players.some(({ user_id }) => user_id === chosen) || !row || level > row.iMaxLevel)
    throw new Refused(textReason(BETS_CLOSED));
  const stake = level * server.table('pet_arena/quiz_args').PEAK_ARENA_QUIZ_BASE_AMOUNT;
  if (amountOf(server, player, T.COIN) < stake)
    throw new Refused(textReason(COINS_SHORT), { ret_code: NOT_ENOUGH_COINS });
  pay(server, player, [{ type: T.COIN, amount: stake }]);
  const [left, right] = players.map((one) => fightPlayer({ server, player: one }));
  // `slice(-19)` keeps the last 19 bets, so the new one makes 20 and the oldest drops out.
  player.bets.placed = [
    ...player.bets.placed.slice(1 - KEPT),
    { ...match, players: [left!, right!], chosen, stake, outcome: 'open', isAnnounced: false },
  ];
}

function settle(server: GameServer, season: PeakSeason): void {
  // `isSame` compares season and stage alone, so -1 will do for the place.
  const match = { season: season.number, stage: stageOf(season), left: -1 };
  for (const player of server.state.allPlayers()) {
    // Bets that have been decided are passed over, so none is paid twice.
    const bet = player.bets.placed.find((one) => one.outcome === 'open' && isSame(one, match));
    if (!bet) continue;
    // The winner of places 7 and 8 moves up to (7 - 1) / 2 = 3. That place must be filled by now,
    // or the bet would count as lost.
    const hasWon = server.state.world.peak.bracket[(bet.left - 1) / 2] === bet.chosen;
    bet.outcome = hasWon ? 'won' : 'lost';
    // The stake was taken when the bet was placed, so 300 staked bring back 600, a gain of 300.
    if (hasWon) give(server, player, [{ type: T.COIN, amount: 2 * bet.stake }]);
  }
}

function pastBet(server: GameServer, bet: Bet): PastBet {
  // A place tells matches apart within one season alone, so a bet from another season gets no
  // record id.
  const isKept = bet.season === server.state.world.peak.season;
  return {
    left_player_info: bet.players[0],
    right_player_info: bet.players[1],
    bet_player_id: bet.chosen,
    top_num: playersLeft(bet.stage),
    win: bet.outcome === 'won',
    reward_list: [{ type: T.COIN, amount: bet.stake }],
    record_id: (isKept && recordOf(server, (bet.left - 1) / 2)) || '',
  };
}
