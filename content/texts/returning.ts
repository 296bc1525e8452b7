/*
 * Words the welcome-back week for returning players, with its recharge rewards and the mail for
 * those left unclaimed.
 */
import type { Texts } from '../Words';

/**
 * The placeholder num changes its unit: yuan in RECHARGE_REACH and RECHARGE_SUM, days in AWAY_FOR.
 * With 30, RECHARGE_SUM gives "¥30".
 */
export default {
  62800030: { name: 'WELCOME_WEEK', cn: '欢迎回家周', en: 'Welcome-Back Week' },
  62800031: { name: 'LINKED_WEEK', cn: '好久不见周', en: 'Good-to-See-You Week' },
  62800032: { name: 'RECHARGE_FREE', cn: '回家就送', en: 'A gift for coming home' },
  62800033: { name: 'RECHARGE_REACH', cn: '累计充值{data.num}元', en: 'Spend ¥{data.num} in all' },
  62800034: { name: 'RECHARGE_SUM', cn: '{data.num}元', en: '¥{data.num}' },
  62800035: { name: 'CLAIM_FREE', cn: '免费领取', en: 'Free' },
  62800036: { name: 'CLAIM_REACHED', cn: '领取', en: 'Claim' },
  62800037: {
    name: 'RECHARGE_MAIL',
    cn: '活动结束了，你已经达成却忘了领取的奖励都在这里。',
    en: 'The week is over. Here are the rewards that you had earned but not claimed.',
  },
  62800038: {
    name: 'AWAY_FOR',
    cn: '距离你上次回家已经{data.num}天了',
    en: 'It’s been {data.num} days since you were last home',
  },
} satisfies Texts;
