/*
 * Lays out the page that the breed events share, with its animations. `eventPage` takes an event's
 * title, colour, stage and remaining grade, and puts the parents, the target, the odds, the cost
 * and the breed button together. `EventPanel` fills the pieces by their `var` names and plays the
 * timelines `loop_btn` and `peiyu`.
 */
import type { PicturePath } from '#content/art/paths';
import {
  box,
  button,
  centredAt,
  chip,
  type FrameColour,
  image,
  label,
  list,
  move,
  moved,
  type Piece,
  panel,
  popup,
  type Text,
  timeline,
} from '#ui/kit';
import { CARD_WIDTH, centred, SHEET } from '../../cards/layout/parts';
import { dogAssets, gradeEmblem } from '../../kit';
import { heartBurst } from '../../mating/layout/hearts';

export const eventAssets = [...dogAssets, 'game/dogs.atlas'];

/**
 * Each number ties a piece wrapped in `moved` to its track in a timeline, so the numbers must
 * differ within the page.
 */
const [LEFT, RIGHT, TARGET, FLASH, OUTPUT, BUTTON, HEARTS] = [10, 11, 12, 13, 14, 15, 20];

/**
 * The height at which the parents' feet stand, as they are anchored at the bottom.
 */
const GROUND = 384;
const HEART = { x: 302, y: 130 };
/** The frame in which the parents meet. */
const MEETING = 50;

const hearts = heartBurst(HEARTS, HEART.x, HEART.y + 60, MEETING);

/**
 * A `scaleX` of -1 mirrors the dog, so that the two parents face opposite ways.
 */
function parent(id: number, name: string, x: number, scaleX: number): Piece {
  return moved(id, {
    type: 'uibehavior.PetClothesImage',
    props: { var: name, x, y: GROUND, anchorX: 0.5, anchorY: 1, width: 228, height: 258, scaleX },
  });
}

/**
 * One cell of the odds list. Its parts have a `name` instead of a `var` because they repeat in
 * every cell. `PetSuperBreedChildBox` finds the label `chuznhongdu` by that name and writes the
 * chance to it.
 */
const offspring: Piece = {
  type: 'uibehavior.PetSuperBreedChildBox',
  props: { width: 110, height: 210 },
  child: [
    image('game/commonDog/frame_lv6.png', { name: 'bg', y: 14, width: 160, height: 164, scaleX: 0.69, scaleY: 0.69 }),
    { type: 'Image', props: { name: 'Puppy01', x: 14, y: 24, width: 82, height: 82 } },
    image('game/icons/question.png', { name: 'otherDog', x: 23, y: 32, width: 64, height: 64 }),
    image('game/effect/glow.png', { name: 'light', ...centredAt(55, 70), width: 150, height: 150, blendMode: 'lighter', alpha: 0 }),
    gradeEmblem(110, { name: 'imgLv', x: 55, y: 130 }),
    label('heading', '', { name: 'chuznhongdu', ...centred, y: 170, fontSize: 30, color: '#d6477c' }),
    image('game/common/arrow_up.png', { name: 'target', x: 74, y: 12, width: 36, height: 38, visible: false }),
  ],
};

/**
 * Four cells of 110 with three gaps of 34 take 542 of the list's width of 560, so a full row fits
 * without dragging.
 */
const odds = (otherwise: string): Piece =>
  panel(
    { var: 'boxpuppy', y: 424, width: SHEET, height: 296 },
    label(
      'heading',
      { cn: `后代几率（其余为${otherwise}级）`, en: `Your odds (otherwise ${otherwise})` },
      { x: 24, y: 18, width: 356, fontSize: 28 },
    ),
    chip('game/icons/clock.png', { right: 18, y: 12, width: 200 }, { var: 'time' }),
    moved(
      OUTPUT,
      box(
        { var: 'listBox', y: 68, width: SHEET, height: 210 },
        list({ var: 'dogList', width: 560, height: 210, gapX: 34, columns: 4, dragEnabled: false }, offspring),
      ),
    ),
  );

/**
 * Starts and ends at 1, so the button's endless loop has no jump.
 */
const swell = move(1, [50, 1.04, 'quadInOut'], [100, 1, 'quadInOut']);
/**
 * The target shrinks to 0.7 by frame 40 and bursts to 1.7 by frame 60, around the meeting at frame
 * 50.
 */
const pulse = move(1, [MEETING - 10, 0.7, 'quadIn'], [MEETING + 10, 1.7, 'backOut'], [100, 1, 'quadInOut']);

/**
 * Brings a parent to the middle in two hops of 40, each 16 frames long, and tilts it until the
 * meeting. `side` is -1 on the left and 1 on the right: the left parent goes from 124 to 302 − 84
 * = 218, the right one from 480 to 386.
 */
const approach = (from: number, side: number) => ({
  x: move(from, [32, HEART.x + side * 84]),
  y: move(GROUND, [8, GROUND - 40, 'quadOut'], [16, GROUND, 'quadIn'], [24, GROUND - 40, 'quadOut'], [32, GROUND, 'quadIn']),
  rotation: move(0, [32, 0], [MEETING, side * -9, 'backOut']),
});

/**
 * `peiyu` fades the odds out in its first 12 frames. They come back when `stopPeiyuAni` returns
 * the timeline to frame 0, by which time the new dog's card has closed.
 */
const animations = [
  timeline('loop_btn', { [BUTTON]: { scaleX: swell, scaleY: swell } }),
  timeline('peiyu', {
    [LEFT]: approach(124, -1),
    [RIGHT]: approach(480, 1),
    [TARGET]: { scaleX: pulse, scaleY: pulse },
    [FLASH]: { alpha: move(0, [MEETING - 10, 0], [MEETING + 4, 1], [100, 0]), rotation: move(0, [100, 60]) },
    [OUTPUT]: { alpha: move(1, [12, 0]) },
    ...hearts.motion,
  }),
];

interface EventLook {
  title: Text;
  colour: FrameColour;
  stage: PicturePath;
  /** The grade of the offspring that get none of the listed ones. */
  otherwise: string;
}

/** The page of a breed event. `extras` lie on the stage. */
export function eventPage({ title, colour, stage, otherwise }: EventLook, ...extras: Piece[]) {
  // Later children lie over earlier ones, so the flash and the hearts come last and cover the
  // whole page. The flash starts with an alpha of 0 and stays invisible until a try.
  return popup({
    width: CARD_WIDTH,
    height: 1030,
    colour,
    title,
    closeOnMask: true,
    props: { centerY: 24 },
    animations,
    child: [
      image(stage),
      parent(LEFT, 'dog01', 124, -1),
      parent(RIGHT, 'dog02', 480, 1),
      gradeEmblem(116, { var: 'grade01', x: 60, y: 364 }),
      gradeEmblem(116, { var: 'grade02', x: 544, y: 364 }),
      label('number', { cn: '目标', en: 'Target' }, { ...centred, y: 20, fontSize: 26 }),
      moved(TARGET, gradeEmblem(176, { var: 'iconLevel', x: HEART.x, y: HEART.y })),
      ...extras,
      odds(otherwise),
      label('body', '', { var: 'text05', ...centred, left: 12, right: 12, y: 746, fontSize: 24 }),
      chip('game/top_num/icon_dogfood.png', { x: 26, y: 828, width: 214 }, { var: 'num' }),
      moved(BUTTON, button('primary', { cn: '一键繁育', en: 'Breed' }, { var: 'returnBtn', ...centredAt(424, 854), width: 332 })),
      moved(FLASH, image('game/effect/rays.png', { ...centredAt(HEART.x, HEART.y), width: 900, height: 900, blendMode: 'lighter', alpha: 0 })),
      ...hearts.pieces,
    ],
  });
}
