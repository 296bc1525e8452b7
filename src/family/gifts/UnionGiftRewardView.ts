/*
 * Fills the pop-up with the rewards of several gifts and reports when it has closed. The opener
 * passes the rewards to setRewards() and may leave a callback, which runs once closing is
 * complete. Each cell is then drawn by renderReward().
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { toBigNumberShortString } from '#config/text/shortNumbers';
import { notify } from '#core/GameFacade';
import type { Handler, RowOf } from '#engine';
import { ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';
import { type AwardItem, iconOf } from '#ui/reward/AwardItem';
import type { GiftListPage } from '#ui/reward/awardPages';
import { makeSplitNumberText } from '#util/text/numberTexts';

/** Items that come before all others. */
const FIRST: ReadonlySet<number> = new Set([10030, 10026, 10021, 10032]);
/** Items that lie on a golden tray. */
const PRECIOUS: ReadonlySet<number> = new Set([
  T.DIAMOND_ITEM_TYPE,
  T.FREE_DIAMOND_ITEM_TYPE,
  T.PAID_DIAMOND_ITEM_TYPE,
  T.WHITE_BONE_SS,
  T.YELLOW_BONE_SSS,
  T.COLOR_BONE_SSSS,
  T.GOLD_BONE_SSSSS,
  T.COMMON_PET_TICKET,
]);
/**
 * The side of a cell in the page's list, needed to work out the size of a short row.
 */
const CELL = 150;
/** Longer amounts are written in short. */
const [MOST_COINS, MOST_ITEMS] = [9_999, 100_000];

/** Shows the rewards of several gifts that were opened at once. */
export class UnionGiftRewardView extends ui.game.union.UnionGIftRewardUI implements GiftListPage {
  private endCallback?: Handler;

  override init(): void {
    super.init();
    this.done.onClick(this, this.closeView);
    this.list.onRender(this, renderReward);
  }

  setRewards(rewards: AwardItem[]): void {
    const isFirst = ({ type }: AwardItem) => FIRST.has(type);
    // The size and place are changed relative to the present ones, so this is meant to run once
    // per view. Two rewards narrow the list from 478 to 478 - (150 + 14) = 314, and a single row
    // moves down by (312 - 150) / 2 = 81.
    const { list } = this;
    // A single row stands in the middle.
    if (rewards.length < list.columns) list.width -= (list.columns - rewards.length) * (CELL + list.gapX);
    if (rewards.length <= list.columns) list.y += (list.height - CELL) / 2;
    // Filtering twice keeps the given order within both groups and leaves the caller's array as it
    // was.
    list.array = [...rewards.filter(isFirst), ...rewards.filter((reward) => !isFirst(reward))];
  }

  setEndCallBack(callback: Handler): void {
    this.endCallback = callback;
  }

  override closeComplete(): void {
    this.endCallback?.run();
    super.closeComplete();
    notify('REQ_SYNC_BASIC_INFO');
  }
}

function renderReward(cell: RowOf<UnionGiftRewardView['list']>, reward: AwardItem): void {
  const { type, amount } = reward;
  // The limits themselves are still written in full: 9,999 coins stay as they are, while 10,000
  // are shortened.
  const isLong = amount > (type === T.COIN ? MOST_COINS : MOST_ITEMS);
  cell.skin = ResManager.getResDir(`common/${PRECIOUS.has(type) ? 'slot_5' : 'slot'}.png`);
  cell.getChildByName('imgGoods').skin = iconOf(reward);
  cell.getChildByName('labelNum').text = isLong
    ? toBigNumberShortString(amount)
    : makeSplitNumberText(amount);
}
