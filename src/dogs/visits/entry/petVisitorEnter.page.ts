/*
 * Lays out the popup where a visit starts: a street scene with a dog, and buttons for a yard, a
 * home and the list of neighbours. Two timelines drive the same dog, `loop` while the panel idles
 * and `go` once the player sets off, so only one of them should play at a time.
 */
import { swing } from '#content/ani/kit/swing';
import { badge, box, button, image, label, move, moved, popup, timeline } from '#ui/kit';

export const path = 'game/petBreed/petVisitorEnter';
export const bundle = 'PetVisitor';

const SNEAK = 10;
/**
 * Both timelines build on this point. In `go` the dog first draws back from x 170 to 146, then
 * dashes to 480 and fades out on the last stretch, so it is gone when the run completes.
 */
const START = { x: 170, y: 286 };

/** Where a visit begins: a dog sneaks down the street, and runs off once the player goes. */
export default popup({
  width: 620,
  height: 780,
  colour: 'green',
  title: { cn: '去串门', en: 'Go Visiting' },
  child: [
    image('game/visits/pages/street.png', { width: 564, height: 310 }),
    box({}, moved(SNEAK, image('game/visits/sneak.png', { ...START, anchorX: 0.5, anchorY: 0.94 }))),
    label(
      'body',
      { cn: '去邻居的后院点个赞，顺便带点狗粮回来！', en: 'Drop by a neighbour’s yard, leave a like and sneak home with a snack!' },
      { left: 20, right: 20, y: 318, height: 76, align: 'center', valign: 'middle', wrap: true },
    ),
    button('primary', { cn: '逛逛后院', en: 'Visit a yard' }, { var: 'btnGo', centerX: 0, y: 412, width: 380 }),
    button('calm', { cn: '随机去做客', en: 'Visit a home' }, { var: 'btnGoHouse', size: 'medium', left: 14, y: 552, width: 258 }),
    {
      ...button('secondary', { cn: '街坊邻居', en: 'Neighbours' }, { var: 'btnVisitorList', size: 'medium', right: 14, y: 552, width: 258 }),
      child: [badge({ var: 'imgNew', right: -8, top: -14, visible: false }, { var: 'textNew' })],
    },
  ],
  animations: [
    timeline('loop', {
      [SNEAK]: { x: swing(START.x, START.x + 40, 1, 160), y: swing(START.y, START.y - 6, 4, 160), rotation: swing(-2, 2, 4, 160) },
    }),
    timeline('go', {
      [SNEAK]: {
        x: move(START.x, [8, START.x - 24, 'quadOut'], [36, 480, 'quadIn']),
        y: swing(START.y, START.y - 16, 4, 36),
        alpha: move(1, [28, 1], [36, 0]),
      },
    }),
  ],
});
