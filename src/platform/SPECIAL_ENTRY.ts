/** Features that a channel may or may not offer. */
export enum SPECIAL_ENTRY {
  /** The player may change name and profile. */
  EDIT_INFO = 0,
  SHARE = 1,
  /** The login first looks for the internal test host. */
  AUTO_CHECK_DEBUG = 2,
  /** Players worldwide share one server, so countdowns are shown instead of times of day. */
  GLOBAL_TIME = 3,
  /** On iOS, payment goes through customer service and a web page. */
  IOS_PAY_BY_CS = 4,
}
