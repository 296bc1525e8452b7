/*
 * Checks `List` through its public interface, on the real `stage` and with time moved by `clock`.
 * Before each test a list of 100 by 200 gets cells of 100 by 50, so four rows fill the view.
 * Setting data only schedules the rendering: a tick performs it, and so does `getCell`, which
 * draws what is pending before it answers. The render callback logs rows in `drawn` and button
 * clicks in `clicked`, for the tests to compare.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import type { Node } from '../display/Node';
import { takeErrors } from '../host/headless.setup';
import { holdClicks } from '../input/clicks';
import { drag, press, tap } from '../input/testing';
import { clock } from '../kernel/Clock';
import type { LayoutNode } from '../layout/Layout';
import { stage } from '../Stage';
import type { Label } from '../text/Label';
import '../text/Label';
import type { Button } from './Button';
import './Button';
import { List } from './List';
import { Panel } from './Panel';

const CELL: LayoutNode = {
  type: 'Box',
  props: { width: 100, height: 50 },
  child: [
    { type: 'Label', props: { name: 'title', text: 'empty' } },
    { type: 'Button', props: { name: 'go', x: 60, width: 40, height: 50 } },
  ],
};

const numbers = (count: number) => Array.from({ length: count }, (_, i) => i);

let list: List<number>;
/** Rows whose button was clicked. */
let clicked: number[];
/** The rows rendered since the last check. */
let drawn: number[] = [];
/**
 * Empties the log while reading it, so the next call reports only later renders.
 */
const looked = () => drawn.splice(0).join(' ');

beforeEach(() => {
  list = stage.addChild(new List<number>()).size(100, 200).pos(10, 10);
  list.useTemplate(CELL);
  // Only rows 0, 10, 20 and so on set a title. Row 21 must therefore show the template's 'empty',
  // unless a reused cell kept an earlier row's text.
  list.onRender({}, (cell: Node, item, index) => {
    drawn.push(index);
    cell.getChildByName('go')!.onClick({}, () => clicked.push(index));
    if (index % 10 === 0) cell.getChildByName<Label>('title')!.text = `row ${item}`;
  });
  drawn = [];
  clicked = [];
});

afterEach(() => stage.destroyChildren());

it('renders the visible rows at the end of the frame, and needs no more cells for a thousand rows', () => {
  list.array = numbers(1000);
  expect([looked(), list.scrollMax]).toEqual(['', 1000 * 50 - 200]);
  clock.tick(16);
  expect(looked()).toBe('0 1 2 3');
  // The view now covers 75 to 275, which rows 1 to 5 touch. Rows 1 to 3 keep their cells, so only
  // 4 and 5 are rendered.
  list.scrollValue = 75;
  clock.tick(16);
  expect(looked()).toBe('4 5');
  for (let y = 0; y < 50_000; y += 130) {
    list.scrollValue = y;
    clock.tick(16);
  }
  expect(list.children.length).toBe(4);
  expect(list.children.map((cell) => cell.childName)).toEqual([996, 997, 998, 999].map((i) => `item${i}`));
});

it('resets a reused cell before rendering it, and redraws on request', () => {
  list.array = numbers(100);
  const title = (index: number) => list.getCell(index)!.getChildByName<Label>('title')!.text;
  expect([title(0), title(1), list.getCell(50)]).toEqual(['row 0', 'empty', null]);
  list.scrollTo(20);
  expect([title(20), title(21), title(22), title(23)]).toEqual(['row 20', 'empty', 'empty', 'empty']);
  looked();
  list.redraw(21);
  clock.tick(16);
  expect(looked()).toBe('21');
  list.addItem(100);
  // Row 100 starts at 5000, but the content ends at 5050, so the position is limited to 4850.
  list.scrollTo(100);
  expect([title(100), list.scrollValue]).toEqual(['row 100', 101 * 50 - 200]);
});

it('keeps scroll position, cells and a press in progress when the data is set again', () => {
  list.array = numbers(100);
  list.scrollTo(10);
  const cell = list.getCell(11)!;
  const letGo = press(cell.getChildByName('go')!);
  // Row 11 keeps its item, so it keeps its cell and the press. One click must arrive, although
  // rendering again calls `onClick` a second time.
  list.array = numbers(50);
  clock.tick(16);
  expect([list.scrollValue, list.getCell(11) === cell]).toEqual([500, true]);
  letGo();
  expect(clicked).toEqual([11]);
  // Five rows are 250 long, which limits the old position of 500 to 50.
  list.array = numbers(5);
  clock.tick(16);
  expect(list.scrollValue).toBe(50);
});

it('keeps touch state when a row is redrawn, but not when its cell gets another item', () => {
  const strip = {
    type: 'List',
    props: { name: 'strip', width: 100, height: 50, scrollDirection: 'horizontal' },
  };
  list.useTemplate({ ...CELL, child: [...CELL.child!, { ...strip, child: [CELL] }] });
  list.onRender({}, (cell: Node) => {
    cell.getChildByName<List>('strip')!.array = numbers(9);
  });
  list.array = numbers(100);
  const inRow = <T extends Node>(row: number, name: string) => list.getCell(row)!.getChildByName<T>(name)!;
  const [button, inner] = [inRow<Button>(0, 'go'), inRow<List>(0, 'strip')];
  inner.zOrder = -1;
  const letGo = press(button);
  clock.advance(100);
  letGo();
  inner.scrollValue = 70;
  // Row 0 still has item 0 and is only redrawn, so its strip must stay at 70. Rows 20 to 23 show
  // other items, and their strips must start at 0.
  list.array = numbers(50);
  clock.advance(300);
  expect([button.squeeze, inner.scrollValue]).toEqual([1, 70]);
  list.scrollTo(20);
  expect([20, 21, 22, 23].map((row) => inRow<List>(row, 'strip').scrollValue)).toEqual([0, 0, 0, 0]);
});

it('lays cells out in columns or rows, with gaps that may be negative or fractional', () => {
  const places = () => list.children.map(({ x, y }) => `${x},${y}`).join(' ');
  // Three columns need exactly 3 * 100 + 2 * 10 = 320. `fitting` adds one gap before it divides:
  // 330.5 / 110 gives 3, where 320.5 / 110 would give 2.
  list.width = 320;
  list.gapX = 10;
  list.gapY = -12.5;
  list.array = numbers(8);
  list.refresh();
  expect(places()).toBe('0,0 110,0 220,0 0,37.5 110,37.5 220,37.5 0,75 110,75');
  list.scrollDirection = 'horizontal';
  list.rows = 1;
  list.refresh();
  expect([places(), list.scrollMax]).toEqual(['0,0 110,0 220,0', 870 - 320]);
  const furthest = (offset: number) => {
    list.extraCellOffset = offset;
    return list.scrollMax;
  };
  // 870 + 50 - 320 = 600, and 870 - 20.5 - 320 = 529.5. With -600 the content is shorter than the
  // view, which gives 0 and not a negative limit.
  expect([50, -20.5, -600].map(furthest)).toEqual([600, 529.5, 0]);
  list.array = numbers(2);
  expect(furthest(50)).toBe(0);
});

it('selects by tap and by code, with or without the handler, and reports taps on the selected row', () => {
  const reported: string[] = [];
  list.selectable = true;
  list.onSelect({}, (index) => reported.push(`select ${index}`));
  list.onMouse({}, ({ type }, index) => {
    if (type === 'click') reported.push(`${type} ${index}, selected ${list.selectedIndex}`);
  });
  list.array = numbers(10);
  clock.tick(16);
  looked();
  for (let i = 0; i < 2; i++) tap(list.getCell(1)!, { x: 10, y: 10 });
  expect(reported.splice(0)).toEqual(['select 1', 'click 1, selected 1', 'select 1', 'click 1, selected 1']);
  // The second `getCell` has drawn the pending row, so no tick is needed. Row -1 was marked stale
  // too, but lies outside the drawn range.
  expect(looked()).toBe('1');
  list.selectedIndex = 2;
  list.selectedIndex = 2;
  // Runs no handler. Rows 1, 2, 2 and 0 are now stale, and each is rendered once, in row order.
  list.markSelected(0);
  clock.tick(16);
  expect([reported, list.selectedIndex, looked()]).toEqual([['select 2'], 0, '0 1 2']);
});

it('ignores taps on its rows while a request holds it', () => {
  const reported: string[] = [];
  list.selectable = true;
  list.onSelect({}, (index) => reported.push(`select ${index}`));
  list.onMouse({}, ({ type }) => reported.push(type));
  list.array = numbers(3);
  clock.tick(16);
  const letGo = holdClicks(list);
  tap(list.getCell(1)!, { x: 10, y: 10 });
  // `isHeld` is checked for clicks alone, so the press and the release still reach the handler.
  expect([reported.splice(0), list.selectedIndex]).toEqual([['press', 'release'], -1]);
  letGo();
  tap(list.getCell(1)!, { x: 10, y: 10 });
  expect(reported).toEqual(['press', 'release', 'select 1', 'click']);
});

const asObject = (id: number): unknown => ({ id });

// `free` holds the items whose buttons still react while item 2 is held. Numbers match by value
// and keyed objects by id, so 2 alone is blocked. Without a key no new object equals the old one,
// and every row is blocked.
it.each([
  { items: 'the same values', wrap: (id: number): unknown => id, free: [9, 3, 4] },
  { items: 'new objects with an id', wrap: asObject, key: 'id' as const, free: [9, 3, 4] },
  { items: "new objects that it can't tell apart", wrap: asObject, free: [] },
])('holds a button for its item when new data moves it to another row: $items', ({ wrap, key, free }) => {
  const list = stage.addChild(new List()).size(100, 200);
  list.useTemplate(CELL);
  if (key) list.identifyBy((item) => (item as { id: number })[key]);
  let pressed: unknown[] = [];
  list.onRender({}, (cell: Node, item) => cell.getChildByName('go')!.onClick({}, () => pressed.push(item)));
  const show = (...ids: number[]) => {
    list.array = ids.map(wrap);
    clock.tick(16);
  };
  const pressAll = () => {
    pressed = [];
    for (const cell of list.children) tap(cell.getChildByName('go')!);
    return pressed;
  };
  show(2, 3, 4);
  const letGo = holdClicks(list.getCell(0)!.getChildByName('go')!);
  expect(pressAll()).toEqual([3, 4].map(wrap));
  show(9, 2, 3, 4);
  expect(pressAll()).toEqual(free.map(wrap));
  letGo();
  expect(pressAll()).toEqual([9, 2, 3, 4].map(wrap));
});

it('still holds the button of an item that has been scrolled out of view and back', () => {
  list.array = numbers(50);
  const letGo = holdClicks(list.getCell(1)!.getChildByName('go')!);
  for (const row of [20, 0]) list.scrollTo(row);
  const press = () => {
    for (const row of [0, 1, 2, 3]) tap(list.getCell(row)!.getChildByName('go')!);
    return clicked.splice(0);
  };
  expect(press()).toEqual([0, 2, 3]);
  letGo();
  expect(press()).toEqual([0, 1, 2, 3]);
});

it('ignores a tap on a row that still shows the item of earlier data', () => {
  const selected: number[] = [];
  list.selectable = true;
  list.onSelect(selected, (index) => selected.push(list.array[index]!));
  list.array = [1, 2, 3];
  clock.tick(16);
  // The listener below shrinks the data between the release and its click, so row 2 has no item
  // while its cell still shows 3. `touched` compares the two and drops the click.
  const release = press(list.getCell(2)!);
  list.on('release', list, () => {
    list.array = [1];
  });
  release();
  expect(selected).toEqual([]);
});

it('draws the other rows when one fails', () => {
  const raised: string[] = [];
  stage.on('LIST_RENDER_ITEM_EXCEPTION', list, (stack) => void raised.push(stack));
  const error = new Error('broken row');
  list.onRender({}, (_row, _item, index) => {
    if (index === 1) throw error;
    drawn.push(index);
  });
  // Each row has its own `try`, so rows 2 and 3 are still rendered after row 1 throws.
  list.array = numbers(4);
  clock.tick(16);
  expect([looked(), raised, takeErrors()]).toEqual(['0 2 3', [error.stack], [error]]);
});

it('builds no cell while it is empty', () => {
  // Ids count up by one, so a cell built in between would raise the next list's id further.
  const lastId = new List().id;
  list.scrollTo(0);
  clock.tick(16);
  expect(new List().id).toBe(lastId + 1);
});

it('renders a hidden list a frame later, in time for being shown', () => {
  list.visible = false;
  list.array = numbers(2);
  // Finds the list hidden and postpones the refresh by one frame.
  clock.tick(16);
  expect(looked()).toBe('');
  list.visible = true;
  clock.tick(16);
  expect(looked()).toBe('0 1');
});

it('tells its panel about new rows if it has no height of its own', () => {
  const panel = stage.addChild(new Panel()).size(100, 120);
  panel.addChild(list);
  // The height now follows the rows. The list starts at 10, so two rows end at 110, inside the
  // panel's 120, and five end at 260, which hides 140.
  list.height = undefined;
  list.array = numbers(2);
  clock.tick(16);
  expect({ rows: list.children.length, hidden: panel.scrollMax }).toEqual({ rows: 2, hidden: 0 });
  list.array = numbers(5);
  clock.tick(16);
  expect({ hidden: panel.scrollMax, touchableBelow: panel.shows(50, 200) }).toEqual({
    hidden: 10 + 5 * 50 - 120,
    touchableBelow: false,
  });
});

it('leaks no cells', () => {
  list.array = numbers(100);
  const cells = new Set<Node>();
  for (let i = 0; i < 20; i++) {
    list.scrollTo(i * 3);
    // The fifth row is out of view and gives null; the list takes its place in the set, as it is
    // destroyed too.
    for (let j = 0; j < 5; j++) cells.add(list.getCell(i * 3 + j) ?? list);
  }
  drag(list, 0, -60);
  list.destroy();
  clock.advance(100);
  expect([...cells].every((cell) => cell.destroyed)).toBe(true);
});

it('does no work in a frame while it rests', () => {
  list.array = numbers(50);
  list.scrollTo(10);
  // Lets the scheduled refresh and draw finish; after that, nothing may stay scheduled.
  clock.advance(100);
  expect(clock.timerCount).toBe(0);
});
