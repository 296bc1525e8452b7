/*
 * Lays out the card that ReconfirmFamilyView.showInfo fills before the player confirms. The title
 * is a var because it carries the family's name, and confirmFamily also reads it to tell whether
 * the card is already in use.
 */
import { box, button, colors, image, label, levelBadge, panel, popup } from '#ui/kit';

export const path = 'game/union/UnionReconfirm';
export const bundle = 'Family';

/**
 * Stretches a label over the full width, so texts of different lengths stay centred under the
 * badge.
 */
const CENTRED = { left: 0, right: 0, align: 'center' } as const;

/** The card of a family that the player is about to join. */
export default popup({
  width: 600,
  height: 800,
  colour: 'green',
  closeOnMask: true,
  title: { var: 'labName', text: '' },
  child: [
    levelBadge({ var: 'boxLevel', centerX: 0, y: 6, size: 190 }),
    label('heading', '', { var: 'labLevel', ...CENTRED, y: 212 }),
    label('body', '', { var: 'body', ...CENTRED, y: 254 }),
    label('caption', '', { var: 'msg', ...CENTRED, y: 292 }),
    panel(
      { x: 12, y: 330, width: 520, height: 176 },
      label('body', '', {
        var: 'announcement',
        left: 26,
        right: 26,
        top: 20,
        height: 136,
        wrap: true,
        align: 'center',
        valign: 'middle',
        overflow: 'shrink',
      }),
    ),
    box(
      { var: 'boxStars', y: 520, width: 544, height: 48 },
      label('caption', { cn: '入住需要', en: 'You need' }, { x: 0, y: 10, width: 248, align: 'right' }),
      image('game/icons/star.png', { x: 260, width: 48, height: 48 }),
      label('heading', '', { var: 'num', x: 314, y: 6, color: colors.gold }),
    ),
    button('primary', '', { var: 'reconfirmBtn', centerX: 0, y: 584, width: 320 }),
  ],
});
