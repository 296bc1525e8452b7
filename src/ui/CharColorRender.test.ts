/*
 * Checks the colours that `genColor` writes onto the dogs themselves, and the value a bar gets for
 * its grid.
 */
import { expect, it } from 'vitest';
import { ProgressBar } from '#engine';
import { type CharColor, CharColorRender, type LineUpDog } from './CharColorRender';
import { showProgressValueByGrid } from './showProgressValueByGrid';

const render = CharColorRender.getInstance();
const tags = (...all: string[]): LineUpDog[] => all.map((tag, type) => ({ tag, type: 1000 + type }));
const colors = (dogs: readonly LineUpDog[], key: 'color' | 'type_color' = 'color') =>
  dogs.map((dog) => dog[key]);

it('colours shared traits in order of appearance, across both sides', () => {
  const own = tags('A', 'B', 'C');
  const enemy = tags('A', 'D', 'D');
  render.genColor(own, enemy);
  expect([colors(own), colors(enemy)]).toEqual([
    ['orange', 'gray', 'gray'],
    ['orange', 'green', 'green'],
  ]);

  // The two empty places share the tag `undefined`, which counts as a repeated trait: it appears
  // before D, takes orange and leaves green for D.
  const filledUp = [...tags('A', 'B', 'C'), {}, {}];
  const others = tags('D', 'D');
  render.genColor(filledUp, others);
  expect([colors(filledUp).slice(3), colors(others)]).toEqual([
    ['orange', 'orange'],
    ['green', 'green'],
  ]);
});

it('colours the kinds that the player’s dogs share, the lowest one darker', () => {
  // The repeated kinds sort to 1001, 1003, 1009, and the first gets `darkblue`. 1009 occurs once
  // on each side, so the enemy's dog makes it shared, although that dog gets no `type_color`
  // itself.
  const own = [1003, 1001, 1003, 1001, 1009].map((type, tag) => ({ type, tag }));
  const enemy: LineUpDog[] = [{ type: 1009, tag: 9 }];
  render.genColor(own, enemy);
  expect(colors(own, 'type_color')).toEqual<CharColor[]>(['blue', 'darkblue', 'blue', 'darkblue', 'blue']);
  expect(enemy[0]).not.toHaveProperty('type_color');
});

it.each([
  [0.5, '0,20,0,20', 0, 0.475],
  [0, '0,20,0,20', 0, 0],
  [0.01, '0,20,0,20', 0.1, 0.1],
  [1.5, '0,20,0,20', 0, 1.525],
  [0.5, '', 0, 0.5],
])('a bar filled by %f with the grid "%s" gets its value', (value, sizeGrid, minVal, shown) => {
  const bar = Object.assign(new ProgressBar(), { sizeGrid }).size(400, 28);
  // `toBeCloseTo` accepts differences below 0.005 by default, so 0.5 would not pass for 0.475.
  expect(showProgressValueByGrid(value, bar, minVal)).toBeCloseTo(shown);
});
