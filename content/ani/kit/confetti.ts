/*
 * Generates 44 pieces of paper, each with its own random times, distance, size and spin. One loop
 * creates a piece's image and its keyframes under the same id, and a helper adds the tumbling to
 * its vertical scale.
 */
import type { Keyframe, Layout } from '#engine';
import { move, timeline } from '#ui/kit/motion';
import { image } from '#ui/kit/pieces';
import { chance } from './chance';

const PIECES = 44;
const PICTURES = [
  'game/effect/confetti_1.png',
  'game/effect/confetti_2.png',
  'game/effect/confetti_3.png',
  'game/effect/confetti_4.png',
  'game/effect/confetti_5.png',
  'game/effect/star.png',
] as const;

/** A popper in an upper corner: paper bursts out to one side (1 right, -1 left), turns in the air and sinks. */
export function confetti(side: 1 | -1): Layout {
  // The seeds are 8 for the right and 6 for the left, so the two sides are not mirror images.
  const between = chance(7 + side);
  const child = [];
  const nodes: Record<number, Record<string, Keyframe[]>> = {};
  for (let compId = 1; compId <= PIECES; compId++) {
    const skin = PICTURES[compId % PICTURES.length]!;
    child.push({ ...image(skin, { anchorX: 0.5, anchorY: 0.5, alpha: 0 }), compId });
    const start = Math.round(between(0, 7));
    // The burst lasts until `top` and the sinking until `end`, which is frame 99 at the latest (7
    // + 22 + 70).
    const top = start + Math.round(between(14, 22));
    const end = top + Math.round(between(46, 70));
    const [far, high, size, turns] = [
      between(60, 330),
      between(-30, 170),
      between(0.7, 1.25),
      between(-2.5, 2.5),
    ];
    const falls = between(330, 620);
    // Only x depends on the side. The vertical scale gets the extra flutter steps after `top`,
    // since squeezing one axis is what looks like turning.
    nodes[compId] = {
      x: move(
        0,
        [start, 0],
        [top, side * far, 'quartOut'],
        [end, side * (far + between(-30, 80)), 'linearNone'],
      ),
      y: move(0, [start, 0], [top, high, 'quartOut'], [end, high + falls, 'quadIn']),
      rotation: move(0, [start, 0], [end, 360 * turns, 'quadOut']),
      scaleX: move(0.2, [start, 0.2], [top, size, 'quadOut']),
      scaleY: move(0.2, [start, 0.2], [top, size, 'quadOut'], ...flutter(top, end, size)),
      alpha: move(0, [start, 0], [start + 1, 1], [end - 14, 1], [end, 0]),
    };
  }
  return { type: 'View', child, animations: [timeline('ani1', nodes)] } as Layout;
}

/** Simulates tumbling paper by repeatedly flattening it. */
function flutter(from: number, to: number, size: number): [frame: number, value: number, ease: string][] {
  const steps: [number, number, string][] = [];
  // Alternates every 8 frames between a quarter and the full size, stopping before `to`. From 20
  // to 70 it is flat at 28, 44 and 60, and full at 36, 52 and 68.
  for (let at = from + 8, flat = true; at < to; at += 8, flat = !flat) {
    steps.push([at, flat ? size * 0.25 : size, 'quadInOut']);
  }
  return steps;
}
