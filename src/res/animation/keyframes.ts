import { type EaseName, type Keyframe, type LayoutAnimation, type Node, Timeline } from '#engine';

/** The keyframes of one node in an animation. */
export type NodeKeyframes = LayoutAnimation['nodes'][number];

/** The properties that can be converted. */
export const MOVING_PROPERTIES = [
  'x',
  'y',
  'scaleX',
  'scaleY',
  'alpha',
  'rotation',
  'skewX',
  'skewY',
] as const;
export type MovingProperty = (typeof MOVING_PROPERTIES)[number];

/** Converts a keyframe's value for a node whose property was `base` at conversion time. */
export type ToValue = (property: MovingProperty, keyframe: Keyframe, base: number) => number;

/** Adds keyframes to a timeline as one chain of steps per property, all starting at time 0. */
export function chainKeyframes(
  node: Node,
  { keyframes }: NodeKeyframes,
  framesPerSecond: number,
  toValue: ToValue,
): Timeline {
  const frameMs = 1000 / framesPerSecond;
  const timeline = new Timeline(null, frameMs);
  for (const property of MOVING_PROPERTIES) {
    const base = node[property];
    let start = 0;
    for (const keyframe of keyframes[property] ?? []) {
      const end = keyframe.index * frameMs;
      const change = { [property]: toValue(property, keyframe, base) };
      timeline.append(node, change, end - start, keyframe.tweenMethod as EaseName, start - timeline.cursor);
      start = end;
    }
  }
  return timeline;
}
