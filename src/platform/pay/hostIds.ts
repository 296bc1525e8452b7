/*
 * Computes the numeric host id from the platform kind and the build type.
 */
import { SDK_TYPE } from '../SDK_TYPE';

/** The billing service's id for each host. */
const HOSTID_MAP: { readonly [K in SDK_TYPE]?: number } = {
  [SDK_TYPE.SDK_FACEBOOK]: 101,
  [SDK_TYPE.SDK_WXIN]: 102,
  [SDK_TYPE.SDK_BAIDU]: 103,
  [SDK_TYPE.SDK_XIAOMI]: 104,
  [SDK_TYPE.SDK_TT]: 105,
  [SDK_TYPE.SDK_OPPO]: 106,
  [SDK_TYPE.SDK_VIVO]: 107,
  [SDK_TYPE.SDK_4399]: 108,
  [SDK_TYPE.SDK_QQMINI]: 110,
  [SDK_TYPE.SDK_HUAWEI]: 111,
  [SDK_TYPE.SDK_CORRIB]: 112,
};
const OTHERS = 100;
/** Added in builds for testing. */
const DEBUG = 100;

/**
 * Kinds missing from the map share one id. `SDK_WXIN` gives 102, or 202 in a debug build; an
 * unlisted kind gives 100 or 200.
 */
export function payHostId(kind: SDK_TYPE, isDebug: boolean): number {
  return (HOSTID_MAP[kind] ?? OTHERS) + (isDebug ? DEBUG : 0);
}
