import type { Texts } from '../Words';

/** How long ago something was, and how long something lasts. */
export default {
  100283: { name: 'DAYS_AGO', cn: '{data.val0}天前', en: '{data.val0}d ago' },
  100284: { name: 'MINUTES_AGO', cn: '{data.val0}分钟前', en: '{data.val0}m ago' },
  100285: { name: 'HOURS_AGO', cn: '{data.val0}小时前', en: '{data.val0}h ago' },
  100286: { cn: '一周前', en: 'over a week ago' },
  101139: { cn: '小时', en: 'h' },
  101140: { cn: '天', en: 'd ' },
  60200100: { cn: '刚刚', en: 'just now' },
  60200101: { cn: '{data.h}小时', en: '{data.h}h' },
  60200102: { cn: '{data.h}时{data.m}分', en: '{data.h}h {data.m}m' },
  60200103: { cn: '{data.d}天{data.h}时{data.m}分', en: '{data.d}d {data.h}h {data.m}m' },
  60200104: { cn: '{data.m}分钟{data.s}秒', en: '{data.m}m {data.s}s' },
  60200105: { cn: '{data.h}小时{data.m}分钟', en: '{data.h}h {data.m}m' },
  60200106: { cn: '{data.d}天{data.h}小时', en: '{data.d}d {data.h}h' },
  60200107: { cn: '{data.h}小时{data.m}分{data.s}秒', en: '{data.h}h {data.m}m {data.s}s' },
  60200108: { cn: '{data.d}天{data.h}小时{data.m}分', en: '{data.d}d {data.h}h {data.m}m' },
  60200109: { cn: '{data.d}天{data.h}小时{data.m}分钟', en: '{data.d}d {data.h}h {data.m}m' },
} satisfies Texts;
