/*
 * Checks selection through both `selectTab` and simulated taps, for a row of buttons and for a
 * list. The handlers append the tab's index and x to the shared `calls`, so the order of the calls
 * and the node passed are compared together. Both `calls` and the stage are emptied before each
 * test, so no test sees another's nodes.
 */
import { beforeEach, expect, it } from 'vitest';
import { clock, List, type Node, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { CustomTab } from './CustomTab';
import { TwoWayButton } from './widgets/TwoWayButton';

let calls: string[];
const record = (what: string) => (index: number, tab: Node | null) =>
  calls.push(`${what} ${index} ${tab?.x}`);

beforeEach(() => {
  calls = [];
  stage.size(720, 1280);
  stage.destroyChildren();
});

it('selects one button of a row and updates the buttons’ states', () => {
  const buttons = [0, 100, 200].map((x) => stage.addChild(new TwoWayButton().size(100, 50).pos(x, 0)));
  for (const button of buttons) Object.assign(button, { skin: 'off', selectedSkin: 'on' });
  const tabs = new CustomTab(buttons);
  tabs.selectHandler = record('on');
  tabs.disSelectHandler = record('off');
  tabs.selectTab(1);
  expect([calls, tabs.lastSelectIndex]).toEqual([['off 0 0', 'on 1 100', 'off 2 200'], -1]);
  expect(buttons.map(({ skin }) => skin)).toEqual(['off', 'on', 'off']);

  calls = [];
  tap(buttons[1]!);
  tap(buttons[2]!);
  tap(buttons[0]!);
  // Button 2 was tapped less than 1000 ms ago, so its throttle drops this tap and index 0 stays
  // selected.
  tap(buttons[2]!);
  expect([calls.filter((one) => one.startsWith('on')), tabs.getSelectItem(), tabs.lastSelectIndex]).toEqual([
    ['on 2 200', 'on 0 0'],
    0,
    2,
  ]);

  // Lets the throttles run out, so that the taps below are stopped by the filter and by `destroy`
  // alone.
  clock.advance(1000);
  tabs.selectFilter = (index) => index !== 1;
  for (const index of [1, 7]) tabs.selectTab(index);
  tap(buttons[1]!);
  expect(tabs.getSelectIndex()).toBe(0);
  tabs.destroy();
  tap(buttons[2]!);
  expect(tabs.getSelectIndex()).toBe(0);
});

it('selects one cell of a list; a rejected selection restores the previous one', () => {
  const list = stage.addChild(new List<string>().size(100, 300));
  list.useTemplate({ type: 'Box', props: { width: 100, height: 100 } });
  list.array = ['a', 'b', 'c'];
  const tabs = new CustomTab(list);
  tabs.selectHandler = record('on');
  tabs.selectFilter = (index) => index !== 2;
  clock.tick(16);
  // The list marks the tapped cell by itself. The refusal moves the mark back to -1, as nothing
  // was selected yet.
  tap(list.getCell(2)!);
  expect([list.selectedIndex, tabs.getSelectIndex()]).toEqual([-1, -1]);
  tap(list.getCell(1)!);
  tap(list.getCell(1)!);
  tap(list.getCell(2)!);
  expect([calls, list.selectedIndex, tabs.getSelectItem()]).toEqual([['on 1 0'], 1, 'b']);
});
