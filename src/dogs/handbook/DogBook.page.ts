/*
 * Lays out the handbook as a full-screen hall with a shelf for each grade, each holding a place
 * for each kind, a progress bar, a grade emblem and a speech bubble. Places and bubbles start out
 * without pictures, which the Shelf class sets after finding the pieces by name. The hall also has
 * buttons to go back and to read the rules, and a gift button with its time left. Separate
 * timelines open and close the page, and giftLight rocks the gift and bobs the bubbles.
 */
import { swing } from '#content/ani/kit/swing';
import type { Words } from '#content/Words';
import { dogAssets, gradeEmblem, roomWall } from '#dogs/kit';
import type { PageLayout } from '#engine';
import { bar, box, closeTimeline, FRAME, image, label, MASK, mask, middle, move, moved, type Piece, ribbon, timeline } from '#ui/kit';
import { ALL_KINDS } from '../unlock/rules';
import { HANDBOOK_GRADES } from './wire';

export const path = 'game/petBreed/DogBook';
export const bundle = 'PetBook';
export const assets = [...dogAssets, 'game/dogs.atlas', 'game/dogs_uncollected.atlas'];

const SHELF_STEP = 224;
const OFFER = 10;
/**
 * Gives each grade's bubble an id of its own for the timeline, clear of OFFER: grade 7 gets 27.
 */
const bubbleId = (grade: number) => 20 + grade;

/** The kinds sit in two staggered rows. */
function dogPlace(index: number): Piece {
  // Odd places stand lower and in front: index 0 is at x 34, y 4 and index 1 at x 94, y 58. Places
  // are 112 wide but only 60 apart, so neighbours overlap and the zOrder settles which one is on
  // top.
  const isFront = index % 2 === 1;
  // The name is the kind itself; the page's code uses it to look up the entry and to claim the
  // reward.
  return box(
    { name: ALL_KINDS[index], x: 34 + index * 60, y: isFront ? 58 : 4, width: 112, height: 122, zOrder: Number(isFront) },
    image('game/effect/rays.png', { name: 'petLight', x: 56, y: 64, width: 210, height: 210, ...middle, visible: false }),
    { type: 'Image', props: { name: 'pet01', x: 56, y: 124, width: 112, height: 127, anchorX: 0.5, anchorY: 1 } },
    image('game/commonDog/img_wenhao.png', { name: 'imgQuestion', x: 56, y: 48, width: 40, height: 40, ...middle, alpha: 0.7 }),
  );
}

function bubble(grade: number): Piece {
  const props = {
    name: 'bubble',
    nodeName: 'guide_handbook_bubble',
    skin: 'game/common/speech_yellow.png',
    x: 626,
    y: 8,
    width: 84,
    height: 84,
    visible: false,
  };
  const head: Piece = { type: 'Image', props: { name: 'imgDoge', x: 14, y: 4, width: 56, height: 56 } };
  return { type: 'uibehavior.GuideButton', compId: bubbleId(grade), props, child: [head] };
}

/**
 * Higher grades hang higher: grade 10 sits at y 0, grade 9 at 224. Code finds the dogs, track and
 * bubble by these names.
 */
function shelf(grade: (typeof HANDBOOK_GRADES)[number]): Piece {
  return box(
    { y: (10 - grade) * SHELF_STEP, width: 720, height: SHELF_STEP, mouseThrough: true },
    image(`game/dogBook/shelf_${grade}.png`, { x: 10, y: 96 }),
    box({ name: 'dogs' }, ...ALL_KINDS.map((_, i) => dogPlace(i))),
    bar('green', { name: 'track', x: 270, y: 180, width: 260 }, { name: 'fill', value: 0 }, { name: 'count' }),
    gradeEmblem(130, { skin: `game/dogGrades/grade_${grade}.png`, x: 206, y: 196, mouseEnabled: false }),
    bubble(grade),
  );
}

/**
 * Hidden until a pack with time left is known, so that no empty offer flashes up on opening.
 */
const offer = box(
  { var: 'shop', x: 606, y: 12, width: 104, height: 112, visible: false },
  { type: 'Button', compId: OFFER, props: { var: 'btnMsg', skin: 'game/icons/gift_purple.png', x: 52, y: 48, ...middle } },
  label('number', '', { var: 'time', left: -4, right: -4, top: 88, fontSize: 22, stroke: 6, align: 'center' }),
);

/**
 * The shelves must stay in the order of HANDBOOK_GRADES, because PetBookView pairs them with the
 * grades by index.
 */
const hall = box(
  { x: 360, y: 640, width: 720, height: 1280, ...middle },
  roomWall('game/dogRooms/hall_6.jpg', { var: 'boxHall' }),
  box({ var: 'boxHandbook', y: 146 }, ...HANDBOOK_GRADES.map(shelf)),
  ribbon({ cn: '狗狗图鉴', en: 'Handbook' }, { centerX: -20, y: 16, width: 400 }),
  { type: 'Button', props: { var: 'btnBack', skin: 'game/common/btn_back.png', x: 16, y: 20 } },
  { type: 'Button', props: { var: 'btnTips', skin: 'game/icons/question.png', x: 540, y: 34, width: 60, height: 60 } },
  offer,
);

/**
 * One track for each bubble, between its resting y of 8 and 0; bubbles that are hidden move along
 * unseen.
 */
const bobbing = Object.fromEntries(HANDBOOK_GRADES.map((grade) => [bubbleId(grade), { y: swing(8, 0, 1, 80) }]));

export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [mask(), moved(FRAME, hall)],
  animations: [
    timeline('open', {
      [MASK]: { alpha: move(0, [8, 0.8]) },
      [FRAME]: { alpha: move(0, [10, 1]), scaleX: move(1.08, [14, 1]), scaleY: move(1.08, [14, 1]) },
    }),
    closeTimeline(),
    timeline('giftLight', { [OFFER]: { rotation: swing(0, 10, 1, 80) }, ...bobbing }),
  ],
} satisfies PageLayout<Words>;
