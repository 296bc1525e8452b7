/*
 * Builds the pictures and motions of five battle effects in one layout. Each builder calls `part`,
 * which appends a hidden image to a shared list and returns its id, and uses that id as the key of
 * the image's keyframes. Building the timelines therefore also fills the child list, and the order
 * of the calls decides the ids.
 */
import type { PicturePath } from '#content/art/paths';
import type { Keyframe, Layout } from '#engine';
import { move, timeline } from '#ui/kit/motion';
import { image, type Piece } from '#ui/kit/pieces';
import { chance } from './kit/chance';

type Motion = Record<string, Keyframe[]>;

const child: Piece[] = [];

/** Adds an image that is invisible until it is animated, and returns its id. */
function part(skin: PicturePath, props: object = {}): number {
  // Ids start at 1 and follow the list's length, so they stay unique as long as images are only
  // appended.
  const compId = child.length + 1;
  child.push({ ...image(skin, { anchorX: 0.5, anchorY: 0.5, alpha: 0, ...props }), compId });
  return compId;
}

const grow = (...steps: Parameters<typeof move>): Motion => ({
  scaleX: move(...steps),
  scaleY: move(...steps),
});

/** A flash at the moment of a blow, and sparks that fly off. */
function blow(star: PicturePath, size: number, sparks: number, spark: PicturePath): Record<number, Motion> {
  // Seeded with the number of sparks, so the two blows scatter differently but come out the same
  // on each build. Adding or reordering calls to `between` changes the whole scatter.
  const between = chance(sparks);
  const end = 22;
  const flights = Array.from({ length: sparks }, (_, i) => {
    // Each spark keeps to the middle of its own sector. With six sparks the first leaves between
    // 12 and 48 degrees and the second between 72 and 108, so they never bunch up.
    const angle = ((i + between(0.2, 0.8)) / sparks) * 2 * Math.PI;
    const far = between(70, 120) * size;
    return [
      part(spark),
      {
        x: move(0, [end, Math.cos(angle) * far, 'quartOut']),
        y: move(0, [end, Math.sin(angle) * far, 'quartOut']),
        rotation: move(0, [end, between(-200, 200)]),
        ...grow(0.3, [4, between(0.7, 1.1)], [end, 0.1, 'quadIn']),
        alpha: move(1, [end - 6, 1], [end, 0]),
      },
    ] as const;
  });
  // The sparks already have their ids here, so the glow, star and ring follow them in the list: 7,
  // 8 and 9 for the blow with six sparks.
  return {
    [part('game/effect/glow.png', { blendMode: 'lighter' })]: {
      ...grow(0.3, [5, 0.9 * size, 'quadOut'], [18, size]),
      alpha: move(1, [18, 0]),
    },
    [part(star)]: {
      ...grow(0.15, [4, 0.62 * size, 'quadOut'], [9, 0.56 * size], [15, 0.7 * size]),
      rotation: move(-14, [15, 10]),
      alpha: move(1, [9, 1], [15, 0]),
    },
    [part('game/effect/ring.png')]: { ...grow(0.2, [18, 1.1 * size, 'quartOut']), alpha: move(0.9, [18, 0]) },
    ...Object.fromEntries(flights),
  };
}

/** A bolt that shoots to the right, flickers and fades. */
function bolt(tint: string): Record<number, Motion> {
  // The image is anchored at its centre and would grow both ways. Sliding it from -378 to 0 while
  // it widens makes it shoot to the right.
  const shoot = { scaleX: move(0.05, [6, 1, 'quadOut']), x: move(-378, [6, 0, 'quadOut']) };
  // Both layers share these frames, so the tinted light and the bolt flicker in step.
  const flicker = move(1, [7, 1], [9, 0.35], [11, 1], [14, 0.3], [16, 0.9], [24, 0]);
  return {
    [part('game/dogBattle/lightning.png', { tint, blendMode: 'lighter' })]: {
      ...shoot,
      scaleY: move(1.6, [24, 0.8]),
      alpha: flicker,
    },
    [part('game/dogBattle/lightning.png')]: {
      ...shoot,
      scaleY: move(1, [8, 1], [11, -1], [16, 1], [24, 0.4]),
      alpha: flicker,
    },
  };
}

/** Arrows that rise: the blow is strengthened. */
function bonus(): Record<number, Motion> {
  // The arrows start 4 frames apart, at 0, 4 and 8. The last one ends at frame 34, together with
  // the glow.
  const arrows = [-34, 0, 34].map((x, i) => [
    part('game/dogBattle/img_jiacheng.png', { x }),
    {
      y: move(20, [i * 4, 20], [i * 4 + 26, -54, 'quadOut']),
      ...grow(0.4, [i * 4, 0.4], [i * 4 + 8, 1, 'backOut']),
      alpha: move(0, [i * 4, 0], [i * 4 + 4, 1], [i * 4 + 18, 1], [i * 4 + 26, 0]),
    },
  ]);
  const glow = part('game/effect/glow_purple.png', { blendMode: 'lighter' });
  return {
    [glow]: { ...grow(0.3, [12, 0.9], [34, 1]), alpha: move(0, [8, 0.9], [34, 0]) },
    ...Object.fromEntries(arrows),
  };
}

/**
 * The order here fixes the ids: `hit` takes 1 to 9 and `crit` 10 to 23. An effect added at the end
 * leaves the others' ids alone.
 */
const animations = [
  timeline('hit', blow('game/dogBattle/hit.png', 1, 6, 'game/effect/star.png')),
  timeline('crit', blow('game/dogBattle/crit.png', 1.45, 11, 'game/effect/sparkle.png')),
  timeline('lightning2', bolt('#58b8ff')),
  timeline('lightning', bolt('#ff8a58')),
  timeline('jiacheng', bonus()),
];

/** The effects of a battle. */
export default { type: 'View', child, animations } as Layout;
