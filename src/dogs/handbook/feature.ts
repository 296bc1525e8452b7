/*
 * Hooks the handbook into the game: its entry with a badge and the pack's countdown, the delivery
 * of a bought pack, and the guide check in the yard. Showing the entry asks for the recommended
 * pack, and the reply's notification refreshes the countdown.
 */
import { notify } from '#core/GameFacade';
import { RedPointType } from '#hud/badges/enums';
import type { Feature } from '#scene/Feature';
import { checkHandbookGuide } from './guide';
import { PetBookCommand } from './PetBookCommand';
import { PetBookMgr } from './PetBookMgr';
import { sendGetRecommendGiftpackInfo } from './requests';

export const handbook: Feature = {
  commands: [PetBookCommand],
  entries: {
    pet_handbook: {
      open: () => notify('SHOW_PET_BOOK_VIEW'),
      badge: [RedPointType.PET_HANDBOOK],
      countdown: () => PetBookMgr.getInstance().giftInfo.end_time,
      onShow: () => sendGetRecommendGiftpackInfo(),
      refreshOn: ['REQ_GET_RECOMMEND_GIFTPACK_INFO_RET'],
    },
  },
  pushes: {
    'pet_handbook/pet_handbook_pay_reward': (ok, delivery) => {
      if (!ok) return;
      // The pack has just been paid for, so the recommendation is requested again.
      sendGetRecommendGiftpackInfo(true);
      notify('COMMON_GET_AWARD', { data: delivery.reward_list });
    },
  },
  checks: { yard: { GUIDE_PET_HANDBOOK: checkHandbookGuide } },
};
