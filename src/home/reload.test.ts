/*
 * Checks that a resync makes the client fetch the home's state again: pets, furniture scores, pet
 * events and damage. Where a test compares states, it changes the server's side first and then
 * looks at what the client shows. The scores' test counts update notifications instead.
 */
import { expect, test, vi } from 'vitest';
import { notify } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';
import { PetInitStatus } from '#player/records/homePet';
import { damageFurniture } from '#server/home/building/damage';
import { sendRedBag } from '#server/home/events/redBags';
import { recordNotifications } from '#testing/notifications';
import { enterHome, testHome } from '#testing/testHome';
import { homeData } from './data/homeData';
import { bagPets } from './events/testing';

test('the pets are loaded again on entering the home, and after a missed result', async () => {
  const game = await testHome(2010102, { star: 60 });
  game.advance(2000);
  const shown = () => PlayerProxy.getCurPlayerProxy().pets.getPetData()?.petInitStatus;
  const pet = Object.values(game.player.pets)[0]!;
  const { petInitStatus } = pet;
  for (const reload of [() => enterHome(game), () => notify('RESYNC_PLAYER')]) {
    // Changes the server's record directly. Afterwards the old status is put back and fetched, so
    // that the second way of reloading can't pass on the result of the first.
    pet.petInitStatus = PetInitStatus.OUT_BOX;
    reload();
    game.until(() => shown() === PetInitStatus.OUT_BOX);
    pet.petInitStatus = petInitStatus;
    notify('REQ_GET_PET');
    game.until(() => shown() === petInitStatus);
  }
});

test('the furniture scores are loaded again after a missed result', async () => {
  const game = await testHome(2010102, { star: 60 });
  game.advance(3000);
  // Recording starts after the home has settled, so the one entry expected below comes from the
  // resync.
  const loaded = recordNotifications('UPDATE_HOME_PROGRESS');
  notify('RESYNC_PLAYER');
  game.advance(1000);
  expect(loaded).toHaveLength(1);
});

test("the pet events are loaded again after a missed result, such as a red bag's announcement", async () => {
  const game = await testHome(1060101);
  game.as('bob');
  game.advance(2000);
  const before = bagPets().length;
  sendRedBag({ server: game.server!, player: game.server!.state.player('bob')! }, game.player, 600);
  notify('RESYNC_PLAYER');
  game.advance(1000);
  expect([before, bagPets().length]).toEqual([0, 1]);
});

test("a neighbour's trick shows after a missed result", async () => {
  const game = await testHome(1020101);
  game.advance(3000);
  // Swallows only the next push, so the client misses the news of the damage.
  vi.spyOn(game.server!, 'push').mockImplementationOnce(() => {});
  damageFurniture(game.server!, game.player, game.as('bob').player);
  game.advance(1000);
  // Still false here, which proves that the client didn't know before the resync.
  const before = homeData().hasNeedRepairPos();
  notify('RESYNC_PLAYER');
  game.advance(1000);
  expect([before, homeData().hasNeedRepairPos()]).toEqual([false, true]);
});
