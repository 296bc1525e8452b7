/*
 * Supplies the Chinese and English wording for family gifts: two rank words, in lower case unlike
 * the marks in familyHome, and refusals for opened gifts and purchase limits.
 */
import type { Texts } from '../Words';

export default {
  200054: { name: 'GIFT_RANK_LEADER', cn: '小区长', en: 'leader' },
  200053: { name: 'GIFT_RANK_VICE_LEADER', cn: '副手', en: 'vice leader' },
  101272: {
    name: 'NO_MORE_GIFTS_AT_ONCE',
    cn: '这一次不能再多买啦',
    en: 'You can’t buy more of them at once',
  },
  62303001: { name: 'FAMILY_GIFT_GONE', cn: '这份礼物已经打开过啦', en: 'This gift has already been opened' },
  62303002: {
    name: 'FAMILY_GIFT_LIMIT',
    cn: '今天的礼物已经买够啦，明天再来吧',
    en: 'You have bought all of today’s gifts. Come back tomorrow',
  },
} satisfies Texts;
