/*
 * Holds the wording for the growth pack: its three days of rewards, claiming, purchase limits and
 * restocking. Most entries are written out, but the texts on how many packs remain are built when
 * the module loads and spread into the table, so their number follows GIFT_SOLDOUT_COUNT.
 */
import { GIFT_SOLDOUT_COUNT } from '../tables/growthDiary';
import type { Texts } from '../Words';

/**
 * The id is 101510 plus the number left, from 0 to GIFT_SOLDOUT_COUNT - 1. A count of 3 gives
 * 101510 to 101512, for 0, 1 and 2 more. A count of 86 would reach 101595 and, being spread in
 * later, replace that entry.
 */
const packsLeft = Array.from({ length: GIFT_SOLDOUT_COUNT }, (_, left) => [
  101510 + left,
  { cn: `买下这个礼包后，本期还能再买${left}个`, en: `After this pack you can buy ${left} more this week` },
]);

/** The growth pack. */
export default {
  101061: { name: 'NEXT_REWARD_IN', cn: '距离下次领取：', en: 'Next reward in ' },
  101497: {
    name: 'BIGGER_PACKS_ADVICE',
    cn: '更大的礼包更划算，确定买这个吗？',
    en: 'The bigger packs are better value. Buy this one?',
  },
  101498: { cn: '第一天', en: 'Day 1' },
  101499: { cn: '第二天', en: 'Day 2' },
  101500: { cn: '第三天', en: 'Day 3' },
  101501: { name: 'BUY_PACK_FIRST', cn: '购买礼包后才能领取', en: 'Buy this pack to claim its rewards' },
  101503: { name: 'TOMORROW', cn: '明日可领', en: 'Tomorrow' },
  101504: { name: 'REWARD_NOT_DUE', cn: '还没到领取时间', en: 'This reward isn’t due yet' },
  101505: { name: 'CLAIM_PACK', cn: '领取', en: 'Claim' },
  101507: { name: 'PACK_CLAIMED', cn: '已领取', en: 'Claimed' },
  101595: {
    name: 'BOUGHT_OF_LIMIT',
    cn: '限购 {data.sold_count}/{data.purchase_limit}',
    en: 'Bought {data.sold_count}/{data.purchase_limit}',
  },
  301105: { name: 'RESTOCKS_IN', cn: '刷新倒计时：', en: 'Restocks in ' },
  ...(Object.fromEntries(packsLeft) as Texts),
  61530001: {
    name: 'NEXT_BONUS_RAISED',
    cn: '额外赠送的{data.name}提升至{data.amount}',
    en: 'Next bonus raised: {data.amount} {data.name}',
  },
  61530002: { name: 'PACK_SOLD_OUT', cn: '礼包已经卖完了', en: 'This pack is sold out' },
  61530003: { name: 'SOLD_OUT', cn: '已售罄', en: 'Sold out' },
  61530004: { name: 'GET', cn: '获取', en: 'Get' },
} satisfies Texts;
