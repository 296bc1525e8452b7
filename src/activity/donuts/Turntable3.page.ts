/*
 * Puts the shared result group over a night mask, with a button to keep the donut. The drawing
 * page uses the same group and timelines, so a change in `./layout` shows on both.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, closeTimeline, FRAME, moved, nightMask } from '#ui/kit';
import { middle, newDonut, newDonutTimelines } from './layout';

export const path = 'game/main/Turntable3';
export const bundle = 'DonutBase';

/** Presents a donut that the player has got. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    nightMask(),
    moved(FRAME, box({ width: 720, height: 1280, centerX: 0, centerY: 0, ...middle }, newDonut({ cn: '收下', en: 'Keep it' }, 1006))),
  ],
  animations: [closeTimeline(), ...newDonutTimelines],
} satisfies PageLayout<Words>;
