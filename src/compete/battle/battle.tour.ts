/*
 * Stages one battle for a tour and stops it at chosen moments. Each stop calls `watch`, which sets
 * up a game with a full team, sends the battle, waits for its page and advances the clock; the
 * stops differ only in the delay and in where the battle comes from.
 */
import { notify } from '#core/GameFacade';
import { battleBetween } from '#testing/battleBetween';
import { giveDogs } from '#testing/giveDogs';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { BattleMode } from './enums';
import type { BattleInput } from './input';
import { PetBattlePlayView } from './PetBattlePlayView';

/**
 * Five dogs, so that every slot on the player's side is filled.
 */
const TEAM = [
  { type: '1001', evaluate: 9, level: 12 },
  { type: '1003', evaluate: 8, level: 9 },
  { type: '1003', evaluate: 7, level: 6 },
  { type: '1005', evaluate: 7, level: 3 },
  { type: '1007', evaluate: 6 },
];

/** Shows a battle, `ms` after its first blow. */
async function watch(ms: number, src: BattleInput['src'] = 'challenge_player'): Promise<TourGame> {
  const game = await tourGame({ star: 200 });
  giveDogs(game, ...TEAM);
  const rival = game.as('neighbour50').player;
  // `src` follows the spread and so replaces one from the battle itself. The peak and boss stops
  // get their look this way.
  notify('PLAY_BATTLE', { ...battleBetween(game.server!, game.player, rival, 5), src });
  await game.opened(PetBattlePlayView);
  await game.advance(1060 + ms);
  return game;
}

/** The moments of a blow, and the battle's course. */
export default {
  'compete/battle/start': async () => void (await watch(0)),
  'compete/battle/lightning': async () => void (await watch(950)),
  'compete/battle/critical': async () => void (await watch(1720)),
  'compete/battle/peak': async () => void (await watch(1720, `see_record_${BattleMode.WHEEL_BATTLE}`)),
  'compete/battle/boss': async () => void (await watch(1720, BattleMode.BOSS_DEVIL)),
  'compete/battle/end': async () => void (await watch(26_000)),
} satisfies TourStops;
