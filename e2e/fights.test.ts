/*
 * Plays a family battle and then an arena fight between two players in two windows on one server.
 * Taps drive both windows, while the test moves the server's clock to pass the battle's phases.
 * The arena part relies on the dogs that openPair gave the players and on the prices raised before
 * they signed in.
 */
import { expect, test } from 'vitest';
import { found } from '#server/family/families';
import { HOUR } from '#server/time/days';
import { skipTime } from '#server/time/index';
import { browserJourneys, type OpenGame } from './game';
import { openPair, WAY_BACK } from './pair';

const openGame = browserJourneys();

const names: [string, string] = ['Ann', 'Bob'];
/** Nobody else can join. */
const CHARTER = { announcement: '', contact_statement: '', join_condition: { star: 1000, filter: 1 } };

test('two players storm each other’s house, and one takes the other’s place in the arena', async () => {
  const { games, players } = await openPair(openGame, names, ({ games: [{ server }], players }) => {
    // Families choose their rivals until Monday's midnight.
    skipTime(server, 11 * HOUR);
    for (const player of players) found(server, { ...CHARTER, name: `Team ${player().name}` }, [player()]);
    // Just Ann's dogs rise in price. Bob's stay as openPair made them.
    for (const dog of players[0]().dogs) dog.price *= 4;
  });
  const [[anns, bobs], [ann, bob]] = [games, players];
  const { server, state } = anns;
  const skipHours = (hours: number) => state.transact(() => skipTime(server, hours * HOUR));
  const both = <R>(act: (game: OpenGame) => Promise<R>) => Promise.all(games.map(act));

  const rivals = () => Object.keys(state.world.family_battles).length;
  await anns.tapUntil(['btnChal', 'tagBattle', 'boxFamily'], () => rivals() === 1);
  await bobs.tapUntil(['btnChal', 'tagBattle', 'boxFamily'], () => rivals() === 2);
  // The tests start on Monday at noon. The 11 hours skipped before sign-in lead to 23:00, and
  // these two to about 1:00 on Tuesday, past the deadline for choosing rivals.
  skipHours(2);
  await anns.tapUntil(['tagChat'], () => anns.shows('family_textinput'));
  await anns.tapUntil(['btnAttack', 'dogs', 'tagBattle'], () => ann().family_pk.packs);
  await anns.tapUntil(['sureResultBtn'], () => anns.shows('dogs'));
  await expect.poll(() => anns.texts('battleMemberList')).toContain('Ann');
  skipHours(21);
  await both((game) => game.tapUntil(['blackBg', 'boxFamily', 'btn_back'], () => game.shows('btnOk')));
  expect([await anns.texts(), await bobs.texts()]).toEqual([
    expect.arrayContaining(['We won!']),
    expect.arrayContaining(['A brave fight']),
  ]);

  // Bob leads, and only Ann can beat him.
  state.transact(() => {
    bob().arena.held = 1e9;
  });
  // Earlier names win when several can be tapped, so the buttons that close pages come last and
  // are used when nothing leads onwards.
  const toArena = ['btnOk', 'boxJinjichang', 'boxDogBattle', 'btn_breed', ...WAY_BACK];
  await both((game) => game.tapUntil(toArena, () => game.shows('rankList')));
  await bobs.tapUntil(['btnDefense'], () => bobs.shows('dog'));
  const team = await bobs.texts('list');
  await bobs.tapUntil(['dog'], async () => (await bobs.texts('list')).length < team.length);
  // Of the five dogs that openPair adds, one was tapped out of the list, which leaves four.
  await bobs.tapUntil(['btnDone'], () => bob().arena.defense.length === 4);
  // This holds as soon as a fight with Ann as attacker is recorded. That Bob lost it is checked
  // below, by the text in his record list.
  const isBeaten = () => bob().arena_fights.some(({ attacker }) => attacker.player_id === 'Ann');
  await anns.tapUntil(['btnDone'], isBeaten);
  await anns.tapUntil(['btnShowoff', 'btnAttac', 'blackBg'], () => anns.shows('btnDefense'));
  await bobs.tapUntil(['btnDeploy'], () => bobs.shows('btnWatch'));
  expect(await bobs.texts('recordList')).toEqual(expect.arrayContaining(['Ann', 'Lost']));
  await bobs.tapUntil(['btnClose'], () => bobs.shows('btnDefense'));
  const places = () =>
    both(async (game) => (await game.texts('rankList')).filter((text) => names.includes(text)));
  // Both windows must list Ann before Bob, although he led at first.
  await expect.poll(places).toEqual([names, names]);
  expect([...anns.errors, ...bobs.errors]).toEqual([]);
});
