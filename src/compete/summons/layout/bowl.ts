/*
 * Builds the summon bowl with its ten bones, and the timelines that throw bones in singly or ten
 * in a row and then send the ten up into the gate. `FILL_ORDER` turns the n-th throw into an index
 * of `BONE_PLACES`, and that index also gives the bone's id and name. The ten-bone timeline drives
 * the circle, glow, pillar and flash of stage.ts too, so the page has to hold those nodes as well.
 */
import type { Keyframe } from '#engine';
import { bar, box, button, image, label, middle, move, moved, type Piece, timeline } from '#ui/kit';
import { BONE_PLACES, FILL_ORDER } from '../bowlPlaces';
import { boneCount, CIRCLE, FLASH, GATE, GATE_GLOW, PILLAR, TERRACE } from './stage';

const [BOWL, SHADOW, BONES, THROWN] = [20, 21, 30, 40];
const FLYING = 4;
/** Where the bones are thrown from: the button. */
const HAND = { x: 360, y: 1124 };
const FLIGHT = 22;

type Moves = Record<string, Keyframe[]>;

/** A bone in the bowl. */
function bone([x, y, rotation]: readonly [number, number, number], i: number): Piece {
  // Counts from 1 with two digits, so index 0 is imgBone01 and index 9 is imgBone10. The bones
  // start invisible and no timeline here sets `visible`, so they have to be shown before their
  // growth can be seen.
  const name = `imgBone${String(i + 1).padStart(2, '0')}`;
  const place = { x, y, rotation, width: 104, height: 104, ...middle };
  return moved(BONES + i, image('game/getprops/icon_gutou_ssss.png', { name, ...place, visible: false }));
}

const thrown = (i: number): Piece =>
  moved(THROWN + i, image('game/getprops/icon_gutou_ssss.png', { var: `throwing${i}`, ...HAND, width: 96, height: 96, ...middle, alpha: 0 }));

export const bowl = box(
  { var: 'boxChallenge', width: 720, height: 1280 },
  moved(SHADOW, image('game/dogs_dark/1001.png', { var: 'imgShadow', x: GATE.x, y: GATE.y, width: 212, height: 240, ...middle, alpha: 0.85 })),
  image('game/dogGrades/grade_8.png', { var: 'imgBigDogLevel', x: GATE.x, y: GATE.y + 170, width: 210, height: 144, ...middle }),
  moved(
    BOWL,
    box(
      { var: 'boxBone', x: TERRACE.x, y: 900, width: 400, height: 250, anchorX: 0.5, anchorY: 1 },
      image('game/summonParts/bowlBack.png', { width: 400, height: 250 }),
      ...BONE_PLACES.map(bone),
      image('game/summonParts/bowlFront.png', { width: 400, height: 250 }),
    ),
  ),
  label('number', '', { var: 'labMsg', x: 40, y: 946, width: 640, align: 'center', fontSize: 28 }),
  bar('yellow', { x: 130, y: 1008, width: 400 }, { var: 'proNum', value: 0 }, { var: 'labNum' }),
  box(
    { x: 506, y: 988, scaleX: 0.56, scaleY: 0.56 },
    image('game/commonDog/frame_lv8.png', { var: 'dogHeadBgFrame' }),
    image('game/icons/question.png', { x: 32, y: 36, width: 96, height: 96 }),
    image('game/commonDog/fen_ssss.png', { var: 'imgSmallDogLevel', x: 80, y: 168, scaleX: 1.5, scaleY: 1.5, ...middle }),
  ),
  button('primary', '', { var: 'btnReward', x: HAND.x, y: 1142, width: 480, ...middle }),
  boneCount('labBoneNum', 'iconSmallbone', 1200),
  ...Array.from({ length: FLYING }, (_, i) => thrown(i)),
);

/** From the hand to a place in the bowl, in a high arc. Several flights of one image follow each other. */
function flights(list: readonly { start: number; bone: number }[]): Moves {
  // Each track opens with its resting value and keys are only appended, so `list` has to be sorted
  // by start. Flights of one image may not overlap: each needs 23 frames until the image is hidden
  // again, and the two rounds of the ten-bone throw start 25 apart.
  const moves = { x: move(HAND.x), y: move(HAND.y), alpha: move(0), rotation: move(0) };
  for (const { start, bone } of list) {
    const [x, y] = BONE_PLACES[bone]!;
    // Turns bowl coordinates into the page's. The bowl is 400 by 250, centred on x 360 with its
    // foot at y 900, so its corner is (160, 650), and place 6 at (200, 86) becomes (360, 736). If
    // the bowl moves, these numbers have to follow.
    const to = { x: TERRACE.x - 200 + x, y: 650 + y };
    const end = start + FLIGHT;
    const key = (index: number, value: number, tweenMethod?: string): Keyframe => ({ index, value, ...(tweenMethod && { tweenMethod }) });
    moves.x.push(key(start, HAND.x), key(end, to.x));
    moves.y.push(key(start, HAND.y), key(start + 12, to.y - 190, 'quadOut'), key(end, to.y, 'quadIn'));
    moves.alpha.push(key(start, 0), key(start + 1, 1), key(end, 1), key(end + 1, 0));
    moves.rotation.push(key(start, 0), key(end, 400));
  }
  return moves;
}

const hop = (start: number): Moves => {
  const size = move(0, [start, 0], [start + 12, 1, 'backOut']);
  return { scaleX: size, scaleY: size };
};

/**
 * The names run from Throwing_1 to Throwing_9, but the tenth is Throwing10, without the
 * underscore. The bone in the bowl starts to grow one frame before the thrown one arrives, which
 * hides the change.
 */
const singleThrow = (n: number) =>
  timeline(n === 9 ? 'Throwing10' : `Throwing_${n + 1}`, {
    [THROWN]: flights([{ start: 1, bone: FILL_ORDER[n]! }]),
    [BONES + FILL_ORDER[n]!]: hop(FLIGHT),
    [BOWL]: { scaleY: move(1, [FLIGHT, 1], [FLIGHT + 5, 0.93, 'quadOut'], [FLIGHT + 16, 1, 'backOut']) },
  });

const RISE = 74;
/** The frame in which everything is white. */
const BLAZE = 190;

/** The bones leave the bowl one after the other, and spiral into the gate. */
function rise(n: number): Moves {
  const bone = FILL_ORDER[n]!;
  const [x, y, turn] = BONE_PLACES[bone]!;
  // The last bone, n = 9, has grown by 52 + 12 = 64, before the first leaves at 74. It leaves at
  // 128 itself and reaches the gate at 182, ahead of BLAZE.
  const [landing, start] = [16 + n * 4, RISE + n * 6];
  // Even and odd bones swing out to opposite sides, to x 450 or -50 within the bowl, and meet at
  // its middle, 200. Their last y, GATE.y - 650 = -210, is the gate's 440 on the page.
  const side = n % 2 ? 1 : -1;
  const size = move(0, [landing, 0], [landing + 12, 1, 'backOut'], [start, 1], [start + 20, 1.25, 'quadOut'], [start + 54, 0.1, 'quadIn']);
  return {
    scaleX: size,
    scaleY: size,
    x: move(x, [start, x], [start + 24, 200 + side * 250, 'quadOut'], [start + 54, 200, 'quadIn']),
    y: move(y, [start, y], [start + 54, GATE.y - 650, 'quadInOut']),
    rotation: move(turn, [start, turn], [start + 54, turn + side * 540, 'quadIn']),
  };
}

/**
 * Tilts to the other side every four frames, by 0.6 degrees at first and at most 3. The last key,
 * at frame 154, is 0, so that the bowl ends upright.
 */
const shake = move(
  0,
  ...Array.from({ length: 24 }, (_, i): [number, number] => [62 + i * 4, i === 23 ? 0 : (i % 2 ? 1 : -1) * Math.min(3, 0.6 + i * 0.2)]),
);

/**
 * In the ten-bone throw, four images fly twice and cover the first eight entries of `FILL_ORDER`.
 * All ten bones in the bowl grow by their own tracks, so the last two appear without a flight.
 */
export const bowlTimelines = [
  ...FILL_ORDER.map((_, n) => singleThrow(n)),
  timeline('Throw_10_bones', {
    ...Object.fromEntries(
      Array.from({ length: FLYING }, (_, i) => [
        THROWN + i,
        flights([0, 1].map((round) => ({ start: 1 + i * 5 + round * 25, bone: FILL_ORDER[i + round * FLYING]! }))),
      ]),
    ),
    ...Object.fromEntries(FILL_ORDER.map((bone, n) => [BONES + bone, rise(n)])),
    [BOWL]: { rotation: shake, scaleY: move(1, [60, 1], [70, 0.92], [84, 1, 'backOut']) },
    [CIRCLE]: { alpha: move(0, [20, 0], [70, 1, 'quadIn'], [BLAZE, 1]), rotation: move(0, [BLAZE, 420, 'quadIn']) },
    [SHADOW]: { alpha: move(0.85, [RISE, 0.85], [RISE + 30, 0]) },
    [GATE_GLOW]: { alpha: move(0, [RISE, 0], [BLAZE - 10, 1, 'quadIn'], [BLAZE + 34, 0.8]) },
    [PILLAR]: { alpha: move(0, [RISE + 40, 0], [BLAZE - 8, 1, 'quadIn']), scaleX: move(0.2, [RISE + 40, 0.2], [BLAZE, 1.2, 'quadIn']) },
    [FLASH]: { alpha: move(0, [BLAZE - 22, 0], [BLAZE, 1, 'quadIn'], [BLAZE + 34, 0, 'quadOut']) },
  }),
];
