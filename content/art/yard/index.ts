/*
 * Gathers the yard's pictures into three art sets: emblems and small props, larger pages, and the
 * dogs.
 */
import { artSet, P } from '../kit';
import { bankBanner, showStage } from './banners';
import { emblems } from './emblems';
import {
  balloonBag,
  bedBack,
  bedFront,
  bowl,
  bubble,
  butterfly,
  cushion,
  kibble,
  matingHeart,
  pantry,
} from './props';
import { puppets } from './puppets';

/**
 * The beds and balloon bags are called with their tones since they return painters, so one drawing
 * yields several colours. The other props are passed as they are.
 */
export default [
  artSet({
    pictures: {
      ...emblems,
      bed_back_1: bedBack(P.pink),
      bed_back_2: bedBack(P.sky),
      bed_front_1: bedFront(P.pink),
      bed_front_2: bedFront(P.sky),
      mating_heart: matingHeart,
      pantry,
      bowl,
      kibble,
      bubble,
      butterfly,
      bag_free: balloonBag(P.orange, [P.teal, P.pink, P.gold]),
      bag_advanced: balloonBag(P.purple, [P.gold, P.gold, P.red]),
    },
  }),
  artSet({ name: 'yard/pages', files: 'png', pictures: { bank: bankBanner, stage: showStage, cushion } }),
  artSet({ name: 'yard/dogs', scale: 1.1, pictures: puppets }),
];
