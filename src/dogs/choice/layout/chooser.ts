/*
 * Builds the page that both choosers share: a carousel of cards before turning rays, with arrows,
 * a name and a button to confirm. `KindCarousel` finds its parts by the `var` and `name` values
 * given here, so a rename has to be made on both sides. Later pieces lie over earlier ones.
 * `boxControl` therefore covers the cards and takes their touches, and the pieces passed as `more`
 * lie above it.
 */
import type { Words } from '#content/Words';
import { dogAssets, sittingDog } from '#dogs/kit';
import type { PageLayout } from '#engine';
import {
  arrowButton,
  box,
  button,
  closeButton,
  FRAME,
  image,
  label,
  MASK,
  middle,
  move,
  moved,
  NIGHT_ALPHA,
  nightMask,
  type Piece,
  ribbon,
  timeline,
} from '#ui/kit';
import { ALL_KINDS } from '../../unlock/rules';

export const chooserAssets = [...dogAssets, 'game/dogs.atlas', 'game/dogs_dark.atlas'];

/**
 * Ties the rays to the `shine` animation, so it has to differ from `FRAME` and `MASK`.
 */
const RAYS = 10;
const CENTRE = { x: 360, y: 600, ...middle };
/**
 * Both pictures of a dog use this one spot, so fading out the dark one brings up the colours
 * beneath it.
 */
const DOG = { x: 115, y: 270 };

/**
 * Opening scales the window up from 0.7, while closing only fades it.
 */
const grows = move(0.7, [14, 1, 'backOut']);
const open = timeline('open', { [MASK]: { alpha: move(0, [8, NIGHT_ALPHA]) }, [FRAME]: { scaleX: grows, scaleY: grows, alpha: move(0, [4, 1]) } });
const close = timeline('close', { [MASK]: { alpha: move(NIGHT_ALPHA, [8, 0]) }, [FRAME]: { alpha: move(1, [8, 0]) } });

/**
 * There is one card for each entry of `ALL_KINDS`, hidden at first. The carousel shows as many as
 * there are kinds on offer.
 */
const card = (): Piece =>
  box(
    { width: 230, height: 300, ...middle, visible: false },
    image('game/common/window_blue.png', { width: 230, height: 300 }),
    image('game/common/window.png', { name: 'imgSelect', x: -6, y: -6, width: 242, height: 312 }),
    sittingDog(210, { name: 'pet01', ...DOG }),
    sittingDog(210, { name: 'black', ...DOG }),
  );

/** A page on which the player turns a carousel of kinds and confirms one. */
export function chooser(title: Words, hint: Words, action: Words, ...more: Piece[]): PageLayout<Words> {
  const main = box(
    { var: 'main', x: 360, y: 640, width: 720, height: 1280, ...middle },
    moved(RAYS, image('game/effect/rays.png', { ...CENTRE, width: 900, height: 900 })),
    image('game/yard/pages/cushion.png', { ...CENTRE, y: 776, width: 440, height: 130 }),
    ribbon(title, { skin: 'game/common/ribbon_purple.png', centerX: 0, y: 170, width: 560 }),
    label('number', hint, { left: 40, right: 40, top: 296, align: 'center' }),
    box({ var: 'boxCards', x: CENTRE.x, y: CENTRE.y }, ...ALL_KINDS.map(card)),
    box({ var: 'boxControl', y: 380, width: 720, height: 420 }),
    ...more,
    label('title', '', { var: 'labKind', left: 150, right: 150, top: 866, align: 'center' }),
    arrowButton('left', { var: 'btnLeft', x: 100, y: 892 }),
    arrowButton('right', { var: 'btnRight', x: 620, y: 892 }),
    button('primary', action, { var: 'done', centerX: 0, y: 990, width: 360 }),
    closeButton({ x: 622, y: 90 }),
  );
  // `shine` ends on a full turn of 360, so it loops without a jump. The views start it themselves.
  return {
    type: 'View',
    props: { width: 720, height: 1280 },
    child: [nightMask(), moved(FRAME, main)],
    animations: [open, close, timeline('shine', { [RAYS]: { rotation: move(0, [1500, 360]) } })],
  };
}
