/*
 * Describes the puzzle page as data: the picture with its nine places, the list of fragments, the
 * bubbles and the animation for a finished image. Code such as PuzzleGameMediator reaches the
 * pieces by their `var` names, so renaming one here breaks it there. The order in `over` matters
 * too: the tap catcher comes after the list and buttons but before the bubbles, so it covers the
 * former and leaves the bubbles' buttons within reach.
 */
import {
  badge,
  box,
  button,
  centredAt,
  chip,
  colors,
  image,
  label,
  list,
  move,
  moved,
  type Piece,
  type Props,
  panel,
  popup,
  timeline,
} from '#ui/kit';
import { around, GOLD } from '../events/layout/pieces';

export const path = 'game/CutePetPuzzle';
export const bundle = 'Puzzle';
export const assets = ['game/getprops.atlas', 'game/Cutepetpuzzle.atlas'];

/**
 * Ids that tie pieces to the timeline. The id given to `moved` and the key under `animations` must
 * be the same.
 */
const [PICTURE, FLASH] = [10, 11];
/**
 * Three cells make 540, the size of the flash. With a margin of 16 on each side this gives the
 * panel's 572.
 */
const CELL = 180;
/** A piece's image, with room for its tabs. */
const PIECE = 272;
/**
 * The list, its panel, the arrows and the bubbles are all placed from this, so they move together.
 */
const LIST_TOP = 772;

/**
 * Places run row by row from the top left. Index 5 is column 2 of row 1, with its centre at (450,
 * 270). An image is 272 wide in a cell of 180, so it reaches 46 into its neighbours on each side.
 */
const pieces = (name: string): Piece =>
  box(
    { var: name, x: 16, y: 16 },
    ...Array.from(
      { length: 9 },
      (_, i): Piece => ({ type: 'Image', props: around(((i % 3) + 0.5) * CELL, (Math.floor(i / 3) + 0.5) * CELL, PIECE, PIECE) }),
    ),
  );

/**
 * The list repeats this for each fragment, so its parts have a `name` to be found within one cell,
 * not a `var` on the page.
 */
const fragment = image(
  'game/common/slot.png',
  { width: 120, height: 124 },
  { type: 'Image', props: { name: 'fragImg', ...around(60, 58, 110, 110) } },
  image('game/Cutepetpuzzle/img_num01.png', { name: 'frag_id', x: 2, y: 2, width: 36, height: 36 }),
  label('number', '', { name: 'zhua_num', left: 8, right: 14, bottom: 12, fontSize: 26, align: 'right' }),
  badge({ name: 'chatNew', right: 2, top: 2, width: 44, scaleX: 0.65, scaleY: 0.65, anchorX: 1 }),
);

/** A bubble of buttons, placed by the middle of its bottom edge. */
function bubble(name: string, ...buttons: [Props<'Button'>, 'primary' | 'secondary' | 'calm'][]): Piece {
  // Buttons start 148 apart and are 140 wide, which leaves gaps of 8. Two of them start at 18 and
  // 166 and end at 306, in a bubble 324 wide, so both sides keep a margin of 18.
  const actions = buttons.map(([props, look], i) => button(look, '', { size: 'small', x: 18 + i * 148, y: 20, width: 140, ...props }));
  // No `x` is given, so it has to be set when the bubble is shown above a fragment.
  const place = { anchorX: 0.5, anchorY: 1, y: LIST_TOP + 2, width: 28 + buttons.length * 148, height: 104 };
  return image('game/common/row.png', { var: name, ...place, visible: false }, ...actions);
}

/** Catches a tap anywhere, to close a bubble. */
const catcher = (name: string) => box({ var: name, ...around(340, 550, 4000, 4000), visible: false, mouseEnabled: true });

/**
 * Both arrows use one image, turned by 180 degrees for the left. Their centre is 72 below
 * LIST_TOP, the middle of the panel's height of 144.
 */
const arrow = (name: string, x: number, rotation: number): Piece => ({
  type: 'Button',
  props: { var: name, skin: 'game/common/arrow.png', ...centredAt(x, LIST_TOP + 72), width: 44, height: 52, rotation },
});

/**
 * `n` becomes part of the `var` names, as in `rew1Img` and `rew1Label`, so it must differ between
 * prizes.
 */
const prize = (n: number, x: number): Piece[] => [
  image('game/icons/coin.png', { var: `rew${n}Img`, x, y: 13, width: 50, height: 50 }),
  label('heading', '', { var: `rew${n}Label`, x: x + 56, y: 21, width: 100, fontSize: 26, color: colors.cream }),
];

/**
 * Grows from 1 to 1.06 by frame 14 and settles back at 1 by frame 34. It serves both scales, so
 * the picture keeps its proportions.
 */
const swell = move(1, [14, 1.06, 'quadOut'], [34, 1, 'backOut']);

/** The image with its nine places, above the player's fragments. */
export default popup({
  width: 680,
  height: 1090,
  colour: 'blue',
  title: { cn: '萌宠拼图', en: 'Pet Puzzle' },
  close: { var: 'btnBack' },
  props: { var: 'boxMain', centerY: 24 },
  child: [],
  over: [
    chip('game/icons/clock.png', { x: 64, y: 88, width: 190 }, { var: 'labelTimeText' }),
    chip('game/icons/gift.png', { var: 'giftItem', x: 466, y: 88, width: 160 }, { var: 'giftnumber', color: GOLD }),
    moved(
      PICTURE,
      panel(
        { ...around(340, 436, 572, 572), skin: 'game/common/panel_dark.png' },
        pieces('boxPuzzlebehind'),
        pieces('boxPuzzleabove'),
        moved(FLASH, image('game/common/white.png', { x: 16, y: 16, width: 540, height: 540, alpha: 0 })),
      ),
    ),
    label('body', '', { var: 'puzzleTips', left: 50, right: 50, top: 730, align: 'center' }),
    panel({ x: 80, y: LIST_TOP, width: 520, height: 144 }),
    list(
      {
        var: 'fragList',
        x: 90,
        y: LIST_TOP + 10,
        width: 500,
        height: 124,
        scrollDirection: 'horizontal',
        gapX: 6,
        elasticBackTime: 150,
        elasticDistance: 40,
      },
      fragment,
    ),
    arrow('btnLeft', 56, 180),
    arrow('btnRight', 624, 0),
    button('primary', { cn: '一键拼图', en: 'Place all' }, { var: 'btnApplyAll', width: 320, centerX: 0, top: 936 }),
    catcher('emptyBox'),
    bubble('boxBubble1', [{ var: 'btn_require', label: { cn: '求助', en: 'Ask' } }, 'calm']),
    bubble('boxBubble2', [{ var: 'btn_use', label: { cn: '拼上', en: 'Place' } }, 'primary'], [{ var: 'btn_handsel' }, 'secondary']),
    image('game/common/tip.png', { var: 'awardTipImage', x: 290, y: 146, width: 350, height: 76, visible: false }, ...prize(1, 20), ...prize(2, 200)),
  ],
  animations: [timeline('huishou', { [PICTURE]: { scaleX: swell, scaleY: swell }, [FLASH]: { alpha: move(0, [10, 0.8], [36, 0], [80, 0]) } })],
});
