/*
 * Chinese and English wording for events: their opening and closing, the reward messages, score
 * goals, daily limits and the restocking of the event shop. Each number leads to one entry, and
 * the braces in its strings mark values that are supplied at run time.
 */
import type { Texts } from '../Words';

/**
 * Both languages of an entry use the same placeholder, so renaming one means changing both strings
 * and whoever supplies the value. With num 3, the daily limit reads "3 a day".
 */
export default {
  101230: { name: 'ACTIVITY_TIME_LEFT', cn: '活动剩余时间:{data.time}', en: 'Time left: {data.time}' },
  62700001: { name: 'ACTIVITY_CLOSED', cn: '这个活动现在没有开放', en: 'This event isn’t open now' },
  62700002: {
    name: 'ACTIVITY_PLACE_MAIL',
    cn: '这一轮活动你获得了第{data.place}名！这是给你的奖励。',
    en: 'You finished No.{data.place} this time! Here is your reward.',
  },
  62700007: {
    name: 'ACTIVITY_SCORE_MAIL',
    cn: '这一轮活动结束了，你还没有领取的积分奖励放在这里啦。',
    en: 'This round is over. Here are the score rewards that you hadn’t claimed yet.',
  },
  62700010: {
    name: 'ACTIVITY_ROUND_OVER',
    cn: '这一轮结束啦，新一轮开始了！',
    en: 'This round is over, and a new one begins!',
  },
  62700011: {
    name: 'ACTIVITY_GOAL',
    cn: '积分达到{data.num}！',
    en: 'You’ve reached {data.num} points!',
  },
  62700003: { name: 'ACTIVITY_SOON', cn: '更多活动，敬请期待', en: 'More events are on their way' },
  62700004: {
    name: 'ACTIVITY_NEXT_STAR',
    cn: '达到{data.star}颗星星，开启下一个活动',
    en: 'The next event opens at {data.star} stars',
  },
  62700005: { name: 'ACTIVITY_DAILY_LIMIT', cn: '每日限购{data.num}次', en: '{data.num} a day' },
  62700008: { name: 'ACTIVITY_ARENA', cn: '狗狗竞技场', en: 'Dog Arena' },
  62700009: { name: 'ACTIVITY_PEAK', cn: '狗狗巅峰赛', en: 'Peak Championship' },
  62700006: {
    name: 'ACTIVITY_SHOP_REFRESH',
    cn: '商品刷新时间: {data.time}',
    en: 'New goods in {data.time}',
  },
} satisfies Texts;
