import { ConstVal } from '#config/ConstVal';
import type { NotificationHandlers } from '#core/Notifications';
import { EntryBar } from '#hud/entries/EntryBar';
import { bindAlarmLamps, bindChatHead } from '#hud/entries/ornaments';
import { hasSpareStrength } from '#hud/entries/predicates';
import { reqFirstPurchasePackageInfo } from '#market/goods/firstPurchase';
import { PlayerProxy } from '#player/PlayerProxy';
import { VexaMediator } from '#scene/VexaMediator';
import type { HomeControlView } from './HomeControlView';
import { checkPopMonthFirstCharge } from './offers';

/** Starts the home's bar, and moves its bottom buttons. Each entry's behaviour comes from its own feature. */
export class HomeControlMediator extends VexaMediator<HomeControlView> {
  static override readonly NAME = 'HomeControlMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_STRENGTH: () => this.setDonutBtn(),
    SHOW_FIRST_PURCHASE_PACKAGE: checkPopMonthFirstCharge,
  };

  /** Set when the bottom buttons start to retract, and cleared once they are back. */
  hideBottom = false;

  override init(): void {
    const { view } = this;
    new EntryBar(view);
    bindChatHead(view.btn_chat, 'socialChatView');
    bindAlarmLamps(view.breedBox);
    view.tanchuAni.on('complete', this, this.poppedOut);
    this.setDonutBtn();
    reqFirstPurchasePackageInfo();
  }

  /** Makes room for a box of the building overlay. */
  hideBottomBtns(): void {
    const { view } = this;
    if (this.hideBottom && !view.tanchuAni.isPlaying) return;
    this.hideBottom = true;
    this.remind(false);
    view.tanchuAni.stop();
    view.suohuiAni.play();
    view.left_btn.disabled = view.right_btn.disabled = true;
  }

  showBottomBtns(): void {
    const { view } = this;
    if (!this.hideBottom || view.tanchuAni.isPlaying) return;
    view.suohuiAni.stop();
    view.tanchuAni.play();
  }

  private poppedOut(): void {
    const { view } = this;
    this.hideBottom = view.left_btn.disabled = view.right_btn.disabled = false;
    const { strength } = PlayerProxy.getCurPlayerProxy().bag;
    this.remind(strength >= ConstVal('PHYSICAL_RECOVERY_UPPER_LIMIT', Number.POSITIVE_INFINITY));
  }

  private setDonutBtn(): void {
    this.remind(hasSpareStrength() && !this.hideBottom);
  }

  /** Starts or stops the pulse of the board's button. */
  private remind(isOn: boolean): void {
    const { feidao, btnFeidao } = this.view;
    if (isOn === feidao.isPlaying) return;
    if (isOn) return void feidao.play(0, true);
    feidao.stop();
    btnFeidao.scale(1);
  }
}
