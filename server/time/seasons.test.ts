/*
 * Checks the competition calendar at its phase boundaries, and the settling of phases that end
 * while the clock moves. The tests of settling start a game through `watchEnds`, whose extra
 * feature logs each phase end. They then move the clock with `skipTo` and compare the log, which
 * shows both what was settled and in which order.
 */
import { expect, test } from 'vitest';
import { takeErrors } from '#engine/host/headless.setup';
import { testConnection } from '#testing/testConnection';
import type { Feature } from '../Feature';
import { HOUR, MINUTE } from './days';
import { type SeasonName, seasonAt, seasonNow } from './seasons';

// Tests begin on Monday, 5 January 2026, at 20:00.
const at = (time: string) => Date.parse(`2026-01-${time}:00+08:00`);
const MONDAY_EVENING = at('05T20:00');
/**
 * `toISOString` prints UTC, so eight hours are added to show UTC+8. The slice keeps the day and
 * the time, as in `05T20:00`.
 */
const clockTime = (time: number) => new Date(time + 8 * HOUR).toISOString().slice(8, 16);

// An end belongs to the next phase: at 22:00 sharp, `FIGHTING` is already over. The season of
// Friday the 9th lasts 24 + 22 + 2 hours, so all of Sunday the 11th is `OVER`.
test.each<[SeasonName, string, string, string]>([
  ['family_battle', '06T21:59', 'FIGHTING', '06T22:00'],
  ['family_battle', '06T22:00', 'FIGHTING_END', '07T00:00'],
  ['family_battle', '11T12:00', 'OVER', '12T00:00'],
  ['peak_family_battle', '11T09:59', 'PREPARE', '11T10:00'],
  ['peak_family_battle', '12T00:00', 'OVER', '18T00:00'],
  ['star_tournament', '07T21:59', 'RUNNING', '07T22:00'],
  ['arena', '08T22:00', 'OVER', '09T00:00'],
  ['peak_championship', '11T23:30', 'NONE', '12T00:00'],
  ['marbles', '09T23:59', 'RUNNING', '10T00:00'],
])('%s on %s is in phase %s until %s', (name, time, phase, end) => {
  expect(seasonAt(name, at(time))).toMatchObject({ phase, phaseEnd: at(end) });
});

test('season numbers rise by one, also where a week has several seasons', () => {
  // The 4th is a Sunday and still belongs to the season that began on Friday the 2nd. The other
  // times fall in the seasons of the 5th, 7th, 9th and 12th.
  const numbers = ['04T12:00', '05T12:00', '07T12:00', '09T12:00', '12T12:00'].map(
    (time) => seasonAt('family_battle', at(time)).number,
  );
  expect(numbers.map((number) => number - numbers[0]!)).toEqual([0, 1, 2, 3, 4]);
});

/** Starts a game whose phase ends are logged, and settles what has ended before it. */
async function watchEnds(...features: Feature[]) {
  const ended: string[] = [];
  const watcher: Feature = {
    phaseEnds: {
      star_tournament: (server, season) => {
        // While an end is being settled, `seasonNow` stands one millisecond before it, so a lookup
        // must give the same season that the hook received.
        expect(seasonAt('star_tournament', seasonNow(server))).toEqual(season);
        ended.push(`star ${clockTime(season.phaseEnd)}`);
      },
      peak_championship: (_, { phase }) => void ended.push(phase),
      day: (_, { phaseEnd }) => void ended.push(`day ${clockTime(phaseEnd)}`),
    },
  };
  const game = await testConnection({}, { features: [...features, watcher] });
  game.ask('session/keep_alive', {});
  return { game, ended, skipTo: (time: string) => game.skip(at(time) - game.server!.time.now()) };
}

test('after weeks without requests, the last season and the running one are settled in order, each once', async () => {
  const { game, ended, skipTo } = await watchEnds();
  // A new world makes up the past phases of its running seasons: `INIT` ended at 10:00 that
  // Monday. The splice also empties the log for the next step.
  expect([clockTime(MONDAY_EVENING), ...ended.splice(0)]).toEqual(['05T20:00', 'INIT']);

  skipTo('28T23:00');
  game.ask('session/keep_alive', {});
  // The weeks of the 12th and 19th leave no trace. `day` and `GROUP` both end at midnight on the
  // 6th, and the stable sort keeps them in calendar order.
  const lastSeason = ['day 06T00:00', 'GROUP', 'TOP64', 'star 07T22:00', 'TOP32', 'TOP16', 'TOP8', 'TOP4'];
  const running = ['INIT', 'GROUP', 'TOP64', 'star 28T22:00'];
  expect(ended).toEqual([...lastSeason, 'TOP2', 'FINISH', 'NONE', ...running]);
});

test('a phase end that throws is undone and reported, and stops neither the others nor the request', async () => {
  const broken: Feature = {
    phaseEnds: {
      day: ({ state }) => {
        // The coins are changed before the throw, so that the balance of 7 below proves the
        // undoing.
        for (const player of state.allPlayers()) player.coin = 0;
        throw new Error('broken');
      },
    },
  };
  const { game, ended, skipTo } = await watchEnds(broken);
  game.player.coin = 7;
  skipTo('06T00:00');
  expect(takeErrors()).toMatchObject([{ message: 'broken' }]);
  expect({ coin: game.player.coin, last: ended.pop() }).toEqual({ coin: 7, last: 'GROUP' });
  // The failed end counts as settled, so a later request doesn't try it again.
  game.ask('session/keep_alive', {});
  expect(takeErrors()).toEqual([]);
});

test('a handler that runs just after an end still sees the phase that isn’t settled yet', async () => {
  const { game, skipTo } = await watchEnds();
  skipTo('07T21:59');
  const server = game.server!;
  // The clock is moved directly to 22:01, without `game.skip`, so that no catch-up settles the end
  // before the checks.
  server.state.world.skipped_ms += 2 * MINUTE;
  const phase = () => seasonAt('star_tournament', seasonNow(server)).phase;
  expect([phase(), seasonNow(server) < at('07T22:00')]).toEqual(['RUNNING', true]);
  server.catchUp(game.player);
  expect([phase(), seasonNow(server)]).toEqual(['OVER', server.time.now()]);
});
