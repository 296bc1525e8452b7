/*
 * Describes a view as plain data: one panel with a centred, wrapping text, placed inside `glaze`,
 * whose timelines are registered under `animations`. The `var` entries `tipsBox` and `tipsText`
 * mark the panel and its text, and `satisfies` checks the layout's shape.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, image, label } from '#ui/kit';
import { glaze, glazeTimelines } from './glaze';

export const path = 'game/secenAni';
export const bundle = 'SceneAni';

/** Covers the screen while a scene loads. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true },
  animations: glazeTimelines(),
  child: [
    glaze(
      { y: 400 },
      box(
        { var: 'tipsBox', x: 50, y: 790, width: 620, height: 128 },
        image('game/common/panel_white.png', { width: 620, height: 128 }),
        label('body', '', { var: 'tipsText', fontSize: 30, left: 30, right: 30, top: 14, bottom: 14, align: 'center', valign: 'middle', wrap: true }),
      ),
    ),
  ],
} satisfies PageLayout<Words>;
