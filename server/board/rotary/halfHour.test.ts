/*
 * Plays the classic wheel with simulated players to check its balance against the real tables and
 * rotation rules. `play` throws knives at a turning wheel and returns hits in the form that a
 * client reports. One test uses it with perfect timing to show that every layout can be cleared;
 * the other sends its hits through the `rotary` handlers for half an hour per skill level. Time is
 * simulated: the shared `now` is also the server's clock, so the tests must move it themselves.
 */
import { beforeAll, expect, test } from 'vitest';
import { KnifeHitType } from '#board/turn/enums';
import type { KnifeHitRecord } from '#board/turn/KnifeHitInfo';
import rotateRules from '#content/ani/donutRotateRule';
import { pictures } from '#content/art/paths';
import { tablesFrom } from '#server/configuration/Tables';
import { GameServer } from '#server/GameServer';
import { useSeed } from '#testing/useSeed';
import { readTables } from '#tools/content/readTables';
import { features } from '../../features';
import { type DealtBox, dealDonut } from './deal';
import { crownsOf } from './hits';
import { rotary } from './index';
import { isCleared } from './reward';

/** In seconds, like all times here. */
const HALF_HOUR = 1800;
/** The distances, in degrees, within which a knife takes a crown or bounces off another knife. */
const CROWN = 14;
const KNIFE = 10.5;
/** The shortest time between two throws, and between the last one and the next wheel. */
const PACE = 0.7;
const BREAK = 2;

/** The wheel's angle that faces the knife after the given time. */
function placeBelow(rule: string, seconds: number): number {
  // Keyframes are indexed at 60 per second, and the angle is interpolated between the two around
  // the current frame. If the rotation goes from 0 to 360 over 120 frames, 0.5 seconds is frame
  // 30, a rotation of 90, and the result is 180 - 90 = 90.
  const { rotation = [] } = rotateRules.animations.find(({ name }) => name === rule)!.nodes[0]!.keyframes;
  const frame = (seconds * 60) % rotation.at(-1)!.index;
  // The remainder stays below the last index, so a later keyframe is always found. The first
  // keyframe must have index 0, or there would be none before it.
  const next = rotation.findIndex(({ index }) => index > frame);
  const [from, to] = [rotation[next - 1]!, rotation[next]!];
  const [start, end] = [Number(from.value), Number(to.value)];
  return 180 - (start + ((end - start) * (frame - from.index)) / (to.index - from.index));
}

function apart(a: number, b: number): number {
  // The distance the short way round: 350 and 10 give 340, then 880 % 360 = 160, then 20. Adding
  // 540 keeps the value positive, since a remainder in JavaScript takes the sign of its left side.
  return Math.abs(((((a - b) % 360) + 540) % 360) - 180);
}

/** Roughly normal, with a standard deviation of 1. */
function deviation(): number {
  // Three uniform numbers have a summed variance of 3/12, a deviation of 0.5, which is doubled.
  // The result stays within 3 either way.
  return 2 * (Math.random() + Math.random() + Math.random() - 1.5);
}

/** Waits for a crown before each throw, with a timing error of about `slip`. Returns the hits and the time taken. */
function play(box: DealtBox, rule: string, slip: number): { hits: KnifeHitRecord[]; seconds: number } {
  const { cKnifes } = server.table('donut/info')[box.type]!;
  const knives = cKnifes ? cKnifes.split(',').map(Number) : [];
  const hits: KnifeHitRecord[] = [];
  let crowns = [...crownsOf(server, box)];
  let seconds = BREAK;
  const isNear = (places: readonly number[], place: number, limit: number) =>
    places.some((one) => apart(one, place) < limit);
  while (hits.length < box.knife && crowns.length > 0) {
    seconds += PACE;
    // The longer the player has waited, the less precise an opening they accept.
    for (let limit = 3; ; limit += 0.03) {
      const place = placeBelow(rule, seconds);
      // From 3 degrees, the limit passes 14 after about 367 frames, or 6 seconds. The knife is
      // then thrown wherever it lands, so the loop ends even if no opening comes.
      if (limit > CROWN || (isNear(crowns, place, limit) && !isNear(knives, place, KNIFE))) break;
      seconds += 1 / 60;
    }
    const place = placeBelow(rule, seconds + slip * deviation());
    const taken = crowns.filter((crown) => apart(crown, place) < CROWN);
    const hasBounced = isNear(knives, place, KNIFE);
    // A knife that bounces off doesn't stay on the wheel, so it can't block later throws.
    if (!hasBounced) knives.push(place);
    crowns = crowns.filter((crown) => !taken.includes(crown));
    // Crowns in reach count even if the knife also touches another knife, and one throw can take
    // several.
    if (taken.length > 0) hits.push({ hit_type: KnifeHitType.AWARD, hit_pos: taken });
    else hits.push({ hit_type: hasBounced ? KnifeHitType.KNIFE : KnifeHitType.NORMAL, hit_pos: [0] });
  }
  // Knives left over once the crowns are gone count as plain hits, because `commit_box` finishes a
  // wheel only when every knife is reported.
  while (hits.length < box.knife) hits.push({ hit_type: KnifeHitType.NORMAL, hit_pos: [0] });
  return { hits, seconds };
}

let now = 0;
let server: GameServer;
beforeAll(async () => {
  const tables = tablesFrom(await readTables());
  // `now` is read at each call, so raising it moves the server on. Callbacks passed to `after`
  // never run.
  server = new GameServer({ features, tables, seed: 3, time: { now: () => now * 1000, after: () => {} } });
});

const rulesOf = (type: number) => server.table('donut/info')[type]!.cRotateType.split(',');

test('every layout of every donut can be cleared, however it turns', () => {
  for (const [type, donut] of Object.entries(server.table('donut/info'))) {
    expect(pictures).toHaveProperty([`game/${donut!.cRes}`]);
    const schemes = Object.keys(donut!).filter((column) => column.startsWith('cScheme'));
    for (const rule of rulesOf(Number(type))) {
      for (const scheme_type of schemes.keys()) {
        const box = { ...dealDonut(server.random, Number(type), donut!), scheme_type: scheme_type + 1 };
        // Only as many knives as crowns and no timing error, so a layout passes without needing
        // spare knives.
        const { hits } = play({ ...box, knife: crownsOf(server, box).length }, rule, 0);
        expect([rule, scheme_type, isCleared(server, { ...box, knife_list: hits })]).toEqual([
          rule,
          scheme_type,
          true,
        ]);
      }
    }
  }
});

/** The first half hour of a player whose timing is off by `slip` seconds. */
function playHalfHour(slip: number) {
  const player = server.state.addPlayer({ user_id: `new${slip}`, coin: 0, strength_time: now });
  const session = { server, player } as never;
  const { 'rotary/query_box': query, 'rotary/commit_box': commit } = rotary.handlers!;
  const [donuts, cleared] = [new Set<number>(), [] as boolean[]];
  // Each wheel adds at least the break of 2 seconds, so the loop ends. The end is relative because
  // `now` carries on from the previous player.
  for (const end = now + HALF_HOUR; now < end; ) {
    query!({ user_id: '' }, session);
    const box = player.box!;
    const rules = rulesOf(box.type);
    const { hits, seconds } = play(box, rules[Math.floor(Math.random() * rules.length)]!, slip);
    // The clock must move before the commit, or `checkPace` would refuse the wheel: 10 knives need
    // at least 1 second since the deal.
    now += seconds;
    commit!({ user_id: '', knife_list: hits, cost_times: 1 }, session);
    donuts.add(box.type);
    // The commit stored the hits in this same box, so it can be judged here.
    cleared.push(isCleared(server, box));
  }
  const share = (wheels: boolean[]) => wheels.filter(Boolean).length / wheels.length;
  return { ...player, donuts, start: share(cleared.slice(0, 10)), share: share(cleared) };
}

test('the first half hour starts easy, varies the donuts, pays by skill and leaves strength', () => {
  useSeed(3);
  // From the least to the most precise, which is why the coins are expected in rising order below.
  const players = [0.09, 0.055, 0.03].map(playHalfHour);
  for (const { donuts, start, share, strength } of players) {
    expect(donuts.size).toBeGreaterThanOrEqual(8);
    expect(start).toBeGreaterThanOrEqual(0.8);
    expect(share).toBeGreaterThan(0.6);
    expect(strength).toBeGreaterThan(0);
  }
  const coins = players.map(({ coin }) => coin);
  // `toSorted` returns a copy, so this compares the original order with the sorted one.
  expect(coins).toEqual(coins.toSorted((a, b) => a - b));
  expect(coins[0]).toBeGreaterThan(60_000);
  expect(coins[2]).toBeLessThan(200_000);
});
