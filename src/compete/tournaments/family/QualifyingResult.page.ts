/*
 * Lays out the result letter from top to bottom: the family's place, its prosperity, the player's
 * share and the three best contributors, with the button to close it below. Numbers and names
 * start empty and are filled by showResult. The share has two slots, the second 126 to the right
 * of the first.
 */
import type { PicturePath } from '#content/art/paths';
import { letterPage } from '#family/letter/layout';
import { box, button, colors, genderBadge, image, label, type Piece, playerHead, slot } from '#ui/kit';

/**
 * Matches ui.game.championship.QualifyingResultUI, which the result view extends.
 */
export const path = 'game/championship/QualifyingResult';
export const bundle = 'Tournament';
export const assets = ['game/commonColorful.atlas', 'game/getprops.atlas'];

/**
 * Left and right margins are equal and no width is given, so the text is centred on the letter
 * whatever its length.
 */
const centred = { left: 50, right: 50, align: 'center' } as const;

/**
 * Rows are 70 high and 76 apart, which leaves a gap of 6: ranks 1, 2 and 3 start at 500, 576 and
 * 652. The last one ends at 722, above the button at 760. The view hides a whole row by its var
 * and fills it through the names of its parts, so both must stay in step with showResult. Heads
 * here don't react to taps.
 */
const contributor = (rank: 1 | 2 | 3): Piece =>
  box(
    { var: `boxTop${rank}`, x: 60, y: 500 + (rank - 1) * 76, width: 480, height: 70 },
    image(`game/common/medal_${rank}.png` as PicturePath, { x: 4, y: 4, width: 52, height: 57 }),
    playerHead({ name: 'box_head', x: 74, y: 4, size: 58, mouseEnabled: false }),
    genderBadge({ name: 'imgGender', x: 164, y: 34 }),
    label('heading', '', { name: 'Username', x: 186, y: 18, width: 170, fontSize: 25 }),
    image('game/icons/trophy.png', { x: 366, y: 16, width: 36, height: 36 }),
    label('heading', '', { name: 'star_num', x: 408, y: 19, width: 70, fontSize: 25, color: colors.gold }),
  );

/** How the player's family has done in a tournament, and the player's share. */
export default letterPage(
  920,
  label('heading', { cn: '小区赛战报', en: 'Family Cup results' }, { ...centred, y: 52, fontSize: 34 }),
  label('caption', { cn: '我们的名次', en: 'Our place' }, { ...centred, y: 104 }),
  label('title', '', { var: 'number', ...centred, y: 132, height: 100, fontSize: 86, color: '#ffd23d' }),
  label('body', { cn: '繁荣度', en: 'Prosperity' }, { x: 100, y: 246, width: 170, align: 'right' }),
  label('heading', '', { var: 'hot_number', x: 284, y: 244, width: 90, fontSize: 28 }),
  label('heading', '', { var: 'hot_change_number', x: 380, y: 244, width: 120, fontSize: 28, color: colors.gold }),
  label('caption', { cn: '我的分红', en: 'Your share' }, { ...centred, y: 300 }),
  box({ var: 'boxFenhong', x: 180, y: 332, width: 240, height: 110 }, ...[0, 1].map((i) => slot({ x: i * 126, scaleX: 0.8, scaleY: 0.8 }))),
  label('caption', { cn: '最佳邻居', en: 'Our best neighbours' }, { ...centred, y: 456 }),
  ...([1, 2, 3] as const).map(contributor),
  button('primary', { cn: '收下', en: 'Collect' }, { var: 'btnOk', x: 170, y: 760, width: 260 }),
);
