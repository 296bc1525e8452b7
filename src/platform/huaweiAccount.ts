import type { Tessik } from './Tessik';

/** The channel name of Huawei mini-games. */
export const HUAWEI = 'huaweiminigame';

/** The game's Huawei account, which the publisher's SDK needs for payments. Huawei builds fill in the values. */
const account = {
  APPID: '',
  COUNTRY_CODE: 'CN',
  MERCHANT_ID: '',
  MERCHANT_NAME: '',
  /** The public key of the payments: RSA, Base64 of its DER form. */
  RSA_PUBLIC: '',
};

export function setHuaweiAccount(tessik: Tessik): void {
  for (const [name, value] of Object.entries(account)) tessik.setPropStr(name, value);
}
