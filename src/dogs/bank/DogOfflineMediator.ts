/*
 * Stands between the bank's page and the rest of the game. Notifications from `BreedBank` call the
 * view's update methods, one part of the page at a time, and taps on the buttons become request
 * notifications. The pressed button goes along as the request's `hold`.
 */
import { NOT_SOLD_ON_IOS, WORTH_TOO_LOW } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { device } from '#engine';
import { showsCashGoods } from '#market/mode';
import { VexaMediator } from '#scene/VexaMediator';
import type { DogOfflineView } from './DogOfflineView';
import { BANK_STORAGE_TYPE_LIST } from './rules';

const TAP = { throttle: 200 };

/** Keeps the bank's page up to date, and sends its requests. */
export class DogOfflineMediator extends VexaMediator<DogOfflineView> {
  static override readonly NAME = 'DogOfflineMediator';

  override readonly notifications: NotificationHandlers = {
    EVENT_MODIFY_BANK_CUR_IDLE_TIME: () => this.view.updateIdleTime(),
    EVENT_MODIFY_BANK_LEVEL: ({ doAni }) => this.view.updateLevel(doAni),
    EVENT_MODIFY_BANK_BUY_CNT: () => this.view.updateBuyCnt(),
    EVENT_MODIFY_BANK_GUIDE: () => this.view.updateBuyCnt(),
    UPDATE_BREED_VIP_INFO: ({ toVip }) => this.view.updateVip(toVip),
  };

  override init(): void {
    const { view } = this;
    view.btn_1.onClick(this, this.onBtnLingqu, TAP);
    // Levelling up has a longer throttle than the other buttons, 1000 instead of 200.
    view.btnUp.onClick(this, this.onProgressBarLevel, { throttle: 1000 });
    view.btnBuy.onClick(this, this.onBtnBuyVip, TAP);
    view.btnAccept.onClick(this, this.onBtnAccept, TAP);
    view.btnClose.onClick(view, view.closeView, TAP);
    view.btnTopUp.onClick(view, view.openTips, TAP);
    view.btnTipsClose.onClick(view, view.closeTips, TAP);
  }

  /**
   * The page closes at once, without waiting for the reply; the award popup comes later from the
   * reply itself.
   */
  private onBtnLingqu(): void {
    notify('REQ_GET_PET_BANK_REWARD', { storage_type_list: BANK_STORAGE_TYPE_LIST, hold: this.view.btn_1 });
    this.view.closeView();
  }

  private onProgressBarLevel(): void {
    // This is the test by which `updateLevel` shows the button. Dogs worth 20,000 against a need
    // of 20,000 give exactly 1.
    if (this.view.level_progressbar.value === 1) notify('REQ_PET_BANK_LEVELUP', this.view.btnUp);
    else tip(WORTH_TOO_LOW, 'dogofflineview level_progressbar');
  }

  /**
   * Where cash goods are not shown, an iOS player gets a tip and on other devices the tap does
   * nothing.
   */
  private onBtnBuyVip(): void {
    if (showsCashGoods()) notify('DIRECT_TO_VIP', { vipType: 'breed' });
    else if (device.ios) tip(NOT_SOLD_ON_IOS, 'ios buy tips');
  }

  private onBtnAccept(): void {
    notify('REQ_BUY_PET_BANK_TIME', this.view.btnAccept);
    this.view.closeTips();
  }
}
