import { BODY, HEAD, jointsOf, NECK, type PuppetName, TAIL } from '#content/art/login/cast';
import type { Keyframe } from '#engine';
import { box, image, move, type Piece, type Props } from '#ui/kit';
import { swing } from './swing';

type Part = 'body' | 'tail' | 'head' | 'head_shut';
type Motion = Record<number, Record<string, Keyframe[]>>;

/** A character, identified by the path of its images. */
type Puppet =
  `wxlocal/loginScene/${'shiba' | 'cat'}` | `game/petPage/${'shiba' | 'grey_cat'}` | 'game/park/shiba';

const skinOf = <N extends Puppet, P extends Part>(name: N, part: P) => `${name}_${part}.png` as const;

/** A character standing at (x, y). Its node ids start at `first`: tail, body, head, then the root. */
export function puppet(name: Puppet, first: number, props: Props<'Box'> = {}): Piece {
  const { face, tail } = jointsOf(name.split('/').at(-1) as PuppetName);
  const neck = { pivotX: HEAD.x, pivotY: HEAD.y + NECK, x: face.x, y: face.y + NECK };
  const whole = box(
    props,
    { ...image(skinOf(name, 'tail'), { pivotX: TAIL.x, pivotY: TAIL.y, ...tail }), compId: first },
    { ...image(skinOf(name, 'body'), { pivotX: BODY.x, pivotY: BODY.y }), compId: first + 1 },
    { ...image(skinOf(name, 'head'), neck), compId: first + 2 },
  );
  return { ...whole, compId: first + 3 };
}

/** Keyframes that open and shut the eyes at the given frames. */
const eyes = (name: Puppet, open: number[], shut: number[]): Keyframe[] =>
  [...open.map((index) => [index, 'head'] as const), ...shut.map((index) => [index, 'head_shut'] as const)]
    .sort(([a], [b]) => a - b)
    .map(([index, part]) => ({ index, value: skinOf(name, part), tween: false }));

/** An idle loop, `frames` long: the character breathes, wags its tail, looks around and blinks. */
export function waiting(name: Puppet, first: number, frames: number, wags: number): Motion {
  const at = (share: number) => Math.round(frames * share);
  const blinks = [0.1, 0.46, 0.5, 0.8].map(at);
  const looks = move(
    -2,
    [at(0.2), -2],
    [at(0.28), 5, 'backOut'],
    [at(0.55), 5],
    [at(0.64), -5, 'quadInOut'],
    [at(0.9), -5],
    [frames, -2, 'quadInOut'],
  );
  const shut = { skin: eyes(name, [0, ...blinks.map((frame) => frame + 8)], blinks) };
  return {
    [first]: { rotation: swing(-8, 14, wags, frames) },
    [first + 1]: { scaleY: swing(1, 1.02, 2, frames) },
    [first + 2]: { rotation: looks, ...shut },
  };
}

/** Jumps for joy, `hops` times. */
export function cheering(name: Puppet, first: number, y: number, hops: number): Motion {
  const frames = hops * 26;
  const leaps = Array.from({ length: hops }, (_, i): [number, number, string][] => [
    [i * 26 + 4, y, 'quadOut'],
    [i * 26 + 14, y - 46, 'quadOut'],
    [i * 26 + 26, y, 'quadIn'],
  ]);
  return {
    [first]: { rotation: swing(-10, 24, hops * 3, frames) },
    [first + 2]: { rotation: swing(-6, 6, hops, frames), skin: eyes(name, [frames], [0]) },
    [first + 3]: { y: move(y, ...leaps.flat()) },
  };
}
