import type { Feature } from '#scene/Feature';
import { LuckyBagCommand, luckyBagEntry } from './LuckyBagCommand';

export const luckyBag: Feature = {
  commands: [LuckyBagCommand],
  entries: { claw: luckyBagEntry },
};
