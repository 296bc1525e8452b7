/*
 * Builds kit layouts into real nodes and checks how they move, fit and reset. Time passes only as
 * the tests move the engine's `clock`, so durations are checked without waiting. Tests that need
 * picture sizes install a headless host first.
 */
import { afterEach, expect, it } from 'vitest';
import {
  buildNode,
  clock,
  type LayoutNode,
  type Node,
  resetToLayout,
  type Timeline,
  useHost,
  View,
} from '#engine';
import { headlessFiles, png } from '#engine/host/headless';
import '../components';
import { button, checkBox, popup, slot } from '../kit';
import type { ItemIcon } from '../widgets/ItemIcon';
import type { TwoWayButton } from '../widgets/TwoWayButton';

/**
 * Holds what `useHost` returned, to be called after each test. The popup test installs no host,
 * hence the `?.`.
 */
let back: () => void;
afterEach(() => back?.());

const build = <T extends Node>(piece: unknown): T => buildNode<T>(piece as LayoutNode);

it('a popup overshoots on opening, settles within a quarter of a second, and closes faster', () => {
  const layout = popup({ width: 600, height: 800, title: 'Shop', child: [button('primary', 'Buy')] });
  class Page extends View {
    static readonly uiView = layout as LayoutNode;
    declare blackBg: Node;
    declare clickArea: Node;
    declare open: Timeline;
    declare close: Timeline;
  }
  const page = new Page();
  const { clickArea, open, close } = page;
  let widest = 0;
  open.play();
  // Opening takes 14 frames at 60 a second, about 233 ms. Small ticks are needed to catch the
  // peak, which one jump to the end would miss.
  for (let ms = 0; ms < 250; ms += 10) {
    clock.tick(10);
    widest = Math.max(widest, clickArea.scaleX);
  }
  expect([clickArea.scaleX, clickArea.alpha, open.isPlaying, clickArea.x]).toEqual([1, 1, false, 360]);
  expect([widest > 1.02, widest < 1.1]).toEqual([true, true]);
  close.play();
  // Closing takes 8 frames, about 133 ms, so 150 ms is enough.
  clock.advance(150);
  expect([clickArea.alpha, page.blackBg.alpha, close.isPlaying]).toEqual([0, 0, false]);
});

it('an icon of any shape fits into its slot', () => {
  back = useHost(
    headlessFiles((url) => png(url.includes('knife') ? 44 : 120, url.includes('knife') ? 110 : 60)),
  );
  const tray = build(slot());
  const icon = tray.getChildByName<ItemIcon>('imgItem')!;
  const middle = () => [icon.x + icon.width / 2, icon.y + icon.height / 2];
  icon.side = 80;
  // The longer side becomes 80 and the other keeps the proportion: 44 × 110 gives 32 × 80, and 120
  // × 60 gives 80 × 40.
  for (const [skin, size] of [
    ['knife', [32, 80]],
    ['flag', [80, 40]],
  ] as const) {
    icon.skin = `data/${skin}.png`;
    clock.advance(50);
    expect([icon.width, icon.height]).toEqual(size);
    expect(middle()).toEqual([tray.width / 2, tray.height / 2 - 12]);
  }
});

it('a two-state button resets when its row is reused', () => {
  back = useHost(headlessFiles(() => png(56, 56)));
  const box = build<TwoWayButton>(checkBox());
  resetToLayout(box);
  box.selected = true;
  expect(box.skin).toBe('game/common/check_on.png');
  // The second reset must clear the choice and the picture together, or a reused row would show
  // its previous state.
  resetToLayout(box);
  expect([box.selected, box.skin]).toEqual([false, 'game/common/check_off.png']);
  box.selected = true;
  expect(box.skin).toBe('game/common/check_on.png');
});
