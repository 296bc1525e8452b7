/*
 * Lays out a page that is nothing but an animation: five coins burst from one point, spread out
 * and run together into the counter. Each coin is a node with its own id, under which the timeline
 * finds the keyframes that `flight` works out from the coin's index.
 */
import type { Words } from '#content/Words';
import type { Keyframe, PageLayout } from '#engine';
import { image, move, moved, type Piece, timeline } from '#ui/kit';

export const path = 'game/main/GoldFly';
export const bundle = ['MainBase', 'NewCrownBase'] as const;

const COINS = 5;
/** The burst origin and the counter's position. */
const [FROM, TO] = [
  { x: 360, y: 640 },
  { x: 444, y: 50 },
];

/**
 * The id has to match the key used in `goldFlyAni`, which is also the index plus one.
 */
const coin = (index: number): Piece => moved(index + 1, image('game/icons/coin.png', { ...FROM, anchorX: 0.5, anchorY: 0.5, alpha: 0 }));

function flight(index: number): Record<string, Keyframe[]> {
  // Spreads the coins evenly around the middle one: -128, -64, 0, 64 and 128.
  const side = (index - (COINS - 1) / 2) * 64;
  // Each coin sets off 3 frames after the one before: the first has 0, 14 and 44, the last 12, 26
  // and 56.
  const [start, out, end] = [index * 3, index * 3 + 14, index * 3 + 44];
  const size = move(0.4, [start, 0.4], [out, 1, 'backOut'], [end, 0.66]);
  // The middle coin rises to y 560 but the outer ones only to 624, which forms an arch.
  return {
    x: move(FROM.x, [start, FROM.x], [out, FROM.x + side, 'quadOut'], [end, TO.x, 'quintIn']),
    y: move(FROM.y, [start, FROM.y], [out, FROM.y - 80 + Math.abs(side) / 2, 'quadOut'], [end, TO.y, 'quartIn']),
    scaleX: size,
    scaleY: size,
    alpha: move(0, [start, 0], [start + 2, 1], [end - 1, 1], [end, 0]),
  };
}

const coins = Array.from({ length: COINS }, (_, index) => index);

/** A handful of coins flies to its counter. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseEnabled: false },
  child: coins.map(coin),
  animations: [timeline('goldFlyAni', Object.fromEntries(coins.map((index) => [index + 1, flight(index)])))],
} satisfies PageLayout<Words>;
