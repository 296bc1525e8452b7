import { addDog, newAdult } from '#server/dogs/kennel/dogs';
import { tutorialDone } from '#server/hud/guides/progress';
import type { PlayerState } from '#server/State';
import { type browserJourneys, greeted, type OpenGame, SIGN_IN, withAccount } from './game';

const KINDS = ['1001', '1002', '1003', '1004', '1005'];
/** What closes pages and announcements on the way back to a scene. */
export const WAY_BACK = ['btnShowoff', 'btnShareClose', 'btnClose', 'btn_back'];

interface Pair {
  games: readonly [OpenGame, OpenGame];
  /** Read the players' states. Each request replaces them, so call these each time. */
  players: readonly [() => PlayerState, () => PlayerState];
}

/**
 * Signs two players in, each in a window of their own. They have dogs, and more stars than any neighbour. `prepare` runs
 * before they sign in.
 */
export async function openPair(
  openGame: ReturnType<typeof browserJourneys>,
  names: readonly [string, string],
  prepare = (_: Pair) => {},
): Promise<Pair> {
  const games = await Promise.all([openGame(withAccount(names[0])), openGame(withAccount(names[1]))]);
  const [{ server, state }] = games;
  const pair: Pair = { games, players: [() => state.player(names[0])!, () => state.player(names[1])!] };
  state.transact(() => {
    for (const [i, user_id] of names.entries()) {
      const player = state.addPlayer({ ...greeted(), ...tutorialDone(server), user_id, name: user_id });
      for (const kind of KINDS) addDog({ server, player }, newAdult(server, kind, 9), { isChosen: true });
      const first_share = { stage: 'done', type: '', evaluate: 0 } as const;
      Object.assign(player, { star: 500 - i, coin: 1_000_000, diamond_cnt: 500, first_share });
    }
    prepare(pair);
  });
  await Promise.all(games.map((game) => game.tapUntil([SIGN_IN], () => game.shows('boxFamily'))));
  return pair;
}
