/*
 * Requests the holiday packs on entering a scene and at each new day, and supplies the command
 * that handles the request.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import { HolidayGiftCommand } from './holidayGift';

export const gifts: Feature = {
  commands: [HolidayGiftCommand],
  registerHooks() {
    const check = () => notify('CHECK_HOLIDAY_PACKAGE');
    stage.on('SCENE_ENTERED', gifts, check);
    // Sales begin at midnight.
    listen(gifts, { NEW_DAY: check });
  },
};
