/*
 * Builds the page that both photo frames share. A black image covers far more than the screen, and
 * a white one drawn with 'destination-out' cuts the window out of it. The caller supplies the
 * words and the buttons, which sit beside the window and so stay outside the captured node.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, image, label, MASK_ALPHA, move, moved, type Piece, timeline } from '#ui/kit';

/**
 * These ids tie the `moved` nodes to their tracks in `animations`, so they must differ.
 */
const [PAGE, FLASH] = [10, 11];
/**
 * The black image is 2 * 2000 + 500 = 4500 wide and starts at -2000, which leaves 2000 on either
 * side of the window.
 */
const [WIDTH, HEIGHT, FAR] = [500, 400, 2000];

/** Dims the screen, except for the window. */
const shade = box(
  {},
  image('game/common/black.png', {
    x: -FAR,
    y: -FAR,
    width: 2 * FAR + WIDTH,
    height: 2 * FAR + HEIGHT,
    alpha: MASK_ALPHA,
  }),
  image('game/common/white.png', { width: WIDTH, height: HEIGHT, blendMode: 'destination-out' }),
);

/** A photo frame in the middle of a dimmed screen. The scene shows through its window, `captureBox`. */
export function viewfinder(title: Words, caption: Words, ...buttons: Piece[]): PageLayout<Words> {
  const window = box(
    { var: 'captureBox', width: WIDTH, height: HEIGHT, centerX: 0, centerY: 0 },
    shade,
    moved(FLASH, image('game/common/white.png', { width: WIDTH, height: HEIGHT, alpha: 0 })),
    image('game/photoFrames/viewfinder.png', { x: -30, y: -50, width: 560, height: 570 }),
    label('title', title, { fontSize: 52, left: -80, right: -80, y: -150, align: 'center' }),
    label('heading', caption, { var: 'shareLabel', left: 70, right: 70, y: HEIGHT + 40, align: 'center' }),
  );
  return {
    type: 'View',
    props: { width: 720, height: 1280 },
    child: [moved(PAGE, box({ left: 0, right: 0, top: 0, bottom: 0 }, window, ...buttons))],
    animations: [
      timeline('open', { [PAGE]: { alpha: move(0, [12, 1]) } }),
      timeline('flash', { [FLASH]: { alpha: move(1, [16, 0]) } }),
    ],
  };
}
