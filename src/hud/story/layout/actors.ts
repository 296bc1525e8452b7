import type { PicturePath } from '#content/art/paths';
import type { Keyframe } from '#engine';
import { box, image, move, type Piece, type Props, scaled } from '#ui/kit';

export type Motion = Record<string, Keyframe[]>;

/** A part of a scene, with its keyframes for the scene's own timeline and for the loop that never stops. */
export interface Actor {
  piece: Piece;
  act?: Motion;
  idle?: Motion;
  parts?: Actor[];
}

/** The frames of the loop. */
export const LOOP = 240;

/** An image whose position is that of its middle. */
export function sprite(skin: PicturePath, props: Props<'Image'>, act?: Motion, idle?: Motion): Actor {
  return { piece: image(skin, { anchorX: 0.5, anchorY: 0.5, ...props }), act, idle };
}

export function group(props: Props<'Box'>, act: Motion, ...parts: Actor[]): Actor {
  return { piece: box(props), act, parts };
}

/** Changes a value between two frames. */
export const change = (start: number, end: number, from: number, to: number, ease = 'quadOut'): Keyframe[] =>
  move(from, [start, from], [end, to, ease]);

export const popIn = (start: number, size = 1): Motion => scaled(change(start, start + 20, 0, size, 'backOut'));

/** A value that runs from one end to the other and jumps back, several times in each loop. */
export function repeat(from: number, to: number, times: number): Keyframe[] {
  const length = LOOP / times;
  return Array.from({ length: times }, (_, i) => [
    { index: i * length + (i && 0.01), value: from, tween: false },
    { index: (i + 1) * length, value: to },
  ]).flat();
}

/** Numbers the actors' nodes, and collects their keyframes by node id. */
export class Stage {
  readonly idle: Record<number, Motion> = {};
  private lastId = 100;

  place({ piece, act, idle, parts }: Actor, acts: Record<number, Motion>): Piece {
    const compId = ++this.lastId;
    if (act && Object.keys(act).length > 0) acts[compId] = act;
    if (idle) this.idle[compId] = idle;
    return { ...piece, compId, ...(parts && { child: parts.map((part) => this.place(part, acts)) }) };
  }
}
