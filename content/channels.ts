import { SDK_TYPE } from '#platform/SDK_TYPE';

export interface Channel {
  sdk_target: SDK_TYPE;
  /** The host's name in the billing service. */
  app_channel: string;
  /** What the host loads: one script without a browser, a web page, or an app's package with its patch files. */
  form: 'miniGame' | 'page' | 'app';
}

/** Every channel, by the name that `npm run build -- --channel` and `?host=` take. */
export const CHANNELS = {
  wechat: { sdk_target: SDK_TYPE.SDK_WXIN, app_channel: 'wx', form: 'miniGame' },
  baidu: { sdk_target: SDK_TYPE.SDK_BAIDU, app_channel: 'baiduminigame', form: 'miniGame' },
  bytedance: { sdk_target: SDK_TYPE.SDK_TT, app_channel: 'toutiao_miniapp', form: 'miniGame' },
  oppo: { sdk_target: SDK_TYPE.SDK_OPPO, app_channel: 'oppo_miniapp', form: 'miniGame' },
  qq: { sdk_target: SDK_TYPE.SDK_QQMINI, app_channel: 'qqminigame', form: 'miniGame' },
  xiaomi: { sdk_target: SDK_TYPE.SDK_XIAOMI, app_channel: 'miminigame', form: 'miniGame' },
  vivo: { sdk_target: SDK_TYPE.SDK_VIVO, app_channel: 'vivo_miniapp', form: 'miniGame' },
  huawei: { sdk_target: SDK_TYPE.SDK_HUAWEI, app_channel: 'huaweiminigame', form: 'miniGame' },
  corrib: { sdk_target: SDK_TYPE.SDK_CORRIB, app_channel: '91yigame', form: 'miniGame' },
  '4399': { sdk_target: SDK_TYPE.SDK_4399, app_channel: '4399minigame', form: 'page' },
  facebook: { sdk_target: SDK_TYPE.SDK_FACEBOOK, app_channel: 'facebook_instantgames', form: 'page' },
  android: { sdk_target: SDK_TYPE.SDK_APP_ANDROID, app_channel: 'verrano', form: 'app' },
  ios: { sdk_target: SDK_TYPE.SDK_APP_IOS, app_channel: 'app_store', form: 'app' },
} as const satisfies Record<string, Channel>;

export type ChannelName = keyof typeof CHANNELS;
