/*
 * Lays out a popup with a list of capsules, four to a row, above one confirm button. Code finds
 * the parts through `listFreeMarble`, `btnSelect` and the cell's `imgLight`, so a name changed
 * here has to change there too. The glow comes before the capsule and so lies behind it.
 */
import { box, button, image, list, middle, panel, popup } from '#ui/kit';
import { capsule } from './layout';

export const path = 'game/operatingActivities/MarblesHandbook/FreeMarbles';
export const bundle = 'MarblesHandbook';
export const assets = ['game/marbles.atlas'];

/** The capsules of which the player may take one. */
export default popup({
  width: 600,
  height: 620,
  colour: 'green',
  title: { cn: '任选一个', en: 'Choose One' },
  child: [
    panel(
      { left: 10, right: 10, top: 10, height: 330 },
      list(
        { var: 'listFreeMarble', centerX: 0, y: 16, width: 500, height: 300, columns: 4, gapX: 4, gapY: 8 },
        box(
          { width: 122, height: 144 },
          image('game/effect/glow.png', { name: 'imgLight', tint: '#ff9d00', x: 61, y: 66, width: 190, height: 190, ...middle }),
          capsule(112, { x: 5, y: 10 }),
        ),
      ),
    ),
    button('primary', { cn: '就要它', en: 'Take it' }, { var: 'btnSelect', width: 300, centerX: 0, bottom: 14 }),
  ],
});
