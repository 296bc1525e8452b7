/*
 * Lays out the login page as data, on a 720 by 1280 design area, with larger parts taken from the
 * layout modules. Children are listed from back to front, so the background comes first and the
 * opening cover last. Each `var` names a field that code reads, such as `img_bg` in `LoginUI`, so
 * renaming one means changing both. The centred background is 1200 by 1560 and reaches 240 past
 * the left and right edges and 140 past the top and bottom.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, label } from '#ui/kit';
import { appTools, connecting, debugBox, loadingBar, loginButton } from './layout/controls';
import { crowd, crowdTimelines, standIns } from './layout/crowd';
import { ageMark, closeCover, notices, openingCover } from './layout/notices';

/**
 * The page's class is reached by the same name, as `ui.game.LoginUI`.
 */
export const path = 'ui.game/LoginUI';

/** The first page that a player sees. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true },
  child: [
    box(
      { var: 'boxCenterItem', width: 720, height: 1280 },
      {
        type: 'Image',
        props: { var: 'img_bg', width: 1200, height: 1560, anchorX: 0.5, anchorY: 0.5, x: 360, y: 640 },
      },
      ...crowd,
      ...standIns,
      box(
        { var: 'SkeletonBox', width: 720, height: 1280 },
        // The characters are positioned relative to this box's top-left corner.
        box({ var: 'dogParent', x: 360, y: 754, width: 285, height: 200 }),
        box({ var: 'catParent', x: 490, y: 754, width: 285, height: 200 }),
      ),
      {
        type: 'Image',
        props: { var: 'img_title', width: 560, height: 296, anchorX: 0.5, anchorY: 0, x: 360, y: 10 },
        child: [box({ var: 'boxName', x: 74, y: 92, width: 412, height: 142 })],
      },
      ...notices,
    ),
    ...loadingBar,
    connecting,
    loginButton,
    debugBox,
    label('caption', '', { var: 'clientVer', x: 12, y: 1172, fontSize: 18, color: '#ffffff' }),
    appTools,
    ageMark,
    openingCover,
  ],
  animations: [...crowdTimelines, closeCover],
} satisfies PageLayout<Words>;
