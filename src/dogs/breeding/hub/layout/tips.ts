/*
 * Three passing messages are laid out hidden and filled by code through their vars. The stall
 * banner alone is animated: tipsExchange1 grows it, and tipsExchange2 shrinks it, after which
 * StallTip hides it. The visitor banner just appears and disappears.
 */
import { colors, image, label, move, moved, type Piece, playerHead, timeline } from '#ui/kit';
import { Id } from './ids';

/**
 * Both banners share this frame. Their tops are 124 apart and they are 116 high, which leaves a
 * gap of 8, so both can show at once.
 */
const BANNER = { width: 490, height: 116, anchorX: 0.5, anchorY: 0.5, centerX: 0, visible: false };
const seconds = (member: string): Piece => label('caption', '', { var: member, right: 18, bottom: 12, width: 60, align: 'right' });

const visitorTip = image(
  'game/common/panel_white.png',
  { var: 'visitorTips', top: 180, ...BANNER },
  image('game/icons/bell.png', { var: 'imgVisitor', x: 14, y: 18, width: 80, height: 80 }),
  label('body', '', { var: 'labVisitor', x: 102, y: 8, width: 360, height: 100, fontSize: 22, wrap: true, valign: 'middle' }),
  seconds('labVisitorTime'),
);

const stallTip = image(
  'game/common/panel_white.png',
  { var: 'cuteHouseTips', top: 304, ...BANNER },
  playerHead({ var: 'stallHead', size: 76, x: 20, y: 20, mouseEnabled: false }),
  label('heading', '', { var: 'labStallName', x: 116, y: 12, width: 300, fontSize: 24, color: colors.gold }),
  label('body', '', { var: 'labStall', x: 116, y: 44, width: 310, fontSize: 22, wrap: true }),
  seconds('labStallTime'),
);

const levelTip = image(
  'game/common/tip.png',
  { var: 'levelTip', left: 108, width: 300, height: 76, visible: false },
  { type: 'Image', props: { var: 'imgLevelDog', x: 12, y: 8, width: 60, height: 60 } },
  label('body', '', { var: 'labLevel', left: 78, right: 16, centerY: 0, fontSize: 22, color: colors.cream }),
);

/** Messages that pass by: about visitors, from a stall's breeder, and about a dog that can rise a level. */
export const tips: Piece[] = [visitorTip, moved(Id.StallTip, stallTip), levelTip];

/**
 * Shrinking ends at scale 0, so the banner stays unseen until tipsExchange1 has run again, even
 * with visible set.
 */
const [grow, shrink] = [move(0, [16, 1, 'backOut']), move(1, [10, 0, 'quadIn'])];
export const tipTimelines = [
  timeline('tipsExchange1', { [Id.StallTip]: { scaleX: grow, scaleY: grow } }),
  timeline('tipsExchange2', { [Id.StallTip]: { scaleX: shrink, scaleY: shrink } }),
];
