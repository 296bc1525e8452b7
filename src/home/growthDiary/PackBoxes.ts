/*
 * Runs the two boxes over the packs tab. The details box lists a pack's sign-in rewards and lets
 * the player claim the one that is due, while the tips box suggests bigger packs before a small
 * purchase. Both work on the last record given to `render` and on the type last opened, so a
 * record must arrive before either box opens.
 */
import {
  BIGGER_PACKS_ADVICE,
  BUY_PACK_FIRST,
  CLAIM_PACK,
  externalTextId,
  NEXT_REWARD_IN,
  PACK_CLAIMED,
  REWARD_NOT_DUE,
  TOMORROW,
} from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { Handler, type List, type RowOf } from '#engine';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { type DiaryPage, drawSlots, timeAfter } from './packSlots';
import { packGoods, packRow, packsLeft } from './packs';
import {
  type GiftpackRecord,
  isSignInDue,
  type PackHistory,
  GrowthGiftpackPurchaseState as State,
} from './rules';

/**
 * Indexed by the place of a reward in `arrSignIn`, so a longer row of rewards needs more text ids
 * here.
 */
const DAY_NAMES = [101498, 101499, 101500] as const;
/** There is one text for each number of packs left after this purchase, starting with this one for none. */
const PACKS_LEFT = 101510;
const LATER = { skin: 'game/common/btn_yellow_m.png', labelStyle: { strokeColor: '#a85c10' } };

/** The two boxes over the packs: a pack's sign-in days, and the advice before buying a small one. */
export class PackBoxes {
  private data!: GiftpackRecord;
  private curGiftpackType = 0;
  private readonly days: List<number>;
  private readonly countdown;

  constructor(private readonly view: DiaryPage) {
    this.days = view.listDays.onRender(view, (cell, rewardId: number, index) =>
      this.renderRewardContentList(cell, rewardId, index),
    );
    this.countdown = new CountdownRenderer(view.labNextDay);
    const close = () => {
      view.boxDetails.visible = view.boxTips.visible = false;
    };
    for (const closer of [view.btnCloseDetails, view.btnCloseTips, view.btnNo]) closer.onClick(view, close);
    // Declining the advice continues with the purchase, for the type that `openBoxTips` stored.
    view.btnNo.onClick(view, () =>
      notify('BUY_GROWTH_GIFTPACK', { giftpack_type: this.curGiftpackType, data: this.data }),
    );
  }

  private get history(): PackHistory {
    return this.data.sign_in_history[this.curGiftpackType]!;
  }

  render(data: GiftpackRecord): void {
    this.data = data;
    // After a claim or a purchase a new record arrives while the box is open; opening it again for
    // the same type updates the days and the countdown.
    if (this.view.boxDetails.visible) this.openBoxGiftpackDetails(this.curGiftpackType);
  }

  openBoxGiftpackDetails(type: number): void {
    this.curGiftpackType = type;
    this.view.boxDetails.visible = true;
    this.view.labDetails.text = packGoods(type).cName ?? '';
    this.days.array = packRow(type).arrSignIn;
    const { purchase_state, next_valid_timestamp } = this.history;
    // Only a pack in the `Purchased` state has a next reward to wait for; any other state passes a
    // deadline of 0.
    const deadline = purchase_state === State.Purchased ? next_valid_timestamp * 1000 : 0;
    // The one-shot handler refreshes the days, so that their labels and buttons are worked out
    // again against the current time.
    this.countdown.resetAndStart(
      deadline,
      timeAfter(NEXT_REWARD_IN),
      undefined,
      Handler.once(this.days, this.days.refresh),
    );
  }

  openBoxTips(type: number): void {
    const { view, data } = this;
    this.curGiftpackType = type;
    view.boxTips.visible = true;
    // With three packs left the id is 101510 + 3 - 1 = 101512, the text for two remaining after
    // this purchase. At least one pack must be left, or the id would fall before the first text.
    view.lab01.text = getTextById(externalTextId(PACKS_LEFT + packsLeft(data) - 1));
    view.lab02.text = getTextById(BIGGER_PACKS_ADVICE);
    // Clearing the flag on the local record stops the advice from appearing again before the next
    // reply, and the notification passes the change on.
    data.show_tips = 0;
    notify('SET_SHOW_TIPS');
  }

  private renderRewardContentList(cell: RowOf<DiaryPage['listDays']>, rewardId: number, index: number): void {
    const { history, curGiftpackType: type } = this;
    const isBought = history.purchase_state !== State.NotPurchased;
    // The count of claims doubles as the index of the next reward: after one claim, index 0 is
    // done and index 1 is next.
    const isClaimed = index < history.sign_in_counts;
    // After one claim with the next one due, index 1 gives 1 - 1 + 0 = 0 and index 2 gives 1. If
    // it is not due yet, each is one day further off: 1 and 2.
    const daysAway = index - history.sign_in_counts + (isSignInDue(history, Now()) ? 0 : 1);
    const button = cell.getChildByName('btn_buy');
    drawSlots(cell.getChildByName('boxMes'), rewardId, isClaimed);
    // Only 0 and 1 have a name of their own. Later days, and all unclaimed days of a pack not yet
    // bought, fall back to their day names.
    const name = isBought ? [CLAIM_PACK, TOMORROW][daysAway] : undefined;
    button.label = getTextById(isClaimed ? PACK_CLAIMED : (name ?? DAY_NAMES[index]!));
    button.gray = !isBought || isClaimed;
    if (isClaimed) return;
    // Unclaimed days of a bought pack that are still to come stay tappable but look different from
    // the one that can be claimed now.
    if (isBought && daysAway > 0) Object.assign(button, LATER);
    // The button goes along as `hold` for the request. A day that is not due answers with a tip
    // that depends on whether the pack has been bought.
    const claim = () =>
      daysAway === 0
        ? notify('SIGN_IN_GROWTH_GIFTPACK', { type, hold: button })
        : tip(isBought ? REWARD_NOT_DUE : BUY_PACK_FIRST);
    button.onClick(cell, claim, { throttle: 500 });
  }
}
