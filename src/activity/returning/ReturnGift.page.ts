/*
 * Lays out the gift's popup, with a row of items that gently swells and shrinks. The animation
 * isn't started here: the view plays `loop` once the page is open.
 */
import { itemRow, mainPriceTag, marketAssets, timeLeft } from '#market/kit';
import { banner, box, label, move, moved, panel, popup, timeline } from '#ui/kit';

export const path = 'game/returnPlayer/ReturnGift';
export const bundle = 'RetRewardGift';
export const assets = marketAssets;

/**
 * Ties the moved box to its track in the timeline, so both must use the same number.
 */
const ITEMS = 10;
/**
 * Starts and ends at 1, so the loop repeats without a jump. The box is anchored at its middle and
 * swells evenly.
 */
const pulse = move(1, [40, 1.03, 'quadInOut'], [80, 1, 'quadInOut']);

/** The paid gift that is recommended to a returning player. */
export default popup({
  width: 660,
  height: 790,
  colour: 'green',
  title: { cn: '回家礼包', en: 'Welcome Home Pack' },
  child: [
    banner('game/returning/presents.png', { top: 4 }, timeLeft({ var: 'boxCountdown', x: 424, y: 14 })),
    label(
      'body',
      { cn: '只为久别重逢的你准备，到时间就没有啦', en: 'Only for those we’ve missed, and only for a while' },
      { left: 10, right: 10, top: 264, align: 'center' },
    ),
    panel(
      { var: 'mainBox', top: 308, width: 604, height: 190 },
      moved(
        ITEMS,
        box({ x: 302, y: 95, width: 560, height: 130, anchorX: 0.5, anchorY: 0.5 }, itemRow(130, { var: 'gift_reward_list', width: 560 })),
      ),
    ),
    mainPriceTag({ var: 'btnBuy' }),
  ],
  animations: [timeline('loop', { [ITEMS]: { scaleX: pulse, scaleY: pulse } })],
});
