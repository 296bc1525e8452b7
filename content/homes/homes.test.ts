/*
 * Pins the totals and cross-references of the home tables, then checks the floor plans by
 * geometry. The table tests look rows up by id and compare them with fixed numbers or with the
 * keys of other tables. The floor plan tests share one list of footprints per area, so a single
 * misplaced thing can fail both. Most checks collect the offenders and compare them with an empty
 * list, so a failure names them.
 */
import { describe, expect, test } from 'vitest';
import { pictures } from '#content/art/paths';
import type { Footprint } from '../art/home/Sketch';
import { Sketch } from '../art/home/Sketch';
import { ROOM } from '../art/home/surfaces';
import args from '../tables/global/args';
import tables from '../tables/home';
import { houses, stepsOf } from '.';
import { tiledMap } from './map';
import { spotsOf } from './petSpots';

const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0);
const amount = (pair: string): number => Number(pair.split(':')[1]);
const subTasks = tables['home/sub_task'];
const positions = tables['home/task_pos'];
const areas = houses.flatMap((house) => house.areas.map((area) => ({ house, area })));

test.each([
  { house: 1, areas: 6, steps: 50, stars: 50, coins: 107_000, price: 0 },
  { house: 2, areas: 9, steps: 45, stars: 90, coins: 4_882_500, price: 50_000 },
  { house: 3, areas: 5, steps: 30, stars: 90, coins: 8_325_000, price: 300_000 },
  { house: 4, areas: 4, steps: 20, stars: 100, coins: 0, price: 0 },
])('house $house has its steps, stars and prices', ({ house, ...expected }) => {
  // Step ids start with the one-digit house number, so 3010101 belongs to house 3. A house 10
  // would also be counted under house 1.
  const rows = Object.entries(subTasks).flatMap(([id, row]) => (id.startsWith(String(house)) ? [row] : []));
  const coin = subTasks[1010101]!.cNeed.split(':')[0];
  // The coin total follows the price formula: house 1 takes 180 + 260 + 340 = 780 for its first
  // three steps and 106,220 for steps 4 to 50, which makes 107,000. The mansion is paid for in
  // tickets, so its sum is 0.
  expect({
    areas: tables['home/house'][house]!.cAreaOrder.length,
    steps: rows.length,
    stars: sum(rows.map(({ cReward }) => amount(cReward))),
    coins: sum(rows.filter(({ cNeed }) => cNeed.startsWith(`${coin}:`)).map(({ cNeed }) => amount(cNeed))),
    price: tables['home/house'][house]!.cUnlock,
  }).toEqual(expected);
});

test('the ids that the stories and guides rely on exist', () => {
  for (const id of [1020501, 2090102, 2090203]) expect(subTasks).toHaveProperty(String(id));
  expect(tables['home/pet_pos']).toHaveProperty('pos_106_jiyang_pet_1');
  for (const id of Object.values(tables['breed_pet/args']).flat()) expect(tables['home/pet_pos']).toHaveProperty(id);
  for (const id of args.FURNITURE_TICKET_GUIDE_TASK_LIST) expect(tables['home/color_unlock_need']).toHaveProperty(subTasks[id]!.iLogicPos);
});

test('the ordinary houses offer 80 further colours', () => {
  // The digit after pos_ is the house, which leaves out the mansion. The 20 areas of houses 1 to 3
  // average four each.
  expect(Object.keys(positions).filter((id) => /^pos_[123].*_1_[ab]$/.test(id))).toHaveLength(80);
});

test('every position is unique and has its row, and every image is drawn', () => {
  const prefixes = Object.values(tables['home/all_pos']).flat();
  expect(new Set(prefixes).size).toBe(prefixes.length);
  const named = [
    ...Object.values(subTasks).flatMap((row) => [row.iPrePos, row.iPostPos]),
    ...Object.values(tables['home/area']).map((row) => row.cMaskPos),
  ];
  expect(named.filter((id) => id && !(id in positions))).toEqual([]);
  const tiles = houses.flatMap((house) => tiledMap(house).tilesets[0]!.tiles.map(({ image }) => `home/${image}`));
  const images = [...Object.values(positions).map((row) => row.cRes), ...Object.values(tables['home/house']).map((row) => row.cLogoRes), ...tiles];
  expect(images.filter((path) => !(`game/${path}` in pictures))).toEqual([]);
});

test('every task has one gift of two or three items', () => {
  for (const { iReward, iBigReward } of Object.values(tables['home/task'])) {
    // A zero product means that at least one of the two ids is zero, so the || below picks the one
    // that is set.
    expect(iReward * iBigReward).toBe(0);
    expect([2, 3]).toContain(tables['reward/content'][`reward_${iReward || iBigReward}`]!.length);
  }
});

describe('the floor plans', () => {
  /** Round things are measured by their squares, so corners may touch by this much. */
  const SLACK = 8;
  // Two footprints collide when they share more than SLACK along both axes. Spans 0 to 100 and 95
  // to 135 share 5, which still passes.
  const overlap = ([x, y, w, d]: Footprint, [u, v, a, b]: Footprint) =>
    Math.min(x + w, u + a) - Math.max(x, u) > SLACK && Math.min(y + d, v + b) - Math.max(y, v) > SLACK;

  const plans = areas.map(({ house, area }) => {
    const groups = [{ prefix: `decor of ${area.id}`, things: area.decor }, ...stepsOf(area)];
    const standing = groups.flatMap(({ prefix, things }) => new Sketch(house.look, ...things).footprints.map((foot) => ({ prefix, foot })));
    return { standing, spots: Object.values(spotsOf(house, area)) };
  });

  test('furniture stands on the floor and clear of other furniture', () => {
    // Comparing prefixes by order reports a pair of groups from one side and skips things of the
    // same step, which may overlap.
    const faults = plans.flatMap(({ standing }) =>
      standing.flatMap(({ prefix, foot }) => [
        ...(Math.min(foot[0], foot[1]) < -SLACK || Math.max(foot[0] + foot[2], foot[1] + foot[3]) > ROOM ? [`${prefix} is off the floor`] : []),
        ...standing.filter((other) => other.prefix > prefix && overlap(foot, other.foot)).map((other) => `${prefix} overlaps ${other.prefix}`),
      ]),
    );
    expect(faults).toEqual([]);
  });

  test('pets walk on free floor', () => {
    const PET = 28;
    const blocking = plans.flatMap(({ standing, spots }) =>
      spots.flatMap(({ path }) =>
        path.flatMap(([x, y], i) => {
          const [u, v] = path[(i + 1) % path.length]!;
          // The box around one leg of the closed path, widened by PET on each side: from (100,
          // 200) to (160, 200) it is [72, 172, 116, 56]. A slanting leg needs its whole box free.
          const way: Footprint = [Math.min(x, u) - PET, Math.min(y, v) - PET, Math.abs(x - u) + PET * 2, Math.abs(y - v) + PET * 2];
          return standing.filter(({ foot }) => overlap(way, foot)).map(({ prefix }) => prefix);
        }),
      ),
    );
    expect(blocking).toEqual([]);
  });
});
