/*
 * Draws the moving figures, clouds and falling papers of the login page, and builds the looping
 * timelines that animate them. Pieces and timelines meet only through numeric ids: `moved` tags a
 * piece with one, and a timeline uses the same number as the key of its tracks. Start positions
 * occur on both sides, so a piece that is moved in `crowd` must also be moved in its tracks, or it
 * jumps when the loop starts. Frames run at 60 per second.
 */
import { puppet } from '#content/ani/kit/puppet';
import { FRIEND } from '#content/art/login/cast';
import type { PicturePath } from '#content/art/paths';
import type { Keyframe, LayoutAnimation } from '#engine';
import { box, image, move, moved, type Piece, type Props, timeline } from '#ui/kit';

/** The characters on the login page's meadow, and their animations. */

const TARGET = 1;
const CORGI = 2;
const HUSKY = 3;
/**
 * The first of three ids, 4 to 6, for the seated dogs.
 */
const SITTING = 4;
const CLOUDS = 8;
/**
 * The papers take the ids from here up to 35, so other pieces must stay outside that range.
 */
const PAPER = 20;

const PAPERS = 16;
const COLOURS = ['#f4574c', '#ffc938', '#46aef2', '#7dd04f', '#ff8fb0', '#ffffff'] as const;
/**
 * One fall lasts 12 seconds.
 */
const FALL_FRAMES = 720;
const TOP = -180;
const BOTTOM = 1040;

/**
 * Position, mirroring and scaling all refer to the FRIEND point, so a figure flipped with scaleX
 * -1 or stretched by its breathing keeps that point in place.
 */
const friend = (skin: PicturePath, x: number, y: number, compId: number, props: Props<'Image'> = {}): Piece =>
  moved(compId, image(skin, { pivotX: FRIEND.x, pivotY: FRIEND.y, x, y, ...props }));

const clouds: readonly [y: number, size: number][] = [
  [250, 1.2],
  [330, 1],
];

/**
 * Spreads values over 0 to 1 without clusters and without randomness, so each start looks the
 * same: 1 gives 0.618, 2 gives 0.236, 3 gives 0.854.
 */
const share = (i: number): number => (i * 0.618034) % 1;
const papers = Array.from({ length: PAPERS }, (_, i) => ({
  x: 30 + share(i) * 660,
  start: share(i * 3 + 1),
  colour: COLOURS[i % COLOURS.length]!,
  skin: i % 3 ? 'wxlocal/loginScene/paper.png' : 'wxlocal/loginScene/star.png',
}));

/** The background characters, behind the dog and the cat. */
export const crowd: Piece[] = [
  ...clouds.map(
    ([y, size], i): Piece => moved(CLOUDS + i, image('wxlocal/loginScene/cloud.png', { x: 60 + i * 420, y, scaleX: size, scaleY: size })),
  ),
  image('wxlocal/loginScene/target_shade.png', { width: 440, height: 440, x: 140, y: 348 }),
  moved(TARGET, image('wxlocal/loginScene/target.png', { pivotX: 290, pivotY: 300, x: 360, y: 552 })),
  friend('wxlocal/loginScene/corgi.png', 92, 664, CORGI),
  friend('wxlocal/loginScene/husky.png', 630, 664, HUSKY, { scaleX: -1 }),
  ...papers.map(
    ({ x, colour, skin }, i): Piece => moved(PAPER + i, image(skin as PicturePath, { x, y: TOP, tint: colour, anchorX: 0.5, anchorY: 0.5 })),
  ),
  friend('wxlocal/loginScene/samoyed.png', 104, 974, SITTING),
  friend('wxlocal/loginScene/collie.png', 622, 972, SITTING + 1),
  friend('wxlocal/loginScene/poodle.png', 242, 1002, SITTING + 2),
];

/** Static placeholders, shown until the animated characters have loaded. */
export const standIns: Piece[] = [
  box({ var: 'imgHead02' }, puppet('wxlocal/loginScene/cat', 90, { x: 490, y: 1004 })),
  box({ var: 'imgHead01' }, puppet('wxlocal/loginScene/shiba', 95, { x: 360, y: 1036 })),
];

/** One jump every 1.5 seconds, offset by `late` frames. */
const leaps = (y: number, late: number): Record<string, Keyframe[]> => ({
  y: move(y, [late, y], [late + 20, y - 54, 'quadOut'], [late + 40, y, 'quadIn'], [90, y]),
  scaleY: move(1, [late, 0.94, 'quadOut'], [late + 8, 1.04], [late + 40, 1], [late + 46, 0.94], [90, 1, 'quadOut']),
});

/**
 * `late` may be at most 120, as the last movement has to end within the 240 frames. It also picks
 * the side to lean to: 0 leans to -1.5, while 50 and 100 lean to 1.5.
 */
const breath = (late: number): Record<string, Keyframe[]> => ({
  scaleY: move(1, [late, 1], [late + 60, 1.03, 'quadInOut'], [late + 120, 1, 'quadInOut'], [240, 1]),
  rotation: move(0, [late, 0], [late + 60, late % 40 ? 1.5 : -1.5, 'quadInOut'], [late + 120, 0, 'quadInOut']),
});

/** Falls down the page and wraps around to the top, from any starting position. */
function falls({ x, start }: (typeof papers)[number]): Record<string, Keyframe[]> {
  const y = TOP + (BOTTOM - TOP) * start;
  // The frame at which the paper reaches the bottom. With a start of 0.25 it begins at y 125,
  // arrives at frame 540 and uses the other 180 frames to come from the top back to 125, at the
  // same speed.
  const bottom = Math.round(FALL_FRAMES * (1 - start));
  // Six swings of 120 frames alternate between x + 46 and x. The count must stay even, so that the
  // last one ends at x and the loop closes.
  const sway = Array.from({ length: 6 }, (_, i): [number, number, string] => [(FALL_FRAMES / 6) * (i + 1), x + (i % 2 ? 0 : 46), 'quadInOut']);
  return {
    y: [
      { index: 0, value: y },
      { index: bottom, value: BOTTOM },
      { index: bottom, value: TOP, tween: false },
      { index: FALL_FRAMES, value: y },
    ],
    x: move(x, ...sway),
    rotation: move(0, [FALL_FRAMES, 720]),
  };
}

const drift = (y: number, i: number): Record<string, Keyframe[]> => {
  // Must equal the x given to the cloud in `crowd`.
  const x = 60 + i * 420;
  return { x: move(x, [900, x + 36, 'quadInOut'], [1800, x, 'quadInOut']), y: move(y, [1800, y]) };
};

/** Each runs in a loop of its own. */
export const crowdTimelines: LayoutAnimation[] = [
  timeline('swing', { [TARGET]: { rotation: move(-5, [150, 5, 'quadInOut'], [300, -5, 'quadInOut']) } }),
  timeline('leap', { [CORGI]: leaps(664, 0), [HUSKY]: leaps(664, 42) }),
  timeline('breathe', { [SITTING]: breath(0), [SITTING + 1]: breath(50), [SITTING + 2]: breath(100) }),
  timeline('fall', Object.fromEntries(papers.map((paper, i) => [PAPER + i, falls(paper)]))),
  timeline('drift', Object.fromEntries(clouds.map(([y], i) => [CLOUDS + i, drift(y, i)]))),
];
