/*
 * Holds the wording for collecting, buying, merging and selling donut capsules. Named entries
 * cover labels and refusals, while the last five are ready-made remarks without a name or
 * placeholder.
 */
import type { Texts } from '../Words';

/**
 * 63100018 takes two values, so 7 and 20 give '7/20', and its double space is part of the text.
 * 63100016 writes the plus sign itself and needs a bare number: 30 gives 'Sell: +30'. 63100015
 * builds a capsule's full name, so {data.name} must not already end in 'Capsule'.
 */
export default {
  101290: {
    name: 'CELL_LOCKED',
    cn: '收集新的扭蛋，就能打开这一格',
    en: 'A capsule that you’ve never had before opens this place',
  },
  63100010: { name: 'MARBLES', cn: '甜甜圈扭蛋', en: 'Donut Capsules' },
  63100011: {
    name: 'MARBLES_FULL',
    cn: '背包满了，先卖掉一些扭蛋吧',
    en: 'Your bag is full. Sell some capsules first',
  },
  63100012: { name: 'MARBLE_GONE', cn: '这个扭蛋已经不在了', en: 'That capsule is gone' },
  63100013: {
    name: 'MARBLES_CHANGED',
    cn: '商店刚刚变了，再看一眼吧',
    en: 'The shop has just changed. Take another look',
  },
  63100014: { name: 'MARBLE_CHOOSE', cn: '任意选择获得一个扭蛋', en: 'Choose the capsule that you want' },
  63100015: { name: 'MARBLE_NAME', cn: '{data.name}扭蛋', en: '{data.name} Capsule' },
  63100016: { name: 'MARBLE_SELL', cn: '出售 +{data.num}分', en: 'Sell: +{data.num}' },
  63100017: { name: 'MARBLE_NEW', cn: '新的扭蛋', en: 'New Capsule!' },
  63100018: {
    name: 'MARBLE_BAG',
    cn: '我的扭蛋  {data.num}/{data.all}',
    en: 'My capsules  {data.num}/{data.all}',
  },
  63100020: { cn: '三个一样的，变！', en: 'Three of a kind. Poof!' },
  63100021: { cn: '今天的甜甜圈真香。', en: 'The donuts smell great today.' },
  63100022: { cn: '发光的那个，买了就能合成！', en: 'See the glowing one? Buy it, and it merges!' },
  63100023: { cn: '喵？要不要刷新看看？', en: 'Meow? How about a refresh?' },
  63100024: { cn: '高级扭蛋能卖更多分。', en: 'Higher levels sell for far more.' },
} satisfies Texts;
