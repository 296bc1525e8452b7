import type { Feature } from '#server/Feature';
import { accessories } from './accessories';
import { achievements } from './achievements';
import { bank } from './bank';
import { breedEvents } from './breedEvents';
import { clothes } from './clothes';
import { drawLimits } from './drawLimits';
import { firstShare } from './firstShare';
import { giftPack } from './giftPack';
import { guideDog } from './guideDog';
import { handbook } from './handbook';
import { kennel } from './kennel';
import { levels } from './levels';
import { mating } from './mating';
import { ranks } from './ranks';
import { shop } from './shop';
import { stalls } from './stalls';
import { unlock } from './unlock';
import { visits } from './visits';

/** The server's side of the yard and its dogs. */
export const dogsFeatures: readonly Feature[] = [
  kennel,
  unlock,
  drawLimits,
  accessories,
  clothes,
  guideDog,
  mating,
  breedEvents,
  bank,
  visits,
  achievements,
  firstShare,
  shop,
  handbook,
  giftPack,
  levels,
  stalls,
  ranks,
];
