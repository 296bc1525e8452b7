import { ANI_FRAME_INTERVAL as F, type Label, type Node, Timeline } from '#engine';

/** For each style: how high the text rises, its peak scale, and its resting scale. */
const LOOKS = {
  normal: { height: 60, large: 1.1, size: 1 },
  crit: { height: 70, large: 1.3, size: 1.2 },
} as const;
/** How much further it floats while it fades. */
const DRIFT = 25;

/** Shows a text that jumps up from `y`, pauses and fades. `frames` are the durations of its four steps. */
export function rise(
  word: Node,
  text: string,
  look: keyof typeof LOOKS,
  y: number,
  [appear, jump, rest, fade]: readonly [number, number, number, number],
): Timeline {
  const { height, large, size } = LOOKS[look];
  const top = y - height;
  word.getChildByName<Label>('coinLabel')!.text = text;
  word.scale(0.5);
  word.y = y;
  word.alpha = 0.5;
  return new Timeline(word)
    .append(word, { alpha: 1 }, appear * F, 'circOut')
    .append(word, { y: top, scaleX: large, scaleY: large }, jump * F, 'circOut')
    .append(word, { scaleX: size, scaleY: size }, rest * F)
    .append(word, { y: top - DRIFT, alpha: 0 }, fade * F);
}
