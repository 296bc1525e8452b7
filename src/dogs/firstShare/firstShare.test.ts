/*
 * Plays the first share through from the offer to its end, against a test yard that answers the
 * requests. The tests move the clock by hand, because animations, the delay before the reward is
 * fetched and the queue of pop-ups all need time to pass. They check which dogs the player owns
 * and whether START_TRIGGER_GUIDE follows the end of the page.
 */
import { afterEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { device, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { sdkPlatform } from '#platform/sdkPlatform';
import { findView } from '#scene/view/openView';
import { intercept, recordNotifications } from '#testing/notifications';
import { testYard } from '#testing/testYard';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { PetBreedFirstShareView } from './PetBreedFirstShareView';

afterEach(() => stage.destroyChildren());

/**
 * The offer falls on 1002: the grade of 1001 is too low, and 1003 comes later although its grade
 * is higher. The guide is recorded from here on, so it stays empty while the page is open.
 */
async function enterWithOffer() {
  const dogs = [
    { type: '1001', evaluate: 4 },
    { type: '1002', evaluate: 6 },
    { type: '1003', evaluate: 7 },
  ];
  const game = await testYard(dogs, { first_share: { stage: 'none', type: '', evaluate: 0 } });
  const view = game.opened(PetBreedFirstShareView);
  return { game, view, guide: recordNotifications('START_TRIGGER_GUIDE') };
}

test('a share counts after enough time away, and earns a twin of the first good dog, once', async () => {
  const { game, view, guide } = await enterWithOffer();
  const tips = intercept('SHOW_TIPS');
  const queries: (string | undefined)[] = [];
  sdkPlatform()!.share = ({ query }) => void queries.push(query);
  // On a desktop browser the press alone would count as a share.
  device.pc = false;
  tap(view.btnShare);
  // The returns come 1, 2.5 and 3 seconds after the press. The first is too early, and the other
  // two both count.
  for (const away of [1000, 1500, 500]) {
    game.advance(away);
    notify('PLATFORM_ON_SHOW');
  }
  game.advance(1000);
  expect(queries).toEqual([
    expect.stringMatching(/^share_type=breed_pet_share&type=1002&evalue=6&user_id=.+&share_timestamp=/),
  ]);
  expect(tips).toMatchObject(
    ['share fail', 'share success', 'share success'].map((key) => ['SHOW_TIPS', { key }]),
  );
  // Two shares were stored, yet only one dog has been added to the first three.
  expect(game.player.dogs.slice(3)).toMatchObject([{ type: '1002', evaluate: 6 }]);
  expect([view.boxShare.visible, guide]).toEqual([false, []]);
  tap(view.btnGet);
  game.advance(1000);
  expect([view.destroyed, guide.length]).toEqual([true, 1]);
});

test('a share inside the game counts once it is sent, but not a return to the game', async () => {
  const { game, view } = await enterWithOffer();
  let sent = () => {};
  Object.assign(sdkPlatform()!, {
    sharesInside: () => true,
    share: (_: object, success: () => void) => {
      sent = success;
    },
  });
  device.pc = false;
  tap(view.btnShare);
  // Long enough away to pass the other check, which mustn't apply to this channel.
  game.advance(5000);
  notify('PLATFORM_ON_SHOW');
  game.advance(1000);
  expect(game.player.dogs.length).toBe(3);
  sent();
  game.advance(1000);
  expect(game.player.dogs.slice(3)).toMatchObject([{ type: '1002', evaluate: 6 }]);
});

test('an offer found twice waits for the reward of the dog that earned it, and opens once', async () => {
  const game = await testYard();
  notify('COMMON_GET_AWARD', { data: [{ type: T.FREE_DIAMOND_ITEM_TYPE, amount: 5 }] });
  // Neither call finds the page open, since the award still holds the queue.
  for (let n = 0; n < 2; n++) notify('SHOW_FIRST_PET_SHARE', { type: '1002', evaluate: 6 });
  game.advance(1000);
  expect(findView(PetBreedFirstShareView)).toBeNull();
  findView(CommonGetAwardView)!.destroy();
  game.advance(600);
  const view = findView(PetBreedFirstShareView)!;
  expect(view.boxShare.visible).toBe(true);
  view.destroy();
  game.advance(2000);
  expect(findView(PetBreedFirstShareView)).toBeNull();
});

test('going back from the confirmation keeps the offer usable, and declining ends it for good', async () => {
  const { game, view, guide } = await enterWithOffer();
  game.advance(1000);
  tap(view.btnShareClose);
  // The offer box is still leaving at this moment, so going back has to stop its exit.
  game.advance(100);
  tap(view.btnTipBack);
  // The close button takes no presses until the entrance has finished.
  game.advance(1000);
  tap(view.btnShareClose);
  game.advance(1000);
  tap(view.btnTipAbandon);
  game.advance(1000);
  expect([view.destroyed, guide.length]).toEqual([true, 1]);
  // Even a share sent directly after declining earns no dog: the fetch is refused with a reason.
  game.ask('breed_pet_share/first_pet_share_option', { type: '1010', evaluate: 10, choose_share: 1 });
  expect(game.ask('breed_pet_share/try_get_first_share_pet', {})).toHaveProperty('reason');
});
