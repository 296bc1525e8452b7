/*
 * Gathers the features of the dogs into one list, led by the entry defined here for what belongs
 * to no single feature. That entry brings a command, a handler that announces a sale once the
 * server has made room, and two hooks. The widgets are imported only for their side effects.
 */
import { dogPrizes } from '#market/tiered/dogPrizes';
import type { Feature } from '#scene/Feature';
import { awardPages } from '#ui/reward/awardPages';
import { accessories } from './accessories/feature';
import { achievements } from './achievements/feature';
import { bank } from './bank/feature';
import { breedEvents } from './breedEvents/feature';
import { breeding } from './breeding/feature';
import { cards } from './cards/feature';
import { choice } from './choice/feature';
import { clothes } from './clothes/feature';
import { drawLimits } from './drawLimits/feature';
import { firstShare } from './firstShare/feature';
import { giftPack } from './giftPack/feature';
import { handbook } from './handbook/feature';
import { levels } from './levels/feature';
import { mating } from './mating/feature';
import { PetCommand } from './PetCommand';
import { ranks } from './ranks/feature';
import { DogFactsView } from './reward/DogFactsView';
import { announceSale } from './room/announceSales';
import { askForRoom } from './room/askForRoom';
import { shop } from './shop/feature';
import { stalls } from './stalls/feature';
import { story } from './story/feature';
import { visits } from './visits/feature';
import './widgets';

/** What all features of the dogs share. */
const dogs: Feature = {
  commands: [PetCommand],
  pushes: { 'breed_pet/made_room': (ok, sale) => ok && announceSale(sale) },
  // Both hooks fill a property of an object from another module, so the award pages and the market
  // have the dogs' code only after this has run.
  registerHooks() {
    awardPages.dogFacts = DogFactsView;
    // The market asks for one kind, whereas askForRoom takes a list of them.
    dogPrizes.askForRoom = (page, kind, order) => askForRoom(page, [kind], order);
  },
};

export const dogsFeatures: readonly Feature[] = [
  dogs,
  breeding,
  clothes,
  accessories,
  drawLimits,
  mating,
  breedEvents,
  cards,
  shop,
  choice,
  handbook,
  giftPack,
  stalls,
  story,
  bank,
  visits,
  achievements,
  firstShare,
  levels,
  ranks,
];
