/*
 * Joins fixed texts for tasks and days together with a generated run of weekday lines. The ids of
 * the day texts end in the day, as 61500030 does for a month, and the days between have no entry.
 */
import type { Texts } from '../Words';

/**
 * Position decides the id: the first row becomes 61510001 and the seventh 61510007. Keep the
 * order, since the first line greets a new week and the fifth says the weekend is near.
 */
const weekdays: Texts = Object.fromEntries(
  [
    ['新的一周，和狗狗一起加油', 'A new week: the dogs cheer you on'],
    ['今天适合给狗狗梳梳毛', 'A good day to brush the dogs'],
    ['狗狗在门口等你回家', 'The dogs wait for you at the door'],
    ['小屋又漂亮了一点', 'The home is a little prettier'],
    ['周末快到了，狗狗也知道', 'The weekend is near, and the dogs know it'],
    ['带狗狗去公园跑一跑吧', 'Take the dogs for a run in the park'],
    ['懒洋洋的一天，一起晒太阳', 'A lazy day in the sun together'],
  ].map(([cn, en], index) => [61510001 + index, { cn: cn!, en: en! }]),
);

/** The home: task texts, the diary, and messages between visitors and neighbours. */
export default {
  61400001: { cn: '让家变得更漂亮吧', en: 'Make your home prettier' },
  61500002: { cn: '第二天见面，狗狗记住了你的味道', en: 'Day two: the dogs know you by your smell' },
  61500003: { cn: '狗狗学会了自己的名字', en: 'The dogs have learned their names' },
  61500007: { cn: '在一起一周了，狗狗很开心', en: 'A week together, and the dogs are happy' },
  61500030: { cn: '一个月了，这里就是家', en: 'A month: this is home now' },
  61500100: { cn: '一百天，谢谢你一直陪着我们', en: 'A hundred days. Thank you for staying with us' },
  ...weekdays,
} satisfies Texts;
