/*
 * Builds the pop-up for guides in steps, growing it with their number.
 */
import type { PicturePath } from '#content/art/paths';
import { button, type FrameColour, image, label, popup, row, type Text } from '#ui/kit';

/**
 * Distance from one row's top to the next; a row is 4 lower, which leaves the gap.
 */
const STEP = 84;

/** A pop-up that explains how to do something in the host: an illustration above numbered steps. */
export function stepsGuide(colour: FrameColour, title: Text, art: PicturePath, steps: Text[]) {
  const rows = steps.map((text, i) =>
    row(
      'plain',
      { left: 14, right: 14, y: 300 + i * STEP, height: STEP - 4 },
      image('game/common/btn_round_blue.png', { x: 14, y: 10, width: 52, height: 52 }),
      label('number', String(i + 1), { x: 14, y: 16, width: 52, align: 'center' }),
      label('body', text, { left: 80, right: 18, y: 20 }),
    ),
  );
  // Three steps give rows at 300, 384 and 468, the last ending at 548, in a pop-up 540 + 252 = 792
  // high.
  return popup({
    width: 620,
    height: 540 + steps.length * STEP,
    colour,
    title,
    props: { var: 'boxMain' },
    child: [
      image(art, { centerX: 0, y: 8 }),
      ...rows,
      button(
        'primary',
        { cn: '知道了', en: 'Got it' },
        { var: 'btnDone', width: 300, centerX: 0, bottom: 14 },
      ),
    ],
  });
}
