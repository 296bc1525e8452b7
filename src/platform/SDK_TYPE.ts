/** The kinds of channels; the game configuration names the one of a build by its number (`sdk_target`). */
export enum SDK_TYPE {
  SDK_NULL = 0,
  SDK_WXIN = 1,
  SDK_FACEBOOK = 2,
  SDK_OPPO = 3,
  SDK_TT = 4,
  SDK_APP_ANDROID = 5,
  SDK_APP_IOS = 6,
  SDK_BAIDU = 7,
  SDK_QQMINI = 8,
  SDK_4399 = 9,
  SDK_VIVO = 10,
  SDK_XIAOMI = 11,
  SDK_HUAWEI = 12,
  SDK_CORRIB = 13,
}
