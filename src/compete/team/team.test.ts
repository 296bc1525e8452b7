/*
 * Checks the sums of `rankTeam` and `teamTotals` against small tables, and then plays the editor
 * of defence teams in a test game. The editor tests give the player dogs, request the teams, tap
 * the page and let time pass for the server's reply. They then read the saved teams from the
 * player's data, or the state of the page. The dogs must be there before the request, and the
 * stage is cleared after each test.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { type DogSketch, giveDogs } from '#testing/giveDogs';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { useTables } from '#testing/testTables';
import { queryTeam } from '../arena/requests';
import { queryPeakTeams } from '../peak/teamRequests';
import { ArenaSetTeamView } from './defense/ArenaSetTeamView';
import { rankTeam, teamTotals } from './rankTeam';
import type { TeamDog } from './wire';

afterEach(() => stage.destroyChildren());

describe('a team’s strength', () => {
  const dog = (type: string, tag: number, price: number, evaluate = 1): TeamDog => {
    return { type, tag, price, evaluate, index: 1, level: 0 };
  };

  // With a shared kind each dog gets 5%: 1234 becomes 1295.7, rounded up to 1296, and 1000 becomes
  // 1050, together 2346. That is 5.01% more than 2234, hence "105.0%", while a whole gain has no
  // decimal. In the last case the dogs reach 1300 and 1100.
  test.each([
    ['no dog', [], { value: 0, ratio: '100%' }],
    ['shared kind', [dog('1001', 1, 1000), dog('1001', 2, 1000)], { value: 2100, ratio: '105%' }],
    [
      'rounded up for each dog',
      [dog('1001', 1, 1234), dog('1001', 2, 1000)],
      { value: 2346, ratio: '105.0%' },
    ],
    [
      'shared trait and a grade',
      [dog('1001', 1, 1000, 9), dog('1002', 1, 1000)],
      { value: 2400, ratio: '120%' },
    ],
  ])('%s', (_, team, totals) => {
    // Rows are keyed by version and then by count or grade. A missing row counts as 0, so a dog
    // that shares nothing gets no bonus.
    useTables({
      'buff/kind_buff': { 1: { 2: { iBuffRatio: 5 } } },
      'buff/char_buff': { 1: { 2: { iBuffRatio: 10 } } },
      'buff/eval_buff': { 1: { 9: { iBuffRatio: 20 } } },
    });
    expect(teamTotals(rankTeam(team, 1))).toEqual(totals);
  });
});

describe('the editor', () => {
  let game: TestGame;

  async function openEditor(query: typeof queryTeam, count: number): Promise<ArenaSetTeamView> {
    game = await testGame({ star: 210 }, { neighbours: true });
    // The best first, as the page lists them.
    const dogs = Array.from({ length: count }, (_, i): DogSketch => {
      // The types repeat after four dogs, so the sixth is a 1002 again. Prices fall by one to keep
      // the order definite.
      return { type: `${1001 + (i % 4)}`, evaluate: 8, price: 90_000 - i };
    });
    giveDogs(game, ...dogs);
    query([]);
    return game.opened(ArenaSetTeamView);
  }

  const types = (team: readonly { type: string }[]) => team.map(({ type }) => type);

  test('saves the dogs that the player taps', async () => {
    const view = await openEditor(queryTeam, 6);
    const tips = recordNotifications('SHOW_TIPS');
    // The team already has its five dogs, so the sixth only causes a tip.
    tap(view.listDog01.getCell(5)!);
    expect(tips).toHaveLength(1);
    tap(view.list.getCell(0)!);
    tap(view.listDog01.getCell(5)!);
    tap(view.btnDone);
    game.advance(1000);
    // The first dog, a 1001, was taken out, and the new one went to the end.
    expect(types(game.player.arena.defense)).toEqual(['1002', '1003', '1004', '1001', '1002']);
    expect(findView(ArenaSetTeamView)).toBeNull();
  });

  test('proposes no weaker team than one whose dogs strengthen each other', async () => {
    game = await testGame({ star: 210 }, { neighbours: true });
    const alike = Array.from({ length: 5 }, () => ({ type: '1005', tag: '3', evaluate: 8, price: 80_000 }));
    // Kind 5 is skipped so that none of these dogs strengthens the others' kind. They are worth
    // 450,000 together against 400,000, yet the bonuses lift the cheaper team to 620,000.
    const best = [1, 2, 3, 4, 6].map((kind) => ({ type: `100${kind}`, evaluate: 8, price: 90_000 }));
    const dogs = giveDogs(game, ...alike, ...best);
    game.player.arena.defense = dogs.slice(0, 5).map(({ type, index }) => ({ type, index }));
    queryTeam([]);
    const view = game.opened(ArenaSetTeamView);
    expect(view.labValue.text).toBe('620,000');
    tap(view.btnDeploy);
    game.advance(1000);
    expect(view.labValue.text).toBe('620,000');
  });

  test('takes no changes that would be lost while a team is being saved', async () => {
    const view = await openEditor(queryTeam, 6);
    // The reply takes 1500 ms, so the taps after 500 ms fall within the saving. The first alone
    // would leave four dogs.
    game.server!.misbehave = () => ({ kind: 'delayReply', ms: 1500 });
    tap(view.btnDone);
    game.advance(500);
    tap(view.list.getCell(0)!);
    tap(view.listDog01.getCell(1)!);
    expect(view.list.array.filter(Boolean)).toHaveLength(5);
  });

  test('stays open if the server refuses an empty team', async () => {
    const view = await openEditor(queryTeam, 1);
    tap(view.list.getCell(0)!);
    tap(view.btnDone);
    game.advance(1000);
    expect(findView(ArenaSetTeamView)).toBe(view);
    // The page must still work after the refusal: the dog is put back and saved.
    tap(view.btnDeploy);
    game.advance(1000);
    tap(view.btnDone);
    game.advance(1000);
    expect(types(game.player.arena.defense)).toEqual(['1001']);
  });

  test('saves three teams together, with no dog in two of them', async () => {
    const view = await openEditor(queryPeakTeams, 12);
    const tips = recordNotifications('SHOW_TIPS');
    // Here the button moves on to the second team instead of closing the page.
    tap(view.btnDone);
    expect(view.Team02.selected).toBe(true);
    // The best dog belongs to another team, so it is refused with a tip.
    tap(view.listDog01.getCell(0)!);
    expect(tips).toHaveLength(1);
    tap(view.list.getCell(0)!);
    game.advance(400);
    tap(view.Team03);
    tap(view.btnDone);
    game.advance(1000);
    const sizes = game.player.peak.teams.map(({ length }) => length);
    // Twelve dogs make three teams of four, and one was taken out of the second.
    expect(sizes).toEqual([4, 3, 4]);
  });
});
