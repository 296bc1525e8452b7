import { move, scaled } from './motion';
import { image, middle, moved, type Piece } from './pieces';

export const sparkle = (compId: number, x: number, y: number): Piece =>
  moved(compId, image('game/effect/sparkle.png', { x, y, width: 52, height: 52, ...middle }));

/** One flash in a loop of 180 frames. The order of `turn` spreads several over it. */
export function twinkle(turn: number) {
  const start = 2 + ((turn * 43) % 125);
  return scaled(move(0, [start, 0], [start + 20, 1, 'quadOut'], [start + 50, 0, 'quadIn'], [180, 0]));
}
