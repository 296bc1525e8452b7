/*
 * Builds the arrangement for a reward that an ad can double, with its own two buttons in place of
 * the shared one. The ids tie each piece to its opening and closing motion.
 */
import { box, button, centredAt, image, label, moved, type Piece } from '#ui/kit';
import { grow, MIDDLE, type Motion, shrink } from './celebration';
import { gift } from './gifts';

const [ITEM, TWICE, DOUBLE, SINGLE] = [32, 33, 34, 35];

const texts = {
  double: { cn: '双倍领取', en: 'Double it' },
  single: { cn: '直接领取', en: 'Just collect' },
};

/** A gift that an ad doubles: `commonADBox`. */
export function adGift(): Piece {
  // Positions are relative to the box at 360, 600, so this button's centre is at y = 884. The icon
  // ends at 94, and the text starts at 96.
  const double = button('secondary', texts.double, {
    ...centredAt(0, 284),
    var: 'btnDouble',
    width: 360,
    labelStyle: { fontSize: 42, left: 96 },
  });
  double.child = [image('game/icons/video.png', { x: 26, y: 8, width: 68, height: 68 })];
  const single = button('calm', texts.single, {
    ...centredAt(0, 396),
    var: 'btnSingle',
    size: 'medium',
    width: 240,
  });
  const twice = image(
    'game/common/star.png',
    { ...centredAt(128, -92), width: 132, height: 132, rotation: 10 },
    label('number', 'x2', { fontSize: 46, stroke: 10, centerX: 0, centerY: 4 }),
  );
  return box(
    { var: 'commonADBox', x: 360, y: MIDDLE, visible: false },
    moved(ITEM, gift(230, { ...centredAt(0, 0), name: 'item2' })),
    moved(TWICE, twice),
    moved(DOUBLE, double),
    moved(SINGLE, single),
  );
}

/**
 * The single button comes last, at frame 40, well after the offer to double.
 */
export const adGiftOpens: Motion = {
  [ITEM]: grow(11),
  [TWICE]: grow(20, 18),
  [DOUBLE]: grow(24),
  [SINGLE]: grow(40),
};
export const adGiftCloses: Motion = Object.fromEntries([ITEM, TWICE, DOUBLE, SINGLE].map((node) => [node, shrink()]));
