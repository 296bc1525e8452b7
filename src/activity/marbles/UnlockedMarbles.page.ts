/*
 * Lays out a popup with a row of capsules that scrolls sideways, and one button that closes it.
 * The label under a capsule is called `buyNum`, but the view writes the marble's name into it. The
 * glow is a sibling of the list, so it stays in place while the capsules scroll over it.
 */
import { box, button, image, label, list, middle, panel, popup } from '#ui/kit';
import { capsule } from './layout';

export const path = 'game/operatingActivities/MarblesHandbook/UnlockedMarbles';
export const bundle = 'MarblesHandbook';
export const assets = ['game/marbles.atlas'];

/** The donuts that the shop sells from now on. */
export default popup({
  width: 600,
  height: 500,
  colour: 'pink',
  title: { cn: '商店上新', en: 'New in the Shop' },
  child: [
    panel(
      { left: 10, right: 10, top: 10, height: 232 },
      image('game/effect/glow.png', { x: 254, y: 100, width: 420, height: 260, alpha: 0.6, ...middle }),
      list(
        { var: 'unlockShopList', centerX: 0, y: 16, height: 200, rows: 1, gapX: 8, scrollDirection: 'horizontal' },
        box(
          { width: 160, height: 200 },
          capsule(144, { x: 8, y: 4 }),
          label('heading', '', { name: 'buyNum', left: 0, right: 0, top: 156, align: 'center', fontSize: 21 }),
        ),
      ),
    ),
    button('primary', { cn: '去看看', en: 'Have a look' }, { var: 'btnUnlockShopSure', width: 300, centerX: 0, bottom: 14 }),
  ],
});
