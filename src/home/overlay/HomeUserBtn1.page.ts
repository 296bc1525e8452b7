/*
 * Declares the overlay's nodes from back to front, with the hidden backdrop first so that the
 * boxes lie over it. Each of the three boxes has an opening and a closing timeline, which `Boxes`
 * plays.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { mask, move, moved, timeline } from '#ui/kit';
import { scoreStrip } from '../score/layout';
import { colorList, mansionTickets, setBox } from './layout/lookBoxes';
import { progress, taskList } from './layout/taskList';

export const path = 'game/home/HomeUserBtn1';
export const bundle = 'HomeBase';

/**
 * These ids tie each box to its two timelines, so a child and its animations must use the same
 * one.
 */
const [TASKS, COLORS, SETS] = [10, 11, 12];

function appear(name: string, id: number) {
  const size = move(0.6, [14, 1, 'backOut']);
  return timeline(name, { [id]: { scaleX: size, scaleY: size, alpha: move(0, [5, 1]) } });
}

/**
 * Ends shrunk and transparent, which is harmless because `appear` starts from its own scale and
 * alpha.
 */
function dismiss(name: string, id: number) {
  const size = move(1, [8, 0.7, 'quadIn']);
  return timeline(name, { [id]: { scaleX: size, scaleY: size, alpha: move(1, [8, 0]) } });
}

/** What lies over the map of the player's own home. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true },
  child: [
    mask({ var: 'BlackBg', visible: false }),
    progress(),
    scoreStrip({ width: 490, centerX: 0, top: 118, visible: false }),
    mansionTickets(),
    moved(TASKS, taskList()),
    moved(COLORS, colorList()),
    moved(SETS, setBox()),
  ],
  animations: [
    appear('open', TASKS),
    dismiss('close', TASKS),
    appear('changecolor', COLORS),
    dismiss('changecolorClose', COLORS),
    appear('setboxOpen', SETS),
    dismiss('setboxClose', SETS),
  ],
} satisfies PageLayout<Words>;
