import { FAMILY_TOURNAMENT } from '#compete/tournaments/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import type { GameServer } from '#server/GameServer';
import { competitorsIn, familyScore } from './standing';
import { seasonOf } from './turns';

declare module '#server/State' {
  interface WorldState {
    /** The coins that players have won from the prize pool in a family tournament. */
    prize_pool: { season: number; paid: number };
  }
}

const FIRST_COINS = 10_000;
const COINS_PER_POINT = 3;
const SHARE = 0.1;

/** The coins in the prize pool. Every finished task adds to it. */
export function poolOf(server: GameServer): number {
  const season = seasonOf(server, FAMILY_TOURNAMENT);
  const points = competitorsIn(server, season).reduce(
    (sum, family) => sum + familyScore(server, family, season),
    0,
  );
  return Math.max(0, FIRST_COINS + COINS_PER_POINT * points - paidIn(server, season.number));
}

/** What a finished task wins from the pool: coins and dog food, or nothing. */
export function tryLuck(server: GameServer): ItemAmount[] {
  const { PRIZE_ODDS, PRIZE_FOOD } = server.table('tournament/args');
  if (server.random.int(1, PRIZE_ODDS) > 1) return [];
  const { number } = seasonOf(server, FAMILY_TOURNAMENT);
  const coins = Math.floor(poolOf(server) * SHARE);
  server.state.world.prize_pool = { season: number, paid: paidIn(server, number) + coins };
  return [
    { type: T.COIN, amount: coins },
    { type: T.DOG_FOOD, amount: PRIZE_FOOD },
  ];
}

function paidIn({ state }: GameServer, number: number): number {
  const { season, paid } = state.world.prize_pool;
  return season === number ? paid : 0;
}
