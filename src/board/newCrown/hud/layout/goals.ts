/*
 * Lays out two HUD boxes, the next small goal and the fate-link heart, and the keyframes that move
 * their parts. A piece wrapped in moved() carries a component id, and the timelines pick their
 * targets by the same ids, so a part and its movement are joined by the constants at the top
 * alone.
 */
import { badge, box, image, label, middle, move, moved, type Piece, scaled, timeline } from '#ui/kit';

/**
 * The track, results and lottery layouts number their moved pieces in other ranges, so these ids
 * don't repeat one of theirs.
 */
const [GLOW, TREASURE, FLYING, SEARCH] = [50, 51, 52, 53];
/**
 * Reaches 8 beyond both sides of the 104 wide box. That makes 120, the width of the bar once it is
 * scaled (160 * 0.75). The progress text and the claim text share this place.
 */
const caption = { left: -8, right: -8, y: 84, fontSize: 21, stroke: 6, align: 'center' } as const;
/**
 * The flying chest's keyframes start from this same x 52 and y 42. If the icon moves, they must
 * move too, or the chest jumps as its flight begins.
 */
const icon = { ...middle, x: 52, y: 42, width: 62, height: 62 };

/** The next small goal: its reward on a plate, above the progress towards it. */
export const smallGoal = box(
  { var: 'boxDonutRewards', x: 498, y: 1016, width: 104, height: 112, mouseEnabled: true },
  moved(GLOW, image('game/effect/rays.png', { name: 'lightBoxAvailable', ...icon, width: 200, height: 200, visible: false, blendMode: 'lighter' })),
  image('game/entries/plate.png', { x: 6, y: -2, width: 92, height: 92 }),
  moved(TREASURE, image('game/icons/chest.png', { name: 'imgTreasure', ...icon })),
  label('number', '', { name: 'Num', left: 0, right: 2, y: 56, fontSize: 20, stroke: 5, align: 'right' }),
  image('game/common/bar.png', { x: -8, y: 82, width: 160, scaleX: 0.75, scaleY: 0.75 }, {
    type: 'ProgressBar',
    props: { ...image('game/common/bar_green.png').props, var: 'goalProgress', x: 6, y: 6, width: 148, height: 28, value: 0 },
  } as Piece),
  label('number', '', { name: 'Checkpoint', ...caption }),
  label('number', { cn: '可领取', en: 'Claim!' }, { name: 'Available', ...caption, color: '#ffe784', visible: false }),
  moved(FLYING, image('game/icons/chest.png', { name: 'imgTreasure_fly', ...icon, alpha: 0 })),
);

/**
 * With x 9 and x 51, the two 40 wide captions end 9 short of either edge of the 100 wide heart.
 */
const half = { fontSize: 20, stroke: 5, y: 30, width: 40, align: 'center' } as const;

/** A heart whose halves fill with the progress of the partner and the player. */
export const fateLink = box(
  { var: 'boxLink', x: 506, y: 112, width: 100, height: 116, visible: false },
  box(
    { name: 'btnLink', width: 100, height: 116 },
    image('game/levels/heart.png'),
    moved(SEARCH, image('game/icons/search.png', { var: 'linkSearch', ...middle, x: 50, y: 44, width: 52, height: 52 })),
    box(
      { var: 'linkProgress' },
      image('game/levels/heart_left.png', { var: 'left02', width: 50, height: 90 }),
      image('game/levels/heart_right.png', { var: 'right02', width: 50, height: 90, x: 50 }),
      label('number', { cn: 'TA', en: 'Pal' }, { name: 'ta', ...half, x: 9 }),
      label('number', { cn: '我', en: 'Me' }, { name: 'my', ...half, x: 51 }),
    ),
    image(
      'game/entries/time.png',
      { var: 'timeBG', centerX: 0, y: 88 },
      label('number', '', { var: 'linkTime', fontSize: 18, stroke: 0, left: 7, right: 7, top: 2, align: 'center' }),
    ),
    badge({ name: 'openRed', x: 72, y: -4, visible: false }),
  ),
);

/** The reward rises, and then flies to the bar that keeps it. */
const reward = (name: string, x: number, y: number) =>
  timeline(name, {
    [FLYING]: {
      x: move(52, [20, 0, 'quadOut'], [32, 0], [58, x, 'quadIn']),
      y: move(42, [20, -130, 'backOut'], [32, -130], [58, y, 'quadIn']),
      ...scaled(move(1, [20, 2, 'backOut'], [32, 2], [58, 0.7])),
      alpha: move(0, [2, 1], [52, 1], [58, 0]),
    },
  });

/**
 * The loops end on the values they start from, except for the glow's rotation, so the chest and
 * the search icon repeat without a jump. The targets of the two rewards are in the small goal's
 * own coordinates: y 170 lies below the box, and y -700 far above it.
 */
export const goalAnimations = [
  timeline('Dragonfly_loop', {
    [GLOW]: { rotation: move(0, [90, 30]) },
    [TREASURE]: { rotation: move(0, [6, -14], [14, 14], [22, -9], [30, 0], [90, 0]), ...scaled(move(1, [10, 1.2], [30, 1], [90, 1])) },
  }),
  reward('getreward01', 32, 170),
  reward('getreward02', 164, -700),
  timeline('wifi', { [SEARCH]: { x: move(42, [40, 58, 'quadInOut'], [80, 42, 'quadInOut']), rotation: move(-8, [40, 8], [80, -8]) } }),
];
