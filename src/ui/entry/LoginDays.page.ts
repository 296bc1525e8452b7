import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, image, label, ribbon } from '#ui/kit';
import { glaze, glazeTimelines } from './glaze';

export const path = 'game/LoginDays';
export const bundle = 'LoginDays';

/** The page stands still for this long, even if the scene has nothing to load. */
const READING_MS = 2500;

/** A page of the home's diary, shown while the scene loads. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true },
  animations: glazeTimelines(READING_MS),
  child: [
    glaze(
      { y: 716 },
      box(
        { x: 70, y: 260, width: 580, height: 420 },
        image('game/common/window_pink.png', { width: 580, height: 420 }),
        ribbon({ var: 'labDay' }, { skin: 'game/common/ribbon_purple.png', width: 360, centerX: 0, top: -48 }),
        label('body', '', {
          var: 'labUnlock',
          left: 70,
          right: 70,
          top: 80,
          bottom: 70,
          fontSize: 32,
          align: 'center',
          valign: 'middle',
          wrap: true,
        }),
      ),
    ),
  ],
} satisfies PageLayout<Words>;
