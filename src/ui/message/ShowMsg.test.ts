/*
 * Checks message boxes from the call to the closing tap, in a fresh test scene and on a clock that
 * the tests advance by hand. `form` finds the visible variant, the small helpers look up its parts
 * by name, and `press` taps a button and lets the box close. Handlers made with `answer` record
 * their names in `answers`, which shows both which one ran and how often.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { GameLanguage } from '#config/GameLanguage';
import { setRunningScene } from '#core/scene/currentScene';
import {
  Box,
  type Button,
  clock,
  Handler,
  type Label,
  type Node,
  type Panel,
  stage,
  useLayouts,
} from '#engine';
import { tap } from '#engine/input/testing';
import { getChildEx } from '#scene/lookup';
import type { UIScene } from '#scene/UIScene';
import { testScene } from '#testing/testScene';
import type { MessageBoxUI } from './MessageBoxUI';
import { ShowLongMsg } from './ShowLongMsg';
import { ShowMsg } from './ShowMsg';

let scene: UIScene;
let answers: string[];
/**
 * The handler is repeatable, so a second run would add a second name and fail the comparison. The
 * box itself has to guarantee a single run.
 */
const answer = (name: string) => Handler.many(null, () => answers.push(name));

beforeEach(() => {
  GameLanguage.init();
  scene = testScene();
  // A box must be able to report that the layout file is missing.
  useLayouts({});
  answers = [];
});
afterEach(() => scene.destroy());

/** The visible variant of the box. */
function form(): Node {
  // The box is created in a load callback, so time has to pass before it exists. Every helper that
  // calls `form` therefore moves the clock too.
  clock.advance(300);
  const { showBox, twoBtnBox, twoBtnBox2, showLong } = scene.views.at(-1) as MessageBoxUI;
  const shown = [showBox, twoBtnBox, twoBtnBox2, showLong].filter(({ visible }) => visible);
  expect(shown.length).toBe(1);
  return shown[0]!;
}

const text = (name: string) => (getChildEx(form(), name) as Label).text;
const button = (name: string) => getChildEx(form(), name) as Button;
/**
 * A variant that lacks the part counts as not showing it.
 */
const isShown = (name: string) => getChildEx(form(), name)?.visible ?? false;

/** Taps a button twice, as hasty players do. */
function press(name: string): void {
  const pressed = button(name);
  tap(pressed);
  // The second tap has to fail, because the first one has already begun to close the box.
  expect(() => tap(pressed)).toThrow();
  clock.advance(300);
}

it('has one button with default texts, and no close button without a decline handler', () => {
  ShowMsg('The page layouts are missing.', [], answer('retry'), null, 'layout');
  // The repeated key must be ignored, which is why a single view is expected below.
  ShowMsg('The page layouts are missing.', [], answer('retry'), null, 'layout');
  expect([text('labTitle'), text('labContent')]).toEqual(['提 示', 'The page layouts are missing.']);
  expect([button('btnConfirm').label, isShown('btnClose'), scene.views.length]).toEqual(['确定', false, 1]);
  press('btnConfirm');
  expect([answers, scene.views]).toEqual([['retry'], []]);
});

it('can be reopened with the same key from its own handler', () => {
  // The handler opens a box with the key of the one being closed. This works only because
  // `closeView` clears the old key before the handler runs.
  const ask = () => ShowMsg('No connection.', ['Retry'], Handler.once(null, ask), null, 'offline');
  ask();
  press('btnConfirm');
  expect([scene.views.length, text('labContent')]).toEqual([1, 'No connection.']);
});

it.each([
  ['its corner, in mode 1', 1, ['Go'], 'btnClose'],
  ['its close button, if there is a handler', 0, ['Go'], 'btnClose'],
  ['a second button', 2, ['Go', 'Stay'], 'btnCancel'],
] as const)('is declined by %s', (_, mode, buttons, way) => {
  ShowMsg('Leave the fight?', buttons, answer('go'), answer('stay'), null, mode, null, 'Fight');
  // With two buttons the second one declines, so the close button must be hidden even though there
  // is a handler.
  expect([text('labTitle'), isShown(way), isShown('btnClose')]).toEqual(['Fight', true, way === 'btnClose']);
  press(way);
  expect([answers, scene.views]).toEqual([['stay'], []]);
});

it('closes with the page that asks, and stays away if that has closed before the images have loaded', () => {
  const ask = () => {
    const page = new Box();
    ShowMsg(
      'Leave the fight?',
      ['Go'],
      Handler.once(page, () => answers.push('go')),
    );
    return page;
  };
  // The owner ends before the clock moves, so the load callback finds it ended and creates no box.
  ask().destroy();
  clock.advance(300);
  const early = scene.views.length;
  const page = ask();
  clock.advance(300);
  const open = scene.views.length;
  // Now the box is open, and destroying its owner has to close it.
  page.destroy();
  clock.advance(300);
  expect([early, open, scene.views.length]).toEqual([0, 1, 0]);
});

it('shows what the confirm button costs', () => {
  // A cost selects the variant with two keys, but only one text is given, so the cancel key is
  // hidden. Mode 2 shows the close button without a handler.
  ShowMsg('Open it?', ['Buy'], answer('buy'), null, null, 2, { item_id: 10005, item_amount: 1200 });
  expect([text('labCost'), isShown('btnCancel'), isShown('btnClose')]).toEqual(['1,200', false, true]);
});

it('grows with its text, which may come from the server, and stays on the screen', () => {
  ShowMsg('Hi');
  const small = form().height;
  // The content is a JSON string with a `text_id`, which is replaced by the text of that id before
  // it is written.
  ShowMsg('{"text_id":100010,"meta":{}}', null, null, null, null, 0, null, null, {
    align: 'left',
    fontsize: 21,
  });
  expect([text('labContent'), (getChildEx(form(), 'labContent') as Label).fontSize]).toEqual([
    '服务器正在维护，请稍后再试',
    21,
  ]);
  expect(form().height).toBe(small);
  ShowMsg('狗'.repeat(2000));
  // The upper bound follows from the text limit: 360 + (780 - 100) = 1040 at most.
  expect([form().height > small, form().height < 1180]).toEqual([true, true]);
});

it('can be shown before there is a scene', () => {
  // Without a scene the box is added to the stage, where the check for an open key must work as
  // well.
  setRunningScene(null);
  ShowMsg('crypt error', [], answer('ok'), null, 'crypt');
  ShowMsg('crypt error', [], answer('ok'), null, 'crypt');
  clock.advance(300);
  const pages = stage.children.filter(({ childName }) => childName === 'crypt');
  expect(pages.map(({ x, y }) => [x, y])).toEqual([[0, 0]]);
  // Destroying the test scene would not remove this page, since it belongs to the stage.
  pages[0]!.destroy();
});

it('lists paragraphs in a long box that only closes', () => {
  ShowLongMsg(['狗'.repeat(100), 'two', 'three'], 'News');
  const panel = getChildEx(form(), 'pnlContent') as Panel;
  const [first, second] = panel.children as [Label, Label, Label];
  expect([text('labTitle'), button('btnConfirm').label, second.text]).toEqual(['News', '确定', 'two']);
  // The first paragraph must wrap, and the second starts below its full height plus the default
  // gap of 20.
  expect([first.textHeight > 60, second.y]).toEqual([true, first.y + first.height + 20]);
  press('btnConfirm');
  expect(scene.views).toEqual([]);
  // An empty list still opens a box, with an empty panel. `panel` belongs to the first box, which
  // must be gone by then.
  ShowLongMsg([], 'Nothing', 'Bye', 5);
  expect([button('btnConfirm').label, panel.destroyed]).toEqual(['Bye', true]);
});

it('cuts a text that would be unreadable if it were shrunk to fit', () => {
  // A hundred lines cannot fit into 780 even at size 18, so the font reaches its minimum and the
  // text is then cut.
  ShowMsg('at some frame of a trace\n'.repeat(100), []);
  const label = getChildEx(form(), 'labContent') as Label;
  expect([label.fontSize, label.text.at(-1), label.height <= 780]).toEqual([18, '…', true]);
});
