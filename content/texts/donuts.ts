import type { Texts } from '../Words';

/** The texts of the donut bakery. */
export default {
  100019: {
    name: 'DONUT_TIMED_OUT',
    cn: '网络开小差了，看看甜甜圈做好了没有',
    en: 'The connection was slow. See if your donut is ready',
  },
  100205: { name: 'PICK_DONUT', cn: '上转盘', en: 'Use' },
  100206: { name: 'DONUT_PICKED', cn: '它会出现在飞刀转盘上', en: 'It will appear on the knife board' },
  100207: { name: 'DONUT_IN_PLAY', cn: '它正在转盘上转着呢', en: 'It’s on the knife board right now' },
  100209: {
    name: 'NO_DONUT_TO_SHARE',
    cn: '先做出这个甜甜圈，再来分享吧',
    en: 'Make this donut first, then share it',
  },
  100210: { name: 'DONUT_NOT_OWNED', cn: '还没有做出这个甜甜圈', en: 'You haven’t made this donut yet' },
  100211: {
    name: 'DONUT_UNPICKED',
    cn: '它不会再出现在转盘上了',
    en: 'It won’t appear on the knife board any more',
  },
  100212: { name: 'DONUT_IS_PICKED', cn: '使用中', en: 'In use' },
  100213: {
    name: 'LAST_DONUT',
    cn: '至少要留一个甜甜圈在转盘上',
    en: 'Keep at least one donut on the board',
  },
  100357: { name: 'DONUT_STRENGTH', cn: '体力+{data.val0}', en: 'Energy +{data.val0}' },
  30000003: {
    name: 'SHARE_DONUT',
    cn: '我亲手画了一个甜甜圈，快来看！',
    en: 'I drew this donut myself. Come and see!',
  },
  30000065: {
    name: 'INSPIRATION_SHORT',
    cn: '灵感不够啦！去扔飞刀，灵感就会来',
    en: 'You’re out of inspiration! Throw some knives to find more',
  },
} satisfies Texts;
