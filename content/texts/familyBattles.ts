/*
 * Holds the player-facing wording of the battles between families: choosing a rival, its house
 * floor by floor, the peak battle, the fight, the countdowns, the closing letter and the refusals.
 * It is plain data with no logic. Each entry sits under a numeric id and pairs a Chinese with an
 * English text, and most also carry a name. Braced parts such as {data.val0} mark where a value
 * goes, so both languages must spell the key the same way. The satisfies check tests the shape of
 * the table while the exported type keeps its exact ids.
 */
import type { Texts } from '../Words';

/**
 * Units differ by entry. {data.per} has no percent sign after it, so the value must bring one:
 * '80%' gives 'Ahead of 80%'. 50010024 writes the hours itself, so 8 gives 'for 8 h'. Trailing
 * spaces, as in 'Rank: ', are part of the text. Equal English doesn't make entries
 * interchangeable: 101032 and 62400012 both read 'Ends in ' but differ in Chinese. The weekdays,
 * 22:00 and the percentages from 62400051 on are fixed words, so a changed schedule or tier must
 * be edited here too. An id that is free here may be taken elsewhere: 101017 belongs to
 * familyHome.
 */
export default {
  // The battle's state
  100040: {
    name: 'UNKNOWN_BATTLE_STATE',
    cn: '对决状态更新了，请稍后再来',
    en: 'Something has changed. Please come back in a moment',
  },
  100199: { name: 'NO_BATTLE_RANK', cn: '未上榜', en: 'Unranked' },
  300047: { name: 'CHOOSE_A_RIVAL', cn: '选择对手', en: 'Choose your rival' },
  101104: { name: 'CHOOSE_WITHIN', cn: '选择对手 {data.val0}', en: 'Choose within {data.val0}' },
  101136: { name: 'RIVAL_REWARD', cn: '{data.val0}', en: '{data.val0}' },
  101027: { name: 'GO_TO_BATTLE', cn: '去对决', en: 'Fight' },
  62400021: { cn: '周一、三、五选择对手', en: 'Mon, Wed, Fri: choose a rival' },
  62400022: { cn: '周二、四、六 0:00–22:00 开战', en: 'Tue, Thu, Sat: fight until 22:00' },

  // The rival's house
  101034: { name: 'BATTLE_RANK_IS', cn: '排名：', en: 'Rank: ' },
  101032: { name: 'BATTLE_ENDS_IN', cn: '距结束 ', en: 'Ends in ' },
  101025: { name: 'BATTLE_HAS_ENDED', cn: '本轮已结束，明天继续！', en: 'It’s over. More tomorrow!' },
  101026: { name: 'FLOOR_NUMBER', cn: '{data.val0}楼', en: 'Floor {data.val0}' },
  101137: {
    name: 'BEAT_FLOORS_FIRST',
    cn: '攻下{data.val0}–{data.val1}楼后解锁',
    en: 'Beat floors {data.val0}–{data.val1} to unlock',
  },
  200171: { name: 'FLOOR_LOCKED', cn: '先攻下楼下的邻居吧', en: 'Beat the floors below first' },
  101031: { name: 'ALL_DOGS_BEATEN', cn: '全部击败！', en: 'All beaten!' },
  101024: { name: 'DOGS_LEFT', cn: '再接再厉！', en: 'Almost there!' },

  // Peak battles
  101368: {
    name: 'PEAK_WITHOUT_FAMILY',
    cn: '本周的巅峰对决赶不上啦，下周再来挑战吧！',
    en: 'It’s too late for this week’s peak battle. Join the next one!',
  },
  101369: {
    name: 'PEAK_OPENS_SOON',
    cn: '巅峰对决即将打响，带上最强的狗狗吧！',
    en: 'The peak battle is about to begin. Bring your best dogs!',
  },
  101402: { name: 'PLAYERS_PASSED', cn: '已超越{data.per}的玩家', en: 'You’ve passed {data.per} of players' },
  101403: {
    name: 'NEXT_PEAK_REWARD',
    cn: '超越{data.per}，升至{data.num}级奖励',
    en: 'Pass {data.per} for the level {data.num} reward',
  },
  101405: { name: 'PEAK_REWARDS', cn: '个人奖励', en: 'Personal Rewards' },
  101406: { name: 'PEAK_ENDS_IN', cn: '巅峰对决距结束{data.time}', en: 'Peak battle ends in{data.time}' },
  101407: { name: 'NEXT_PEAK_IN', cn: '巅峰对决距开启{data.time}', en: 'Next peak battle in{data.time}' },
  62400051: { cn: '超越95%', en: 'Pass 95%' },
  62400052: { cn: '超越80%', en: 'Pass 80%' },
  62400053: { cn: '超越50%', en: 'Pass 50%' },
  62400054: { cn: '超越10%', en: 'Pass 10%' },
  62400061: { cn: '1级奖励', en: 'Level 1' },
  62400062: { cn: '2级奖励', en: 'Level 2' },
  62400063: { cn: '3级奖励', en: 'Level 3' },
  62400064: { cn: '4级奖励', en: 'Level 4' },

  // The fight
  101130: { name: 'DOGS_BEATEN', cn: '击败{data.val0}只！', en: '{data.val0} beaten!' },
  101133: { name: 'DOG_BEATEN', cn: '胜利！', en: 'Beaten!' },
  101132: { name: 'THESE_DOGS', cn: '狗狗', en: 'dogs' },
  101134: { name: 'LEAVE_FIGHT', cn: '先休息', en: 'Rest' },
  101135: {
    name: 'FIGHT_REFRESHED',
    cn: '对手的状态变了，继续加油！',
    en: 'Your rival’s dogs have changed. Go on!',
  },
  101131: { name: 'FIGHT_IS_OVER', cn: '这场战斗已经结束了', en: 'This fight is over' },
  50010024: {
    name: 'DOGS_NEED_REST',
    cn: '狗狗们都累啦！休息{data.time}小时后再来挑战{data.dogName}吧。',
    en: 'Your dogs are tired. Let them rest for {data.time} h, then come back for {data.dogName}.',
  },
  200412: {
    name: 'DOG_TOO_TIRED',
    cn: '它太累了，换一只狗狗吧',
    en: 'This dog is too tired. Choose another one',
  },

  // A family's details
  101015: { name: 'DOGS_WORTH', cn: '总身价：', en: 'Worth: ' },
  101016: { name: 'FLOOR', cn: '楼', en: 'F' },

  // Countdowns
  62400011: { name: 'BATTLE_OPENS_IN', cn: '距开启', en: 'Opens in ' },
  62400012: { name: 'PEAK_BATTLE_ENDS_IN', cn: '结束倒计时：', en: 'Ends in ' },

  101404: { name: 'PEAK_BATTLE_TAB', cn: '巅峰对决', en: 'Peak Battle' },
  62400013: { name: 'TAB_BATTLE', cn: '比拼', en: 'Battle' },
  62400014: {
    name: 'FAMILY_MEMBERS_OF',
    cn: '小区人数({data.val0}/{data.val1})',
    en: 'Members ({data.val0}/{data.val1})',
  },
  62400015: { name: 'AHEAD_OF', cn: '超越 {data.per}', en: 'Ahead of {data.per}' },

  // The letter
  62400031: { name: 'BATTLE_WON', cn: '我们赢啦！', en: 'We won!' },
  62400032: { name: 'BATTLE_LOST', cn: '虽败犹荣', en: 'A brave fight' },
  62400033: {
    name: 'RIVAL_WAS',
    cn: '和“{data.val0}”的对决结束了，谢谢你的努力！',
    en: 'The battle with “{data.val0}” is over. Thank you for your help!',
  },
  62400034: {
    name: 'PEAK_BATTLE_RESULT',
    cn: '巅峰对决中，我们攻下了{data.val0}个小区！',
    en: 'Families beaten in the peak battle: {data.val0}',
  },
  62400035: { name: 'AREA_GAINED', cn: '小区面积 +{data.val0}', en: 'Our home’s area: +{data.val0}' },

  // Refusals and the result
  62400001: { name: 'NO_BATTLE_NOW', cn: '现在没有对决哦', en: 'There is no battle right now' },
  62400002: { name: 'DOG_ALREADY_BEATEN', cn: '它们已经被打败了', en: 'They have already been beaten' },
  62400003: {
    name: 'NO_BATTLE_TICKETS',
    cn: '对决券用完啦，明天会送来新的',
    en: 'You’re out of battle tickets. New ones come tomorrow',
  },
  62400004: { name: 'RIVAL_CHOICE_OVER', cn: '现在不能选择对手', en: 'Rivals can’t be chosen now' },
  62400005: {
    name: 'RIVAL_ALREADY_CHOSEN',
    cn: '对手已经选好了',
    en: 'Your family has already chosen a rival',
  },
  62400006: {
    name: 'RIVAL_NOT_OFFERED',
    cn: '这个小区不在名单里了',
    en: 'This family is no longer on the list',
  },
  62400007: { name: 'FAMILY_BATTLE_TITLE', cn: '小区对决', en: 'Family Battle' },
} satisfies Texts;
