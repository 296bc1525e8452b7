/*
 * Wording for the crown challenge and its neighbours: levels, chests, reward tiers, the shared
 * invitation to beat a score, and the notice of a full bank.
 */
import type { Texts } from '../Words';

/**
 * The text for the next tier adds no percent sign, so the value has to bring its own: percent
 * "80%" and num 3 give "Overtake 80% of players for tier 3 rewards". Level numbers arrive as
 * level, pass or num depending on the entry. LEVEL_SHORT and LEVEL share their Chinese wording and
 * differ only in English, "Lv.5" against "Level 5".
 */
export default {
  86403008: { name: 'LEVEL_PASSED', cn: '通过第{data.pass}关', en: 'Level {data.pass} cleared!' },
  101229: {
    name: 'NEXT_TIER',
    cn: '超过{data.percent}的玩家可获得第{data.num}档奖励',
    en: 'Overtake {data.percent} of players for tier {data.num} rewards',
  },
  101276: {
    name: 'LOTTERY_RULES',
    cn: '打开宝箱赢通关卡，每张可跳过一关。越往后奖励越多！',
    en: 'Each pass skips a level. Every chest holds more than the last!',
  },
  61100001: { name: 'CHEST_LOCKED', cn: '这个宝箱现在不能打开', en: 'This chest can’t be opened now' },
  61100003: { name: 'NO_CHESTS', cn: '没宝箱数据', en: 'There are no chests to open' },
  61100004: {
    name: 'UNLOCKS_AT_LEVEL',
    cn: '通过{data.level}关解锁',
    en: 'Clear level {data.level} to unlock',
  },
  61100005: { name: 'LEVEL_SHORT', cn: '第{data.level}关', en: 'Lv.{data.level}' },
  61100006: {
    name: 'GOAL_NOT_CLAIMABLE',
    cn: '这个奖励现在不能领取',
    en: 'This reward can’t be claimed now',
  },
  61100007: { name: 'CROWN_LOCKED', cn: '皇冠挑战还没有解锁', en: 'The crown challenge is still locked' },
  61100008: { name: 'LEVEL', cn: '第{data.level}关', en: 'Level {data.level}' },
  61100009: { name: 'CROWNS_MISSED', cn: '还差{data.num}个皇冠', en: 'Crowns missed: {data.num}' },
  30000029: {
    name: 'CROWN_SHARE_TITLE',
    cn: '我在皇冠挑战中闯到了第{data.num}关，你能超过我吗？',
    en: 'I reached level {data.num} in the crown challenge. Can you beat that?',
  },
  61100020: {
    name: 'BANK_FULL',
    cn: '后院的银行存满啦，快去收取吧',
    en: 'The bank in your yard is full. Go and collect!',
  },
} satisfies Texts;
