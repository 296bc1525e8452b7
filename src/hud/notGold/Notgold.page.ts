/*
 * Describes the bubble and the `ani1` animation that NotGoldView plays after placing it. The
 * number BUBBLE ties the inner box to its track. Only that box is scaled, so the page keeps the
 * 300 by 210 that the view positions it with.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, button, image, label, move, moved, timeline } from '#ui/kit';

export const path = 'game/home/Notgold';
export const bundle = 'HomeBase';

const BUBBLE = 10;
const [WIDTH, HEIGHT] = [300, 210];
const size = move(0.3, [14, 1, 'backOut']);

const go = button(
  'primary',
  { cn: '去赚金币', en: 'Earn coins' },
  { var: 'notGoldBtn', size: 'medium', width: 248, centerX: 0, top: 84, zOrder: 1000, labelStyle: { left: 70 } },
);
go.child = [image('game/entries/board.png', { x: 8, y: 2, width: 66, height: 66 })];

/**
 * Anchored at the middle of its bottom edge, the bubble grows upwards from the button below it.
 */
const bubble = box(
  { x: WIDTH / 2, y: HEIGHT, width: WIDTH, height: HEIGHT, anchorX: 0.5, anchorY: 1 },
  image('game/entries/bubble.png'),
  image('game/icons/coin.png', { x: 24, y: 24, width: 48, height: 48 }),
  label('heading', { cn: '金币不够啦', en: 'Not enough coins' }, { fontSize: 28, left: 76, right: 20, top: 30, align: 'center' }),
  go,
);

/** A speech bubble over a button that the player can't afford. */
export default {
  type: 'View',
  props: { width: WIDTH, height: HEIGHT, mouseThrough: true },
  child: [moved(BUBBLE, bubble)],
  animations: [timeline('ani1', { [BUBBLE]: { scaleX: size, scaleY: size, alpha: move(0, [5, 1]) } })],
} satisfies PageLayout<Words>;
