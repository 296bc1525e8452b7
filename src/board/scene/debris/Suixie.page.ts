/*
 * Lays out three showers of six sprinkles, with one timeline for each shower. The sprinkles share
 * one box as their origin and stay transparent until their timeline shows them. Images and
 * keyframes are matched by idOf, so both sides must use it.
 */
import type { Words } from '#content/Words';
import type { Keyframe, PageLayout } from '#engine';
import { box, image, move, moved, type Piece, timeline } from '#ui/kit';

export const path = 'game/main/Suixie';
export const bundle = ['MainBase', 'NewCrownBase'] as const;

const SPRINKLES = [1, 2, 3, 4, 5, 6] as const;
const SHOWERS = [0, 1, 2] as const;
/**
 * Gives 11 to 16, 21 to 26 and 31 to 36. The numbers stay unique while a shower has at most ten
 * sprinkles.
 */
const idOf = (shower: number, sprinkle: number) => 10 * (shower + 1) + sprinkle;

const sprinkles = (shower: number): Piece[] =>
  SPRINKLES.map((i) => moved(idOf(shower, i), image(`game/effect/confetti_${i}.png`, { anchorX: 0.5, anchorY: 0.5, alpha: 0 })));

/** A sprinkle jumps out to one side and falls. Each shower spreads differently. */
function flight(shower: number, i: number): Record<string, Keyframe[]> {
  // Even sprinkles go right and odd ones left, by 90 to 279. Sprinkle 1 of shower 0 gets 90 + 53 =
  // 143, so it ends at -143.
  const side = (i % 2 === 0 ? 1 : -1) * (90 + ((i * 53 + shower * 71) % 190));
  // Sprinkle 1 of shower 0 rises 40 + 37 = 77, then falls 260 and ends at 183.
  const height = 40 + ((i * 37 + shower * 29) % 90);
  return {
    x: move(0, [44, side, 'quadOut']),
    y: move(0, [12, -height, 'quadOut'], [44, 260 - height, 'quadIn']),
    rotation: move(0, [44, 3 * side]),
    alpha: move(0, [2, 1], [32, 1], [44, 0]),
  };
}

/** Three showers of sprinkles from the point where knives hit the wheel. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseEnabled: false },
  child: [box({ x: 360, y: 590 }, ...SHOWERS.flatMap(sprinkles))],
  animations: SHOWERS.map((shower) =>
    timeline(`Suixie0${shower + 1}`, Object.fromEntries(SPRINKLES.map((i) => [idOf(shower, i), flight(shower, i)]))),
  ),
} satisfies PageLayout<Words>;
