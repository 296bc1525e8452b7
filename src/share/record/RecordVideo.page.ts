/*
 * Lays out the record button as a background, a ring, a camera icon and a hidden time label, with
 * one animation for each change of state.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, image, label, middle, move, moved, timeline } from '#ui/kit';

export const path = 'game/RecordVideo';

const [ICON, RING] = [10, 11];

/**
 * Both animations run between state 0 (idle) and 1 (recording). The ring's alpha equals the state,
 * and the icon's y is 45 - 11 * state, so `startLook` lifts the icon from 45 to 34, clear of the
 * time at y 54, and `stopLook` lowers it again.
 */
const change = (name: string, from: number, to: number) =>
  timeline(name, {
    [RING]: { alpha: move(from, [12, to]) },
    [ICON]: { y: move(45 - 11 * from, [12, 45 - 11 * to, 'backOut']) },
  });

/** The button that records the screen. It floats above the scene, and lets all other touches through. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true },
  child: [
    box(
      { var: 'main', x: 664, y: 900, width: 92, height: 92, ...middle },
      image('game/record_video/idle.png', { name: 'bg' }),
      moved(RING, image('game/record_video/recording.png', { alpha: 0 })),
      moved(ICON, image('game/record_video/camera.png', { var: 'imgVIdeo', x: 46, y: 45, ...middle })),
      label('number', '', { var: 'labTime', fontSize: 20, stroke: 5, left: 0, right: 0, y: 54, align: 'center', visible: false }),
    ),
  ],
  animations: [change('startLook', 0, 1), change('stopLook', 1, 0)],
} satisfies PageLayout<Words>;
