/*
 * Holds the wording for the Gold Cup: season results, reward messages, and two lists of fixed
 * labels for the reward tiers and the titles.
 */
import type { Texts } from '../Words';

/**
 * The lists from 62910101 and 62910201 have eight entries each and run from best to last, so a
 * tier added to one leaves the other a line short. As worded, the tiers overlap: a player in the
 * top 4% is also in the top 10%, so the narrowest fitting label, 'Top 5%', has to be looked for
 * first.
 */
export default {
  62910001: { name: 'GOLD_TOURNAMENT_NAME', cn: '黄金赛', en: 'Gold Cup' },
  62910002: { name: 'SEASON_REWARDS', cn: '赛季奖励', en: 'Season Rewards' },
  62910003: { name: 'NO_REWARD_TIER_YET', cn: '通过一关就有奖励', en: 'Clear a level to win' },
  62910004: {
    name: 'SEASON_REWARD_NOT_PAID',
    cn: '领取失败或没有奖励',
    en: 'The reward couldn’t be collected, or there is none',
  },
  301010: { name: 'LEVELS_THIS_SEASON', cn: '本赛季通过{data.num}关', en: 'Levels this season: {data.num}' },
  301013: { name: 'REWARD_TIER_NOW', cn: '第{data.num}档奖励', en: 'Reward tier {data.num}' },
  84603004: { name: 'SEASON_IS_OVER', cn: '第{data.num}赛季结束啦', en: 'Season {data.num} is over' },
  84603005: { name: 'PLAYERS_OVERTAKEN', cn: '你超过的玩家', en: 'Players you overtook' },

  // Who wins each reward
  62910101: { cn: '前1%', en: 'Top 1%' },
  62910102: { cn: '前5%', en: 'Top 5%' },
  62910103: { cn: '前10%', en: 'Top 10%' },
  62910104: { cn: '前20%', en: 'Top 20%' },
  62910105: { cn: '前35%', en: 'Top 35%' },
  62910106: { cn: '前50%', en: 'Top 50%' },
  62910107: { cn: '前75%', en: 'Top 75%' },
  62910108: { cn: '其他选手', en: 'All others' },

  // The winners' titles
  62910201: { cn: '黄金冠军', en: 'Gold champion' },
  62910202: { cn: '领奖台之星', en: 'Podium star' },
  62910203: { cn: '飞刀大师', en: 'Knife master' },
  62910204: { cn: '甜甜圈高手', en: 'Donut ace' },
  62910205: { cn: '闯关好手', en: 'Level runner' },
  62910206: { cn: '勤奋选手', en: 'Keen thrower' },
  62910207: { cn: '进步新星', en: 'Rising star' },
  62910208: { cn: '谢谢参与', en: 'Good sport' },
} satisfies Texts;
