/*
 * Wording for the adoption of a champion dog and the tasks that pay its tickets.
 */
import type { Texts } from '../Words';

/**
 * Progress takes two values: num 3 and num2 10 give "3/10". The task goals take total instead.
 */
export default {
  100354: { name: 'TASK_NOT_DONE', cn: '任务还没有完成哦', en: 'This task isn’t done yet' },
  101508: {
    name: 'ADOPTIONS_TO_NEXT_LEVEL',
    cn: '{data.num}/{data.num2}',
    en: '{data.num}/{data.num2}',
  },
  62900100: { name: 'ADOPTION', cn: '金牌狗领养', en: 'Adopt a Champion' },
  62900101: { cn: '玩{data.total}个转盘', en: 'Play {data.total} wheels' },
  62900102: { cn: '获得{data.total}只狗狗', en: 'Get {data.total} new dogs' },
  62900103: {
    name: 'ADOPTION_TICKETS_SHORT',
    cn: '领养券不够了，做任务可以获得领养券',
    en: 'Not enough tickets. Tasks pay some every day',
  },
} satisfies Texts;
