/** The app stores that a shell can be built for, by the names that the shell reports. */
export const APP_CHANNEL = {
  /** The publisher's own store. */
  VERRANO: 'verrano',
  HUAWEI: 'huawei',
  VIVO: 'nearme_vivo',
  OPPO: 'oppo',
} as const;
