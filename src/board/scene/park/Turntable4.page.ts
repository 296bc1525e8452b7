import type { Words } from '#content/Words';
import type { Keyframe, PageLayout } from '#engine';
import { image, move, moved, type Piece, timeline } from '#ui/kit';

export const path = 'game/main/Turntable4';
export const bundle = ['MainBase', 'NewCrownBase'] as const;
/** Assets of the park's other animations. */
export const assets = ['game/park.atlas', 'game/ani/parkDog.ani', 'game/ani/bgAni.ani'];

/** How long the clouds drift in one direction, in frames. */
const LENGTH = 60 * 50;

/** Ordered from far to near; near clouds drift further. Some are visible only on wide screens. */
const CLOUDS = [
  { x: 90, y: 150, size: 0.5, alpha: 0.75, way: 60 },
  { x: 560, y: 96, size: 0.6, alpha: 0.8, way: 70 },
  { x: 960, y: 210, size: 0.6, alpha: 0.8, way: 70 },
  { x: -210, y: 300, size: 0.8, alpha: 0.9, way: 110 },
  { x: 700, y: 440, size: 0.7, alpha: 0.85, way: -90 },
  { x: 40, y: 500, size: 0.85, alpha: 0.95, way: 120 },
  { x: 650, y: 250, size: 1.15, alpha: 1, way: -170 },
  { x: -70, y: 40, size: 1.3, alpha: 1, way: 190 },
] as const;

const cloud = ({ x, y, size, alpha }: (typeof CLOUDS)[number], index: number): Piece =>
  moved(index + 1, image('game/effect/cloud.png', { anchorX: 0.5, anchorY: 0.5, x, y, scaleX: size, scaleY: size, alpha }));

const drift = ({ x, way }: (typeof CLOUDS)[number]): Record<string, Keyframe[]> => ({
  x: move(x, [LENGTH, x + way, 'quadInOut']),
});

/** Clouds over the park. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseEnabled: false },
  child: CLOUDS.map(cloud),
  animations: [timeline('yun', Object.fromEntries(CLOUDS.map((one, i) => [i + 1, drift(one)])))],
} satisfies PageLayout<Words>;
