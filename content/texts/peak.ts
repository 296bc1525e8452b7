import type { Texts } from '../Words';

/** The peak championship. */
export default {
  101299: {
    name: 'PEAK_NOT_OPEN',
    cn: '巅峰赛每周一开赛，集齐200颗星星就能参加',
    en: 'The championship begins on Mondays, for players with 200 stars',
  },
  101344: { name: 'CHAMPION_IN', cn: '冠军诞生：{data.time}', en: 'New champion in {data.time}' },
  101345: { name: 'SEASON_BEGINS_IN', cn: '新赛季开始：{data.time}', en: 'Next season in {data.time}' },
  101346: { name: 'GLORY_IN', cn: '{data.time}后诞生新的荣耀巅峰', en: 'New champions in {data.time}' },
  101347: { name: 'PEAK_FINALS', cn: '巅峰总决赛', en: 'Finals' },
  101348: { name: 'PEAK_GROUPS', cn: '小组赛', en: 'Group Stage' },
  101349: { name: 'PEAK_KNOCKOUT', cn: '晋级赛', en: 'Knockout' },
  101350: { name: 'PEAK_MY_MATCH', cn: '我的赛程', en: 'My Match' },
  101351: { name: 'FIGHTS_BEGIN_IN', cn: '{data.time}后开战', en: 'Fights begin in {data.time}' },
  101352: {
    name: 'NEXT_STAGE_IN',
    cn: '32强将在{data.time}后产生',
    en: 'The last 32 are known in {data.time}',
  },
  101353: { name: 'PEAK_RECORDS', cn: '查看战绩', en: 'My matches' },
  101354: { name: 'FIGHT_FOR_LAST', cn: '{data.num}强争夺战', en: 'Fight for the Last {data.num}' },
  101355: { name: 'FIGHT_FOR_FINAL', cn: '决赛争夺战', en: 'Semi-final' },
  101356: { name: 'FIGHT_FOR_TITLE', cn: '冠军争夺战', en: 'The Final' },
  101357: { name: 'PEAK_DIVISION', cn: '第{data.division}赛区', en: 'Division {data.division}' },
  101358: { name: 'BRACKET_GROUP', cn: '{data.group_id}组', en: 'Group {data.group_id}' },
  101359: { name: 'GROUP_SCORE', cn: '积分：{data.score}', en: 'Points: {data.score}' },
  101360: { name: 'LAST_PLAYERS', cn: '{data.num}强赛', en: 'Last {data.num}' },
  101387: {
    name: 'NEXT_SEASON_IN',
    cn: '{data.time}后开始新赛季',
    en: 'The next season begins in {data.time}',
  },
  62600010: { name: 'PEAK_SET_TEAMS', cn: '布置队伍', en: 'Set teams' },
  62600011: { name: 'TIME_LEFT_ONLY', cn: '{data.time}', en: '{data.time}' },
  62600012: { name: 'GROUP_MATCH_WON', cn: '成功', en: 'Won' },
  62600001: { name: 'PEAK_TITLE', cn: '巅峰赛', en: 'Peak Championship' },
  62600002: {
    name: 'PEAK_WON',
    cn: '恭喜你夺得本赛季巅峰赛冠军！冠军头像框已经为你戴上，直到下一场决赛。',
    en: 'You are the new champion! Your avatar wears the champion’s frame until the next final.',
  },
  62600003: {
    name: 'PEAK_REACHED',
    cn: '恭喜你打进本赛季巅峰赛{data.num}强！这是给狗狗们的奖励。',
    en: 'You reached the last {data.num} of the championship! Here is a treat for your dogs.',
  },
} satisfies Texts;
