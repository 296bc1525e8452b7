/*
 * Fills the parts that the diary's lists have in common: rows of reward items, and labels that
 * count down. Both write straight into nodes they are given and keep no state, so they can run
 * again whenever a cell or a timer is refreshed.
 */
import { getRewardContentByRewardId } from '#config/rewards';
import type { TextId } from '#config/TextId';
import { toBigNumberShortString } from '#config/text/shortNumbers';
import { getTextById } from '#config/texts';
import { getDayHourMinCNBySecond } from '#config/time/durationTexts';
import type { Label, PartOf, RowOf } from '#engine';
import { ResManager } from '#res/ResManager';
import type { TimeRender } from '#ui/CountdownRenderer';
import type * as ui from '#ui/pages';
import { DAY_SECONDS, getHourMinuteTimeText } from '#util/time/durations';

export type DiaryPage = ui.game.shop.DiaryGiftUI;

/**
 * The order pairs each slot with the reward item at the same index. Items after the fourth are not
 * shown.
 */
const SLOTS = ['pnl1', 'pnl2', 'pnl3', 'pnl4'] as const;

/** Shows a reward's items in a row of slots. */
export function drawSlots(
  box: PartOf<RowOf<DiaryPage['listDays']>, 'boxMes'>,
  rewardId: number,
  isClaimed = false,
): void {
  const items = getRewardContentByRewardId(rewardId);
  for (const [index, name] of SLOTS.entries()) {
    const [slot, item] = [box.getChildByName(name), items[index]];
    // Set before the early `continue`, so a reused cell also hides slots that its new reward
    // leaves empty.
    slot.visible = item !== undefined;
    if (!item) continue;
    slot.getChildByName('imgItem').skin = ResManager.getResDir(item.icon);
    slot.getChildByName('labelNum').text = item.amount > 1 ? toBigNumberShortString(item.amount) : '';
    slot.getChildByName('img_get').visible = isClaimed;
  }
}

/** Writes the time left after a text, and nothing once it has passed. */
export const timeAfter =
  (textId: TextId): TimeRender<Label> =>
  (label, ms) => {
    const seconds = Math.floor(ms / 1000);
    const time = seconds >= DAY_SECONDS ? getDayHourMinCNBySecond(seconds) : getHourMinuteTimeText(seconds);
    // The test is on `ms`, not on the rounded seconds: at 500 ms the text still stands with a time
    // of zero, and it is emptied at 0.
    if (label) label.text = ms > 0 ? getTextById(textId) + time : '';
  };
