/*
 * Wording for the daily sign-in rewards, the invitation of new friends and the redeeming of gift
 * codes.
 */
import type { Texts } from '../Words';

/**
 * Placeholder names differ between entries and have to be matched exactly: receive_cnt 1 and
 * total_cnt 3 give "Claimed today: 1/3", while the invitations take val1. The hour's wait after
 * wrong codes is fixed wording in both languages.
 */
export default {
  100368: { name: 'TOO_FEW_INVITED', cn: '还没有足够的新朋友哦', en: 'You need more new friends for this' },
  100387: { name: 'SIGN_IN_NOT_NOW', cn: '现在还不能领取哦', en: 'You can’t claim this now' },
  101042: { name: 'INVITE_PROGRESS', cn: '邀请{data.val1}位新朋友', en: 'New friends: {data.val1}' },
  200445: {
    name: 'SIGN_IN_CLAIMED',
    cn: '今天已领取 {data.receive_cnt}/{data.total_cnt}',
    en: 'Claimed today: {data.receive_cnt}/{data.total_cnt}',
  },
  62800001: { name: 'SIGN_IN_LATER', cn: '还没到时间', en: 'Later today' },
  62800002: { name: 'SIGN_IN_MISSED', cn: '明天再来吧', en: 'Tomorrow' },

  62800010: { name: 'CODE_REDEEMED', cn: '兑换成功', en: 'Code redeemed!' },
  62800011: { name: 'CODE_INVALID', cn: '没有这个礼包码', en: 'This code isn’t valid' },
  62800012: { name: 'CODE_USED', cn: '你已经用过这个礼包码啦', en: 'You’ve already used this code' },
  62800013: {
    name: 'TOO_MANY_CODES',
    cn: '输错太多次了，一小时后再试吧',
    en: 'Too many wrong codes. Please try again in an hour',
  },
} satisfies Texts;
