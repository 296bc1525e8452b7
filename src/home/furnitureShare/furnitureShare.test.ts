/*
 * Checks that accepting a share has no effect until the matching step is done and the offer has
 * been announced.
 */
import { expect, test } from 'vitest';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { recordNotifications } from '#testing/notifications';
import { testHome } from '#testing/testHome';
import { sendRequestDoTask } from '../building/steps';
import { homeData } from '../data/homeData';
import { sendReqFurnitureShareOption } from './requests';

const FRIDGE = 'pos_103_fridge';

test('a piece of the share set is given only after its step has offered it', async () => {
  await testHome();
  const [step] = getGeneralConfig('furniture_share/info')![FRIDGE]!.iSubTaskArr;
  // The step comes from the config read after the first home was set up, and this second home then
  // starts at that step.
  const game = await testHome(step, { coin: 10_000 });
  const offers = recordNotifications('SHOW_FURNITURE_SHARE_VIEW');
  const share = () => {
    sendReqFurnitureShareOption(FRIDGE, 1);
    game.advance(200);
    return homeData().posInfo.get(FRIDGE)!.curSetId;
  };
  expect(share()).toBe('');
  sendRequestDoTask(step!);
  // The wait must exceed the 1500 ms by which the announcement is held back, or `offers` would
  // still be empty.
  game.advance(2000);
  expect([offers.length, share()]).toEqual([1, 'share']);
});
