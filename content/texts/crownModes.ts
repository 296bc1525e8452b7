import type { Texts } from '../Words';

export default {
  86403008: { cn: '通过第{data.pass}关', en: 'Level {data.pass} cleared!' },
  101229: {
    cn: '超过{data.percent}的玩家可获得第{data.num}档奖励',
    en: 'Overtake {data.percent} of players for tier {data.num} rewards',
  },
} satisfies Texts;
