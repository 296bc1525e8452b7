/*
 * Lays out a glow with two sets of rays and the two timelines that move them. The zero-sized view
 * takes no mouse input, so the light can lie over other nodes without catching their clicks.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, image, move, moved, type Piece, timeline } from '#ui/kit';

export const path = 'game/home/Guangxiao';
export const bundle = 'HomeBase';

/**
 * The ids join pieces to keyframes: `moved` and the timelines must use the same one.
 */
const [LIGHT, RAYS, MORE_RAYS] = [10, 11, 12];
const shine = (effect: 'rays' | 'glow', size: number): Piece =>
  image(`game/effect/${effect}.png`, { width: size, height: size, anchorX: 0.5, anchorY: 0.5, blendMode: 'lighter', tint: '#ffc866' });
/**
 * Shared by both axes, so the light keeps its proportions.
 */
const size = move(0, [18, 1, 'backOut']);

/** Light around the page's origin. `guang3` lets it burst out, and `guang4` turns it in a loop. */
export default {
  type: 'View',
  props: { width: 0, height: 0, mouseEnabled: false },
  child: [moved(LIGHT, box({}, moved(RAYS, shine('rays', 300)), moved(MORE_RAYS, shine('rays', 220)), shine('glow', 200)))],
  animations: [
    timeline('guang3', { [LIGHT]: { scaleX: size, scaleY: size, alpha: move(0, [6, 1]) } }),
    timeline('guang4', { [RAYS]: { rotation: move(0, [120, 30]) }, [MORE_RAYS]: { rotation: move(15, [120, -15]) } }),
  ],
} satisfies PageLayout<Words>;
