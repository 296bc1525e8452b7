import { notify } from '#core/GameFacade';
import { getToScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { GameConnection } from '#net/GameConnection';
import { type HostProfile, miniHost, type UserInfoButton } from '#platform/miniHost';
import { sdkPlatform } from '#platform/sdkPlatform';
import * as ui from '#ui/pages';
import { screenRect } from '#util/display/screenRect';
import { confirmProfile } from './confirmProfile';

/** What only a player who has agreed gives. */
const WHOLE = ['userInfo', 'rawData', 'encryptedData', 'iv', 'signature'] as const;

/** Asks the player to let the game use his profile. Who doesn't want that can't go on playing on this host. */
export class ChannelAuthView extends ui.game.WXauthorizeUI {
  /** The host's own button, which lies over the page's. */
  private hostButton: UserInfoButton | null = null;
  private next = () => {};

  override init(): void {
    super.init();
    this.childName = 'chanelAuthView';
    this.btnClose.onClick(this, this.onReject);
  }

  /** The button stands where it stays from here on. */
  override openComplete(): void {
    const host = miniHost();
    if (host?.createUserInfoButton && !host.getUserProfile) {
      this.btnLabel.visible = false;
      this.hostButton = host.createUserInfoButton({
        type: 'text',
        text: '是',
        withCredentials: true,
        style: { ...screenRect(this.btnAccept), ...BUTTON_STYLE },
      });
      this.hostButton.onTap((profile) => this.answered(profile));
    } else {
      const ask = () => sdkPlatform()?.getProfileData((profile) => this.answered(profile));
      this.btnAccept.onClick(this, ask, { throttle: 1000 });
    }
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
    this.hostButton?.destroy();
    this.hostButton = null;
    super.destroy();
  }

  private answered(profile: Partial<HostProfile> | null): void {
    if (this.closing || this.destroyed) return;
    if (profile && WHOLE.every((part) => profile[part])) {
      confirmProfile(profile as HostProfile).then(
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
