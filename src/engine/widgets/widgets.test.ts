/*
 * Exercises buttons, choice groups, progress bars and text inputs on one shared stage, as a player
 * or a host would. Simulated touches go in, `clock.advance` moves time on, and the results are
 * read from the widgets or from arrays that listeners fill. The stage is emptied after each test,
 * since a node left over could catch the next test's touches.
 */
import { afterEach, expect, it } from 'vitest';
import { type Host, useHost } from '../host/Host';
import type { TextEditOptions, TextEditor } from '../host/TextEditor';
import { holdClicks } from '../input/clicks';
import { repeatWhileHeld } from '../input/hold';
import { press, tap, touch, type } from '../input/testing';
import { clock } from '../kernel/Clock';
import { stage } from '../Stage';
import { Button } from './Button';
import { ChoiceGroup } from './ChoiceGroup';
import { ProgressBar } from './ProgressBar';
import { TextInput } from './TextInput';

afterEach(() => stage.destroyChildren());

const button = (x = 0) => stage.addChild(new Button()).size(100, 60).pos(x, 0);

it('repeats a method while a button is held, first after one interval', () => {
  const add = button();
  const amount = {
    value: 0,
    add(by: number) {
      this.value += by;
    },
  };
  repeatWhileHeld(add, 250, amount, amount.add, 2);
  const letGo = press(add);
  // The first press lasts 770 ms in all. Steps at 250, 500 and 750 ms add 2 each, so the value is
  // 0 after 220 ms and 6 at the end.
  clock.advance(220);
  expect(amount.value).toBe(0);
  clock.advance(550);
  expect(amount.value).toBe(6);
  letGo();
  clock.advance(500);
  // This press slides off the 100 × 60 button at once, so holding on for half a second adds
  // nothing.
  press(add);
  touch('move', { x: 300, y: 300 });
  clock.advance(500);
  touch('up', { x: 300, y: 300 });
  expect(amount.value).toBe(6);
});

it('lets a disabled button swallow touches, hiding them from its row and the nodes beneath', () => {
  const clicked: string[] = [];
  const back = button().onClick({}, () => clicked.push('back'));
  const row = button().onClick({}, () => clicked.push('row'));
  const front = row.addChild(new Button()).size(50, 60);
  front.onClick({}, () => clicked.push('front'));
  front.disabled = true;
  tap(front);
  expect([clicked, front.squeeze]).toEqual([[], 1]);
  front.disabled = false;
  const letGo = press(front);
  clock.advance(100);
  expect([front.squeeze, row.squeeze]).toEqual([front.pressScale, 1]);
  letGo();
  expect(clicked).toEqual(['front', 'row']);
  row.mouseEnabled = false;
  tap(back);
  expect(clicked).toEqual(['front', 'row', 'back']);
});

it('selects one of its buttons by tap and by code, but not while a request holds it', () => {
  const group = stage.addChild(new ChoiceGroup());
  const reported: number[] = [];
  group.onSelect({}, (index) => reported.push(index));
  group.skin = 'idle.png';
  group.chosenSkin = 'chosen.png';
  const buttons = [0, 100, 200].map((x) => group.addChild(new Button()).size(100, 60).pos(x, 0));
  tap(buttons[2]!);
  tap(buttons[2]!);
  const letGo = holdClicks(group);
  tap(buttons[1]!);
  letGo();
  group.selectedIndex = 0;
  // Index 2 is reported once although it was tapped twice. The tap on index 1 during the hold is
  // dropped, not delayed.
  expect(reported).toEqual([2, 0]);
  expect(buttons.map(({ skin }) => skin)).toEqual(['chosen.png', 'idle.png', 'idle.png']);
});

it('fills a bar by its value, and shows nothing for 0', () => {
  const bar = new ProgressBar().size(400, 30);
  bar.sizeGrid = '0,20,0,20';
  const filled = () => bar.display.bounds.maxX;
  // 2 is clamped to 1, and NaN and -1 count as 0. The edge for 0.475 is 20 + 0.475 × 380 = 200.5,
  // not 0.475 × 400 = 190.
  const shown = [0.475, 2, Number.NaN, -1].map((value) => {
    bar.value = value;
    return [bar.value, filled()];
  });
  expect(shown).toEqual([
    [0.475, 200.5],
    [1, 400],
    [0, 0],
    [0, 0],
  ]);
  expect(bar.width).toBe(400);
});

it('accepts only allowed characters, and lets a listener correct the text', () => {
  const input = stage.addChild(new TextInput()).size(200, 40);
  const received: string[] = [];
  for (const event of ['input', 'focus', 'blur'] as const)
    input.on(event, {}, () => void received.push(event));
  input.restrict = 'a-zA-Z0-9 ';
  input.maxChars = 5;
  // The filter leaves "abcdefg", the limit cuts it to "abcde", and this listener makes it "ABCDE".
  // Setting `text` in code sends no `input`, so the listener doesn't call itself.
  input.on('input', input, () => {
    input.text = input.text.toUpperCase();
  });
  type(input, 'a-b狗c🐶defg');
  expect([input.text, input.hasFocus]).toEqual(['ABCDE', true]);
  // Without the "!" the text equals the current one, so no second `input` is sent.
  expect(input.typed('ABCDE!')).toBe('ABCDE');
  tap(button(300));
  expect([input.hasFocus, received]).toEqual([false, ['focus', 'input', 'blur']]);
  input.editable = false;
  input.focus();
  expect(input.hasFocus).toBe(false);
});

it('edits in a native field that follows the text and closes with the input', () => {
  let open: (TextEditOptions & Partial<TextEditor>) | null = null;
  const editText: Host['editText'] = (options) => {
    const close = () => {
      open = null;
      options.onClose(options.text);
    };
    // The options object doubles as the editor: `place` writes the area into it, and the input's
    // corrections land in its `text`.
    open = Object.assign(options, { place: (area: object) => Object.assign(options, area), close });
    return open as TextEditor;
  };
  const back = useHost({ editText });
  const input = stage.addChild(new TextInput('hello')).size(200, 40).pos(10, 20).scale(2);
  input.fontSize = 20;
  input.focus();
  // The scale comes from the corners on the stage: the box reaches from y 20 to y 100, and 80 / 40
  // = 2.
  expect(open).toMatchObject({ text: 'hello', x: 10, y: 20, width: 200, height: 40, scale: 2 });
  expect(open!.font).toMatch(/^20px/);
  input.pos(30, 20).scale(1);
  clock.advance(20);
  expect(open).toMatchObject({ x: 30, scale: 1 });
  expect(input.display.renderable).toBe(false);
  input.text = 'corrected';
  expect(open!.text).toBe('corrected');
  input.blur();
  expect([open, input.display.renderable]).toEqual([null, true]);
  input.focus();
  // The input is already destroyed when the field reports its closing, so `closed` returns early
  // and sends no `blur`.
  input.destroy();
  expect(open).toBe(null);
  back();
});
