/*
 * Builds the stage for presenting a grown dog and the three timelines that move it. Each animated
 * node is wrapped with a numeric id, and the timelines address it by that same id. The entry shows
 * the dog as a silhouette, reveals it at `APPEAR`, and slams the grade down at `STAMP`; the loop
 * keeps light, sparks, dog and emblem moving; the exit fades everything out. `Settlement` plays
 * these timelines and times its sounds by the same frame constants, so both sides must keep using
 * them.
 */
import { box, button, centredAt, FRAME, image, list, mask, move, moved, nightMask, type Piece, type Props, ribbon, scaled, timeline } from '#ui/kit';
import { grow, type Motion, shrink } from '#ui/reward/layout/celebration';
import { gradeEmblem, traitTile, worthPlate } from '../../../kit';
import { traitPlate } from '../../layout/parts';
import { SETTLEMENT_FRAMES } from '../SETTLEMENT_FRAMES';

const { APPEAR, CLIMB, STAMP } = SETTLEMENT_FRAMES;

const [NIGHT, STAGE, LIGHT, RAYS, MORE_RAYS, PODIUM, DOG, SHADOW, COLOUR, TITLE] = [40, 41, 42, 43, 44, 45, 46, 47, 48, 49];
/**
 * `SPARKS` is the first of 16 consecutive ids, 60 to 75, so a new node must not take a number in
 * that range.
 */
const [CLIMBING, GRADE, SHOCK, TAG, WORTH, TRAITS, OK, FLASH, SPARKS] = [50, 51, 52, 53, 54, 55, 56, 57, 60];

/** Where the dog sits, and where its grade is stamped. */
const FEET = { x: 360, y: 760 };
const EMBLEM = { x: 360, y: 256 };
/**
 * The entry ends at this opacity and the exit starts from it, so the night does not jump between
 * the two.
 */
const DARK = 0.94;

/**
 * Spreads the sparks by arithmetic instead of chance, so each build gives the same pattern. Spark
 * 1 gets angle 2.4, reach 330 + 97 = 427, start 37 and size 49.
 */
const sparks = Array.from({ length: 16 }, (_, i) => ({
  angle: i * 2.4,
  reach: 330 + ((i * 97) % 280),
  start: (i * 37) % 200,
  size: 36 + ((i * 13) % 34),
}));

/**
 * `props` is spread last, so a caller can override the centre position, the size or the blend
 * mode.
 */
function shine(effect: 'rays' | 'glow', size: number, props: Props<'Image'>): Piece {
  return image(`game/effect/${effect}.png`, { ...centredAt(0, 0), width: size, height: size, blendMode: 'lighter', ...props });
}

/**
 * Silhouette and coloured dog share this geometry, so swapping them does not shift the picture.
 * Its lower edge is -424 + 442 = 18 below the feet, level with the podium's centre.
 */
const dogImage = (name: string, tint = '#ffffff'): Piece => ({
  type: 'Image',
  props: { var: name, tint, x: -195, y: -424, width: 390, height: 442 },
});

/** The stage on which a grown dog is presented and graded. */
export function settlement(): Piece {
  const light = box(
    { var: 'light', x: 360, y: 540 },
    moved(RAYS, shine('rays', 1900, { name: 'rays', alpha: 0.6 })),
    moved(MORE_RAYS, shine('rays', 1300, { name: 'moreRays', alpha: 0.4, rotation: 15 })),
    shine('glow', 900, { alpha: 0.2 }),
    ...sparks.map(({ size }, i) => moved(SPARKS + i, image('game/effect/sparkle.png', { ...centredAt(0, 0), width: size, height: size, alpha: 0 }))),
  );
  // No width is set beyond the placement here, because `Settlement` sets it from the number of
  // traits.
  const traits = list(
    { var: 'listOdds', ...centredAt(374, 1022), height: 164, rows: 1, scrollDirection: 'horizontal' },
    box({ width: 160, height: 164 }, traitTile({ name: 'btnOdds01', x: 6, y: 10 })),
  );
  const stage = box(
    { width: 720, height: 1280 },
    shine('glow', 1000, { x: 360, y: 580, tint: '#e6c8ff' }),
    moved(LIGHT, light),
    moved(PODIUM, image('game/dogCards/podium.png', centredAt(FEET.x, FEET.y + 18))),
    moved(DOG, box(FEET, moved(SHADOW, dogImage('imgShadow', '#8a70a0')), moved(COLOUR, dogImage('Puppy01')))),
    moved(TITLE, ribbon({ var: 'typeLabel', fontSize: 46 }, { ...centredAt(360, 96), width: 620 })),
    moved(SHOCK, image('game/effect/ring.png', { ...centredAt(EMBLEM.x, EMBLEM.y), blendMode: 'lighter' })),
    moved(CLIMBING, box(EMBLEM, gradeEmblem(230, { var: 'scoreClimbing' }))),
    moved(GRADE, box(EMBLEM, gradeEmblem(340, { var: 'score' }))),
    moved(
      TAG,
      box(
        { x: 360, y: 812 },
        traitPlate({ var: 'imgOdds', ...centredAt(0, 0) }, { var: 'labOdds' }),
        traitPlate({ var: 'imgBonus', ...centredAt(220, -440), width: 240 }, { var: 'labBonus' }),
      ),
    ),
    moved(WORTH, worthPlate({ var: 'finalWorth', ...centredAt(366, 888) })),
    moved(TRAITS, traits),
    moved(OK, button('primary', { cn: '太棒了', en: 'Great!' }, { var: 'btnOk', ...centredAt(360, 1172), width: 340 })),
  );
  // The flash lies outside the stage, so it does not shake with it, and it ignores the mouse so
  // that it cannot cover the OK button.
  return box(
    { var: 'boxSettlement', width: 720, height: 1280, visible: false },
    moved(NIGHT, nightMask({ var: 'black02', alpha: DARK })),
    moved(STAGE, stage),
    moved(FLASH, mask({ skin: 'game/common/white.png', alpha: 0, mouseEnabled: false })),
  );
}

/**
 * `from` and `until` switch within one frame: `from(110)` is still 0 at frame 109 and 1 at frame
 * 110. Used as a pair on the same frame, they swap silhouette and dog.
 */
const from = (frame: number) => move(0, [frame - 1, 0], [frame, 1]);
const until = (frame: number) => move(1, [frame - 1, 1], [frame, 0]);

/** The silhouette trembles harder and harder. */
const trembling = Array.from({ length: 12 }, (_, i): [number, number] => [APPEAR - 72 + i * 6, (i % 2 ? 1 : -1) * (1 + i * 0.5)]);

/**
 * With `APPEAR` at 110, the trembling runs from frame 38 to 104 and swings from 1 up to 6.5
 * degrees, then settles by the reveal. The climbing emblem is gone at frame 222, while the final
 * one is already falling; it lands at 226, together with the flash, the ring and the start of the
 * shake.
 */
const entry: Motion = {
  [FRAME]: { alpha: move(1, [16, 0]) },
  [NIGHT]: { alpha: move(0, [16, DARK]) },
  [STAGE]: { alpha: move(0, [10, 1]), y: move(0, [STAMP, 0], [STAMP + 3, 16], [STAMP + 7, -10], [STAMP + 11, 6], [STAMP + 16, 0]) },
  [PODIUM]: grow(4, 20),
  [DOG]: {
    scaleX: move(0, [14, 0], [36, 0.72, 'backOut'], [APPEAR - 4, 0.86], [APPEAR + 16, 1, 'backOut']),
    scaleY: move(0, [14, 0], [36, 0.72, 'backOut'], [APPEAR - 4, 0.66], [APPEAR + 10, 1.12, 'quadOut'], [APPEAR + 28, 0.94], [APPEAR + 38, 1]),
    y: move(FEET.y, [APPEAR, FEET.y], [APPEAR + 13, FEET.y - 70, 'quadOut'], [APPEAR + 26, FEET.y, 'quadIn']),
    rotation: move(0, [APPEAR - 76, 0], ...trembling, [APPEAR, 0]),
  },
  [SHADOW]: { alpha: until(APPEAR) },
  [COLOUR]: { alpha: from(APPEAR) },
  [FLASH]: { alpha: move(0, [APPEAR - 6, 0], [APPEAR, 0.9], [APPEAR + 20, 0], [STAMP - 1, 0], [STAMP, 0.4], [STAMP + 14, 0]) },
  [LIGHT]: scaled(move(0, [APPEAR, 0], [APPEAR + 24, 0.6, 'quadOut'], [STAMP, 0.6], [STAMP + 20, 1, 'backOut'])),
  [TITLE]: grow(APPEAR + 8, 20),
  [CLIMBING]: { ...grow(CLIMB, 12), alpha: until(STAMP - 4) },
  [GRADE]: {
    ...scaled(move(4, [STAMP - 12, 4], [STAMP, 0.9, 'quadIn'], [STAMP + 16, 1, 'backOut'])),
    alpha: move(0, [STAMP - 12, 0], [STAMP - 5, 1]),
    rotation: move(-24, [STAMP - 12, -24], [STAMP, 0]),
  },
  [SHOCK]: { ...scaled(move(0.6, [STAMP, 0.6], [STAMP + 36, 5.5, 'quadOut'])), alpha: move(0, [STAMP - 1, 0], [STAMP, 1], [STAMP + 36, 0]) },
  [TAG]: grow(STAMP + 12, 18),
  [WORTH]: grow(STAMP + 20, 18),
  [TRAITS]: grow(STAMP + 28, 18),
  [OK]: grow(STAMP + 44, 18),
};

/** Each pass turns a ray to the position of the next one. */
const loop: Motion = {
  [RAYS]: { rotation: move(0, [360, 30]) },
  [MORE_RAYS]: { rotation: move(15, [360, -15]) },
  [DOG]: { scaleY: move(1, [90, 1.025, 'quadInOut'], [180, 1, 'quadInOut'], [270, 1.025, 'quadInOut'], [360, 1, 'quadInOut']) },
  [GRADE]: { rotation: move(0, [90, 3, 'quadOut'], [270, -3, 'quadInOut'], [360, 0, 'quadIn']) },
};
for (const [i, { angle, reach, start }] of sparks.entries()) {
  // The latest start is 185, so the last spark ends at frame 335, within the 360 frames of a pass.
  const end = start + 150;
  // A spark flies from 30% of its way to the full distance: spark 0, with angle 0 and reach 330,
  // moves from x 99 to x 330.
  const to = (way: number) => move(way * 0.3, [start, way * 0.3], [end, way, 'quadOut']);
  // Being transparent at both ends hides the jump back to the starting point when the loop
  // repeats.
  loop[SPARKS + i] = {
    x: to(Math.cos(angle) * reach),
    y: to(Math.sin(angle) * reach),
    alpha: move(0, [start, 0], [start + 20, 1], [start + 90, 1], [end, 0]),
  };
}

/**
 * The listed parts shrink by themselves; light, podium and dog have no track here and vanish with
 * the fading stage.
 */
const exit: Motion = {
  [NIGHT]: { alpha: move(DARK, [18, 0]) },
  [STAGE]: { alpha: move(1, [6, 1], [18, 0]) },
  ...Object.fromEntries([TITLE, GRADE, TAG, WORTH, TRAITS, OK].map((node) => [node, shrink(0, 14)])),
};

export const settlementTimelines = [timeline('chengnian1', entry), timeline('chengnian2', loop), timeline('chengnian3', exit)];
