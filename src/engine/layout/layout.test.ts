/*
 * Tests how pages and single nodes are built from layouts, copied, reset and destroyed. Two layout
 * constants feed the tests: a row with a badge and an icon, and a shop page that contains this row
 * and has two timelines. The shop is installed before each test, and a test that needs other
 * layouts calls useLayouts again before it builds. Badges report to a shared log once their
 * properties are set, and clock.advance moves time by exact steps, so positions can be compared as
 * plain numbers.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { Node } from '../display/Node';
import { takeErrors } from '../host/headless.setup';
import { clock } from '../kernel/Clock';
import { claimCount } from '../kernel/ownership';
import type { Timeline } from '../motion/Timeline';
import { tween } from '../motion/tween';
import { cloneUIElmentEx, instanceViewChildComponentEx } from './copies';
import { registerKind } from './kinds';
import type { Layout, LayoutNode } from './Layout';
import { useLayouts } from './layouts';
import { resetToLayout } from './reset';
import { View } from './View';

const log: string[] = [];

/** A behaviour component that starts on SET_COMP_VALUE_FINISHED. */
class Badge extends Node {
  /**
   * The row sets 7, so a log entry with -1 would mean that the event came before the text was set.
   */
  count = -1;

  constructor() {
    super();
    this.on('SET_COMP_VALUE_FINISHED', this, () => log.push(`${this.childName} ${this.count}`));
  }

  /**
   * Resetting finds an accessor only if it has both a getter and a setter. Without this getter a
   * changed text would survive resetToLayout, since count is a plain field that isn't recorded.
   */
  get text(): string {
    return String(this.count);
  }
  set text(value: string) {
    if (value === 'broken') throw new Error('no such text');
    this.count = Number(value);
  }
}

declare module './kinds' {
  interface Components {
    'test.Badge': Badge;
  }
}
// Must run before a layout with this type is built; otherwise the node becomes a plain Node and an
// error is reported.
registerKind('test.Badge', Badge);

/**
 * The badge has no width of its own, so right: 10 puts it at x = 100 - 0 - 10 = 90.
 */
const row: LayoutNode = {
  type: 'Sprite',
  props: { name: 'row', width: 100, height: 40 },
  child: [
    { type: 'test.Badge', props: { name: 'badge', text: '7', right: 10 } },
    { type: 'Sprite', props: { name: 'icon', visible: false } },
  ],
};

/**
 * Both timelines target compId 5, the panel, and move its x, so they compete when played together.
 * At 10 frames per second, open takes 1000 ms and close 200 ms.
 */
const shop: Layout = {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    { type: 'Sprite', compId: 5, props: { var: 'panel', x: 40, skin: 'game/shop/panel.png' }, child: [row] },
    { type: 'Sprite', compId: 6, props: { var: 'shade', alpha: 0.5 } },
  ],
  animations: [
    {
      name: 'open',
      frameRate: 10,
      nodes: [
        {
          target: 5,
          keyframes: {
            x: [
              { index: 0, value: 0 },
              { index: 10, value: 100, tweenMethod: 'quadOut', label: 'shown' },
            ],
            skin: [
              { index: 0, value: 'game/shop/1.png' },
              { index: 5, value: 'game/shop/2.png', tween: false },
            ],
          },
        },
      ],
    },
    {
      name: 'close',
      frameRate: 10,
      nodes: [
        {
          target: 5,
          keyframes: {
            x: [
              { index: 0, value: 90 },
              { index: 2, value: 0 },
            ],
          },
        },
      ],
    },
  ],
};

class ShopUI extends View {
  static readonly uiPage: string = 'game/shop/Shop';
  /**
   * With declare, no field is emitted. A real one could be initialised after the View constructor
   * and overwrite the built node with undefined.
   */
  declare panel: Node & { skin: string };
  declare shade: Node;
  declare open: Timeline;
  declare close: Timeline;
}

/** Its constructor reads the members that the base class has built. */
class ShopView extends ShopUI {
  readonly rows = this.panel.children.length;
}

beforeEach(() => {
  useLayouts({ 'game/shop/Shop': shop });
  log.length = 0;
});
afterEach(() => useLayouts({}));

describe('a page', () => {
  it('has its named nodes and timelines in its constructor, and notifies components once they are complete', () => {
    const page = new ShopView();
    expect([page.rows, page.width, page.panel.x, page.shade.alpha]).toEqual([1, 720, 40, 0.5]);
    expect([page._viewUIPath, page.skins]).toEqual([
      'game/shop/Shop',
      ['game/shop/panel.png', 'game/shop/1.png', 'game/shop/2.png'],
    ]);
    expect(log).toEqual(['badge 7']);
    expect(page.panel.getChildByName('row')?.getChildByName('badge')?.x).toBe(90);
  });

  it('plays its timelines, a new one taking over from a running one', () => {
    const page = new ShopView();
    const done: string[] = [];
    page.open.once('complete', page, () => done.push('open'));
    page.close.once('complete', page, () => done.push('close'));
    page.open.play(0, false);
    clock.advance(500);
    // Half of the 1000 ms has passed, and quadOut gives 1 - 0.5 * 0.5 = 0.75, so x is 75. The skin
    // changes at frame 5, which is now.
    expect([page.panel.x, page.panel.skin]).toEqual([75, 'game/shop/2.png']);
    page.close.play(0, false);
    expect(page.panel.x).toBe(90);
    clock.advance(600);
    // At 1100 ms both have completed, close first. After close started, open ran on to its end but
    // no longer moved x, which stays at close's last value.
    expect([done, page.panel.x]).toEqual([['close', 'open'], 0]);
    page.open.goto('shown');
    expect(page.panel.x).toBe(100);
  });

  it('uses its inline layout before the layout file has loaded', () => {
    class InlineUI extends ShopUI {
      static override readonly uiPage = 'ui.game/Inline';
      static readonly uiView = shop;
    }
    useLayouts({});
    expect(new InlineUI().panel.x).toBe(40);
    expect(() => new ShopView()).toThrow('There is no layout for the page "game/shop/Shop".');
  });

  it('runs its destroy hook once, while its nodes are alive, and leaks nothing', () => {
    const page = new ShopView();
    const seen: boolean[] = [];
    page.onViewDestroy = () => {
      seen.push(page.panel.destroyed);
      // Destroying again from within the hook must not call it a second time, or seen would get
      // another entry.
      page.destroy();
    };
    page.open.play(0, true);
    page.destroy();
    clock.advance(100);
    expect([seen, page.open.isPlaying, claimCount(page), claimCount(page.panel)]).toEqual([
      [false],
      false,
      0,
      0,
    ]);
  });

  it('reports a broken layout with its path, and works without the broken part', () => {
    const child = [
      { type: 'Nonsense', props: { var: 'panel', x: 3 } },
      { type: 'test.Badge', props: { var: 'shade', text: 'broken', alpha: 0.1 } },
    ];
    useLayouts({ 'game/shop/Shop': { type: 'View', child } });
    const page = new ShopUI();
    // The unknown kind is built as a plain Node that still gets its var and x. The badge gets its
    // alpha although text, set before it, threw.
    expect([page.panel.x, page.shade.alpha]).toEqual([3, 0.1]);
    expect(takeErrors().map(String)).toEqual([
      'Error: The layout "game/shop/Shop" has a node of the unknown kind "Nonsense".',
      'Error: The layout "game/shop/Shop" can\'t set "text" of its "test.Badge".',
    ]);
  });
});

describe('single nodes', () => {
  it('are cloned from the layout, wherever the original has moved', () => {
    const page = new ShopView();
    const live = page.panel.getChildAt(0)!;
    live.alpha = 0;
    page.panel.addChildAt(new Node(), 0);
    const copy = cloneUIElmentEx('game/shop/Shop', live, page)!;
    expect([copy.childName, copy.alpha, copy.children.length, copy.parent]).toEqual(['row', 1, 2, null]);
    useLayouts({ 'game/shop/Row': { type: 'View', child: [row] } });
    // The class form becomes a path: "ui." is dropped and the next dot turns into a slash, giving
    // "game/shop/Row".
    expect(instanceViewChildComponentEx('ui.game.shop/Row', 'row')?.children.length).toBe(2);
    expect([instanceViewChildComponentEx('game/shop/Row', 'x'), cloneUIElmentEx('game/no', live)]).toEqual([
      null,
      null,
    ]);
  });

  it('reset to their layout: properties, children, listeners, motion and timers', () => {
    useLayouts({ 'game/shop/Row': { type: 'View', child: [row] } });
    const cell = instanceViewChildComponentEx('game/shop/Row', 'row')!;
    const [badge, icon] = cell.children as [Badge, Node];
    let clicks = 0;
    cell.on('resize', {}, () => clicks++);
    // This first call only records, so the listener above is part of the state to restore, and
    // everything below isn't.
    resetToLayout(cell);

    cell.dataSource = { id: 1 };
    badge.text = '99';
    badge.right = undefined;
    badge.left = 5;
    badge.size(33, 44);
    icon.visible = true;
    icon.pos(7, 8);
    icon.on('resize', {}, () => (clicks += 100));
    tween(icon, { x: 500 }, 100);
    clock.loop(10, icon, icon.pos, 1, 1);
    icon.addChild(new Node());
    cell.addChildAt(new Node(), 0);
    cell.removeChild(badge);
    resetToLayout(cell);

    clock.advance(100);
    icon.width = 3;
    // Triggers the recorded listener once; the one removed from icon would have added 100. The
    // badge follows to 200 - 0 - 10 = 190.
    cell.width = 200;
    expect([badge.text, badge.ownWidth, badge.left, badge.x]).toEqual(['7', undefined, undefined, 190]);
    expect([icon.visible, icon.x, icon.y, icon.children.length]).toEqual([false, 0, 0, 0]);
    expect([cell.dataSource, cell.children, clicks]).toEqual([undefined, [badge, icon], 1]);

    badge.destroy();
    resetToLayout(cell);
    expect([(cell.children[0] as Badge).text, cell.width]).toEqual(['7', 100]);
  });
});
