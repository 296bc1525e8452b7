/*
 * Runs the scoring and reward rules against a test server whose clock can be moved forward. The
 * first test samples the computed scores of seeded neighbours over many seasons, the second
 * follows earned points into a ranking, and the third takes rewards through claiming and mailing.
 * Each test sets up its own server, so no state passes between them.
 */
import { expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { testConnection } from '#testing/testConnection';
import { DAY, HOUR, WEEK } from '../time/days';
import { seasonAt } from '../time/seasons';
import { neighboursOf } from '.';
import { claimResult, keepResult } from './results';
import { addPoints, pointsOf, ranked, rivalScore, seasonScore } from './rivals';

const PAR = 1000;

test('neighbours earn steadily by day, and an ordinary player ends about tenth among them', async () => {
  const { server } = await testConnection({}, { neighbours: true });
  const everyone = neighboursOf(server!);
  const places = Array.from({ length: 20 }, (_, week) => {
    const season = seasonAt('family_tournament', server!.time.now() + week * WEEK);
    const scores = (time: number) => everyone.map((one) => rivalScore(one, season, time, PAR));
    // Counted from the season's start, these are hour 0, hour 22, hour 8 of the second day and
    // hour 22 of the fourth. Play begins between hours 8 and 19 and lasts three hours, so by hour
    // 22 everyone has finished, and nobody earns more before hour 8. That is why the night and
    // morning scores must be equal.
    const [first, night, morning, last] = [0, DAY - 2 * HOUR, DAY + 8 * HOUR, 4 * DAY - 2 * HOUR].map(
      (after) => scores(season.start + after),
    );
    expect(Math.max(...first!)).toBe(0);
    expect(Math.min(...night!)).toBeGreaterThan(0);
    expect(morning).toEqual(night);
    // A place is one more than the number of strictly higher scores, so a tie counts in the
    // player's favour.
    return [PAR, PAR / 2].map((own) => last!.filter((score) => score > own).length + 1);
  });
  // Diligence is hashed anew for each season, so one week may stray; only the mean over 20 weeks
  // is held to a range.
  const mean = (i: number) => places.reduce((sum, place) => sum + place[i]!, 0) / places.length;
  expect(mean(0)).toBeGreaterThan(7);
  expect(mean(0)).toBeLessThan(13);
  expect(mean(1)).toBeGreaterThan(23);
  expect(mean(1)).toBeLessThan(37);
});

test('points count for their season alone, and ties go to whoever joined first', async () => {
  const game = await testConnection({ init_time: 20 });
  const server = game.server!;
  const old = game.as('old', { init_time: 10 }).player;
  const season = () => seasonAt('star_tournament', server.time.now());
  addPoints(server, game.player, 'star_tournament', 3);
  expect(addPoints(server, game.player, 'star_tournament', 2)).toBe(5);
  addPoints(server, old, 'star_tournament', 5);
  const ranking = ranked(server.state.allPlayers(), (one) => seasonScore(server, one, season(), PAR));
  // Both have 5 points, so the lower `init_time` decides: 10 comes before 20, although those
  // points were added later.
  expect(ranking).toMatchObject([
    { one: { user_id: 'old' }, place: 1, score: 5 },
    { one: { user_id: game.userId }, place: 2, score: 5 },
  ]);
  // The stored points stay, but their season number no longer matches, so they count as 0.
  game.skip(WEEK);
  expect(pointsOf(game.player, season())).toBe(0);
});

test('a result is claimed once, or goes out by mail when its time is up or the next one comes', async () => {
  const game = await testConnection({ coin: 0 });
  const actor = { server: game.server!, player: game.player };
  const keep = (amount: number) =>
    keepResult(actor, seasonAt('arena', actor.server.time.now()), {
      place: 3,
      score: 9,
      reward_list: [{ type: T.COIN, amount }],
      claim_until: actor.server.time.now() + DAY,
      title: 62690001,
    });
  keep(1);
  expect([claimResult(actor, 'arena'), claimResult(actor, 'arena')]).toEqual([
    [{ type: T.COIN, amount: 1 }],
    undefined,
  ]);
  keep(2);
  // Keeping a third result mails the second, which is still unclaimed. Skipping a day then reaches
  // the third's `claim_until`, so it is mailed too and can't be claimed any more.
  keep(3);
  game.skip(DAY);
  expect({
    coins: game.player.coin,
    late: claimResult(actor, 'arena'),
    mails: game.player.mails.map(({ reward_list }) => reward_list![0]!.amount),
  }).toEqual({ coins: 1, late: undefined, mails: [2, 3] });
});
