/*
 * Supplies the turning rays and the sparkles together with the one timeline that moves them,
 * matched by compId.
 */
import type { LayoutAnimation } from '#engine';
import { sparkle, twinkle } from '#market/kit';
import { image, move, type Piece, timeline } from '#ui/kit';

/**
 * The four sparkles take 20 to 23, so another moving piece needs a number outside these.
 */
const [SUMMIT, BRACKET, SPARKLES] = [10, 11, 20];
/** Around the champion on the summit. */
const SPARKLE_PLACES = [
  [232, 236],
  [486, 214],
  [208, 352],
  [520, 338],
] as const;

/** Light that turns behind a champion. */
const rays = (compId: number, y: number, size: number): Piece =>
  ({
    ...image('game/effect/rays.png', { x: 360, y, width: size, height: size, alpha: 0.5, anchorX: 0.5, anchorY: 0.5 }),
    compId,
  }) as Piece;

/**
 * Its middle, y 282, is also that of the champion's avatar: 216 + 132 / 2.
 */
export const summitLight = rays(SUMMIT, 282, 460);
export const bracketLight = (y: number): Piece => rays(BRACKET, y, 420);
export const sparkles = SPARKLE_PLACES.map(([x, y], i) => sparkle(SPARKLES + i, x, y));

export const shine: LayoutAnimation = timeline('shine', {
  [SUMMIT]: { rotation: move(0, [180, 45]) },
  [BRACKET]: { rotation: move(0, [180, 45]) },
  ...Object.fromEntries(SPARKLE_PLACES.map((_, i) => [SPARKLES + i, twinkle(i)])),
});
