/*
 * Drives the red bag page from button clicks and the server's reply. Opening sends a request; the
 * reply comes back as a notification, which starts the share and shows the common reward, or
 * closes the page. Rewards of helps take a separate path: one is visible, and further ones wait in
 * a list until it is dismissed. Stages end through `leave`, which plays a closing timeline before
 * the next step, or by destroying the view directly.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { RED_PACKET_OPENED, RED_PACKET_SHARE_TITLE } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import type { Node, Timeline } from '#engine';
import { sendActionStatistic } from '#net/serviceRequests';
import { sdkPlatform } from '#platform/sdkPlatform';
import { SHARE_TYPE } from '#platform/share/enums';
import { logShare } from '#platform/share/logShare';
import { syncItems } from '#player/bag/syncItems';
import { PlayerProxy } from '#player/PlayerProxy';
import { type ItemUse, sendReqDiscardItem, sendUseSuperRegbag } from '#player/requests/items';
import { ResManager } from '#res/ResManager';
import { VexaMediator } from '#scene/VexaMediator';
import type { FinalReward } from './notifications';
import type { SuperRedbagView } from './SuperRedbagView';

/** Opens or discards the bag, shares it, and shows the rewards of helps one after another. */
export class SuperRedbagMediator extends VexaMediator<SuperRedbagView> {
  static override readonly NAME = 'SuperRedbagMediator';

  override readonly notifications: NotificationHandlers = {
    USE_SUPER_RED_BAG_ITEM_RET: (use) => (use ? this.doShare(use) : this.doShareFail()),
  };

  /**
   * The reply to the opened bag, null until it arrives. `share` reads the bag's id from it and
   * `btnDone` its reward.
   */
  private use: ItemUse | null = null;
  private shownReward: FinalReward | null = null;
  /** The helps that wait for the visible one. The newest is shown next. */
  private readonly finaleReward: FinalReward[] = [];

  override init(): void {
    const { view } = this;
    view.btnOpen.onClick(this, this.open);
    view.btnNo.onClick(this, this.giveUp);
    view.btnAgain.onClick(this, this.shareAgain);
    view.btnDone.onClick(this, () =>
      this.leave(view.boxAfter, view.after_close, () => this.collect(this.use?.common_reward_list)),
    );
    view.btnOk.onClick(this, () =>
      this.leave(view.boxSuccess, view.success_close, () => this.nextFinalReward()),
    );
  }

  showReadyToShare(): void {
    this.view.showReadyToShare();
    sendActionStatistic('PageView', 'super_redbag');
  }

  /**
   * A record that comes while another is visible is just stored. Its items are synced when its own
   * turn comes, not on arrival.
   */
  showFinalReward(record: FinalReward): void {
    if (this.shownReward) return void this.finaleReward.push(record);
    this.shownReward = record;
    syncItems(record.reward_list);
    this.view.showFinalReward(record);
  }

  private open(): void {
    // Blocks a second click, and so a second request, while the reply is awaited.
    this.view.boxBefore.disabled = true;
    sendUseSuperRegbag();
  }

  private giveUp(): void {
    sendReqDiscardItem([{ type: T.SUPER_RED_BAG, amount: 1 }]);
    this.view.destroy();
  }

  /** The reward doesn't depend on how the share ends, so it doesn't wait for that. */
  private doShare(use: ItemUse): void {
    const { succ, common_reward_list: reward = [] } = use;
    // Must come before `share`, which puts this reply's `share_box_id` into the link.
    this.use = use;
    // The bag itself is in the list because its own count changed too, even when there is no
    // reward.
    syncItems([{ type: T.SUPER_RED_BAG, amount: 1 }, ...reward]);
    if (succ === 1) tip(RED_PACKET_OPENED);
    // A missing `succ` also closes the page, without a tip. With success but an empty reward there
    // is nothing to show, so it closes as well.
    if (succ !== 0 || reward.length === 0) return this.view.destroy();
    this.share();
    this.view.showCommonReward(reward);
  }

  private doShareFail(): void {
    this.leave(this.view.boxBefore, this.view.before_close, () => this.view.destroy());
  }

  /**
   * Uses the kept reply, so the new link carries the same `share_box_id` as the first.
   */
  private shareAgain(): void {
    this.share();
    this.view.destroy();
  }

  private share(): void {
    const { userId } = PlayerProxy.getCurPlayerProxy();
    // Without a platform SDK nothing is shared, but the log call below still runs.
    sdkPlatform()?.share({
      shareId: String(RED_PACKET_SHARE_TITLE),
      title: GameLanguage.getTextById(RED_PACKET_SHARE_TITLE),
      imagePath: ResManager.getShareDir('main_share/00007.png'),
      query: `user_id=${userId}&share_box_id=${this.use?.share_box_id}&share_type=help_super_redbag`,
    });
    logShare('SuperRedbagView', SHARE_TYPE.SHARE_SUPER_REDBAG);
  }

  private nextFinalReward(): void {
    const [shown, next] = [this.shownReward, this.finaleReward.pop()];
    // Cleared before the next record is shown; otherwise `showFinalReward` would take it for a
    // second one and put it back in the list. With A visible and B and C waiting, C follows A,
    // then B, and B's list goes to `collect`.
    this.shownReward = null;
    if (next) return this.showFinalReward(next);
    this.collect(shown?.reward_list);
  }

  private collect(data: readonly ItemAmount[] = []): void {
    notify('COMMON_GET_AWARD', { data, with_bg: true });
    this.view.destroy();
  }

  /**
   * Disabling the box stops further clicks during the closing animation. `once` matters because
   * `success_close` can play again for the next record, and an old listener would run its step
   * twice.
   */
  private leave(box: Node, closing: Timeline, then: () => void): void {
    box.disabled = true;
    closing.play().once('complete', this, then);
  }
}
