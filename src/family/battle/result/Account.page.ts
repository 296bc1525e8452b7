/*
 * Lays out the letter for a finished battle, from title and banner down to three reward slots and
 * the button. The view fills the empty texts and shifts some of them for a peak battle. `emptyBox`
 * covers the page to catch a click while a tip is open, and `giftItem` is a pattern that the view
 * clones.
 */
import { barGift, box, button, colors, giftBar, image, label, slot } from '#ui/kit';
import { letterPage } from '../../letter/layout';

export const path = 'game/union/Account';
export const assets = ['game/common.atlas', 'game/icons.atlas'];

/**
 * Keeps a text 50 pixels from both edges and centred at any length.
 */
const CENTRED = { left: 50, right: 50, align: 'center' } as const;

/** How a battle ended, and what it brings. */
export default letterPage(
  800,
  label('heading', '', { var: 'labTitle', ...CENTRED, y: 48, fontSize: 40 }),
  image('game/bigColorful/img_union_battle.png', { var: 'imgBanner', x: 78, y: 104, width: 444, height: 212 }),
  label('body', '', { var: 'labText', x: 60, y: 322, width: 480, height: 60, wrap: true, align: 'center', valign: 'middle', fontSize: 24 }),
  label('heading', '', { var: 'labArea', ...CENTRED, y: 384, fontSize: 24, color: colors.good }),
  giftBar({ var: 'boxProgress', x: 84, y: 444, width: 400 }),
  label('caption', { cn: '我的分红', en: 'Your share' }, { ...CENTRED, y: 520 }),
  box(
    { var: 'boxFenhong', x: 0, y: 550, width: 600, height: 120 },
    ...[0, 1, 2].map((i) => slot({ name: `boxItem${i + 1}`, x: 130 + i * 118, scaleX: 0.84, scaleY: 0.84 }, {}, { fontSize: 28 })),
  ),
  button('primary', { cn: '收下', en: 'Collect' }, { var: 'btnOk', centerX: 0, y: 668, width: 280 }),
  box({ var: 'emptyBox', width: 600, height: 800, visible: false, mouseEnabled: true }),
  barGift({ var: 'giftItem' }),
);
