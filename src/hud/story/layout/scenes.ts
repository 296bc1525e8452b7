/*
 * Describes the six illustrations of the opening story as lists of actors, drawn from back to
 * front. An actor's `act` keyframes run once on its scene's own timeline, while its `idle`
 * keyframes join one loop of 240 frames shared by all scenes. Where an entrance and a lasting
 * movement would drive the same property, a group takes the entrance and the sprite inside takes
 * the loop. The page layout numbers the scenes by their order in `scenes`, and the view plays them
 * by those names, so its `PAGES` must agree.
 */
import { swing } from '#content/ani/kit/swing';
import type { PicturePath } from '#content/art/paths';
import { HEIGHT, WIDTH } from '#content/art/story/size';
import { move, scaled } from '#ui/kit';
import { type Actor, change, group, LOOP, popIn, repeat, sprite } from './actors';

/**
 * Sprites are placed by their middle, so this centres one in the picture.
 */
const MIDDLE = { x: WIDTH / 2, y: HEIGHT / 2 };
/**
 * Moves the anchor to the bottom edge, so `y` is the ground line and any tilt turns about the
 * feet. The horizontal anchor stays at 0.5.
 */
const STANDING = { anchorY: 1 };

const backdrop = (skin: PicturePath) => sprite(skin, { ...MIDDLE, width: WIDTH, height: HEIGHT });
/**
 * `times` counts the swings in one loop, so a higher number means a faster movement.
 */
const sway = (from: number, to: number, times = 1) => swing(from, to, times, LOOP);

/** Something small that pops up at a frame and then keeps pulsing. */
const twinkle = (skin: PicturePath, x: number, y: number, start: number, size = 1): Actor =>
  group({ x, y }, popIn(start, size), sprite(skin, {}, undefined, { ...scaled(sway(0.8, 1.2, 3)), y: sway(0, -12, 2) }));
/**
 * A start of 112 reaches full size at frame 132. The group's scale of 1.2 multiplies the pulse of
 * 0.8 to 1.2 inside it, so the sparkle ends up between 0.96 and 1.44.
 */
const sparkle = (x: number, y: number, start: number) => twinkle('game/effect/sparkle.png', x, y, start, 1.2);
const heart = (x: number, y: number, start: number) => twinkle('game/effect/heart.png', x, y, start, 1.2);

/**
 * `x` is set by the loop alone. The drift grows with the size: a cloud of size 1 moves 26 pixels
 * and one of 0.6 moves 15.6, so small clouds seem further away.
 */
const cloud = (x: number, y: number, size: number): Actor =>
  sprite('game/story/cloud.png', { y, scaleX: size, scaleY: size }, undefined, { x: sway(x, x + 26 * size) });

/**
 * The rain comes before the window and so falls behind it, 260 pixels in every 30 frames. The
 * envelope sinks from y 130 to 650 between frames 40 and 118 while x swings 520, 220, 400, 328. It
 * lands at (328, 650), exactly where the glow has begun to grow at frame 104, so a change to the
 * landing point must move both.
 */
const rainyCity = [
  backdrop('game/story/scenes/city.jpg'),
  sprite('game/story/rain.png', { x: MIDDLE.x }, undefined, { y: repeat(MIDDLE.y - 130, MIDDLE.y + 130, 8) }),
  backdrop('game/story/window.png'),
  sprite('game/effect/glow.png', { x: 328, y: 650 }, popIn(104, 1.5)),
  sprite(
    'game/story/envelope.png',
    {},
    {
      x: move(520, [40, 520], [70, 220, 'quadInOut'], [96, 400, 'quadInOut'], [118, 328, 'quadOut']),
      y: change(40, 118, 130, 650, 'quadInOut'),
      rotation: move(30, [40, 30], [70, -22, 'quadInOut'], [96, 16, 'quadInOut'], [118, -6, 'quadOut']),
      ...scaled(change(40, 118, 0, 1.1)),
    },
  ),
  sparkle(206, 570, 112),
  sparkle(452, 590, 118),
];

/**
 * The pieces arrive in turn: the letter from below by frame 44, the photo from the right by 78,
 * the key from 88 on. The photo needs its group because both the entrance and the loop turn it,
 * and two timelines on one node's rotation would overwrite each other.
 */
const letter = [
  backdrop('game/story/scenes/desk.jpg'),
  sprite('game/story/letter.png', { x: 250 }, { y: change(8, 44, 1100, 320, 'backOut'), rotation: change(8, 44, 10, -6) }),
  group(
    { y: 400 },
    { x: change(46, 78, 900, 462, 'backOut'), rotation: change(46, 78, 40, 8) },
    sprite('game/story/photo.png', {}, undefined, { rotation: sway(-1, 1.5) }),
  ),
  sprite('game/story/key.png', { x: 430, y: 680 }, { ...popIn(88, 1.15), rotation: change(88, 112, -120, -14, 'backOut') }),
  sparkle(556, 640, 106),
  heart(590, 190, 96),
];

/**
 * 1440 degrees are four whole turns, so the wheel stands at the same angle when the loop starts
 * again. Another total must stay a multiple of 360 to avoid a jerk.
 */
const wheel = (x: number) => sprite('game/story/wheel.png', { x, y: 0 }, undefined, { rotation: move(0, [LOOP, 1440]) });

/**
 * The group carries the bus, wheels and puff from x -220 to 320, so their own positions are
 * relative to it. The puff comes first, behind the bus, and has faded to 0 before each jump back,
 * which hides the jump.
 */
const journey = [
  backdrop('game/story/scenes/road.jpg'),
  cloud(130, 120, 1),
  cloud(400, 220, 0.6),
  group(
    { y: 606 },
    { x: change(10, 120, -220, 320) },
    sprite('game/effect/puff.png', { y: -10 }, undefined, { x: repeat(-170, -270, 6), alpha: repeat(1, 0, 6), ...scaled(repeat(0.4, 1.2, 6)) }),
    sprite('game/story/bus.png', STANDING, undefined, { y: sway(4, 9, 10), rotation: sway(-1, 1, 4) }),
    wheel(-100),
    wheel(104),
  ),
];

/**
 * Crosses from right to left `times` times in a loop: 1 takes 240 frames, 2 takes 120. Both ends
 * of the path lie outside the picture's left and right parts where the jump back would show. The
 * spin is two whole turns, so it closes with the loop.
 */
const leaf = (y: number, times: number) =>
  sprite('game/story/leaf.png', {}, undefined, { x: repeat(720, -60, times), y: sway(y, y + 70, 3), rotation: move(0, [LOOP, -720]) });

/**
 * The plank is anchored near its left end, so it first swings down about that point, from -4 to 96
 * degrees by frame 58, and settles at 88. It lets go at frame 88 and hits the ground at 104 with a
 * small bounce. The dust starts at 103 to meet that impact, so the two must be retimed together.
 * The carton shakes only in frames 150 to 180 of the loop.
 */
const oldCottage = [
  backdrop('game/story/scenes/old.jpg'),
  // The board over the door hangs on for a moment, and then drops.
  sprite(
    'game/story/plank.png',
    { x: 276, anchorX: 0.08 },
    {
      rotation: move(-4, [44, -4], [58, 96, 'quadIn'], [68, 70, 'quadOut'], [78, 88, 'quadInOut'], [90, 88], [104, 4, 'quadIn']),
      y: move(456, [88, 456], [104, 590, 'quadIn'], [110, 578, 'quadOut'], [116, 590, 'quadIn']),
    },
  ),
  ...[270, 390].map((x) => sprite('game/effect/puff.png', { x, y: 584 }, { ...scaled(change(103, 130, 0, 1.6)), alpha: change(112, 134, 1, 0) })),
  group(
    { x: 520, y: 740 },
    {},
    sprite('game/story/carton.png', STANDING, undefined, { rotation: move(0, [150, 0], [156, -7], [164, 7], [172, -5], [180, 0], [LOOP, 0]) }),
  ),
  leaf(180, 1),
  leaf(560, 2),
];

/**
 * Rises from y 1260 to 792 within 26 frames. The sign of `tilt` decides the side to which the
 * figure leans first.
 */
const neighbour = (skin: PicturePath, x: number, start: number, tilt: number): Actor =>
  group(
    { x },
    { y: change(start, start + 26, 1260, 792, 'backOut') },
    sprite(skin, { ...STANDING, width: 380, height: 418 }, undefined, { rotation: sway(-tilt, tilt, 2) }),
  );

/**
 * The order here is depth and not time: the figure at x 466 is listed first and so stands behind,
 * although it rises at frame 56, after the other at 28. Their opposite tilts keep them from
 * rocking in step.
 */
const neighbours = [
  backdrop('game/story/scenes/gate.jpg'),
  sprite('game/story/bunting.png', { x: MIDDLE.x }, { y: change(14, 44, -90, 80, 'backOut') }),
  neighbour('game/cast/bao_laughing.png', 466, 56, -2),
  neighbour('game/cast/mia_wink.png', 154, 28, 2),
  sparkle(80, 330, 84),
  heart(310, 380, 92),
  sparkle(590, 300, 100),
];

/**
 * With 0 hops the dog rocks from side to side instead. Otherwise it jumps 34 pixels, that many
 * times in a loop.
 */
const dog = (skin: PicturePath, x: number, y: number, start: number, hops: number): Actor =>
  group({ x, y }, popIn(start), sprite(skin, STANDING, undefined, hops ? { y: sway(0, -34, hops) } : { rotation: sway(-3, 3, 3) }));

/**
 * The dog at y 776 stands lowest and comes last of the three, so it is drawn in front.
 */
const dream = [
  backdrop('game/story/scenes/dream.jpg'),
  cloud(70, 110, 0.7),
  cloud(560, 70, 0.55),
  dog('game/story/samoyed.png', 120, 740, 34, 0),
  dog('game/story/corgi.png', 540, 740, 52, 5),
  dog('game/story/shiba.png', 330, 776, 72, 6),
  heart(226, 520, 92),
  heart(440, 500, 100),
  sparkle(120, 250, 106),
  sparkle(560, 220, 112),
];

/** The actors of each scene from back to front, by the name of its timeline. */
export const scenes = { juqing1: rainyCity, juqing2: letter, juqing3: journey, juqing4: oldCottage, juqing5: neighbours, juqing8: dream };
