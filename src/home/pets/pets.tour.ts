/*
 * Maps the names of pet screens to functions that set up a game and leave it on that screen. Each
 * begins with `homeWithDog`, which writes the pets' records on the server, loads them into the
 * client and looks at the dog; a stop then taps or notifies until its page is open. `mealChosen`
 * is a stop of its own and also the first half of the fed one.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { type HomePet, PetID, PetInitStatus } from '#player/records/homePet';
import { adoptPet, recordOf } from '#server/home/pets/pets';
import { HOUR } from '#server/time/days';
import type { TourStops } from '#tools/tour/stops';
import type { TourGame } from '#tools/tour/tourGame';
import { tourHome } from '#tools/tour/tourHome';
import { PetFeedingView } from './feeding/PetFeedingView';
import { PetNameView } from './naming/PetNameView';
import { PetHelpView } from './story/PetHelpView';
import { PetSceneView } from './story/PetSceneView';
import { lookAt, mapPet } from './testing';

/** A home at mealtime, with the dog adopted, or else with these values. */
async function homeWithDog(dog?: Partial<HomePet>): Promise<TourGame> {
  const game = await tourHome(1030101, {}, (game) => {
    if (dog) Object.assign(recordOf(game.player), dog);
    else
      for (const id of Object.values(PetID))
        adoptPet(game.player, id, id === PetID.DEFAULT_DOG ? 'Mochi' : 'Miso');
    // The client must load the records just written before the map can show them, and the skipped
    // hour brings the clock to mealtime.
    notify('REQ_GET_PET');
    game.skip(HOUR);
    game.player.offline_coin = 0;
  });
  lookAt(mapPet()!);
  await game.advance(300);
  return game;
}

async function mealChosen(): Promise<[TourGame, PetFeedingView]> {
  const game = await homeWithDog();
  tap(mapPet()!);
  const view = await game.opened(PetFeedingView);
  for (const box of [view.boxReward1, view.boxReward1, view.boxReward4, view.boxReward5])
    tap(box.getChildByName('btnAdd'));
  await game.advance(500);
  return [game, view];
}

export default {
  'home/pets/map': async () => {
    const game = await homeWithDog();
    mapPet()!.overlays.randomShowChatBox();
    await game.advance(600);
  },

  'home/pets/box': () => homeWithDog({ petInitStatus: PetInitStatus.IN_BOX }),

  'home/pets/help': async () => {
    // 13:00 UTC is 21:00 on the meals' clock. `metTime` is given in seconds, as `recoveryLeft`
    // needs it to work out the countdown.
    const game = await homeWithDog({
      petInitStatus: PetInitStatus.WAITING_SAVE,
      metTime: Date.UTC(2026, 0, 5, 13) / 1000,
    });
    tap(mapPet()!);
    await game.opened(PetHelpView);
  },

  'home/pets/saved': async () => {
    const game = await homeWithDog();
    notify('PET_SHOW_BE_SAVED');
    await game.opened(PetSceneView);
    await game.advance(300);
  },

  'home/pets/name': async () => {
    const game = await homeWithDog();
    notify('SHOW_PET_NAME_VIEW', PetID.DEFAULT_DOG);
    await game.opened(PetNameView);
  },

  'home/pets/mate': async () => {
    const game = await homeWithDog();
    // Starting 50 seconds in the past shows a heart that is partly full, provided the configured
    // time is longer than the 53 or so that have passed by the end.
    notify('PET_BREED_TRIGGER_GUIDE_DOG', { type: '1003', start_time: game.server!.time.now() / 1000 - 50 });
    await game.advance(3000);
    lookAt(mapPet('1003')!);
    await game.advance(100);
  },

  'home/pets/feeding': mealChosen,

  'home/pets/fed': async () => {
    const [game, view] = await mealChosen();
    tap(view.btnFeed);
    await game.advance(2500);
  },
} satisfies TourStops;
