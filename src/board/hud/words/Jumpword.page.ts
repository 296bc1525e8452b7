import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, type Piece } from '#ui/kit';

export const path = 'game/main/Jumpword';
export const bundle = 'JumpWord';

/** A bitmap font label that scales from its centre. */
const word = (name: string, font: string, size: number): Piece =>
  box(
    { name, x: 360, y: 450, width: 720, height: 100, anchorX: 0.5, anchorY: 0.5 },
    { type: 'Label', props: { name: 'coinLabel', font, scaleX: size, scaleY: size, centerX: 0, centerY: 0 } },
  );

/** Labels for gains. The board copies them for its hits. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [word('jumpword', 'Font_gold_small', 1), word('jumpwordbaoji', 'Font_gold_big', 0.75)],
} satisfies PageLayout<Words>;
