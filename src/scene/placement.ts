import { isTallScreen } from '#core/scene/screen';
import type { Node } from '#engine';

/** The placement rules for views, in layout order. */
const PLACEMENTS = [
  'center',
  'bottom',
  'top',
  'left',
  'right',
  'fullScreen',
  'autoLayout',
  'topLeft',
  'topRight',
  'bottomLeft',
  'bottomRight',
  'relative',
] as const;
export type Placement = (typeof PLACEMENTS)[number];

/** Where a page may be shown. */
export enum UI_LAYOUT {
  CENTER = 'center',
  BOTTOM = 'bottom',
  TOP = 'top',
  LEFT = 'left',
  RIGHT = 'right',
  /** Filling the scene below the notch. */
  RELATIVE_POS = 'relative',
}

export interface Size {
  width: number;
  height: number;
}

/** For each rule, the anchor (as fractions of the size) at which view and scene are aligned. */
const ANCHORS: { readonly [P in Placement]?: readonly [number, number] } = {
  center: [0.5, 0.5],
  bottom: [0.5, 1],
  top: [0.5, 0],
  left: [0, 0.5],
  right: [1, 0.5],
  topLeft: [0, 0],
  topRight: [1, 0],
  bottomLeft: [0, 1],
  bottomRight: [1, 1],
};

/** Where the top anchors lie on a tall screen. */
const TALL_TOP = 0.2;
/** The fraction of a tall screen that full-screen pages leave free at the top. */
const TALL_BAND = 0.05;

/** A scene's views, grouped by placement rule. */
export class Placements {
  private readonly lists = new Map<Placement, Node[]>(PLACEMENTS.map((rule) => [rule, []]));

  add(view: Node, rule: Placement): void {
    const views = this.lists.get(rule)!;
    if (!views.includes(view)) views.push(view);
  }

  /** Removes a view from its placement rule. */
  remove(view: Node): void {
    const views = this.lists.get(this.ruleOf(view)!);
    views?.splice(views.indexOf(view), 1);
  }

  ruleOf(view: Node): Placement | undefined {
    return PLACEMENTS.find((rule) => this.lists.get(rule)!.includes(view));
  }

  /** Lays out all views again, and drops destroyed ones. */
  apply(size: Size): void {
    for (const [rule, views] of this.lists) {
      const living = views.filter((view) => !view.destroyed);
      if (living.length < views.length) this.lists.set(rule, living);
      for (const view of living) placeView(view, rule, size);
    }
  }
}

/** Places a view by its rule in a scene of the given size. */
export function placeView(view: Node, placement: Placement, size: Size): void {
  const anchor = ANCHORS[placement];
  if (anchor) {
    const [x, y] = anchor;
    const down = y === 0 && isTallScreen() ? TALL_TOP : y;
    view.anchorX = x;
    view.anchorY = down;
    view.pos(size.width * x, size.height * down);
  } else if (placement === 'relative') fillBelowNotch(view, size);
  else if (placement === 'fullScreen') fill(view, size);
}

export function fill(view: Node, size: Size): void {
  toTopLeft(view);
  view.size(size.width, size.height);
}

export function fillBelowNotch(view: Node, size: Size): void {
  const band = isTallScreen() ? size.height * TALL_BAND : 0;
  toTopLeft(view);
  view.size(size.width, size.height - band);
  view.y = band;
}

function toTopLeft(view: Node): void {
  view.anchorX = view.anchorY = 0;
  view.pos(0, 0);
}
