import { notify } from '#core/GameFacade';
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import { HolidayGiftCommand } from './holidayGift';

export const gifts: Feature = {
  commands: [HolidayGiftCommand],
  registerHooks() {
    stage.on('SCENE_ENTERED', gifts, () => notify('CHECK_HOLIDAY_PACKAGE'));
  },
};
