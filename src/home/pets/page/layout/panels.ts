/*
 * Builds the pieces for a pet's journey and return, the album cell, the reward box and the photo
 * view, together with the timelines that animate them. A piece wrapped in moved gets a number, and
 * a timeline addresses it by that number, so the two must agree. The boxes start hidden;
 * TravelState and Overlays fill them, show them and play the timelines.
 */
import { box, button, colors, dimmer, image, label, move, moved, type Piece, row, scaled, timeline, windowFrame } from '#ui/kit';
import { centredText, SHEET } from './header';

/**
 * Numbers must be unique among the pieces of one page; the heart in the header already uses 10.
 */
const [RECEIVE, SHOW, WALKER] = [11, 12, 13];
/**
 * The anchors at one half make a box grow, shrink and turn about its own centre, as the timelines
 * below expect.
 */
const middle = { centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5, visible: false };

/** The pet on the road, above the time that it has been out. */
export const travelling = (...more: Piece[]): Piece =>
  box(
    { var: 'boxTravel', width: SHEET, height: 330, visible: false },
    image('game/petPage/road.png'),
    moved(WALKER, box({ var: 'boxWalker', x: 200, y: 26 })),
    label('heading', '', { var: 'labelOutText', fontSize: 30, ...centredText, y: 248 }),
    label('body', '', { var: 'labelReturn', color: colors.gold, ...centredText, y: 290 }),
    ...more,
  );

/** The letter that the pet has brought home. */
export const backHome = (): Piece =>
  box(
    { var: 'boxBackHome', width: SHEET, height: 500, visible: false },
    image('game/effect/glow.png', { centerX: 0, y: -20, width: 440, height: 440 }),
    image('game/petPage/envelope.png', { centerX: 0, y: 30 }),
    label('heading', '', { var: 'labelHomeText', fontSize: 38, ...centredText, y: 380 }),
    label('body', '', { var: 'labelTook', ...centredText, y: 438 }),
  );

/** A photo in an album. */
export const albumCell = (): Piece =>
  row(
    'plain',
    { width: 306, height: 260, mouseEnabled: true },
    { type: 'Image', props: { name: 'imgPhoto', x: 16, y: 16, width: 274, height: 171 } },
    label('heading', '', { name: 'labelPlace', fontSize: 26, ...centredText, y: 188 }),
    label('caption', '', { name: 'labelTime', fontSize: 18, ...centredText, y: 218 }),
  );

/**
 * The labels stay empty until Overlays.showRewardView fills them. The glow is the first child, so
 * it lies behind the item.
 */
const reward = windowFrame({
  width: 560,
  height: 580,
  colour: 'green',
  title: { var: 'labelAcivityTopText' },
  close: false,
  props: { var: 'boxReceive', ...middle },
  child: [
    image('game/effect/glow.png', { centerX: 0, y: 40, width: 300, height: 300 }),
    label('body', '', { var: 'labelAcivityInfo', fontSize: 28, ...centredText, y: 8, height: 80, wrap: true, valign: 'middle' }),
    { type: 'Image', props: { var: 'imgReceiveGood', centerX: 0, y: 110, width: 150, height: 150 } },
    label('number', '', { var: 'labelReceiveCnt', fontSize: 52, ...centredText, y: 268 }),
    button('primary', { cn: '收下', en: 'Collect' }, { var: 'btnActivityReceive', centerX: 0, y: 356, width: 300 }),
  ],
});

/**
 * The photo ends at y 400 and the texts begin at 404. The postmark comes after the photo so that
 * it lies over the photo's lower right corner.
 */
const postcard = box(
  { var: 'boxShowContent', width: 650, height: 520 },
  image('game/photoFrames/postcard.png', { width: 650, height: 520 }),
  { type: 'Image', props: { var: 'imgPhoto', x: 20, y: 20, width: 610, height: 380 } },
  image('game/petPage/postmark.png', { x: 474, y: 298 }),
  label('heading', '', { var: 'labelPlace', x: 28, y: 404, width: 420 }),
  label('caption', '', { var: 'labelTime', right: 28, y: 412, width: 160, align: 'right' }),
  label('body', '', { var: 'labelMsg', fontSize: 23, left: 28, right: 28, y: 444, height: 60, wrap: true }),
);

/**
 * The postcard takes the upper 520 of the height of 670, which leaves 150 below it for the
 * buttons. Extra pieces come last and so lie on top.
 */
const photoView = (...more: Piece[]) =>
  box(
    { var: 'boxShow', width: 650, height: 670, ...middle },
    postcard,
    button('secondary', { cn: '收好', en: 'Keep' }, { var: 'btnSavePhoto', left: 30, bottom: 0, width: 280 }),
    button('primary', { cn: '炫耀一下', en: 'Show off' }, { var: 'btnShowoff', right: 30, bottom: 0, width: 280 }),
    ...more,
  );

/** The reward box and the photo view, over their dim layer. */
export const overlays = (...onPhoto: Piece[]): Piece[] => [
  dimmer({ var: 'black02', visible: false }),
  moved(RECEIVE, reward),
  moved(SHOW, photoView(...onPhoto)),
];

/**
 * props are spread last, so a caller can override the hidden start as well as set the position.
 */
export const seePhoto = (props: Parameters<typeof button>[2]): Piece =>
  button('secondary', { cn: '看照片', en: 'See photo' }, { var: 'btnSeePhoto', visible: false, ...props });

/**
 * Scale runs from 0.6 to 1 by 16 and opacity from 0 to 1 by 5, so the overshoot of backOut is seen
 * on an opaque box.
 */
const popIn = { ...scaled(move(0.6, [16, 1, 'backOut'])), alpha: move(0, [5, 1]) };
/**
 * Starts from the values where popIn ends, so a box that has fully opened closes without a jump.
 */
const popOut = { ...scaled(move(1, [9, 0.8, 'quadIn'])), alpha: move(1, [9, 0]) };

/**
 * The photo also turns from -14 to 0, settling at 22, after its scale has settled at 16. The walk
 * goes from 170 to 290 and back to 170, so that it can loop without a jump; TravelState plays it
 * that way.
 */
export const panelTimelines = [
  timeline('jiesuanOpen', { [RECEIVE]: popIn }),
  timeline('jiesuanClose', { [RECEIVE]: popOut }),
  timeline('photoOpen', { [SHOW]: { ...popIn, rotation: move(-14, [22, 0, 'backOut']) } }),
  timeline('photoClose', { [SHOW]: popOut }),
  timeline('walk', { [WALKER]: { x: move(170, [240, 290, 'quadInOut'], [480, 170, 'quadInOut']) } }),
];
