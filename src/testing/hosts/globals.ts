/*
 * Maps each channel to the global objects that its host provides, built over one `StandIn` that
 * holds the recorded calls, failures and listeners. Apart from `4399` and `facebook`, the channels
 * start from the common mini-game interface and add or replace operations. The order of the
 * spreads matters, because a later property replaces an earlier one of the same name. The
 * functions only return the globals and do not install them.
 */
import type { BaiduHost } from '#platform/channels/baidu/BaiduSDK';
import type { ByteDanceHost } from '#platform/channels/byteDance/TtSDK';
import type { Corrib } from '#platform/channels/corrib/CorribSDK';
import type { OppoHost } from '#platform/channels/oppo/OppoHost';
import type { HuaweiHost } from '#platform/channels/tessik/HuaweiSDK';
import type { QuickGameHost } from '#platform/channels/tessik/QuickGameSDK';
import type { MiniHost } from '#platform/miniHost';
import { facebookApi } from './facebookApi';
import { miniGameApi, videoAd } from './miniGameApi';
import type { StandIn } from './StandIn';
import { unifiedApi } from './unifiedApi';

/** The globals that each channel's host provides. */
export const HOST_GLOBALS = {
  wechat: (host) => ({ wx: wechat(host) }),
  baidu: (host) => ({ swan: baidu(host) }),
  bytedance: (host) => ({ ...alsoAsWx('tt', byteDance(host)), ...unifiedApi(host) }),
  oppo: (host) => ({ qg: oppo(host) }),
  qq: (host) => ({ ...alsoAsWx('qq', miniGameApi(host)), ...unifiedApi(host, true) }),
  xiaomi: (host) => ({ qg: miniGameApi(host), ...unifiedApi(host) }),
  vivo: (host) => ({ qg: vivo(host), ...unifiedApi(host) }),
  huawei: (host) => ({ hbs: huawei(host), ...unifiedApi(host) }),
  corrib: (host) => ({ wx: corrib(host), ...unifiedApi(host, true) }),
  '4399': (host) => unifiedApi(host),
  facebook: (host) => ({ FBSDK: facebookApi(host), ...unifiedApi(host) }),
} satisfies Record<string, (host: StandIn) => object>;

/**
 * `satisfies` checks the table without widening its keys, so this is a union of the channel names
 * and not `string`.
 */
export type StandInName = keyof typeof HOST_GLOBALS;

/**
 * Both names hold the same object, so it makes no difference which one the game uses.
 */
const alsoAsWx = (name: string, api: MiniHost) => ({ [name]: api, wx: api });

/**
 * A payment passes the order's `outTradeNo` on as `sn`. If the player cancels, `host.pay` throws
 * before anything is posted, and the game gets `fail`.
 */
function wechat(host: StandIn): MiniHost {
  return {
    ...miniGameApi(host),
    requestMidasPayment: host.operation('pay', ({ outTradeNo }) => host.pay({ sn: outTradeNo })),
    openCustomerServiceConversation: host.operation('customerService', (): unknown => ({})),
  };
}

function baidu(host: StandIn): BaiduHost {
  return {
    ...miniGameApi(host),
    // Real hosts encrypt the data for the game server.
    getUserInfo: host.operation('getUserInfo', () => ({ ...host.profile(), data: host.profile().rawData })),
    getSwanId: host.operation('getSwanId', async () => ({
      data: { swanid: 'swan', swanid_signature: await host.loginCode() },
    })),
    // A synchronous answer has no `fail` callback, so an error set for this operation serves as a
    // switch: it makes `isLogin` false.
    isLoginSync: () => ({ isLogin: !host.failures.isLoginSync }),
    requestPolymerPayment: host.operation('pay', ({ orderInfo }) => host.pay({ sn: orderInfo.tpOrderId })),
    getAntiAddiction: () => ({ onAntiAddiction: host.on('antiAddiction') }),
  };
}

function byteDance(host: StandIn): ByteDanceHost {
  // `requestGamePayment` only asks the player and posts nothing to the server, unlike the payments
  // that use `host.pay`.
  return {
    ...miniGameApi(host),
    requestGamePayment: host.operation('requestGamePayment', (): unknown => host.show('payment')),
    createContactButton: ({ style }) => ({
      destroy: host.around.showButton(style, () => host.calls.push(['customerService', {}])),
    }),
    // Starting and stopping raise their events at once, within the call, so listeners must be
    // subscribed before. Neither is recorded in `calls`.
    getGameRecorderManager: () => ({
      start: () => host.emit('recordStart'),
      stop: () => host.emit('recordStop', { videoPath: 'tmp/video.mp4' }),
      onStart: host.on('recordStart'),
      onStop: host.on('recordStop'),
    }),
  };
}

function oppo(host: StandIn): OppoHost {
  const { account } = host.around;
  // `login` has to follow the spread, as it replaces the common one: here the login code is called
  // `token` and comes with the account.
  return {
    ...miniGameApi(host),
    login: host.operation('login', async () => ({
      token: await host.loginCode(),
      uid: account,
      nickName: account,
      avatar: '',
    })),
    initAdService: host.operation('initAdService', () => ({})),
    pay: host.operation('pay', ({ orderNo }) => host.pay({ sn: orderNo })),
  };
}

function vivo(host: StandIn): QuickGameHost {
  // The nickname is given even when `consents` is false, as this operation doesn't go through
  // `host.profile`.
  return {
    ...miniGameApi(host),
    getProfile: host.operation('getProfile', () => ({ nickname: host.around.account })),
  };
}

function huawei(host: StandIn): HuaweiHost {
  return {
    ...miniGameApi(host),
    // Calls `success` or `fail` from the event, but not `complete`, which `host.operation` would
    // also call.
    submitPlayerEvent: (event) =>
      void host
        .run('submitPlayerEvent', event, () => ({ transactionId: 'play1' }))
        .then(event.success, event.fail),
    getPlayerExtraInfo: host.operation('getPlayerExtraInfo', () => ({
      isAdult: host.isAdult,
      isRealName: true,
    })),
  };
}

function corrib(host: StandIn): MiniHost & { crSDK: Corrib } {
  return {
    ...miniGameApi(host),
    getUserProfile: host.operation('getUserProfile', () => host.profile()),
    crSDK: {
      createRewardedVideoAd: () => videoAd(host),
      // The order number travels in `program_param`. There is no callback for the outcome, so the
      // catch keeps a cancelled or refused payment from becoming an unhandled rejection.
      payByCS: (options) =>
        void host.run('payByCS', options, () => host.pay({ sn: options.program_param })).catch(() => {}),
    },
  };
}
