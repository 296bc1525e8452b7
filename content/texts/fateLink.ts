/*
 * Holds the wording for fate links, from the invitation to the broken thread. 62800024 writes its
 * own unit, so {data.num} must be bare seconds: 10 gives 'Accept (10s)' in English and '10S' in
 * Chinese.
 */
import type { Texts } from '../Words';

export default {
  62800020: { name: 'FATE_LINK_BUSY', cn: '现在还不能开始新的牵线', en: 'You can’t start a new link yet' },
  62800021: {
    name: 'FATE_LINK_LATE',
    cn: '来晚了，对方已经不在等你啦',
    en: 'Too late: they’re no longer waiting',
  },
  62800022: { name: 'FATE_LINK_MADE', cn: '缘分来啦！', en: 'It’s fate!' },
  62800023: { name: 'FATE_LINK_RUNS', cn: '一起玩转盘', en: 'Playing together' },
  62800024: { name: 'FATE_LINK_ACCEPT', cn: '接受邀请（{data.num}S）', en: 'Accept ({data.num}s)' },
  62800025: { name: 'POPULARITY', cn: '人气值:{data.num}', en: 'Popularity: {data.num}' },
  62800026: {
    name: 'FATE_LINK_OVER',
    cn: '时间到，这次的红线断了',
    en: 'Time’s up: the red thread has broken',
  },
} satisfies Texts;
