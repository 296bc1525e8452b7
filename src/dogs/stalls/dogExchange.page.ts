/*
 * Lays out the exchange page: a popup with tabs, one stall, its price and the player's dogs, and
 * over it a dialog to confirm the trade. The stall and the dog cell are built once and used on
 * both, so their parts have names to be looked up by, while parts that occur once have a var that
 * the view uses as a field. Three timelines move the stall, the price and the dialog.
 */
import type { Words } from '#content/Words';
import { dogTile, gradeEmblem, sittingDog, tileAssets, traitTile } from '#dogs/kit';
import type { PageLayout } from '#engine';
import {
  arrowButton,
  box,
  button,
  colors,
  dimmer,
  emptyState,
  image,
  label,
  list,
  middle,
  move,
  moved,
  type Piece,
  type Props,
  panel,
  playerHead,
  popup,
  row,
  tabs,
  timeline,
  windowFrame,
} from '#ui/kit';

export const path = 'game/petBreed/dogExchange';
/**
 * The tile's own assets come along because both lists are made of dog tiles.
 */
export const assets = [...tileAssets, 'game/dogs.atlas'];

/**
 * Ties each moved piece to its timeline: the number given to moved is the key under which the
 * animation finds it. The three must differ.
 */
const [HOUSE, PRICE, DIALOG] = [10, 11, 12];
const CENTRED = { left: 16, right: 16, align: 'center' } as const;
/**
 * Shared by both lists of dogs: a single row, as high as the cell, that scrolls sideways.
 */
const STRIP = { height: 160, rows: 1, scrollDirection: 'horizontal' } as const;

/** A stall with its dog, and its keeper below it: 460 high. */
const stall = (props: Props<'Box'>): Piece =>
  box(
    { width: 604, height: 460, ...props },
    image('game/dogScenes/stall_1.png', { name: 'house', width: 604, height: 330 }),
    sittingDog(200, { name: 'imgDog', x: 302, y: 304 }),
    gradeEmblem(150, { name: 'level', x: 426, y: 130, rotation: 10 }),
    traitTile({ name: 'btnOdds01', x: 128, y: 184, scaleX: 0.62, scaleY: 0.62, mouseEnabled: false }),
    playerHead({ name: 'box_ava', x: 22, y: 342, size: 76 }),
    label('heading', '', { name: 'labKeeper', y: 428, width: 120, fontSize: 20, align: 'center' }),
    image('game/common/chat_other.png', { x: 116, y: 338, width: 488, height: 118 }),
    label('body', '', { name: 'stallDesc', x: 156, y: 346, width: 430, height: 96, fontSize: 23, wrap: true, valign: 'middle' }),
  );

/**
 * The view looks up boxHead and imgChosen by these names. The tick starts hidden, and only the
 * main list ever shows it, as the dialog's renderer leaves it alone.
 */
const dogCell = box(
  { width: 124, height: 160 },
  dogTile({ name: 'boxHead', x: 62, y: 84, scaleX: 0.72, scaleY: 0.72, ...middle }),
  image('game/icons/tick.png', { name: 'imgChosen', x: 58, y: 70, width: 64, height: 64, visible: false }),
);

/**
 * Starts empty, and the view writes text such as 2/3 into it. The height can be changed because
 * the count of dogs shares its row with the level below it.
 */
const amount = (name: string, x: number, width: number, y = 28) => label('heading', '', { var: name, x, y, width });

/**
 * The x of 302 is half the width of 604, so the selectDog animation scales the box about its
 * middle. The two rows fill that width with a gap of 12: 296 + 12 + 296.
 */
const price = box(
  { x: 302, y: 598, width: 604, height: 100, ...middle },
  row(
    'plain',
    { width: 296, height: 100 },
    image('game/commonDog/img_wenhao.png', { var: 'Puppy01', x: 16, y: 12, width: 68, height: 68 }),
    gradeEmblem(100, { var: 'imgRequired', x: 128, y: 46 }),
    label('caption', '', { var: 'labRequiredLevel', x: 186, y: 60, width: 90, align: 'center' }),
    amount('labBone', 204, 80, 20),
  ),
  row(
    'plain',
    { x: 308, width: 296, height: 100 },
    { type: 'ItemIcon', props: { var: 'iconSdogfood', side: 64, x: 20, y: 14 } },
    amount('labSdogfood', 100, 180),
  ),
);

/**
 * The box with all contents stays invisible until the view has drawn a first stall, so the empty
 * labels and tabs are never seen. From top to bottom the stall ends at 78 + 460 = 538, the price
 * takes 548 to 648, and the panel of dogs 656 to 840.
 */
const page = popup({
  width: 660,
  height: 1130,
  title: { cn: '萌宠屋', en: 'Dog Stalls' },
  props: { centerY: 20 },
  child: [
    box(
      { var: 'boxMain', width: 604, height: 1016, visible: false },
      tabs({ var: 'boxTabs', width: 604 }, '', '', ''),
      moved(HOUSE, stall({ var: 'boxStall', y: 78 })),
      arrowButton('left', { var: 'btnLeft', x: 50, y: 240 }),
      arrowButton('right', { var: 'btnRight', x: 554, y: 240 }),
      moved(PRICE, price),
      panel(
        { y: 656, width: 604, height: 184 },
        list({ var: 'listDog01', x: 12, y: 12, width: 580, ...STRIP }, dogCell),
        emptyState({ cn: '还没有成年狗狗', en: 'You have no adult dogs' }, { var: 'boxEmpty', x: 146, y: 12, scaleX: 0.65, scaleY: 0.65 }),
      ),
      button('primary', { cn: '交换', en: 'Trade' }, { var: 'done', centerX: 0, y: 858, width: 320 }),
      label('heading', { cn: '已完成交换', en: 'Traded. Thank you!' }, { var: 'labFinish', ...CENTRED, top: 884, fontSize: 38, color: colors.good }),
      label('caption', '', { var: 'textTime', ...CENTRED, top: 968 }),
    ),
  ],
});

/**
 * Repeats the stall above the dogs to be given, so the player sees both sides of the trade. Its
 * list takes no mouse input, as the choice is made on the page below. Placed by its middle, the
 * window grows from there when it opens.
 */
const dialog = windowFrame({
  width: 660,
  height: 990,
  colour: 'blue',
  title: { cn: '确认交换', en: 'Trade these dogs?' },
  close: { var: 'btnDialogClose' },
  props: { x: 360, y: 660, ...middle },
  child: [
    stall({ var: 'dialogStall' }),
    label('heading', { cn: '你将付出', en: 'You give' }, { ...CENTRED, top: 470, fontSize: 28 }),
    panel({ y: 512, width: 604, height: 176 }, list({ var: 'listGiven', centerX: 0, y: 8, ...STRIP, mouseEnabled: false }, dogCell)),
    { type: 'ItemIcon', props: { var: 'iconGiven', side: 56, x: 226, y: 696 } },
    label('heading', '', { var: 'labGiven', x: 292, y: 704, width: 200 }),
    button('calm', { cn: '再想想', en: 'Not yet' }, { var: 'btnNo', x: 30, y: 766, width: 260 }),
    button('primary', { cn: '交换', en: 'Trade' }, { var: 'btnDone', x: 314, y: 766, width: 260 }),
  ],
});

/**
 * Starts at 0.8 of the full size and reaches 1 at step 14, with an ease that overshoots a little.
 */
const pops = move(0.8, [14, 1, 'backOut']);
/**
 * Swells to 1.04 by step 5 and is back at 1 by step 12, so repeated choices leave the price at its
 * own size.
 */
const nudges = move(1, [5, 1.04], [12, 1]);

/**
 * Adds to the popup's own children and animations instead of replacing them. The dialog comes last
 * so that it and its dimmer lie over the page. The pageDown timeline has to end at y 78, the place
 * given to boxStall above, or the stall would stay shifted after a change of tab.
 */
export default {
  ...page,
  child: [...page.child!, box({ var: 'tipsExchange', width: 720, height: 1280, visible: false }, dimmer(), moved(DIALOG, dialog))],
  animations: [
    ...page.animations!,
    timeline('pageDown', { [HOUSE]: { alpha: move(0, [10, 1]), y: move(58, [14, 78, 'backOut']) } }),
    timeline('selectDog', { [PRICE]: { scaleX: nudges, scaleY: nudges } }),
    timeline('tipsOpen', { [DIALOG]: { scaleX: pops, scaleY: pops } }),
  ],
} satisfies PageLayout<Words>;
