import type { GameServer } from '#server/GameServer';
import { type Family, scoreOf } from '../families';

const EQUAL = 2.5;

/** How hard a rival is, from 0.5 to 5 in halves. One as good as the family itself is in the middle. */
export function difficultyOf(server: GameServer, family: Family, rival: Family): number {
  const ratio = scoreOf(server, rival) / Math.max(1, scoreOf(server, family));
  return Math.min(5, Math.max(0.5, Math.round(2 * EQUAL * ratio) / 2));
}

/** How many coins each member gets for beating a rival completely. */
export function rewardAgainst(server: GameServer, difficulty = EQUAL): number {
  const { RIVAL_COIN, DIFFICULTY_COIN } = server.table('family_pk/args');
  return RIVAL_COIN + DIFFICULTY_COIN * difficulty;
}
