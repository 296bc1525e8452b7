import type { BaseSDK } from './BaseSDK';
import { BaiduSDK } from './channels/baidu/BaiduSDK';
import { TtSDK } from './channels/byteDance/TtSDK';
import { CorribSDK } from './channels/corrib/CorribSDK';
import { FacebookSDK } from './channels/facebook/FacebookSDK';
import { OppoSDK } from './channels/oppo/OppoSDK';
import { QQSDK } from './channels/qq/QQSDK';
import { HuaweiSDK } from './channels/tessik/HuaweiSDK';
import { VivoSDK, XiaomiSDK } from './channels/tessik/QuickGameSDK';
import { TessikSDK } from './channels/tessik/TessikSDK';
import { WxUtils } from './channels/wx/WxUtils';
import { AppAndroidSDK } from './native/AppAndroidSDK';
import { AppIOSSDK } from './native/AppIOSSDK';
import { SDK_TYPE } from './SDK_TYPE';
import { cur_sdk, sdkPlatform, set_cur_sdk, setSdkPlatform } from './sdkPlatform';

/** The channel class of each host type. Types not listed use WeChat's. */
const CHANNELS: { readonly [K in SDK_TYPE]?: new () => BaseSDK } = {
  [SDK_TYPE.SDK_WXIN]: WxUtils,
  [SDK_TYPE.SDK_FACEBOOK]: FacebookSDK,
  [SDK_TYPE.SDK_OPPO]: OppoSDK,
  [SDK_TYPE.SDK_TT]: TtSDK,
  [SDK_TYPE.SDK_BAIDU]: BaiduSDK,
  [SDK_TYPE.SDK_QQMINI]: QQSDK,
  [SDK_TYPE.SDK_4399]: TessikSDK,
  [SDK_TYPE.SDK_VIVO]: VivoSDK,
  [SDK_TYPE.SDK_XIAOMI]: XiaomiSDK,
  [SDK_TYPE.SDK_HUAWEI]: HuaweiSDK,
  [SDK_TYPE.SDK_CORRIB]: CorribSDK,
  [SDK_TYPE.SDK_APP_ANDROID]: AppAndroidSDK,
  [SDK_TYPE.SDK_APP_IOS]: AppIOSSDK,
};

/** Creates the channel singleton. */
export class SDKFactory {
  static get cur_sdk(): SDK_TYPE {
    return cur_sdk();
  }

  static set_cur_sdk(type: SDK_TYPE): void {
    set_cur_sdk(type);
  }

  /** Returns the channel, creating it for the current type on the first call. */
  static getSDK(): BaseSDK {
    const made = sdkPlatform();
    if (made) return made;
    const channel = new (CHANNELS[cur_sdk()] ?? WxUtils)();
    setSdkPlatform(channel);
    // Native shells call the channel by this name.
    Object.assign(globalThis, { sdk_platform: channel });
    return channel;
  }
}
