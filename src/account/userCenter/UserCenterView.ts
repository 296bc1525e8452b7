/*
 * Fills the account centre to suit the channel. `init` shows the player, places the supported
 * buttons in a grid, binds the settings and taps, and updates the red points. The host's contact
 * button is not part of the page, so the view creates it once the page stands still, and removes
 * it before covering the page or destroying it. Callbacks passed to the channel check `destroyed`,
 * since the answer may outlast the page.
 */
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { NO_NEWS } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { getReadAnounceId } from '#login/announcement/announcements';
import { AppIOSSDK } from '#platform/native/AppIOSSDK';
import { AppSDK } from '#platform/native/AppSDK';
import { SPECIAL_ENTRY } from '#platform/SPECIAL_ENTRY';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import * as ui from '#ui/pages';
import { bindServiceBadge } from '#ui/serviceBadge';
import { screenRect } from '#util/display/screenRect';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { bindSettings } from './settings';
import { UserCenterMediator } from './UserCenterMediator';

/** The account centre: the notices, services and settings that the host supports. */
export class UserCenterView extends ui.game.UserCenterUI {
  static readonly mediator = UserCenterMediator;

  /** Buttons placed so far. */
  private btnNum = 0;

  override init(): void {
    super.init();
    this.showPlayer();
    this.placeButtons();
    bindSettings(this);
    this.btnClose.onClick(this, this.closeView);
    this.btnGonggao.onClick(this, this.openNews, { throttle: 500 });
    this.btnUser.onClick(this, () => sdkPlatform()?.getBridgeWrapper()?.openUserCenter());
    this.btnOut.onClick(this, () => sdkPlatform()?.openCustomerService());
    // These buttons differ only in the notification they send. `as const` keeps each name a
    // literal type, which `notify` needs to check it.
    for (const [button, page] of [
      [this.btnServer, 'SHOW_CHOOSE_SERVER_VIEW'],
      [this.btnProfile, 'QUERY_AVATAR_LIST'],
      [this.btnFaq, 'SHOW_FAQ_VIEW'],
      [this.btnInbox, 'SHOW_SERVICE_CHAT_VIEW'],
      [this.btnGiftCode, 'SHOW_EXCHANGE_APP_VIEW'],
    ] as const) {
      button.onClick(this, () => {
        notify('HIDE_KEFU');
        notify(page);
      });
    }
    bindServiceBadge(redPoint(this.btnFaq));
    this.btnInfoRe.onClick(this, () => this.showInfo(true));
    this.boxRe.onClick(this, () => this.showInfo(false));
    this.updateRedPoints();
  }

  /** The page has reached its final position. */
  override openComplete(): void {
    this.showKefuBtn();
  }

  override destroy(): void {
    this.hideKefuBtn();
    super.destroy();
  }

  /** Places a button in the next cell of a three-column grid. */
  posButton(button: Node): void {
    const n = this.btnNum++;
    // Cells are anchored at their centres. The fifth button has n = 4, so it goes to column 1 of
    // row 1, at (306, 386).
    button.pos(123 + 183 * (n % 3), 295 + 91 * Math.floor(n / 3));
    button.visible = true;
  }

  /** The native shell has reported whether personalised ads are on, so the setting can now be changed. */
  getTDIDStatusRet(isOn: boolean): void {
    // Only the first report takes a cell. Later ones just update the switch, or the setting would
    // move to a new cell each time.
    if (!this.boxTDID.visible) this.posButton(this.boxTDID);
    this.btnTDID.selected = isOn;
  }

  showPlayer(): void {
    const { nickname, userId, userIcon } = PlayerProxy.getCurPlayerProxy();
    this.labName.text = nickname;
    this.labId.text = `ID ${userId}`;
    this.head.player_id = userId;
    // Without an icon, the head keeps the skin it has.
    if (userIcon) this.head.skin = userIcon;
  }

  updateRedPoints(): void {
    const newest = getReadAnounceId();
    // With 12 as the newest id and 11 stored, the point shows. Once `openNews` has stored 12, it
    // disappears.
    redPoint(this.btnGonggao).visible = newest > LocalStorageMgr.get_read_annouceid();
    const channel = sdkPlatform();
    if (!(channel instanceof AppSDK)) return;
    channel.userCenterHasNotification((has) => {
      if (!this.destroyed) redPoint(this.btnUser).visible = has;
    });
  }

  showKefuBtn(): void {
    // The rectangle is measured at the moment of the call, so a call while the page is still
    // moving would misplace the host's button.
    const { left, top } = screenRect(this.btnOut);
    sdkPlatform()?.checkCreateKefuButton(left, top);
  }

  hideKefuBtn(): void {
    sdkPlatform()?.checkDestroyKefuButton();
  }

  private placeButtons(): void {
    const channel = sdkPlatform();
    this.posButton(this.btnGonggao);
    this.posButton(this.btnServer);
    if (channel?.hasCustomerService()) this.posButton(this.btnOut);
    if (channel instanceof AppSDK) {
      this.posButton(this.btnUser);
      channel.getBridgeWrapper()?.checkUserCenter((has) => {
        // The answer changes only the visibility. The cell stays taken, so the buttons after it
        // keep their places.
        if (!this.destroyed) this.btnUser.visible = has;
      });
    }
    if (channel?.hasSpecialEntry(SPECIAL_ENTRY.EDIT_INFO)) this.posButton(this.btnProfile);
    if (ModuleSwitchMgr.isModuleOpen('CUSTOMER_SERVICE_OPEN')) {
      this.posButton(this.btnFaq);
      this.posButton(this.btnInbox);
    }
    // The settings have a row of their own.
    this.btnNum = Math.ceil(this.btnNum / 3) * 3;
    // If five buttons were placed, the count has been rounded up from 5 to 6, so this one starts
    // the third row at (123, 477).
    this.posButton(this.boxRecommend);
    if (channel instanceof AppSDK) this.posButton(this.boxNotifications);
    // Asked last, so that the ads setting takes the cell after the other settings even if the
    // answer comes at once.
    if (channel instanceof AppIOSSDK) channel.getTDIDStatus();
  }

  private openNews(): void {
    const newest = getReadAnounceId();
    // A negative id means that there is nothing to show, so the contact button stays and no id is
    // stored.
    if (newest < 0) return tip(NO_NEWS);
    notify('HIDE_KEFU');
    notify('TRIGGER_ANNOUCE', newest);
    // Stored before the update below, which reads it back to clear the point.
    LocalStorageMgr.set_read_annouceid(newest);
    this.updateRedPoints();
  }

  /** Shows or hides the explanation of gift recommendations. */
  private showInfo(visible: boolean): void {
    this.boxRe.visible = visible;
  }
}

/**
 * In the page's layout, only `btnGonggao`, `btnUser` and `btnFaq` have this child. For another
 * button, the `!` would hide its absence from the compiler.
 */
function redPoint(button: Node): Node {
  return button.getChildByName('imgRedpoint')!;
}
