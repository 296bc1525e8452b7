/*
 * Opens the rule panel through its notification and checks the stacking of parts, the limits of
 * the height, and closing and reopening. The one test is a sequence: later steps reuse the first
 * `view` and compare with its `height`. Time passes only through `clock.advance`, which lets the
 * panel open and close.
 */
import { afterEach, expect, it } from 'vitest';
import { notify } from '#core/GameFacade';
import { clock, type Label, type RichText } from '#engine';
import { tap } from '#engine/input/testing';
import type { UIScene } from '#scene/UIScene';
import { findView } from '#scene/view/openView';
import { testScene } from '#testing/testScene';
import { RuleCommand } from './RuleCommand';
import { RuleDescView } from './RuleDescView';
import type { ParsedContent } from './renderParsedContent';

let scene: UIScene;
afterEach(() => scene.destroy());

const text = (content: string): ParsedContent => ({ type: 'rich_text', content });
const title = (content: string): ParsedContent => ({ type: 'announce_main', content });

function show(cHeading: string, ...cParseContent: ParsedContent[]): RuleDescView {
  notify('SHOW_COMMON_RULE_DESC_VIEW', { description: { cHeading, cParseContent }, zOrder: 20003 });
  clock.advance(500);
  return findView(RuleDescView)!;
}

it('stacks titles and texts vertically, replacing the previous content', () => {
  scene = testScene();
  RuleCommand.register();
  // A type that nothing renders. It must add neither a node nor a gap, so "Three" still follows 10
  // below "One".
  const other = { type: 'picture', content: 'x' };
  const view = show(
    'Rules',
    title('Aim'),
    text('One<br>two'),
    other,
    text('Three'),
    title('Prizes'),
    title('More'),
  );
  const parts = view.panel.children;
  // `slice(1)` shifts the index, so `parts[i]` is the part above `part`, and each result is the
  // empty space between the two.
  const gaps = parts.slice(1).map((part, i) => Math.round(part.y - parts[i]!.y - parts[i]!.height));
  expect([parts[0]!.y, gaps]).toEqual([0, [20, 10, 10, 20]]);
  expect([parts[0]!.getChildByName<Label>('title')?.text, (parts[1] as RichText).html]).toEqual([
    'Aim',
    'One<br>two',
  ]);
  expect([parts[1]!.x, view.panel.width - parts[1]!.width, view.zOrder]).toEqual([40, 60, 20003]);

  const { height } = view.clickArea;
  // Forty texts of two lines need more than the limit of 1040, so the window stops there and the
  // rest scrolls.
  show('Long', ...Array.from({ length: 40 }, () => text('One<br>two')));
  expect([view.clickArea.height > height, view.clickArea.height, view.panel.contentHeight > 1040]).toEqual([
    true,
    1040,
    true,
  ]);

  expect(show('Nothing')).toBe(view);
  expect(view.clickArea.height).toBeLessThan(height);
  expect([view.labelHeading.text, view.panel.children]).toEqual(['Nothing', []]);
  tap(view.btnDone);
  clock.advance(300);
  expect(view.visible).toBe(false);
  // Sent directly because `show` fixes the z-order at 20003, and reopening must take over a new
  // one.
  notify('SHOW_COMMON_RULE_DESC_VIEW', {
    description: { cHeading: 'Again', cParseContent: [] },
    zOrder: 20050,
  });
  clock.advance(500);
  expect([view.visible, view.zOrder]).toEqual([true, 20050]);
});
