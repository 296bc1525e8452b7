import { turnEventPages } from '#board/rewards/turnEvents';
import type { Feature } from '#scene/Feature';
import { openGroupRedBag } from './GroupShareRewardView';

export const groupRedBag: Feature = {
  registerHooks() {
    turnEventPages.openGroupRedBag = openGroupRedBag;
  },
};
