import { clock, release, stackOf } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { AD_POS } from '../AD_POS';
import { AdRequest, LOADING_MS } from '../channels/ads/AdRequest';
import { TelvoMgr } from '../reports/TelvoMgr';
import { Telvotype } from '../reports/Telvotype';
import { SDK_TYPE } from '../SDK_TYPE';
import { cur_sdk, sdkPlatform, shellBridge } from '../sdkPlatform';
import { APP_CHANNEL } from './APP_CHANNEL';
import { attempt } from './attempt';

interface Callbacks<R extends unknown[]> {
  success?: (...result: R) => void;
  fail?: (reason: string) => void;
}

interface Showing extends Callbacks<[watched: boolean]> {
  /** Mutes the game, and ends the ad if the shell never reports that. */
  request: AdRequest;
}

/** The ad plug-in of an app's shell: loads and shows one rewarded video at a time. */
export class AppAD {
  private static instance?: AppAD;

  /** An ad is loaded and can be shown. */
  isReady = false;
  private hasPlugin = true;
  /** Everyone who waits for the running load. */
  private loading: Callbacks<[]>[] | null = null;
  private showing: Showing | null = null;

  static getInst(): AppAD {
    if (!AppAD.instance) {
      AppAD.instance = cur_sdk() === SDK_TYPE.SDK_APP_IOS ? new AppIOSAD() : new AppAD();
      // The shell calls the `on...` methods by this name.
      Object.assign(globalThis, { APPAD: AppAD.instance });
    }
    return AppAD.instance;
  }

  get adDeviceEnable(): boolean {
    return this.hasPlugin;
  }

  /** Builds for the publisher's own store may have no ads. */
  setADDevice(hasDevices: boolean): void {
    if (sdkPlatform()?.getChannelName() === APP_CHANNEL.VERRANO) this.hasPlugin = hasDevices;
  }

  get isShowing(): boolean {
    return this.showing !== null;
  }

  /** Loads an ad, or joins the load that is running. */
  loadAd(success?: () => void, fail?: (reason: string) => void): void {
    if (this.loading) return void this.loading.push({ success, fail });
    report(Telvotype.LoadAd);
    this.loading = [{ success, fail }];
    const failed = (reason: string) => this.onLoadFail(reason);
    clock.timeout(LOADING_MS, this.loading, failed, 'loadAd timed out');
    this.call('loadAd', failed);
  }

  /** Shows the loaded ad, muting the game meanwhile without changing the player's sound settings. */
  showAd(success?: (watched: boolean) => void, fail?: (reason: string) => void): void {
    this.isReady = false;
    const request = new AdRequest(undefined, () => this.onShowFail('the shell reported no end'));
    this.showing = { request, success, fail };
    request.mute();
    request.shown();
    this.call('showAd', (reason) => this.onShowFail(reason));
  }

  onLoadSuccess(): void {
    this.isReady = true;
    report(Telvotype.OnAdLoaded);
    for (const { success } of this.endLoad()) success?.();
  }

  /** If no load is pending, the failure may belong to the ad being shown. */
  onLoadFail(reason: string): void {
    report(Telvotype.onAdFailedToLoad);
    if (!this.loading) return this.onShowFail(reason);
    for (const { fail } of this.endLoad()) fail?.(reason);
  }

  /** 1: the ad was watched to its end. */
  onShowSuccess(endFlag: number): void {
    this.endShow()?.success?.(endFlag === 1);
  }

  onShowFail(reason: string): void {
    this.endShow()?.fail?.(reason);
  }

  private endLoad(): Callbacks<[]>[] {
    const { loading } = this;
    this.loading = null;
    if (loading) release(loading);
    return loading ?? [];
  }

  private endShow(): Showing | null {
    const { showing } = this;
    this.showing = null;
    showing?.request.settled();
    return showing;
  }

  private call(name: string, failed: (reason: string) => void): void {
    try {
      const bridge = shellBridge();
      if (!bridge) throw new Error('there is no bridge');
      bridge.call(name);
    } catch (error) {
      const reason = stackOf(error);
      GameLogger.LogError(reason);
      failed(reason);
    }
  }
}

/** The iOS plug-in reports the reward first, and the closing separately afterwards. */
export class AppIOSAD extends AppAD {
  private isRewarded = false;

  constructor() {
    super();
    attempt(() => shellBridge()?.callNative('initAd'), undefined);
  }

  override showAd(success?: (watched: boolean) => void, fail?: (reason: string) => void): void {
    this.isRewarded = false;
    super.showAd(success, fail);
  }

  onAdRewarded(_adUnitId: string): void {
    this.isRewarded = true;
  }

  onAdClosed(_adUnitId: string): void {
    this.onShowSuccess(this.isRewarded ? 1 : 0);
  }
}

function report(type: Telvotype): void {
  TelvoMgr.getInstance().postIOSAdToTelvo(AD_POS.LOAD_AD_TOTAL, type);
}
