/** The app stores that a shell can be built for, by the names that it tells. */
export const APP_CHANNEL = {
  /** The maker's own. */
  VERRANO: 'verrano',
  HUAWEI: 'huawei',
  VIVO: 'nearme_vivo',
  OPPO: 'oppo',
} as const;
