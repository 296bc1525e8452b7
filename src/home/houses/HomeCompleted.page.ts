/*
 * Lays out the popup of a finished house in two states that lie on top of each other: a closed
 * chest with text01 while the reward waits, an open chest with a tick and text02 once it is
 * collected. The view that extends the page must show one set and hide the other.
 */
import { button, image, label, move, moved, popup, timeline } from '#ui/kit';

export const path = 'game/home/HomeCompleted';

/**
 * Ties the closed chest to the track in opengift; both must use the same id, or the animation
 * moves nothing.
 */
const GIFT = 10;
const line = { left: 30, right: 30, top: 476, height: 70, align: 'center', valign: 'middle', wrap: true } as const;
const corner = { x: 440, y: 380, anchorX: 0.5, anchorY: 0.5, width: 160, height: 160 };
/**
 * Shrinks to 0.8, overshoots to 1.3 and settles at 1, the scale it began with, so the chest can
 * play it again without a jump.
 */
const swell = move(1, [8, 0.8], [20, 1.3, 'backOut'], [28, 1]);

/** A finished house and its profit of the day. */
export default popup({
  width: 620,
  height: 790,
  title: { var: 'labHouse' },
  child: [
    image('game/effect/glow.png', { width: 520, height: 480, centerX: 0, top: -20 }),
    { type: 'ItemIcon', props: { var: 'imgHouse', side: 440, centerX: 0, centerY: -112 } },
    moved(GIFT, image('game/icons/chest_gold.png', { var: 'imgGift', ...corner })),
    image(
      'game/icons/chest_open.png',
      { var: 'imgRewards', ...corner },
      image('game/icons/tick.png', { var: 'imgGot', x: 90, y: 90, width: 72, height: 72 }),
    ),
    label('body', { cn: '这座房子今天的收益已经送到啦！', en: 'Today’s profit from this house has arrived!' }, { var: 'text01', ...line }),
    label('body', { cn: '今天的收益已领取，明天再来吧', en: 'Today’s profit is collected. Come back tomorrow!' }, { var: 'text02', ...line }),
    button('calm', { cn: '去看看', en: 'Go there' }, { var: 'Comfirm', width: 250, left: 20, bottom: 14 }),
    button('primary', '', { var: 'Go', width: 250, right: 20, bottom: 14 }),
  ],
  animations: [timeline('opengift', { [GIFT]: { scaleX: swell, scaleY: swell } })],
});
