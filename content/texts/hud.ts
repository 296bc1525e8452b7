import type { Texts } from '../Words';

/** The control bar and its pop-ups. */
export default {
  100369: {
    name: 'WHEEL_HAS_BEGUN',
    cn: '这一局已经开始，下一局再换吧',
    en: 'You can only change this before a round’s first throw',
  },
  100370: {
    name: 'STRENGTH_SHORT_FOR_AUTO',
    cn: '体力不足，不能自动发射',
    en: 'Not enough energy to throw automatically',
  },
  100371: { name: 'NOW_SINGLE', cn: '每局消耗1点体力', en: 'Each round costs 1 energy' },
  100372: {
    name: 'NOW_DOUBLE',
    cn: '每局消耗2点体力，奖励翻倍！',
    en: 'Each round costs 2 energy and pays double!',
  },
  100373: {
    name: 'DOUBLE_IS_LOCKED',
    cn: '{data.val0}星后可切换倍率',
    en: 'Boost unlocks at {data.val0} stars',
  },
  100375: { name: 'STRENGTH_GAIN', cn: '体力 +{data.val0}', en: '+{data.val0} energy' },
  100378: { name: 'DOG_KEPT_WATCH', cn: '{data.val0}一直在帮你看家哦', en: '{data.val0} kept watch for you' },
  101150: {
    name: 'NO_ADS_LEFT',
    cn: '今天的次数用完了，明天再来吧',
    en: 'No more videos today. Come back tomorrow',
  },
} satisfies Texts;
