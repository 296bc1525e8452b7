import type { Texts } from '../Words';

/** The exchange of fish for the home's cat. */
export default {
  100027: { name: 'CAT_OWNED', cn: '你已经有猫咪啦', en: 'You already have a cat' },
  100164: { name: 'FISH_TIMES', cn: 'x', en: 'x' },
  100301: {
    name: 'CAT_IS_PACKING',
    cn: '猫咪正在收拾行李，马上就来',
    en: 'The cat is packing. It will be here in a moment',
  },
  62900001: { name: 'TOO_FEW_FISH', cn: '小鱼干还不够呢', en: 'That isn’t enough fish yet' },
  62900002: {
    name: 'CAT_WANTS_FISH',
    cn: '喵。{data.num}条小鱼干，我就搬进来。',
    en: 'Meow. {data.num} fish, and I’ll move in.',
  },
} satisfies Texts;
