/*
 * Sets up the team pages in the states that a tour visits. `kennelOf` starts a game with a given
 * number of dogs, and the helpers on top of it open one kind of page each. The dogs are given
 * before the teams are requested, so that the replies contain them. Each stop waits until its page
 * is open.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { giveDogs } from '#testing/giveDogs';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { queryPreChallenge } from '../arena/challenge';
import { queryTeam } from '../arena/requests';
import type { ChallengeList } from '../arena/wire';
import { BattleMode } from '../battle/enums';
import { ArenaPreChallengeView } from './challenge/ArenaPreChallengeView';
import { ArenaSetTeamView } from './defense/ArenaSetTeamView';
import type { TeamInfo } from './wire';

/** Adults of several kinds and grades. */
async function kennelOf(count: number): Promise<TourGame> {
  const game = await tourGame({ star: 210 });
  const sketch = (_: unknown, i: number) => {
    const evaluate = 10 - (i % 9);
    // Grades run from 10 down to 2 and then repeat. Steps of 3 modulo 7 reach all kinds from 1001
    // to 1007. Dogs below grade 7 stay at level 0; the second dog, of grade 9, gets level 7.
    return { type: `${1001 + ((i * 3) % 7)}`, evaluate, level: evaluate < 7 ? 0 : (i * 7) % 30 };
  };
  giveDogs(game, ...Array.from({ length: count }, sketch));
  return game;
}

async function defense(count: number): Promise<TourGame> {
  const game = await kennelOf(count);
  queryTeam([]);
  await game.opened(ArenaSetTeamView);
  return game;
}

async function challenge(count: number): Promise<TourGame> {
  const game = await kennelOf(count);
  const reply = await game.ask('pet_arena/get_challenge_list', { refresh: 0 });
  queryPreChallenge((reply as ChallengeList).list[1]!, []);
  await game.opened(ArenaPreChallengeView);
  return game;
}

async function peak(count: number): Promise<TourGame> {
  const game = await kennelOf(count);
  const { pet_info_list, version } = (await game.ask('pet_arena/query_team', {})) as TeamInfo;
  const keys = pet_info_list.map(({ type, index }) => ({ type, index }));
  // With 30 dogs the third team gets only three, which leaves two places empty. The stop selects
  // that team.
  const defense_team_list = [keys.slice(0, 5), keys.slice(5, 10), keys.slice(10, 13)];
  // The teams are passed straight to the page, so nothing has to be saved first. Dogs and version
  // still come from the server's reply.
  notify('SHOW_SET_TEAM_VIEW', { pet_info_list, version, defense_team_list, mode: BattleMode.WHEEL_BATTLE });
  const view = await game.opened(ArenaSetTeamView);
  tap(view.Team03);
  return game;
}

export default {
  'compete/team/rules': async () => {
    // No dogs are needed, because the rules cover them.
    const game = await defense(0);
    tap((await game.opened(ArenaSetTeamView)).btnCheck);
    await game.advance(200);
  },
  'compete/team/defense/none': async () => void (await defense(0)),
  'compete/team/defense/few': async () => void (await defense(2)),
  'compete/team/defense/many': async () => void (await defense(30)),
  'compete/team/challenge': async () => void (await challenge(12)),
  'compete/team/peak': async () => void (await peak(30)),
} satisfies TourStops;
