/*
 * Gets the player's consent in one of two ways: through the host's native button, or through the
 * page's own button and a request to the channel. Both end in `onProfile`, which confirms a
 * profile with consent and treats other answers as a refusal. A refusal only stores the way back
 * to the login in `next`, and `closeComplete` runs it.
 */
import { notify } from '#core/GameFacade';
import { getToScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { holdClicks } from '#engine';
import { GameConnection } from '#net/GameConnection';
import { hasConsented } from '#platform/channels/login';
import { type HostProfile, miniHost, type UserInfoButton } from '#platform/miniHost';
import { sdkPlatform } from '#platform/sdkPlatform';
import * as ui from '#ui/pages';
import { screenRect } from '#util/display/screenRect';
import { confirmProfile } from './confirmProfile';

/** Asks for consent to use the player's profile. Without it, the game can't be played on this host. */
export class ChannelAuthView extends ui.game.WXauthorizeUI {
  /** The host's native button, placed over the page's button. */
  private hostButton: UserInfoButton | null = null;
  /**
   * Runs once the page has closed. It stays empty after consent, so the player remains in the
   * current scene.
   */
  private next = () => {};

  override init(): void {
    super.init();
    this.childName = 'chanelAuthView';
    this.btnClose.onClick(this, this.onReject);
  }

  /** The button has reached its final position. */
  override openComplete(): void {
    const host = miniHost();
    if (host?.createUserInfoButton && !host.getUserProfile) {
      // The native button draws its own text over this label.
      this.btnLabel.visible = false;
      this.hostButton = host.createUserInfoButton({
        type: 'text',
        text: '是',
        withCredentials: true,
        style: { ...screenRect(this.btnAccept), ...BUTTON_STYLE },
      });
      this.hostButton.onTap((profile) => this.onProfile(profile));
    } else {
      this.btnAccept.onClick(this, this.requestProfile);
    }
  }

  /** The page ends with the answer. Meanwhile the host would refuse a second request. */
  private requestProfile(): void {
    holdClicks(this.btnAccept);
    sdkPlatform()?.getProfileData((profile) => this.onProfile(profile));
  }

  onReject(): void {
    this.next = backToLogin;
    this.closeView();
  }

  override closeComplete(): void {
    super.closeComplete();
    this.next();
  }

  override destroy(): void {
    // The host owns this button, so destroying the page's nodes would not remove it.
    this.hostButton?.destroy();
    this.hostButton = null;
    super.destroy();
  }

  private onProfile(profile: Partial<HostProfile> | null): void {
    // An answer can arrive after the page has closed, and must not confirm or refuse anything
    // then.
    if (!this.isOpen) return;
    if (hasConsented(profile)) {
      confirmProfile(profile).then(
        () => this.closeView(),
        () => this.onReject(),
      );
    } else this.onReject();
  }
}

const BUTTON_STYLE = {
  lineHeight: 40,
  fontSize: 16,
  borderRadius: 30,
  textAlign: 'center',
  color: '#ffffff',
};

function backToLogin(): void {
  GameConnection.getInstance().disconnect(GameConnection.DISCONNECT_TYPE.STOP);
  notify('SWITCH_SCENE', { from: getToScene(), to: SceneEnum.LOGIN });
}
