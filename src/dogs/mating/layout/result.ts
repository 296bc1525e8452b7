/*
 * Lays out the scene in which two parents meet and their puppy is revealed, with the timelines
 * that play it. One long timeline, `jiaopei1`, carries the parents, the heart and the parts of the
 * result, and most of its later steps are counted from `BIRTH`, so moving that frame shifts the
 * reveal as a whole. The parents and hearts lie in a box of their own after the result, and fade
 * out as the puppy appears.
 */
import { box, button, centredAt, chip, colors, image, label, list, mask, move, moved, type Piece, ribbon, timeline } from '#ui/kit';
import { grow, type Motion, shrink } from '#ui/reward/layout/celebration';
import { traitPlate } from '../../cards/layout/parts';
import { purityRing, traitTile } from '../../kit';
import { heartBurst } from './hearts';

const [NIGHT, RESULT, LIGHT, RAYS, TITLE, PUPPY, RING, NAME, TRAITS, BUTTONS] = [30, 31, 32, 33, 34, 35, 36, 37, 38, 39];
/**
 * The hearts take twelve ids in a row, 50 to 61, so no other node may use these.
 */
const [LEFT, RIGHT, HEART, HEARTS] = [40, 41, 42, 50];

/**
 * The shade's resting alpha. The first timeline ends on it and the last one starts from it, which
 * keeps the fade free of jumps.
 */
const DARK = 0.9;
/** The frame in which the heart bursts and the puppy appears. */
const BIRTH = 104;
/**
 * The height of the parents' feet: their images are anchored at the bottom, and every hop ends
 * here.
 */
const GROUND = 800;

const hearts = heartBurst(HEARTS, 360, 500, BIRTH);

/**
 * Placed around the box's own origin. At a scale of 1.4 the 300 wide body measures 420, so
 * starting at -210 centres it, and the head at 150 also lands on 0.
 */
const puppy = box(
  { x: 360, y: 640 },
  image('game/mating/basket.png', centredAt(0, -10)),
  box(
    { x: -210, y: -470, scaleX: 1.4, scaleY: 1.4 },
    { type: 'Image', props: { var: 'foot', width: 300, height: 340 } },
    { type: 'Image', props: { var: 'head', x: 150, y: 238, anchorX: 0.5, anchorY: 0.7, width: 300, height: 340 } },
  ),
);

/**
 * Takes the place of `returnBtn`, which covers x 200 to 520 where these two buttons cover 60 to
 * 280 and 300 to 660. Showing this box therefore means hiding that button.
 */
const oneClick = box(
  { var: 'replaceBox', visible: false },
  button('calm', '', { var: 'btnReturn', x: 60, y: 60, width: 220 }),
  button('primary', { cn: '一键培养', en: 'Raise fully' }, { var: 'btnUpgradeBySys', x: 300, y: 60, width: 360 }),
  { type: 'uibehavior.GuideBox', props: { nodeName: 'guide_mating_raise', x: 300, y: 60, width: 360, height: 96 } },
  chip('game/top_num/icon_dogfood.png', { x: 380, width: 210 }, { var: 'num' }),
  label('body', '', { var: 'text02', x: 300, y: 162, width: 360, align: 'center', color: colors.cream }),
);

/**
 * A `scaleX` of -1 mirrors the image about its middle, so the parent on the left turns round
 * without shifting.
 */
const parent = (name: string, scaleX: number): Piece => ({
  type: 'uibehavior.PetClothesImage',
  props: { var: name, y: GROUND, anchorX: 0.5, anchorY: 1, width: 345, height: 391, scaleX },
});

export const result: Piece[] = [
  moved(NIGHT, mask({ var: 'popBlack03', skin: 'game/common/white.png', tint: '#3d1238', alpha: DARK, visible: false })),
  moved(
    RESULT,
    box(
      { var: 'settlementBox', ...centredAt(360, 640), width: 720, height: 1280, visible: false },
      moved(
        LIGHT,
        box(
          { x: 360, y: 480 },
          moved(
            RAYS,
            image('game/effect/rays.png', { ...centredAt(0, 0), width: 1300, height: 1300, blendMode: 'lighter', tint: '#ff8fb0', alpha: 0.6 }),
          ),
          image('game/effect/glow.png', { ...centredAt(0, 0), width: 800, height: 800, blendMode: 'lighter', alpha: 0.7 }),
        ),
      ),
      moved(TITLE, ribbon({ cn: '宝宝出生啦', en: 'A puppy is born!' }, { ...centredAt(360, 170), width: 580 })),
      moved(PUPPY, puppy),
      moved(
        RING,
        box(
          { x: 610, y: 400 },
          purityRing({ var: 'purity', x: -70, y: -70 }),
          traitPlate({ x: -90, y: 74, width: 180 }, { var: 'labNum', fontSize: 24 }),
        ),
      ),
      moved(
        NAME,
        box(
          { x: 360, y: 766 },
          label('title', '', { var: 'petName', x: -300, y: -30, width: 600, align: 'center', fontSize: 52 }),
          image(
            'game/mating/new.png',
            { var: 'imgNew', ...centredAt(-236, -390), rotation: -14 },
            label('number', { cn: '新', en: 'NEW' }, { left: 24, right: 24, top: 42, align: 'center', fontSize: 36 }),
          ),
        ),
      ),
      moved(
        TRAITS,
        list(
          { var: 'listOdds', x: 72, y: 830, width: 592, height: 170, gapX: 16, scrollDirection: 'horizontal' },
          box({ width: 132, height: 164 }, traitTile({ name: 'trait', y: 12 })),
        ),
      ),
      moved(BUTTONS, box({ y: 1024 }, button('primary', '', { var: 'returnBtn', x: 200, y: 40, width: 320 }), oneClick)),
    ),
  ),
  box(
    { var: 'jiaopeiBox', visible: false },
    moved(LEFT, parent('jiaopeiB', -1)),
    moved(RIGHT, parent('jiaopeiA', 1)),
    moved(HEART, image('game/mating/heart.png', centredAt(360, 400))),
    ...hearts.pieces,
  ),
];

/** A parent hops in from its side of the screen, and leans towards the other. */
function approach(side: number): Motion[number] {
  // Three hops of 16 frames, each 70 high: up by frame 8, down by 16, and so on until 48, when the
  // walk below ends too.
  const hops = [0, 16, 32].flatMap((start): Parameters<typeof move>[1][] => [
    [start + 8, GROUND - 70, 'quadOut'],
    [start + 16, GROUND, 'quadIn'],
  ]);
  // With `side` at -1 the parent walks from -200 to 225, with 1 from 920 to 495. The lean has the
  // opposite sign of the side, so both tilt inwards. They are gone by `BIRTH`, after fading for 8
  // frames.
  return {
    x: move(360 + side * 560, [48, 360 + side * 135]),
    y: move(GROUND, ...hops),
    rotation: move(0, [48, 0], [62, side * -9, 'backOut'], [78, side * -4], [92, side * -9]),
    alpha: move(1, [BIRTH - 8, 1], [BIRTH, 0]),
  };
}

/**
 * Stays at 0 until the parents have arrived at frame 48, beats twice, then swells to 4 while its
 * alpha runs out in the last 8 frames.
 */
const swelling = move(0, [48, 0], [62, 0.7, 'backOut'], [70, 0.6], [78, 0.95, 'backOut'], [86, 0.8], [BIRTH + 8, 4, 'quadIn']);
const fadeIn = (start: number) => ({ alpha: move(0, [start, 0], [start + 12, 1]) });

/**
 * `jiaopei1` is the whole scene, with the parts of the result coming in one after another and the
 * buttons last, from frame 140. `jiaopei2` turns the rays on its own, and `jiaopei3` takes the
 * result away.
 */
export const resultTimelines = [
  timeline('jiaopei1', {
    [NIGHT]: { alpha: move(0.6, [14, DARK]) },
    [LEFT]: approach(-1),
    [RIGHT]: approach(1),
    [HEART]: { scaleX: swelling, scaleY: swelling, alpha: move(1, [BIRTH, 1], [BIRTH + 8, 0]) },
    ...hearts.motion,
    [LIGHT]: grow(50, 60),
    [PUPPY]: grow(BIRTH, 22),
    [TITLE]: grow(BIRTH + 8),
    [NAME]: grow(BIRTH + 16),
    [RING]: grow(BIRTH + 22),
    [TRAITS]: fadeIn(BIRTH + 24),
    [BUTTONS]: fadeIn(BIRTH + 36),
  }),
  timeline('jiaopei2', { [RAYS]: { rotation: move(0, [240, 30]) } }),
  timeline('jiaopei3', { [NIGHT]: { alpha: move(DARK, [12, 0]) }, [RESULT]: shrink(0, 12) }),
];
