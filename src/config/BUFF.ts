/** What gives a player an advantage for a time, by its id. The table of a buff is `buff/` and the id. */
export enum BUFF {
  /** Ads are skipped and their rewards given. */
  BUFF_VIP_AD_FREE = 'vip_ad_free',
  /** Strength comes back faster. */
  BUFF_VIP_AP_RATE_BUFF = 'vip_ap_rate_buff',
  BUFF_VIP_CROWN_GOLD = 'vip_crown_gold',
}
