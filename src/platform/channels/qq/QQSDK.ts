/*
 * Extends the `ProfileSDK` login with QQ's stored profile consent, and adds sharing and banners.
 * `doLogin` hands over stored credentials before the login runs. `completeLogin` then either
 * finishes directly or leaves the end of the login to the profile button, whose answer is stored
 * for later runs.
 */
import { notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import type { Node, Point } from '#engine';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import type { Done } from '../../BaseSDK';
import { type LaunchOptions, miniHost } from '../../miniHost';
import { Banner } from '../ads/Banner';
import { ProfileSDK } from '../tessik/ProfileSDK';
import { shareByTessik } from '../tessik/shares';
import { QQminiCreateUserInfoButton } from './userInfoButton';

/** The QQ mini-game channel. */
export class QQSDK extends ProfileSDK {
  private readonly banner = new Banner();

  override getLaunchOptionsSync(): LaunchOptions | null {
    return miniHost()?.getLaunchOptionsSync?.() ?? super.getLaunchOptionsSync();
  }
  override supportShareDesktopIcon(): boolean {
    return true;
  }

  override doLogin(): void {
    const credentials = LocalStorageMgr.get_WX_MINIGAME_USERINFO();
    if (credentials) this.onAuthorize(credentials);
    super.doLogin();
  }

  protected onAuthorize(credentials: object): void {
    this.tessik?.setProp('WX_MINIGAME_USERINFO', credentials);
  }

  protected override completeLogin(): void {
    const { name, photo } = this.signatureInfo;
    // Needs both stored credentials and a name or photo. With a name but no credentials, for
    // example, the player is asked, and asking first clears what was stored.
    if (LocalStorageMgr.get_WX_MINIGAME_USERINFO() && (name || photo)) super.completeLogin();
    else QQminiCreateUserInfoButton(this, miniHost(), this.signatureInfo);
  }

  override do_channel_share(
    _at: Point,
    title: string,
    query: string,
    imageUrl: string,
    success?: Done,
    fail?: Done,
  ): void {
    const report = (text: string, callback?: Done) => () => {
      notify('SHOW_TIPS', { text });
      callback?.();
    };
    const outcome = { success: report('分享成功', success), fail: report('分享失败', fail) };
    // A false result means that the share wasn't started, so `fail` is called directly, without
    // the tip.
    if (!shareByTessik(this.tessik, { title, query, imageUrl }, outcome)) fail?.();
  }

  override watchBannerAD(target: Node): void {
    this.banner.show(gameConfig.channel_settings.banner_unit, target);
  }
  override hideBannerAD(): void {
    this.banner.hide();
  }
}
