import type { Node } from '#engine';
import { isTallScreen } from './screen';

/** The rules by which a scene places its views, in the order in which a new layout visits them. */
export const PLACEMENTS = [
  'center',
  'bottom',
  'top',
  'left',
  'right',
  'fullScreen',
  'autoLayout',
  'leftTop',
  'topLeft',
  'rightTop',
  'topRight',
  'leftBottom',
  'bottomLeft',
  'rightBottom',
  'bottomRight',
  'relative',
] as const;
export type Placement = (typeof PLACEMENTS)[number];

export interface Size {
  width: number;
  height: number;
}

/** The point of the child, as fractions of its size, that goes to the same point of the scene. */
const ANCHORS: { readonly [P in Placement]?: readonly [number, number] } = {
  center: [0.5, 0.5],
  bottom: [0.5, 1],
  top: [0.5, 0],
  left: [0, 0.5],
  right: [1, 0.5],
  leftTop: [0, 0],
  topLeft: [0, 0],
  rightTop: [1, 0],
  topRight: [1, 0],
  leftBottom: [0, 1],
  bottomLeft: [0, 1],
  rightBottom: [1, 1],
  bottomRight: [1, 1],
};

/** Where the top anchors lie on a tall screen. */
const TALL_TOP = 0.2;
/** What a page that fills a tall screen leaves free at the top. */
const TALL_BAND = 0.05;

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
