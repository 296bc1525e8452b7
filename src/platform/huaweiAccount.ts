import type { Tessik } from './Tessik';

/** The name of Huawei's mini-games. */
export const HUAWEI = 'huaweiminigame';

/** The game's account with Huawei, as the maker's SDK wants it for payments. A build for Huawei has the values. */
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
