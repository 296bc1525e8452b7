import { giveDogs } from '#testing/giveDogs';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { tap } from '#engine/input/testing';
import { BattleMode } from '../battle/enums';
import { queryPreChallenge, querySelectRank, queryTeam } from '../arena/requests';
import { ArenaPreChallengeView } from './challenge/ArenaPreChallengeView';
import { ArenaSetTeamView } from './defense/ArenaSetTeamView';

/** Several dogs of each kind, of all grades. */
async function kennelOf(count: number): Promise<TourGame> {
  const game = await tourGame({ star: 210 });
  const sketch = (_: unknown, i: number) => ({ type: `${1001 + ((i * 3) % 7)}`, evaluate: 10 - (i % 9), level: (i * 7) % 30 });
  giveDogs(game, ...Array.from({ length: count }, sketch));
  return game;
}

async function defense(count: number): Promise<ArenaSetTeamView> {
  const game = await kennelOf(count);
  queryTeam([]);
  return game.opened(ArenaSetTeamView);
}

export default {
  'compete/team/defense/few': async () => void (await defense(5)),
  'compete/team/defense/many': async () => void (await defense(30)),
} satisfies TourStops;
