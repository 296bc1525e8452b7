/*
 * Lays out the ticket shop: a picture that gently pulses, the number of tickets, the price of one
 * and a button with the total. The texts that depend on the purchase are left empty here and
 * filled by `ArenaPKShopView`, which finds them by `name` inside the parts that have a `var`.
 * Those names and the timeline `loop` must stay as the view uses them.
 */
import { banner, box, button, colors, image, label, move, moved, panel, popup, timeline } from '#ui/kit';

export const path = 'game/dogBattle/PKShop';
export const bundle = 'ArenaPkShop';
export const assets = ['game/dogBattle.atlas', 'game/common.atlas'];

/**
 * Links the picture to its track in the `loop` timeline. It is a key for the animation, not a
 * number of tickets.
 */
const TICKETS = 10;

/**
 * The button has no text of its own, since the diamond and the price stand in its place.
 */
const buy = button('secondary', '', { var: 'btnBuyGEMS', centerX: 0, bottom: 20, width: 300 });
// Assigns the whole list of children, so anything else the button should contain has to be listed
// here too.
buy.child = [
  image('game/icons/diamond.png', { x: 74, y: 14, width: 56, height: 56 }),
  label('number', '', { name: 'labPrice', x: 138, y: 20, width: 110, fontSize: 38 }),
];

/** Sells tickets for further challenges. */
export default popup({
  width: 560,
  height: 640,
  title: { cn: '竞技券', en: 'Arena Tickets' },
  child: [
    moved(TICKETS, banner('game/dogBattle/pages/tickets.png', { x: 252, y: 108, anchorX: 0.5, anchorY: 0.5 })),
    panel(
      { x: 30, y: 222, width: 444, height: 96 },
      box(
        { var: 'boxFilter', x: 0, y: 0, width: 444, height: 96 },
        label('heading', '', { name: 'goodsNum', x: 10, y: 26, width: 424, align: 'center', fontSize: 36 }),
      ),
    ),
    box(
      { var: 'boxPrice', x: 30, y: 332, width: 444, height: 40 },
      label('caption', { cn: '单价', en: 'Each' }, { x: 100, y: 6, width: 100, align: 'right', fontSize: 24 }),
      image('game/icons/diamond.png', { x: 212, y: 0, width: 40, height: 40 }),
      label('heading', '', { name: 'laNum', x: 258, y: 3, width: 100, fontSize: 27, color: colors.gold }),
    ),
    buy,
  ],
  animations: [
    timeline('loop', {
      [TICKETS]: { scaleX: move(1, [50, 1.05, 'sineInOut'], [100, 1, 'sineInOut']), scaleY: move(1, [50, 1.05, 'sineInOut'], [100, 1, 'sineInOut']) },
    }),
  ],
});
