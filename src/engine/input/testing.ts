import type { Node, Point } from '../display/Node';
import { clock, FRAME_MS } from '../kernel/Clock';
import { nameOf } from '../kernel/errors';
import { stage } from '../Stage';
import type { TextInput } from '../widgets/TextInput';
import { hitTest } from './hitTest';
import { pointer } from './pointer';

/** Taps a node at its centre or at a local point. Throws when the touch wouldn't reach it. */
export function tap(node: Node, at?: Point): void {
  press(node, at)();
}

/** Presses a node and runs a frame. The returned function releases at the same point. */
export function press(node: Node, at?: Point): () => void {
  const point = placeOf(node, at);
  touch('down', point);
  return () => touch('up', point);
}

/** Drags from a node's centre in equal steps, one per frame, and releases without a pause. */
export function drag(node: Node, dx: number, dy: number, frames = 10): void {
  const { x, y } = placeOf(node);
  touch('down', { x, y });
  for (let i = 1; i <= frames; i++) touch('move', { x: x + (dx * i) / frames, y: y + (dy * i) / frames });
  touch('up', { x: x + dx, y: y + dy });
}

/** Taps a text input and replaces its text, as the player would. */
export function type(input: TextInput, text: string): void {
  tap(input);
  input.typed(text);
}

/** Sends one event at a point of the stage and runs a frame. */
export function touch(kind: 'down' | 'move' | 'up' | 'cancel', { x, y }: Point): void {
  pointer.push({ kind, x, y, id: 1, button: 0 });
  clock.tick(FRAME_MS);
}

function placeOf(node: Node, at: Point = { x: node.width / 2, y: node.height / 2 }): Point {
  const point = stage.globalToLocal(node.localToGlobal(at));
  const hit = hitTest(stage, point.x, point.y);
  if (node.contains(hit)) return point;
  const place = `${Math.round(point.x)}, ${Math.round(point.y)}`;
  throw new Error(`A touch on ${nameOf(node)} at ${place} reaches ${hit ? nameOf(hit) : 'nothing'}`);
}
