import { notify } from '#core/GameFacade';
import { device } from '#engine';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { type HostProfile, miniHost } from '../../miniHost';
import { TessikSDK } from './TessikSDK';

const STORED_PROFILE = 'profiledata';
/** The launch scene of the desktop icon. */
const DESKTOP_SCENE = 1023;

/** A channel whose host shares the player's profile only with their consent. Whoever gave none is asked again later. */
export abstract class ProfileSDK extends TessikSDK {
  private needAuth = false;

  override init(): void {
    super.init();
    this.on('EVENT_USER_AUTHORIZE', this, this.onAuthorize);
    this.on('ASK_FOR_EVALUATE', this, () => this.needAuth && notify('SHOW_CHANNEL_AUTH_VIEW'));
    this.on('AUTH_CONFIRMED', this, () => {
      this.needAuth = false;
    });
  }

  /** Passes the credentials of the player's consent on to the SDK. */
  protected abstract onAuthorize(credentials: object): void;

  override doAuth(): void {
    const { name, photo } = this.signatureInfo;
    this.needAuth = !(LocalStorageMgr.get_WX_MINIGAME_USERINFO() && name && photo);
    this.signatureInfo.is_user_info_auth = !this.needAuth;
    super.doAuth();
  }

  protected getLocalProfileData(): HostProfile | null {
    return LocalStorageMgr.getJSON(STORED_PROFILE);
  }

  override getProfileData(done: (profile: HostProfile | null) => void): void {
    const host = miniHost();
    const stored = this.getLocalProfileData();
    if (stored || !host?.getUserProfile) return done(stored);
    const success = (profile: HostProfile) => {
      if (profile.userInfo) LocalStorageMgr.setJSON(STORED_PROFILE, profile);
      done(profile);
    };
    host.getUserProfile({ lang: 'zh_CN', desc: '用户完善玩家资源', success, fail: () => done(null) });
  }

  override isEnterFromDesktopIcon(): boolean {
    return device.android ? miniHost()?.getLaunchOptionsSync?.().scene === DESKTOP_SCENE : device.ios;
  }
}
