/*
 * Brings the game to the screens that the tour visits, one function for each stop. Most stops open
 * a pet's page through openPage, whose prepare step plays trips on the server before the client
 * loads the pets; after that they tap to the wanted state. The waits at the end let animations
 * finish, or stop at the moment to be shown.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { PetID } from '#player/records/homePet';
import { adoptPet } from '#server/home/pets/pets';
import { HOUR } from '#server/time/days';
import type { TourStops } from '#tools/tour/stops';
import type { TourGame } from '#tools/tour/tourGame';
import { tourHome } from '#tools/tour/tourHome';
import { HomeShareView } from '../../photos/HomeShareView';
import { PetPhotoShareView } from '../../photos/PetPhotoShareView';
import { PetTravelView } from '../areaTravel/PetTravelView';
import { PetSystemEnterView } from '../page/PetSystemEnterView';
import { lookAt, mapPet } from '../testing';
import { buyButton, petPage } from './testing';

const pet_id = PetID.DEFAULT_DOG;
const ids = { player_id: '', pet_id: [pet_id] };

/**
 * The coins are plentiful because the album stop packs for six trips in a row. Both pets are
 * adopted on the server, and REQ_GET_PET makes them known to the client.
 */
const home = () =>
  tourHome(1030101, { coin: 200_000, star: 150 }, (game) => {
    adoptPet(game.player, PetID.DEFAULT_DOG, 'Mochi');
    adoptPet(game.player, PetID.DEFAULT_CAT, 'Miso');
    notify('REQ_GET_PET');
  });

/** Packs and sends the dog off on the server. Every trip but the last is finished. */
async function travel(game: TourGame, trips: number): Promise<void> {
  // Travel ids count up from 1, and the condition ids follow from them: travel 2 needs 21, 22 and
  // 23. The departure is refused until all three are bought.
  for (let travel_id = 1; travel_id <= trips; travel_id++) {
    for (const n of [1, 2, 3])
      await game.ask('pet_travel/handup_cond', { pet_id, travel_id, cond_id: travel_id * 10 + n });
    await game.ask('pet_travel/start_travel', { pet_id, travel_id });
    // Leaves the last trip under way, so travel(game, 1) ends with the pet just gone.
    if (travel_id === trips) return;
    // Moves the end three hours back, so the reward is due without moving the game's clock. HOUR
    // is in milliseconds and end_time in seconds, hence the division.
    game.player.travels[pet_id]!.travel.end_time -= (3 * HOUR) / 1000;
    await game.ask('pet_travel/get_travel_reward', { pet_id, travel_id });
  }
}

async function openPage(
  prepare?: (game: TourGame) => Promise<unknown>,
  petId: string = pet_id,
): Promise<TourGame> {
  const game = await home();
  // Has to finish before REQ_GET_PET, or the page would open with the state from before the trips.
  await prepare?.(game);
  notify('REQ_GET_PET');
  notify('SHOW_PET_SYSTEM', petId);
  await game.opened(PetSystemEnterView);
  await game.advance(800);
  return game;
}

/**
 * Six minutes are more than the first trip takes, so the pet is back and its reward still waits.
 */
const back = () =>
  openPage(async (game) => {
    await travel(game, 1);
    game.skip(HOUR / 10);
  });

async function areas(): Promise<[TourGame, PetTravelView]> {
  const game = await openPage(async (game) => {
    // Comes first because the record changed below is read from the server's player right after
    // it.
    await game.ask('pet_travel/query_area_travel_info', ids);
    const record = game.player.area_travels[pet_id]!;
    // Two photos in the first area and one in the second, so the album has something to show in
    // both.
    record.photos = { 111: [1111, 1112], 222: [2221] };
    // Ends the trip at this very second, so the view opens with the pet already back.
    Object.assign(record.travel, { place_id: 2221, end_time: game.server!.time.now() / 1000 });
  });
  tap(petPage().btnAreaTravel);
  const view = await game.opened(PetTravelView);
  await game.advance(500);
  return [game, view];
}

export default {
  'home/travel/packing': async () => {
    const game = await openPage();
    tap(buyButton(0));
    // Longer than the 600 ms before the redraw, so the first condition shows as bought and the
    // other two as open.
    await game.advance(900);
  },

  'home/travel/away': async () => {
    const game = await openPage((game) => travel(game, 1));
    // Half a minute into the trip, which is still under way.
    game.skip(30_000);
    await game.advance(1100);
  },

  'home/travel/reward': back,

  'home/travel/back': async () => {
    const game = await back();
    tap(petPage().btnActivityReceive);
    await game.advance(2500);
  },

  'home/travel/album': async () => {
    // Five finished trips fill the album, and the sixth is under way.
    const game = await openPage((game) => travel(game, 6));
    tap(petPage().tabPhoto);
    await game.advance(500);
  },

  'home/travel/postcard': async () => {
    // Two trips are finished here, so the album has a first cell to tap.
    const game = await openPage((game) => travel(game, 3));
    tap(petPage().tabPhoto);
    await game.advance(100);
    tap(petPage().photoList.getCell(0)!);
    await game.advance(600);
  },

  'home/travel/cat': async () => {
    const game = await openPage(undefined, PetID.DEFAULT_CAT);
    tap(petPage(PetID.DEFAULT_CAT).tabPersonalise);
    await game.advance(100);
  },

  'home/travel/areas': areas,

  'home/travel/sights': async () => {
    // Starts from the areas stop and uses the view it returns, then changes to the photo tab.
    const [game, view] = await areas();
    tap(view.tabPhoto);
    await game.advance(500);
  },

  'home/photos/pet': async () => {
    const game = await openPage();
    tap(petPage().btnPhoto);
    await game.opened(PetPhotoShareView);
  },

  'home/photos/reform': async () => {
    const game = await home();
    // Needs a pet on the map, so this stop starts from home() without any trip.
    lookAt(mapPet()!);
    notify('SHARE_REFORM_LOGIC', { reformType: 'area', relatedId: 102 });
    await game.opened(HomeShareView);
  },
} satisfies TourStops;
