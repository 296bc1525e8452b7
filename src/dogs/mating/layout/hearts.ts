/*
 * Builds a ring of hearts that start invisible, together with a motion for each under the same
 * node id, so a layout can place them and a timeline can play them.
 */
import { centredAt, image, move, moved, type Piece } from '#ui/kit';
import type { Motion } from '#ui/reward/layout/celebration';

const COUNT = 12;
const FRAMES = 44;

/** Small hearts that fly out of a point from the frame `start` on. Their node ids begin at `firstId`. */
export function heartBurst(firstId: number, x: number, y: number, start: number): { pieces: Piece[]; motion: Motion } {
  const pieces: Piece[] = [];
  const motion: Motion = {};
  for (let i = 0; i < COUNT; i++) {
    // The hearts lie 30° apart. Even ones are larger and fly 400, odd ones 280, which gives two
    // rings.
    const [angle, reach, size] = [(i * 2 * Math.PI) / COUNT, i % 2 ? 280 : 400, i % 2 ? 48 : 72];
    const fly = (from: number, way: number) => move(from, [start, from], [start + FRAMES, from + way * reach, 'quadOut']);
    pieces.push(moved(firstId + i, image('game/mating/heart.png', { ...centredAt(x, y), width: size, height: size, alpha: 0 })));
    motion[firstId + i] = {
      x: fly(x, Math.cos(angle)),
      y: fly(y, Math.sin(angle)),
      alpha: move(0, [start, 0], [start + 3, 1], [start + 28, 1], [start + FRAMES, 0]),
    };
  }
  return { pieces, motion };
}
