import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { Tables } from '#config/Tables';
import type { Written } from '../../Words';

/** Commands that the debug server knows. */
export default {
  1: { cCmd: 'maintenance', cDesc: { cn: '开始维护', en: 'Maintenance' }, args: [true] },
  2: { cCmd: 'maintenance', cDesc: { cn: '结束维护', en: 'Open again' }, args: [false] },
  3: { cCmd: 'fault', cDesc: { cn: '丢失回复', en: 'Lose a reply' }, args: ['loseReply'] },
  4: { cCmd: 'fault', cDesc: { cn: '延迟三秒', en: 'Delay a reply' }, args: ['delayReply', 3000] },
  5: { cCmd: 'fault', cDesc: { cn: '断开连接', en: 'Disconnect' }, args: ['cutAfter'] },
  6: { cCmd: 'skip', cDesc: { cn: '跳过一小时', en: 'Skip an hour' }, args: ['1h'] },
  7: { cCmd: 'skip', cDesc: { cn: '跳过一天', en: 'Skip a day' }, args: ['1d'] },
  8: { cCmd: 'skip', cDesc: { cn: '跳过三天', en: 'Skip 3 days' }, args: ['3d'] },
  9: { cCmd: 'give', cDesc: { cn: '加50颗星', en: 'Add 50 stars' }, args: [50, ITEM_PROP_TYPE.STAR] },
  10: { cCmd: 'give', cDesc: { cn: '加10万金币', en: 'Add 100K coins' }, args: [100_000] },
} satisfies Written<Tables['wizard/wizard']>;
