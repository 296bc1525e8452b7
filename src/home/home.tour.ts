/*
 * Sets up views of the home's map for the tour: building steps, guests, visits and the choice of
 * an area. Most stops enter the home at a given step, start something and let a fixed time pass,
 * so that the picture shows it halfway. What the server has to know is changed directly on its
 * player records.
 */
import { notify } from '#core/GameFacade';
import { PetID } from '#player/records/homePet';
import { damageFurniture } from '#server/home/building/damage';
import { sendRedBag } from '#server/home/events/redBags';
import { adoptPet } from '#server/home/pets/pets';
import type { TourStops } from '#tools/tour/stops';
import { tourHome, tourToHome } from '#tools/tour/tourHome';
import { HomeChooseView } from './areaChoice/HomeChooseView';
import { sendRequestDoTask } from './building/steps';
import { homeData } from './data/homeData';
import { lookAt, mapPet } from './pets/testing';

export default {
  /** The first room, with its open steps marked. */
  'home/map/new': async () => {
    const game = await tourHome(1010101);
    // The marks are asked for with every open step of the shown task, as the notification takes a
    // list and not the map that holds them.
    notify('SHOW_GREEN_POINT', [...homeData().shownTask!.subTask.values()]);
    await game.advance(600);
  },

  'home/map/sweeping': async () => {
    const game = await tourHome(1020101);
    sendRequestDoTask(1020101);
    await game.advance(900);
  },

  /** Furniture has just landed, beside a piece that a neighbour has damaged. */
  'home/map/building': async () => {
    const game = await tourHome(1020401);
    const { server, player } = game;
    // The damage is done before the building step is requested, so it is there when the new
    // furniture lands.
    for (let i = 0; i < 4; i++) damageFurniture(server!, player, server!.state.player('neighbour9')!);
    sendRequestDoTask(1020401);
    await game.advance(1000);
  },

  /** A new house with a single room, in which the player's two pets have a guest. */
  'home/map/guests': async () => {
    // Pets and guest are set up in the callback, on the server's records, before the camera turns
    // to the dog.
    await tourHome(2010101, {}, ({ server, player }) => {
      adoptPet(player, PetID.DEFAULT_DOG, 'Rex');
      adoptPet(player, PetID.DEFAULT_CAT, 'Tom');
      sendRedBag({ server: server!, player: server!.state.player('neighbour12')! }, player, 1000);
    });
    // The `!` relies on the dog being on the map once `tourHome` has resolved.
    lookAt(mapPet(PetID.DEFAULT_DOG)!);
  },

  'home/map/visit': async () => {
    // The player's own home is entered first, and the visit starts from there.
    await tourToHome(await tourHome(1010101), 'neighbour40');
  },

  'home/map/visit/seaside': async () => {
    await tourToHome(await tourHome(1010101), 'neighbour32');
  },

  'home/map/mansion': async () => {
    await tourHome();
  },

  'home/areaChoice': async () => {
    const game = await tourHome(1020501);
    notify('QUERY_AREA_LOGIC', [103, 104]);
    await game.opened(HomeChooseView);
  },
} satisfies TourStops;
