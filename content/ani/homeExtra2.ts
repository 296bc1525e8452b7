/*
 * Makes four variants of a dust cloud with rising sparkles, which differ in reach and starting
 * frame. All of them animate the same 18 images, so they share one child list in which the puffs
 * come before the sparkles.
 */
import type { Layout, LayoutAnimation } from '#engine';
import { move, timeline } from '#ui/kit/motion';
import { image } from '#ui/kit/pieces';
import { chance } from './kit/chance';

const PUFFS = 10;
const SPARKS = 8;
const hidden = { anchorX: 0.5, anchorY: 0.5, alpha: 0 };

/** A ring of dust that spreads over the floor from frame `start`, and sparkles that rise out of it. */
function smoke(name: string, reach: number, start: number): LayoutAnimation {
  // Seeding with the reach gives each cloud its own scatter, repeated exactly on each build.
  const between = chance(reach);
  const puffs = Array.from({ length: PUFFS }, (_, i) => {
    const angle = (i / PUFFS) * 2 * Math.PI;
    // Halving y flattens the circle into an ellipse, like a ring seen at an angle: a reach of 130
    // spreads 130 sideways and 65 up and down.
    const [x, y, end] = [Math.cos(angle) * reach, (Math.sin(angle) * reach) / 2, start + 30];
    const size = move(0.3, [start, 0.3], [start + 10, between(0.6, 0.95), 'quadOut'], [end, 0.25, 'quadIn']);
    return {
      x: move(x / 2, [start, x / 2], [end, x, 'quartOut']),
      y: move(y / 2, [start, y / 2], [end, y - 14, 'quartOut']),
      alpha: move(0, [start, 0], [start + 2, 0.9], [end - 12, 0.8], [end, 0]),
      scaleX: size,
      scaleY: size,
    };
  });
  const sparks = Array.from({ length: SPARKS }, (_, i) => {
    // Sparkles follow the dust one by one. With a start of 13 the first appears at frame 21 and
    // the last at 42, ending at 70.
    const [from, y] = [start + 8 + i * 3, between(-reach, 0)];
    const size = move(0, [from, 0], [from + 10, between(0.7, 1.2), 'backOut'], [from + 28, 0, 'quadIn']);
    // Stepping by 3 modulo 8 visits the places 0, 3, 6, 1, 4, 7, 2, 5, so successive sparkles rise
    // far apart. Alpha can stay at 1 because a size of 0 hides them.
    return {
      x: move(reach * ((((i * 3) % SPARKS) / (SPARKS - 1)) * 1.6 - 0.8)),
      y: move(y, [from, y], [from + 28, y - 50, 'quadOut']),
      alpha: move(1),
      scaleX: size,
      scaleY: size,
    };
  });
  // Ids 1 to 10 go to the puffs and 11 to 18 to the sparkles, which has to match the child list.
  return timeline(name, Object.fromEntries([...puffs, ...sparks].map((keyframes, i) => [i + 1, keyframes])));
}

/** The smoke of furniture that lands (kinds 1 and 2) and of dirt that is cleaned away (5 and 7). */
export default {
  type: 'View',
  child: Array.from({ length: PUFFS + SPARKS }, (_, i) => ({
    ...image(i < PUFFS ? 'game/effect/puff.png' : 'game/effect/sparkle.png', hidden),
    compId: i + 1,
  })),
  animations: [
    smoke('1_yanwu', 130, 13),
    smoke('2_yanwu', 190, 13),
    smoke('5_yanwu', 240, 1),
    smoke('7_yanwu', 120, 1),
  ],
} as Layout;
