/*
 * Lays out the layer on which the leader thanks the player, and the animation that brings it in.
 * The layer covers the page and stays hidden until it is shown; the content box ignores the mouse,
 * so taps reach the dark backdrop and the layer. Avatar and speech are wrapped in `moved` with an
 * `Id`, and the timeline finds them by the same ids.
 */
import { box, image, label, middle, move, moved, NIGHT_ALPHA, type Piece, playerHead, timeline } from '#ui/kit';
import { Id } from './ids';

/** The leader's thanks for a finished task. A tap anywhere goes on. */
export const celebration: Piece = box(
  { var: 'boxComplete', left: 0, right: 0, top: 0, bottom: 0, visible: false, mouseEnabled: true },
  image('game/common/white.png', {
    var: 'imgBlack',
    tint: '#2b1136',
    alpha: NIGHT_ALPHA,
    width: 4000,
    height: 4000,
    centerX: 0,
    centerY: 0,
    mouseEnabled: true,
  }),
  box(
    { width: 720, height: 700, centerX: 0, centerY: 0, mouseEnabled: false },
    image('game/effect/rays.png', { x: 360, y: 230, width: 620, height: 620, ...middle, alpha: 0.5 }),
    moved(
      Id.Leader,
      box(
        { x: 360, y: 230, width: 200, height: 200, ...middle },
        playerHead({ var: 'thankfulHead', size: 190 }),
        image('game/icons/star.png', { x: 44, y: 196, width: 44, height: 44 }),
        label('number', '', { var: 'thankfulStars', x: 92, y: 200, width: 90, fontSize: 30 }),
      ),
    ),
    moved(
      Id.Speech,
      image(
        'game/common/panel_white.png',
        { x: 360, y: 500, width: 560, height: 150, ...middle },
        label('heading', '', { var: 'textThanks', left: 30, right: 30, top: 10, height: 124, align: 'center', valign: 'middle', wrap: true }),
      ),
    ),
    label('number', { cn: '点击继续', en: 'Tap to continue' }, { x: 160, y: 630, width: 400, align: 'center', color: '#ffe3b0', stroke: 0 }),
  ),
);

/**
 * Stays at 0 until `from`, then grows to full size within 18. The leader grows from 2 to 20 and
 * the speech from 14 to 32, so the two overlap.
 */
const pop = (from: number) => move(0, [from, 0], [from + 18, 1, 'backOut']);
export const celebrationTimeline = timeline('xiaoquzhang2', {
  [Id.Leader]: { scaleX: pop(2), scaleY: pop(2) },
  [Id.Speech]: { scaleX: pop(14), scaleY: pop(14) },
});
