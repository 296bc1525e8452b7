/** Maps host and app store names to the server's channel names. */
export const CHANNEL_NAME_MAP: Readonly<Record<string, string>> = {
  '4399minigame': 'sre4399',
  vivo_miniapp: 'vivo',
  miminigame: 'mi',
  huaweiminigame: 'hw',
  qqminigame: 'qqm',
  oppo_miniapp: 'oppo',
  facebook_instantgames: 'fb',
  toutiao_miniapp: 'toutiao',
  baiduminigame: 'bd',
  '91yigame': 'wx2',
  // Stores of the native apps.
  verrano: 'appvrnoad',
  oppo: 'appoppo',
  nearme_vivo: 'appvivo',
  huawei: 'apphw',
};
