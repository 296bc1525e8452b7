/*
 * Publishes the clothes as three sets: garments to lay over a dog, portraits of dressed dogs, and
 * the shop's scenery.
 */
import { artSet, type Picture } from '../kit';
import { garmentPicture, portrait } from './fitting';
import { ALL_CLOTHES, partsOf } from './outfits';
import { atelier, bulbs, fittingRoom, hanger, highlight, wheel } from './shop';

/**
 * The slot ends the name, so an outfit has gaps where it lacks a garment. Level 1 gives only a
 * name ending in _3; level 3 gives _1, _2 and _3.
 */
const garments: Record<string, () => Picture> = Object.fromEntries(
  ALL_CLOTHES.flatMap((clothes) =>
    partsOf(clothes).map(({ garment, slot }) => [
      `${clothes.id}_${slot}`,
      () => garmentPicture(clothes, garment),
    ]),
  ),
);

export default [
  artSet({ name: 'commonDog/clothes', pictures: garments }),
  // Separate files, since any page may show one of them, and none shows many.
  artSet({
    name: 'clothesHeads',
    files: 'png',
    pictures: Object.fromEntries(ALL_CLOTHES.map((clothes) => [clothes.id, () => portrait(clothes)])),
  }),
  artSet({
    name: 'clothesShop',
    files: 'png',
    pictures: { wheel, bulbs, highlight, atelier, hanger, fitting_room: fittingRoom },
  }),
];
