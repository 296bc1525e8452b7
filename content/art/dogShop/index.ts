/*
 * Lists the art sets of the shop as the module's default export, pairing image names with the
 * drawing functions from the props and scenes. Drawings that come in several colours are made by
 * mapping tones to functions, so a tone's place in its list decides its image's number.
 */
import { artSet, P } from '../kit';
import { bigGift, levelFrame, openSack, shelf, tiedSack } from './props';
import { gym, HALLS, shopFloor, showcase, stall } from './scenes';

/**
 * Names the values by position, counting from `first`: the five `HALLS` with 6 become `hall_6` to
 * `hall_10`. Inserting a value in the middle renames those after it.
 */
const numbered = <T>(name: string, values: readonly T[], first = 1) =>
  Object.fromEntries(values.map((value, i) => [`${name}_${first + i}`, value]));

/** The dog shop, the handbook, the packs, the training room and the stalls. */
export default [
  artSet({ pictures: { bag_free: tiedSack, bag_paid: openSack, gift: bigGift } }),
  artSet({
    name: 'dogBook',
    pictures: numbered('shelf', [P.green, P.blue, P.purple, P.pink, P.red].map(shelf), 6),
  }),
  artSet({
    name: 'dogLevels',
    pictures: numbered('frame', [P.blue, P.purple, P.red, P.orange].map(levelFrame), 7),
  }),
  artSet({ name: 'dogRooms', files: 'jpg', pictures: { shop: shopFloor, ...numbered('hall', HALLS, 6) } }),
  artSet({
    name: 'dogScenes',
    files: 'png',
    pictures: {
      gym,
      ...numbered('stall', [P.red, P.blue, P.purple].map(stall)),
      ...numbered('showcase', [P.teal, P.blue, P.purple, P.red].map(showcase)),
    },
  }),
];
