/*
 * Builds Facebook's instant-game interface on the shared `StandIn`, so that a test scripts it
 * through the same state as the other hosts. Sharing, ads, matching, login and bot subscription go
 * through `host.run`, which records them and settles later.
 */
import type { FBSDK } from '#platform/channels/facebook/FBSDK';
import type { StandIn } from './StandIn';

/** Facebook's instant-game interface. */
export function facebookApi(host: StandIn): FBSDK {
  const { account } = host.around;
  // A cancelled dialog or a set failure is swallowed; the game notices only that `done` is not
  // called.
  const share = (options: object, done: () => void) =>
    void host.run('share', options, () => host.show('share')).then(done, () => {});
  // Reads `launch` at each call, since a test may replace it. `{ a: '1', b: '2' }` gives
  // `a=1&b=2`, without URL encoding.
  const query = () =>
    Object.entries(host.launch.query ?? {})
      .map((pair) => pair.join('='))
      .join('&');
  return {
    setLoadingProgress() {},
    startGameAsync: (started) => started(),
    getLocale: () => 'en_US',
    onPause: host.on('hide'),
    getSupportedAPIs: () => ['payments.purchaseAsync'],
    getRealSDK: () => ({ payments: { onReady: (ready) => ready() } }),
    getEntryPointData: () => ({ query: query() }),
    getRewardedVideoAsync: async () => ({
      loadAsync: () => host.run('loadAd', {}, () => {}),
      showAsync: () => host.run('showAd', {}, () => host.show('ad')),
    }),
    shareAsync: share,
    updateAsync: share,
    canCreateShortcutAsync: async () => false,
    createShortcutAsync() {},
    matchPlayerAsync: (groupId) => host.run('matchPlayer', groupId, () => {}),
    context: {
      getID: () => 'context',
      chooseAsync: (_options, chosen) => chosen(),
      // Answers at once and records no call; an error in `failures.switch` becomes the `value`.
      switchAsync: () => ({
        state: host.failures.switch ? 'failed' : 'pending',
        value: host.failures.switch,
      }),
    },
    player: {
      getID: () => account,
      getName: () => account,
      getPhoto: () => '',
      getSignedPlayerInfoAsync: () =>
        host.run('login', {}, async () => ({ $1: { playerID: account, signature: await host.loginCode() } })),
      canSubscribeBotAsync: (done) => done(true),
      subscribeBotAsync: (success, fail) => void host.run('subscribeBot', {}, () => {}).then(success, fail),
    },
  };
}
