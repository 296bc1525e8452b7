import { expect, test } from 'vitest';
import { entries } from '#scene/entries';
import type { EntryName } from '#scene/view/entryNames';
import { DAILY_ENTRIES } from './Curiosity';
import { type Moment, Playthrough } from './Playthrough';

const DAYS = Number(process.env.PLAY_DAYS ?? 0);

/** When an ordinary player is meant to have so many stars: in minutes of play at first, and then on which day. */
// biome-ignore format: a table reads best in rows
const AIMS = {
  minute: { 8: 10, 13: 14, 27: 33, 38: 45, 46: 55, 50: 60 },
  day: { 60: 1, 75: 1, 80: 2, 100: 2, 120: 3, 135: 3, 150: 4, 160: 4, 170: 5, 185: 6, 200: 7, 220: 8, 240: 9, 260: 10, 300: 14 },
};
const RUNGS = (['minute', 'day'] as const).flatMap((unit) =>
  Object.entries(AIMS[unit]).map(([stars, aim]) => ({ stars: Number(stars), aim, unit })),
);

/**
 * Entries for testers and other hosts, for holidays, for players who were away, for far better dogs, for a team whose web
 * service no test has, for the mansion's later rooms, which take more than two weeks, and for its letter, which players may
 * also accept when it opens by itself.
 */
const OUT_OF_REACH: readonly EntryName[] = [
  'wizard',
  'bot',
  'activity',
  'pet_clothes',
  'holiday_gift',
  'final_breed',
  'recharge_task',
  'return_gift',
  'ren_la_ren',
  'mansion_task',
  'mansion_invitation',
];

const when = (moment?: Moment) =>
  moment ? (moment.day === 1 ? `day 1, minute ${Math.round(moment.minute)}` : `day ${moment.day}`) : 'never';

test.runIf(DAYS > 0)(
  'an ordinary player climbs the ladder, and opens every entry',
  { timeout: 7_200_000 },
  async () => {
    const run: Playthrough = await Playthrough.start(Number(process.env.PLAY_SEED ?? 1), ({ star }) => [
      ...RUNGS.flatMap(({ stars }) => (star >= stars ? `${stars} stars` : [])),
      ...run.player.curiosity.tried.keys(),
    ]);
    const lines: string[] = [];
    const print = (...cells: unknown[]) => lines.push(cells.map((cell) => String(cell).padEnd(22)).join(''));
    try {
      run.playUntil(() => run.now.minute > 60);
      for (let day = 1; day <= DAYS; day++) {
        run.playDay(day);
        const { star, home, dogs, coin } = run.game.player;
        print(
          `day ${day}`,
          `${star} stars`,
          `${home.steps.length} steps`,
          `${dogs.length} dogs`,
          `${run.player.plan.wheelsThrown} wheels`,
          `${coin} coins left`,
        );
        print(`  coins: ${run.ledger.take('coin')}`);
        print(`  stars: ${run.ledger.take('star')}`);
      }
    } finally {
      for (const [name, moment] of run.reached) {
        const rung = RUNGS.find(({ stars }) => name === `${stars} stars`);
        print(name, when(moment), rung ? `aim: ${rung.unit} ${rung.aim}` : `at ${moment.star} stars`);
      }
      process.stdout.write(`${lines.join('\n')}\n`);
    }

    for (const { stars, aim, unit } of RUNGS) {
      const time = run.reached.get(`${stars} stars`)?.[unit];
      if (time === undefined) expect.soft(run.now[unit], `${stars} stars never`).toBeLessThan(aim * 2);
      else
        expect.soft(time, `${stars} stars`).toSatisfy((time: number) => time >= aim / 2 && time <= aim * 2);
    }
    if (DAYS < 14) return;
    expect.soft(run.reached.get('pet_level')?.day, 'dog levels, whatever the luck').toBeLessThanOrEqual(10);
    const { tried } = run.player.curiosity;
    const expected = (Object.keys(entries) as EntryName[]).filter(
      (name) => !DAILY_ENTRIES.includes(name) && !OUT_OF_REACH.includes(name),
    );
    expect(expected.filter((name) => !tried.get(name))).toEqual([]);
  },
);
