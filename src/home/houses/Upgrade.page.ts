/*
 * Lays out the signpost on the map with its gift badge, and the hidden panel with a row of house
 * cards. The root has no size and lets the mouse through, so pieces are placed around its origin.
 * The backdrop, badge and panel start invisible, and code that uses the page must reveal them.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, image, list, mask, middle, move, moved, timeline } from '#ui/kit';
import { houseCell } from './layout';

export const path = 'game/home/Upgrade';
export const bundle = 'HomeBase';

const PANEL = 10;
/**
 * Overshoots to 1.05 before settling at 1. The panel is anchored at its bottom centre, so it grows
 * upwards from above the signpost.
 */
const size = move(0.5, [14, 1.05], [22, 1]);

/** The signpost on the map, around the page's origin, and the list of houses that it opens. */
export default {
  type: 'View',
  props: { width: 0, height: 0, mouseThrough: true },
  child: [
    mask({ var: 'bg', width: 8000, height: 8000, alpha: 0.5, visible: false }),
    { type: 'Button', props: { var: 'btnGo', skin: 'game/furnishing/signpost.png', ...middle } },
    image('game/icons/gift.png', { var: 'homeImgGift', y: -124, ...middle, visible: false }),
    moved(
      PANEL,
      box(
        { var: 'boxTips', y: -100, width: 544, height: 196, anchorX: 0.5, anchorY: 1, scaleX: 1, scaleY: 1, mouseEnabled: true, visible: false },
        image('game/common/window.png', { left: -10, right: -10, top: -12, bottom: -16 }),
        list({ var: 'listHome', x: 32, y: 28, width: 480, height: 140, columns: 4, selectable: true, dragEnabled: false }, houseCell(120)),
      ),
    ),
  ],
  animations: [timeline('showList', { [PANEL]: { scaleX: size, scaleY: size, alpha: move(0, [6, 1]) } })],
} satisfies PageLayout<Words>;
