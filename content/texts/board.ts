/*
 * Wording for a round at the knife wheel, from uncounted rounds to running out of energy.
 */
import type { Texts } from '../Words';

/**
 * Lack of energy has two texts: 60800002 is the bare notice, 30000063 also says that it refills.
 */
export default {
  60800001: {
    name: 'ROUND_NOT_COUNTED',
    cn: '这一局没有算上，再来一次吧',
    en: 'This round didn’t count. Try again!',
  },
  60800002: { name: 'STRENGTH_SHORT', cn: '体力不足', en: 'Not enough energy' },
  60800003: {
    name: 'COINS_ON_WHEEL',
    cn: '打完这个甜甜圈，还能拿到{data.coins}金币',
    en: 'Finish your donut for {data.coins} more coins',
  },

  30000063: {
    name: 'OUT_OF_STRENGTH',
    cn: '体力不足，休息一下，体力会慢慢恢复',
    en: 'Out of energy. Take a break while it refills',
  },
  100421: { name: 'GO', cn: '去看看', en: 'Go' },
} satisfies Texts;
