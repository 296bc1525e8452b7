import type { Words } from '#content/Words';
import type { Keyframe, PageLayout } from '#engine';
import { image, move, type Piece, timeline } from '#ui/kit';

export const path = 'game/main/Turntable4';
export const bundle = 'MainBase';

/** In frames: so long do the clouds drift one way. */
const LENGTH = 60 * 50;

/** From far ones to near ones, which drift further; some only wide screens show. */
const CLOUDS = [
  { x: 90, y: 150, size: 0.5, alpha: 0.75, way: 60 },
  { x: 560, y: 96, size: 0.6, alpha: 0.8, way: 70 },
  { x: 960, y: 210, size: 0.6, alpha: 0.8, way: 70 },
  { x: -190, y: 330, size: 0.8, alpha: 0.9, way: 110 },
  { x: 690, y: 610, size: 0.75, alpha: 0.85, way: -90 },
  { x: 30, y: 690, size: 0.95, alpha: 0.95, way: 130 },
  { x: 640, y: 280, size: 1.15, alpha: 1, way: -170 },
  { x: -80, y: 20, size: 1.3, alpha: 1, way: 190 },
] as const;

const cloud = ({ x, y, size, alpha }: (typeof CLOUDS)[number], index: number): Piece => ({
  ...image('game/effect/cloud.png', { anchorX: 0.5, anchorY: 0.5, x, y, scaleX: size, scaleY: size, alpha }),
  compId: index + 1,
});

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
