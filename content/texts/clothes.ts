import type { Texts } from '../Words';

/** The clothes draw and the wardrobe. */
export default {
  101317: { name: 'PICK_ANOTHER', cn: '再选一件相同的服装', en: 'Now pick a second one just like it' },
  101318: {
    name: 'PICK_TWO',
    cn: '选择两件相同的服装，合成更好的一件',
    en: 'Pick two identical outfits to make a better one',
  },
  101336: { name: 'STILL_SPINNING', cn: '正在抽奖，请稍候', en: 'Wait for the wheel to stop' },
  101337: { name: 'FREE_DRAW', cn: '试试手气', en: 'Try your luck' },
  101338: {
    name: 'OUTFIT_AT_TOP_LEVEL',
    cn: '这件服装已经是最高等级啦',
    en: 'This outfit is already at the top level',
  },
  101339: { name: 'ENDS_IN', cn: '本期剩余', en: 'Ends in' },
  101340: { name: 'PAID_DRAW', cn: '抽一次', en: 'Spin' },
  61900020: { name: 'FREE', cn: '免费', en: 'Free' },
  61900021: {
    name: 'NEEDS_TWO',
    cn: '需要两件相同且可以升级的服装',
    en: 'You need two identical outfits below the top level',
  },
  61900022: {
    name: 'CLOTHES_BREED_LOCKED',
    cn: '还没有解锁这个品种',
    en: 'You haven’t unlocked this breed yet',
  },
  61900023: {
    name: 'PRICE_CHANGED',
    cn: '抽奖价格已变化，请再试一次',
    en: 'The price has changed. Please try again.',
  },
  61900024: {
    name: 'WARDROBE_FULL',
    cn: '衣橱满了，先合成一些服装吧',
    en: 'Your wardrobe is full. Combine some outfits first.',
  },
} satisfies Texts;
