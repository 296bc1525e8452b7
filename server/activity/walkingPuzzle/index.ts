import {
  type Cell,
  DOT,
  type Dot,
  IdToPos,
  Move,
  pointArrWidth,
  posToId,
  Walk,
} from '#activity/walkingPuzzle/rules';
import { type Hints, type RewardStates, WORLD_WALKING_DOG_RANK } from '#activity/walkingPuzzle/wire';
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { NO_HINT_LEFT, NOT_A_WALK, REWARD_NOT_CLAIMABLE, WALK_GIFTS, WALK_GIFTS_MAIL } from '#config/TextId';
import { listOf, text, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { addPoints, seasonScore } from '#server/neighbours/rivals';
import { give, rewardItems } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { dayOf } from '#server/time/days';
import { seasonAt, seasonNow } from '#server/time/seasons';
import { canDeal } from '../../board/events/deal';
import { postMail } from '../../social/mail';
import { dotsAt, makeWalk } from './makeWalk';

declare module '#server/State' {
  interface PlayerState {
    walking_dog: {
      day: number;
      /** The walks completed today, and ever. */
      day_cnt: number;
      total: number;
      /** The day's free hints that have been used, and the others that are left. */
      free_used: number;
      extra_hints: number;
      /** The hints that friends and ads have brought today. */
      helped: number;
      /** The rewards claimed today, by their number of walks. */
      claimed: string[];
      /** The reward that an ad can still double, also after midnight. */
      last_gift: string;
      /** The current puzzle's solution, or empty if it has been solved. */
      solution: number[];
      /** Today's puzzles, so that none comes twice. */
      seen: string[];
    };
  }
}

const WALKS_PER_LEVEL = 5;
/** The level at which the puzzles stop growing. */
const TOP_LEVEL = 20;
/** What a neighbour of average diligence walks in a week. */
const PAR = 45;

/** A daily one-stroke puzzle: the dog walks over every dot once. */
export const walkingPuzzle: Feature = {
  newPlayer: () => ({
    walking_dog: {
      day: 0,
      day_cnt: 0,
      total: 0,
      free_used: 0,
      extra_hints: 0,
      helped: 0,
      claimed: [],
      last_gift: '',
      solution: [],
      seen: [],
    },
  }),

  gates: { walkdog: true },

  catchUp: (actor) => {
    const { server, player } = actor;
    const day = dayOf(server.time.now());
    const walks = player.walking_dog;
    if (walks.day === day) return;
    if (walks.day_cnt > 0) mailUnclaimed(actor);
    Object.assign(walks, { day, day_cnt: 0, free_used: 0, helped: 0, claimed: [] });
    walks.seen = walks.solution.length > 0 ? [lookOf(walks.solution)] : [];
  },

  leaderboards: { [WORLD_WALKING_DOG_RANK]: walksThisWeek },
  rankFields: {
    [WORLD_WALKING_DOG_RANK]: ({ server, player }) => ({ week_walkdog_cnt: walksThisWeek(player, server) }),
  },

  handlers: {
    'walkingdog/question': (_, actor) => {
      const { player } = actor;
      const walks = player.walking_dog;
      if (walks.solution.length === 0) walks.solution = newPuzzle(actor);
      return {
        level_id: walks.total + 1,
        level_info: dotsOf(walks.solution),
        day_cnt: walks.day_cnt,
        user_level: levelOf(player),
        ...hintsOf(actor),
        reward_state: rewardStates(actor),
      };
    },

    'walkingdog/commit': ({ path }, session) => {
      const { server, player } = session;
      const walks = player.walking_dog;
      if (!isSolved(walks.solution, idsOf(path))) throw new Refused(textReason(NOT_A_WALK));
      const reward = walkReward(session);
      walks.solution = [];
      walks.total++;
      walks.day_cnt++;
      addPoints(server, player, 'walks', 1);
      return {
        day_cnt: walks.day_cnt,
        user_level: levelOf(player),
        level_reward: give(server, player, reward),
        beaten: beaten(session),
      };
    },

    'walkingdog/hint': ({ path }, session) => {
      const walks = session.player.walking_dog;
      const ids = idsOf(path);
      if (hintsOf(session).hint_cnt === 0 || walks.solution.length === 0)
        throw new Refused(textReason(NO_HINT_LEFT));
      const wrong = walks.solution.findIndex((id, i) => id !== ids[i]);
      if (wrong < 0) throw new Refused(textReason(NOT_A_WALK));
      if (walks.free_used < argsOf(session.server).HINTS) walks.free_used++;
      else walks.extra_hints--;
      return { ...hintsOf(session), answer: walks.solution.slice(0, Math.max(wrong, 1) + 1).map(cellOf) };
    },

    'walkingdog/hint_cnt': (_, session) => hintsOf(session),

    'walkingdog/get_reward': ({ reward_id, double_reward }, session) => {
      const { server, player } = session;
      const state = player.walking_dog;
      const walks = text(reward_id);
      const reward = rewardStates(session)[walks];
      const isDouble = whole(double_reward, 0, 1) === 1;
      const isDue = isDouble ? state.last_gift === walks : reward?.reward_state === CLAIM_STATE.READY;
      if (!reward || !isDue) throw new Refused(textReason(REWARD_NOT_CLAIMABLE));
      if (!isDouble) state.claimed.push(walks);
      state.last_gift = isDouble ? '' : walks;
      const reward_list = give(server, player, reward.reward_id);
      return { reward_id: walks, reward_list, reward_state: rewardStates(session) };
    },
  },
};

/** Gives a player another hint, if friends and ads haven't brought enough of them today. */
export function addHint({ server, player }: Actor): boolean {
  const walks = player.walking_dog;
  if (walks.helped >= argsOf(server).HELPERS) return false;
  walks.helped++;
  walks.extra_hints++;
  return true;
}

const argsOf = (server: GameServer) => server.table('walkingdog/args');

const hintsOf = ({ server, player }: Actor): Hints => ({
  hint_cnt: argsOf(server).HINTS - player.walking_dog.free_used + player.walking_dog.extra_hints,
  help_left: argsOf(server).HELPERS - player.walking_dog.helped,
});

/** What the walk in progress pays. */
function walkReward({ server, player }: Actor): ItemAmount[] {
  const { PAID_WALKS, COINS, COINS_PER_LEVEL, OFFER_WALK } = argsOf(server);
  const walk = player.walking_dog.day_cnt + 1;
  if (walk > PAID_WALKS) return [];
  const coins = { type: T.COIN, amount: COINS + COINS_PER_LEVEL * levelOf(player) };
  const offer = server.table('rotary/events').thousand_coin;
  const hasOffer = walk === OFFER_WALK && offer && canDeal(server, player, offer);
  return hasOffer ? [coins, { type: T.THOUSAND_COIN, amount: 1 }] : [coins];
}

const levelOf = ({ walking_dog }: PlayerState) =>
  Math.min(1 + Math.floor(walking_dog.total / WALKS_PER_LEVEL), TOP_LEVEL);

function walksThisWeek(player: PlayerState, server: GameServer): number {
  return seasonScore(server, player, seasonAt('walks', seasonNow(server)), PAR);
}

/** The share of the other players who have walked less this week, or not at all. */
function beaten({ server, player }: Actor): number {
  const others = [...server.state.allPlayers()].filter((other) => other !== player);
  const own = walksThisWeek(player, server);
  const fewer = others.filter((other) => walksThisWeek(other, server) < own);
  return others.length > 0 ? (100 * fewer.length) / others.length : 100;
}

function newPuzzle({ server, player }: Actor): number[] {
  const { seen } = player.walking_dog;
  let path: number[];
  do path = makeWalk(dotsAt(levelOf(player)), server.random);
  while (seen.includes(lookOf(path)));
  seen.push(lookOf(path));
  return path;
}

/** Two puzzles look alike if they have the same dots, whatever their ends are. */
const lookOf = (path: readonly number[]): string => [...path].sort((a, b) => a - b).join();

const cellOf = (id: number): Cell => {
  const [x, y] = IdToPos(id);
  return [x + 1, y + 1];
};

function idsOf(path: unknown): number[] {
  return listOf(path, (cell) => {
    const [x, y] = listOf(cell, (at) => whole(at, 1, pointArrWidth), 2);
    return posToId(whole(x) - 1, whole(y) - 1);
  });
}

/** The dots in the order of the grid, which tells nothing of the solution. */
export function dotsOf(solution: readonly number[]): Dot[] {
  const typeOf = (id: number) =>
    id === solution[0] ? DOT.START : id === solution.at(-1) ? DOT.END : DOT.ORDINARY;
  return [...solution]
    .sort((a, b) => a - b)
    .map((id) => [...cellOf(id), typeOf(id), typeOf(id) === DOT.END ? END_STYLE : 0]);
}

/** The style of the end dot. */
const END_STYLE = 9;

/** Whether a path obeys every rule. Any correct one counts, not only ours. */
export function isSolved(solution: readonly number[], path: readonly number[]): boolean {
  if (solution.length === 0 || path[0] !== solution[0]) return false;
  const walk = new Walk();
  walk.startGame(dotsOf(solution));
  const moves = path.slice(1).map((id) => walk.addPoint(id).status);
  return moves.at(-1) === Move.SOLVED && moves.every((status) => status > Move.BACK);
}

function rewardStates({ server, player }: Actor): RewardStates {
  const { day_cnt, claimed } = player.walking_dog;
  const stateOf = (walks: string) => {
    if (claimed.includes(walks)) return CLAIM_STATE.CLAIMED;
    return day_cnt >= Number(walks) ? CLAIM_STATE.READY : CLAIM_STATE.NOT_REACHED;
  };
  const rows = Object.entries(server.table('walkingdog/daily_award'));
  return Object.fromEntries(
    rows.map(([walks, row]) => [walks, { reward_id: row!.iReward, reward_state: stateOf(walks) }]),
  );
}

/** The rewards that a player has earned but not claimed by midnight go out by mail. */
function mailUnclaimed(actor: Actor): void {
  const left = Object.values(rewardStates(actor)).filter((one) => one.reward_state === CLAIM_STATE.READY);
  if (left.length === 0) return;
  const reward_list = left.flatMap(({ reward_id }) => rewardItems(actor.server, reward_id));
  postMail(actor, { title: textReason(WALK_GIFTS), content: textReason(WALK_GIFTS_MAIL), reward_list });
}
