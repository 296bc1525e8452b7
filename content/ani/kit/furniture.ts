import type { Keyframe, Layout } from '#engine';
import { move, timeline } from '#ui/kit/motion';

/** Keyframes by property. Furniture is anchored at its foot, and scales are factors of its own. */
export type Action = Record<string, Keyframe[]>;

type Moves = Parameters<typeof move>;

/** Moves a node up or down from where it stands. */
const lift = (...steps: Moves): Keyframe[] => move(...steps).map((frame) => ({ ...frame, label: 'rel' }));
const grow = (...steps: Moves): Action => ({ scaleX: move(...steps), scaleY: move(...steps) });

/** Falls into place, squashes and springs back. */
export const drop: Action = {
  alpha: move(0, [5, 1]),
  y: lift(-150, [14, 0, 'quadIn'], [20, 0], [28, -16, 'quadOut'], [36, 0, 'quadIn']),
  scaleX: move(0.86, [13, 0.9], [18, 1.12, 'quadOut'], [28, 0.97], [40, 1, 'backOut']),
  scaleY: move(1.14, [13, 1.1], [18, 0.82, 'quadOut'], [28, 1.05], [40, 1, 'backOut']),
};

export const popIn: Action = { alpha: move(0, [4, 1]), ...grow(0.7, [18, 1, 'backOut']) };
export const popOut: Action = { alpha: move(1, [4, 1], [9, 0]), ...grow(1, [3, 1.04], [9, 0.75, 'quadIn']) };

// What lies flat or hangs on a wall keeps its place and size.
export const settle: Action = { alpha: move(0, [16, 1]), y: lift(-36, [26, 0, 'quartOut']) };
export const fadeIn: Action = { alpha: move(0, [14, 1]) };
export const fadeOut = (frames: number): Action => ({ alpha: move(1, [frames, 0, 'quadInOut']) });

export const flyOff: Action = { alpha: move(1, [10, 1], [28, 0]), y: lift(0, [28, -120, 'backIn']) };
export const wobble: Action = {
  scaleX: move(1, [5, 1.05], [12, 0.98], [20, 1, 'backOut']),
  scaleY: move(1, [5, 0.94], [12, 1.03], [20, 1, 'backOut']),
};
export const appear: Action = { ...grow(0, [22, 1, 'backOut']) };
export const bob: Action = { y: lift(0, [36, -14, 'sineInOut'], [72, 0, 'sineInOut']) };

/** An animation file of actions that code binds to its own nodes, by node name and action name. */
export function actionFile(nodes: Record<string, Record<string, Action>>): Layout {
  const all = Object.entries(nodes);
  return {
    type: 'View',
    child: all.map(([name], i) => ({ type: 'Box', compId: i + 1, props: { name } })),
    animations: all.flatMap(([, actions], i) =>
      Object.entries(actions).map(([name, action]) => timeline(name, { [i + 1]: action })),
    ),
  };
}
