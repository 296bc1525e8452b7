/*
 * Lays out the window in which the cat is given fish, together with its animations. A part that
 * moves gets a number through moved, and the timelines use that number as the key of its tracks.
 * ExchangeCatView finds the parts by their var and name, fills in the words and shows or hides
 * what suits each task, so a renamed node breaks it. lingqu1 clears the window and brings the cat
 * forward; lingqu2 takes over the rays at the same 15 degrees and sends up the hearts.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import {
  box,
  button,
  closeButton,
  closeTimeline,
  colors,
  FRAME,
  image,
  label,
  MASK,
  MASK_ALPHA,
  middle,
  move,
  moved,
  NIGHT_ALPHA,
  nightMask,
  openTimeline,
  type Piece,
  panel,
  row,
  timeline,
  windowFrame,
} from '#ui/kit';

export const path = 'game/home/ExchangeCat';
export const bundle = 'PetSystemEatOrSaveCat';
export const assets = ['game/petPage.atlas', 'game/home/petsystem.atlas'];

/**
 * The hearts take 20 to 23, and FRAME and MASK come from the kit, so a new number has to differ
 * from those as well.
 */
const [CAT, WINDOW, FISHES, TASKS, RAYS, GET, TIPS, CLOSE] = [10, 11, 12, 13, 14, 15, 16, 17];
/**
 * The hearts start at frames 0, 7, 14 and 1, so they don't rise in a line. A start below 20 also
 * keeps the six frames of fading in well ahead of frame 46, where the fading out begins.
 */
const HEARTS = [120, 210, 470, 560].map((x, i) => ({ id: 20 + i, x, start: (i * 7) % 20 }));
const WIDTH = 660;
/**
 * The third task ends at 516 + 2 * 146 + 140 = 948, which leaves 56 pixels below it. A fourth
 * wouldn't fit.
 */
const HEIGHT = 1004;

/** Where the cat sits, and where it waits to be taken home. */
const SEAT = { x: 28, y: 76 };
/**
 * The view puts the cat at a third of its box's width, so at this scale it stands at 16 + 1.5 *
 * 604 / 3 = 318, nearly in the middle of the 660.
 */
const STAGE = { x: 16, y: 260, scale: 1.5 };

/**
 * Ten empty places, and over them ten hidden fish at the same spots, the last at 12 + 9 * 58 =
 * 534. The names run from fish00 to fish09, and the view counts from 0 as well. Another number of
 * places also needs a change of PLACES there.
 */
const fishes = panel(
  { var: 'fishes', x: 28, y: 424, width: 604, height: 82 },
  ...Array.from({ length: 10 }, (_, i) => image('game/exchangeCat/fish_missing.png', { x: 12 + i * 58, y: 17 })),
  ...Array.from({ length: 10 }, (_, i) => image('game/exchangeCat/fish.png', { name: `fish0${i}`, x: 12 + i * 58, y: 17, visible: false })),
);

/**
 * Takes the props of an ordinary button but builds a GuideButton from them, with a different
 * nodeName for each task. The name has to stay imgReceivable, because the view looks it up in the
 * task's box.
 */
const claimButton = (nodeName: string): Piece => {
  const { props } = button('primary', { cn: '领取', en: 'Claim' }, { size: 'medium', x: 414, y: 28, width: 172 });
  return { type: 'uibehavior.GuideButton', props: { ...props, name: 'imgReceivable', nodeName } } as Piece;
};

/** A task on the left, and on the right what the player can do about it. */
const task = (n: number): Piece =>
  row(
    'plain',
    { var: `boxReward${n}`, x: 28, y: 516 + (n - 1) * 146, width: 604, height: 140, visible: false },
    image('game/common/slot.png', { x: 18, y: 16, width: 100, height: 100 }),
    image('game/home/petsystem/icon_fish01.png', { name: 'imgGoods', x: 28, y: 20, width: 80, height: 80 }),
    label('number', '', { name: 'labelNum', x: 40, y: 84, width: 72, fontSize: 26, align: 'right' }),
    label('heading', '', { name: 'labelDesc', x: 136, y: 26, width: 350, fontSize: 28 }),
    label('heading', '', { name: 'labelDescReceived', x: 136, y: 26, width: 264, fontSize: 28 }),
    label('caption', { cn: '完成后就能领取', en: 'Finish it to earn fish' }, { name: 'labelCanGet', x: 136, y: 70, width: 264 }),
    label('caption', { cn: '小鱼干到手啦！', en: 'The fish is yours!' }, { name: 'labelClickGet', x: 136, y: 70, width: 264, color: colors.good }),
    image('game/icons/paw.png', { name: 'imgNotReceived', x: 506, y: 34, width: 64, height: 64, alpha: 0.3 }),
    claimButton(`exchange_cat_claim_${n}`),
    image('game/icons/tick.png', { name: 'imgReceived', x: 506, y: 34, width: 64, height: 64 }),
    button('secondary', { cn: '邀请', en: 'Invite' }, { name: 'inviteBtn', size: 'medium', x: 414, y: 28, width: 172 }),
  );

/**
 * The frame brings no close button, since that is a part of its own here, with a number by which
 * lingqu1 fades it.
 */
const frame = windowFrame({
  width: WIDTH,
  height: HEIGHT,
  colour: 'pink',
  title: { cn: '猫咪想搬进来', en: 'A Cat at the Door' },
  close: false,
  props: { var: 'bg' },
  child: [image('game/exchangeCat/room.png', { width: 604, height: 340 })],
});

/**
 * The view sets the words, with the number of fish that are needed, so the label wraps and centres
 * whatever it gets.
 */
const tips = image(
  'game/exchangeCat/speech.png',
  { var: 'tipsText', x: 354, y: 290 },
  label('body', '', { name: 'text', x: 26, y: 10, width: 224, height: 86, fontSize: 24, wrap: true, align: 'center', valign: 'middle' }),
);

/**
 * This lowers the alpha to 0 by frame 16 but leaves the nodes in place; the view hides them when
 * lingqu1 completes.
 */
const fade = { alpha: move(1, [16, 0]) };
/**
 * A heart waits unseen at 640 until its start, rises to 240 by frame 60 and fades during the last
 * 14 frames.
 */
const rising = Object.fromEntries(
  HEARTS.map(({ id, start }) => [
    id,
    { y: move(640, [start, 640], [60, 240, 'quadOut']), alpha: move(0, [start, 0], [start + 6, 1], [46, 1], [60, 0]) },
  ]),
);
/**
 * Holds the first value up to frame 12, while the window fades, then overshoots the target a
 * little before it settles at frame 40. Position and scale share these frames, so the cat moves
 * and grows in one leap.
 */
const leap = (from: number, to: number) => move(from, [12, from], [40, to, 'backOut']);

/** The cat says what it wants, above the fish that it has been given and the tasks that bring more. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    nightMask({ var: 'imgBlack' }),
    moved(
      FRAME,
      box(
        { var: 'globalBox', width: WIDTH, height: HEIGHT, centerX: 0, centerY: 20, ...middle },
        moved(WINDOW, frame),
        moved(RAYS, image('game/effect/rays.png', { x: 330, y: 480, width: 1100, height: 1100, ...middle, alpha: 0 })),
        moved(CAT, box({ var: 'banner_bg', ...SEAT, width: 604, height: 387 })),
        ...HEARTS.map(({ id, x }) => moved(id, image('game/petStory/heart.png', { x, ...middle, alpha: 0 }))),
        moved(TIPS, tips),
        moved(FISHES, fishes),
        moved(TASKS, box({ var: 'boxTasks', width: WIDTH, height: HEIGHT, mouseThrough: true }, ...[1, 2, 3].map(task))),
        moved(CLOSE, closeButton({ right: -16, top: -20 })),
        moved(
          GET,
          button('primary', { cn: '带它回家', en: 'Take it home' }, { var: 'getCatBtn', x: 330, y: 820, width: 360, ...middle, visible: false }),
        ),
      ),
    ),
  ],
  animations: [
    openTimeline(),
    closeTimeline(),
    // It has had enough fish: everything else makes way for the cat.
    timeline('lingqu1', {
      [MASK]: { alpha: move(MASK_ALPHA, [30, NIGHT_ALPHA]) },
      ...Object.fromEntries([WINDOW, TIPS, FISHES, TASKS, CLOSE].map((id) => [id, fade])),
      [CAT]: {
        x: leap(SEAT.x, STAGE.x),
        y: leap(SEAT.y, STAGE.y),
        scaleX: leap(1, STAGE.scale),
        scaleY: leap(1, STAGE.scale),
      },
      [RAYS]: { alpha: move(0, [20, 0], [50, 0.6]), rotation: move(0, [60, 15]) },
    }),
    timeline('lingqu2', { [RAYS]: { rotation: move(15, [60, 40, 'quadOut']) }, ...rising }),
  ],
} satisfies PageLayout<Words>;
