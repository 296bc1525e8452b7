/*
 * General wording that belongs to no single feature: server trouble, day and allowance counters,
 * and the tips of the scrolling banner.
 */
import type { Texts } from '../Words';

/**
 * Counters take val0, so 3 gives "Day 3" or "Left today: 3". The banner's ids are not contiguous:
 * 53000004 is followed by 53000006, so counting up from the first one would reach a number that
 * has no text here.
 */
export default {
  100277: {
    name: 'UNKNOWN_MESSAGE',
    cn: '收到一条新消息，更新游戏后可以查看',
    en: 'You have a new message. Update the game to read it',
  },
  100999: {
    name: 'SERVER_BUSY',
    cn: '服务器繁忙，请稍后再试',
    en: 'The server is busy. Please try again later',
  },
  52000001: {
    cn: '回到家里装修可以获得星星，现在就去吗？',
    en: 'Building your home brings stars. Go there now?',
  },
  60100100: { name: 'DAY_NUMBER', cn: '第{data.val0}天', en: 'Day {data.val0}' },
  60500100: { name: 'LEFT_TODAY', cn: '今日剩余次数：{data.val0}', en: 'Left today: {data.val0}' },

  // The scrolling banner.
  53000000: { cn: '飞刀命中越多，金币越多！', en: 'The more knives you land, the more coins you get!' },
  53000001: { cn: '每天都来看看狗狗，它们会想你的', en: 'Come and see your dogs every day: they miss you' },
  53000002: { cn: '装修小屋可以获得星星', en: 'Building your home brings stars' },
  53000003: { cn: '体力会自己慢慢恢复', en: 'Energy refills over time' },
  53000004: { cn: '纯度越高，狗狗越值钱', en: 'The higher its purity, the more a dog is worth' },
  53000006: { cn: '看准时机再出手，别碰到别的飞刀', en: 'Wait for your moment: knives must not touch' },
  53000007: { cn: '送礼物给好友，好友也会记得你', en: 'Friends remember who sends them gifts' },
  53000008: { cn: '捣蛋之后，小心别人来报复', en: 'After a trick, expect one in return' },
} satisfies Texts;
