import type { Texts } from '../Words';

export default {
  100250: { cn: '{data.val0}来啦！', en: '{data.val0} is here!' },
} satisfies Texts;
