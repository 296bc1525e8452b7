/*
 * Lays out the first-share page: a night mask with three boxes over it, for the offer, the
 * confirmation and the gift. The boxes start hidden, and the view shows them one at a time and
 * fills in the empty texts and pictures through their `var` names. The timelines find their pieces
 * by id, and the view plays them by name.
 */
import { swing } from '#content/ani/kit/swing';
import type { Words } from '#content/Words';
import { dogAssets, gradeEmblem, traitTile, worthPlate } from '#dogs/kit';
import type { PageLayout } from '#engine';
import {
  box,
  button,
  closeButton,
  image,
  label,
  list,
  middle,
  move,
  moved,
  nightMask,
  type Piece,
  type Props,
  ribbon,
  timeline,
  windowFrame,
} from '#ui/kit';

export const path = 'game/petBreed/Share1';
export const bundle = 'Share1';
export const assets = [...dogAssets, 'game/dogs.atlas'];

/**
 * These ids tie the pieces to the timelines below, so each must be unique within the page.
 */
const [OFFER, OFFER_RAYS, OFFER_DOG, TIP, GIFT, GIFT_RAYS, GIFT_DOG] = [10, 11, 12, 13, 14, 15, 16];
/**
 * The centre of a 720 by 1280 page, so that a box scales about the middle of the screen when it
 * appears or leaves.
 */
const SCREEN = { x: 360, y: 640, width: 720, height: 1280, ...middle, visible: false };
const CENTRED = { left: 24, right: 24, align: 'center' } as const;

/** A dog on a cushion, in a burst of light. */
function spotlight(rays: number, dog: number, props: Props<'Image'>, grade: Props<'Image'>): Piece[] {
  // Later pieces cover earlier ones. The dog is anchored at its feet, at y 640, within the
  // cushion's span of 555 to 705, so stretching its height from 408 to about 420 lifts the head
  // while the feet stay put.
  return [
    moved(rays, image('game/effect/rays.png', { x: 360, y: 450, width: 820, height: 820, ...middle })),
    image('game/effect/glow.png', { x: 360, y: 450, width: 560, height: 560, ...middle }),
    image('game/yard/pages/cushion.png', { x: 360, y: 630, width: 506, height: 150, ...middle }),
    { type: 'Image', compId: dog, props: { x: 360, y: 640, width: 360, height: 408, anchorX: 0.5, anchorY: 1, ...props } },
    gradeEmblem(230, { x: 540, y: 330, rotation: 10, ...grade }),
  ];
}

const offer = box(
  { var: 'boxShare', ...SCREEN },
  ...spotlight(OFFER_RAYS, OFFER_DOG, { var: 'imgDog' }, { var: 'imgRank' }),
  ribbon({ cn: '好狗成双', en: 'Two for One' }, { skin: 'game/common/ribbon_purple.png', centerX: 0, y: 110, width: 540 }),
  image(
    'game/common/window_pink.png',
    { centerX: 0, y: 710, width: 600, height: 270 },
    gradeEmblem(130, { var: 'imgRank1', x: 130, y: 84 }),
    label('heading', '', { var: 'dog', x: 200, y: 60, width: 260, fontSize: 40, align: 'center' }),
    label('number', '+1', { x: 478, y: 54, fontSize: 48, color: '#ffe14d' }),
    label('body', '', { var: 'tip', left: 56, right: 56, top: 134, height: 84, align: 'center', valign: 'middle', wrap: true }),
  ),
  button('primary', { cn: '分享领狗狗', en: 'Share for a twin' }, { var: 'btnShare', centerX: 0, y: 1010, width: 380 }),
  closeButton({ var: 'btnShareClose', x: 622, y: 60 }),
);

/**
 * The close button has its own name, but the mediator lets it do the same as btnTipBack.
 */
const confirmation = windowFrame({
  width: 580,
  height: 500,
  title: { cn: '真的放弃吗', en: 'Are you sure?' },
  close: { var: 'btnTipClose' },
  props: { var: 'boxTip', x: 360, y: 620, ...middle, visible: false },
  child: [
    image('game/common/empty.png', { centerX: 0, y: 0 }),
    label('body', '', { var: 'tip01', ...CENTRED, top: 180, wrap: true }),
    button('danger', { cn: '放弃', en: 'Give up' }, { var: 'btnTipAbandon', x: 20, y: 278, width: 230 }),
    button('primary', { cn: '再想想', en: 'Go back' }, { var: 'btnTipBack', x: 274, y: 278, width: 230 }),
  ],
});

/**
 * The trait list has no width here, as showBoxGet sets it from the number of traits. The cell
 * width of 160 must match the one used there.
 */
const gift = box(
  { var: 'boxGet', ...SCREEN },
  ...spotlight(GIFT_RAYS, GIFT_DOG, { var: 'Puppy01' }, { var: 'score' }),
  ribbon({ var: 'typeLabel' }, { centerX: 0, y: 110, width: 580 }),
  image(
    'game/commonDog/trait/icon_label_1.png',
    { var: 'imgOdds', centerX: 0, y: 646, width: 180, height: 44 },
    label('number', '', { var: 'labOdds', ...CENTRED, top: 0, height: 40, fontSize: 24, stroke: 6 }),
  ),
  worthPlate({ var: 'part3', centerX: 0, y: 720 }),
  list(
    { var: 'listOdds', centerX: 0, y: 806, height: 170, rows: 1, scrollDirection: 'horizontal' },
    box({ width: 160, height: 170 }, traitTile({ name: 'btnOdds01', x: 20, y: 12 })),
  ),
  button('primary', { cn: '带回家', en: 'Take it home' }, { var: 'btnGet', centerX: 0, y: 1010, width: 340 }),
);

/**
 * Grows from 0.6 and overshoots a little before settling at 1. The box is opaque after a third of
 * that time, at 6 of 18.
 */
const appears = { scaleX: move(0.6, [18, 1, 'backOut']), scaleY: move(0.6, [18, 1, 'backOut']), alpha: move(0, [6, 1]) };
/**
 * Ends transparent but still in place, which is why the view also hides the offer box once this
 * completes.
 */
const leaves = { scaleX: move(1, [12, 0.7, 'quadIn']), scaleY: move(1, [12, 0.7, 'quadIn']), alpha: move(1, [12, 0]) };
/**
 * The rays make one full turn in 1200, ending where they began, so the loop has no visible jump.
 */
const idles = (rays: number, dog: number): Parameters<typeof timeline>[1] => ({
  [rays]: { rotation: move(0, [1200, 360]) },
  [dog]: { scaleY: swing(1, 1.03, 12, 1200) },
});

/**
 * The mask lies outside the boxes and stays while they change. The confirmation has no exit
 * timeline, because it is hidden at once or goes with the page.
 */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [nightMask({ var: 'imgBlack' }), moved(OFFER, offer), moved(TIP, confirmation), moved(GIFT, gift)],
  animations: [
    timeline('boxShare01', { [OFFER]: appears }),
    timeline('boxShare02', idles(OFFER_RAYS, OFFER_DOG)),
    timeline('boxShare03', { [OFFER]: leaves }),
    timeline('boxTip01', { [TIP]: appears }),
    timeline('boxGet01', { [GIFT]: appears }),
    timeline('boxGet02', idles(GIFT_RAYS, GIFT_DOG)),
    timeline('boxGet03', { [GIFT]: leaves }),
  ],
} satisfies PageLayout<Words>;
