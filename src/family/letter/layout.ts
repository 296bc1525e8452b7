/*
 * Composes a letter's page from three layers, a dark mask, the sealed envelope and the opened
 * sheet, with the timelines that move them. `letter1` drops the envelope in, `letter2` rocks it
 * while it waits, `letter3` unfolds the sheet, and `close` fades the sheet and mask. The sheet
 * starts invisible, so whoever plays the timelines also has to swap the two boxes.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import {
  banner,
  box,
  image,
  label,
  MASK,
  MASK_ALPHA,
  mask,
  move,
  moved,
  type Piece,
  timeline,
} from '#ui/kit';

/**
 * Ids that tie a layer to its moves in the timelines; both places have to use the same one.
 */
const [SEALED, OPENED] = [10, 11];

/**
 * A letter that comes sealed and unfolds on a tap, for `SealedLetter`. `child` is what it says, on a sheet 600 wide and
 * `height` high whose border takes 40 on each side.
 */
export function letterPage(height: number, ...child: Piece[]): PageLayout<Words> {
  // With the anchor in the middle, layers turn and scale about their own centre, and y 640 in the
  // timelines is the middle of the 1280 high page.
  const middle = { anchorX: 0.5, anchorY: 0.5, centerX: 0 };
  const sealed = box(
    { var: 'boxletter', ...middle, width: 480, height: 420, centerY: 0 },
    banner('game/unionLetter/envelope.png', {}),
    label('title', { cn: '点击拆开', en: 'Tap to open' }, { left: 0, right: 0, y: 360, align: 'center' }),
  );
  const opened = box(
    { var: 'boxResult', ...middle, width: 600, height, centerY: 0, visible: false, mouseEnabled: true },
    image('game/unionLetter/paper.png', { left: 0, right: 0, top: 0, bottom: 0 }),
    ...child,
  );
  // Begins and ends at -3, the angle at which `letter1` leaves the envelope, so it can loop
  // without a jump. Between 48 and 110 the envelope rests.
  const tilt = move(
    -3,
    [12, 3, 'quadInOut'],
    [24, -3, 'quadInOut'],
    [36, 2, 'quadInOut'],
    [48, -3, 'quadInOut'],
    [110, -3],
  );
  const unfold = { scaleX: move(0.8, [16, 1, 'backOut']), scaleY: move(0.2, [16, 1, 'backOut']) };
  return {
    type: 'View',
    props: { width: 720, height: 1280 },
    child: [mask({ var: 'blackBg' }), moved(SEALED, sealed), moved(OPENED, opened)],
    animations: [
      timeline('letter1', {
        [MASK]: { alpha: move(0, [10, MASK_ALPHA]) },
        [SEALED]: { y: move(-260, [28, 640, 'backOut']), rotation: move(-24, [28, -3, 'quadOut']) },
      }),
      timeline('letter2', { [SEALED]: { rotation: tilt } }),
      timeline('letter3', { [OPENED]: { ...unfold, alpha: move(0, [6, 1]) } }),
      timeline('close', {
        [MASK]: { alpha: move(MASK_ALPHA, [10, 0]) },
        [OPENED]: { y: move(640, [12, 760, 'quadIn']), alpha: move(1, [12, 0]) },
      }),
    ],
  };
}
