import type { Texts } from '../Words';

/** How long ago something was, and how long something lasts. */
export default {
  100283: { cn: '{data.val0}天前', en: '{data.val0} d ago' },
  100284: { cn: '{data.val0}分钟前', en: '{data.val0} min ago' },
  100285: { cn: '{data.val0}小时前', en: '{data.val0} h ago' },
  100286: { cn: '一周前', en: 'over a week ago' },
  101139: { cn: '小时', en: 'h' },
  101140: { cn: '天', en: 'd ' },
} satisfies Texts;
