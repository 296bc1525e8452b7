/*
 * Provides the services that the channels' hosts have in common, by translating them to a
 * `StandIn`. Operations with callbacks are recorded and run asynchronously, and subscriptions go
 * to the listener sets that `host.emit` serves, so a test can raise events such as `show` or
 * `updateReady` itself. Rewarded videos have a function of their own, because a host may also
 * offer them elsewhere.
 */
import type { VideoAd } from '#platform/channels/ads/video';
import type { MiniHost } from '#platform/miniHost';
import { unknownSystem } from '#platform/SystemInfo';
import type { StandIn } from './StandIn';

/** The services that all mini-game hosts offer. */
export function miniGameApi(host: StandIn): MiniHost {
  return {
    login: host.operation('login', async () => ({ code: await host.loginCode(), isLogin: true })),
    checkSession: host.operation('checkSession', () => ({})),
    getUserInfo: host.operation('getUserInfo', () => host.profile()),
    createUserInfoButton: ({ style }) => {
      let tapped = (_profile: object) => {};
      // Looks up `tapped` at the moment of the tap, so a listener set after the button was made is
      // heard. Without consent it gets an empty object and no error.
      const destroy = host.around.showButton(style, () => tapped(host.consents ? host.profile() : {}));
      const onTap = (listener: typeof tapped) => {
        tapped = listener;
      };
      return { onTap, destroy };
    },
    getSystemInfo: host.operation('getSystemInfo', () => ({ ...unknownSystem(), ...host.system })),
    getSystemInfoSync: () => host.system,
    getLaunchOptionsSync: () => host.launch,
    getUpdateManager: () => ({
      onCheckForUpdate: (listener) => listener({ hasUpdate: false }),
      onUpdateReady: host.on('updateReady'),
      onUpdateFailed: host.on('updateFailed'),
      applyUpdate: () => void host.calls.push(['applyUpdate', {}]),
    }),
    showModal: host.operation('showModal', () => ({})),
    onMemoryWarning: host.on('memoryWarning'),
    setKeepScreenOn: (options) => void host.calls.push(['setKeepScreenOn', options]),
    onShow: host.on('show'),
    onHide: host.on('hide'),
    shareAppMessage: host.operation('share', (): unknown => host.show('share')),
    onShareAppMessage: (provider) => host.calls.push(['onShareAppMessage', provider]),
    createRewardedVideoAd: () => videoAd(host),
    createBannerAd: (options) => {
      host.calls.push(['createBannerAd', options]);
      const note = (name: string) => () => host.run(name, options, () => {});
      // Waits for a microtask, so the caller can finish setting up the banner before `loaded`
      // runs.
      const onLoad = (loaded: () => void) => void Promise.resolve().then(loaded);
      return {
        onLoad,
        onError() {},
        show: note('showBanner'),
        hide: note('hideBanner'),
        destroy: note('destroyBanner'),
      };
    },
  };
}

/** As on real hosts, a failure both rejects the call and raises the error event. */
export function videoAd(host: StandIn): VideoAd {
  const step = (name: string, work: () => void) => () => {
    const running = host.run(name, {}, work);
    // This branch only raises the event; the caller still receives the original promise with its
    // rejection.
    running.catch((error) => host.emit('adError', error));
    return running;
  };
  // Listeners belong to the host, so two ads of one host hear each other's events. A player who
  // breaks off the video causes no error: `adClose` reports `isEnded: false`, before the promise
  // of `show` resolves.
  return {
    load: step('loadAd', () => host.emit('adLoad')),
    show: step('showAd', () => host.emit('adClose', { isEnded: host.around.confirm('ad') })),
    onLoad: host.on('adLoad'),
    onClose: host.on('adClose'),
    offClose: host.off('adClose'),
    onError: host.on('adError'),
    offError: host.off('adError'),
  };
}
