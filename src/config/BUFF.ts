/** The ids of temporary player bonuses. A buff's table is named `buff/<id>`. */
export enum BUFF {
  /** Ads are skipped and their rewards given. */
  BUFF_VIP_AD_FREE = 'vip_ad_free',
  /** Strength regenerates faster. */
  BUFF_VIP_AP_RATE_BUFF = 'vip_ap_rate_buff',
  BUFF_VIP_CROWN_GOLD = 'vip_crown_gold',
}
