import { expect, test, vi } from 'vitest';
import { addDog, newAdult } from '#server/dogs/kennel/dogs';
import { tutorialDone } from '#server/hud/guides/progress';
import { browserJourneys, greeted, SIGN_IN, withAccount } from './game';

const openGame = browserJourneys();

const KINDS = ['1001', '1002', '1003', '1004', '1005'];
/** What closes pages and announcements on the way back to a scene. */
const WAY_BACK = ['btnShowoff', 'btnShareClose', 'btnClose', 'btn_back'];
const WIN = 0.2;

/** Two players with dogs, each in a window of their own. They have more stars than any neighbour. */
async function openBoth(names: readonly [string, string]) {
  const games = await Promise.all([openGame(withAccount(names[0])), openGame(withAccount(names[1]))]);
  const [{ server, state }] = games;
  state.transact(() => {
    for (const [i, user_id] of names.entries()) {
      const player = state.addPlayer({ ...greeted(), ...tutorialDone(server), user_id, name: user_id });
      for (const kind of KINDS) addDog({ server, player }, newAdult(server, kind, 9));
      const first_share = { stage: 'done', type: '', evaluate: 0 } as const;
      Object.assign(player, { star: 500 - i, coin: 1_000_000, diamond_cnt: 500, first_share });
    }
  });
  await Promise.all(games.map((game) => game.tapUntil([SIGN_IN], () => game.shows('boxFamily'))));
  const players = names.map((name) => () => state.player(name)!);
  return { games, players: players as [(typeof players)[0], (typeof players)[0]], server };
}

test('two players meet in a family, chat, give and steal', async () => {
  const { games, players, server } = await openBoth(['Ann', 'Bob']);
  const [[anns, bobs], [ann, bob]] = [games, players];
  await anns.tapUntil(['btn_bulid', 'boxFamily'], () => anns.shows('btnBuild'));
  await anns.write('name_input', 'Friends');
  await anns.tapUntil(['btnBuild'], () => ann().family_id);
  await bobs.tapUntil(['btn_search', 'boxFamily'], () => bobs.shows('btnSearch'));
  await bobs.write('search_input', 'Friends');
  await bobs.tapUntil(['reconfirmBtn', 'Join'], () => bob().family_id === ann().family_id);
  await anns.write('family_textinput', 'Hello Bob');
  await expect.poll(() => bobs.texts('familyChatPanel')).toContain('Hello Bob');
  await bobs.write('family_textinput', 'Hi Ann');
  await expect.poll(() => anns.texts('familyChatPanel')).toContain('Hi Ann');

  const fromAnn = () => bob().family_gifts.filter(({ user_id }) => user_id === 'Ann').length;
  await anns.tapUntil(['btnBuyGEMS', 'btnAccept', 'btnUnionGift'], fromAnn);
  await bobs.tapUntil(['done', 'btnShowoff', 'unionGift', 'btnUnionGift'], () => fromAnn() === 0);

  const toYards = ['btnTabCandidate', 'btnVisitorList', 'boxPetVisitor', 'btn_breed', ...WAY_BACK];
  await anns.tapUntil(toYards, () => anns.shows('listCandidate'));
  // Bob's yard comes first, since he has about as many stars.
  const luck = vi.spyOn(server.random, 'next').mockReturnValue(WIN);
  await anns.tapUntil(['btnDoTask', 'gold'], () => bob().guest_book.visits.length);
  luck.mockRestore();
  const notice = async () =>
    (await bobs.texts()).some((text) => text.startsWith('Raids while you were away: 1'));
  await bobs.tapUntil(['btn_breed', ...WAY_BACK], notice);
  expect([...anns.errors, ...bobs.errors]).toEqual([]);
});
