import { BUFF } from '#config/BUFF';

/** Builds a table of percentages from thresholds. */
const percents = (list: Readonly<Record<number, number>>) =>
  Object.fromEntries(Object.entries(list).map(([key, iPercent]) => [key, { iPercent }]));

export default {
  'buff/buff': {
    star_buff: { iInit: 1 },
    [BUFF.BUFF_VIP_AD_FREE]: { iInit: 1 },
    [BUFF.BUFF_VIP_AP_RATE_BUFF]: { iInit: 1 },
    [BUFF.BUFF_VIP_CROWN_GOLD]: { iInit: 1 },
  },
  // By stars.
  'buff/star_buff': percents({ 10: 5, 20: 10, 35: 15, 50: 20, 75: 25, 100: 30, 150: 40, 200: 50, 300: 60 }),
  // By the level of the monthly card.
  'buff/vip_ap_rate_buff': percents({ 1: 25, 2: 50, 3: 100 }),
  'buff/vip_crown_gold': percents({ 1: 10, 2: 20, 3: 30 }),
};
