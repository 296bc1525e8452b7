import { artSet, P } from '../kit';
import { add, basket, bigHeart, cushion, newMark } from './props';
import { arbor, nightStage } from './scenery';

/** The scenery of the mating page and of the two breed events. */
export default [
  artSet({ name: 'mating', pictures: { arbor, heart: bigHeart, add, basket, cushion, new: newMark } }),
  artSet({
    name: 'breedEvents',
    pictures: {
      stage_super: () => nightStage(P.blue, P.gold),
      stage_final: () => nightStage(P.purple, P.pink),
    },
  }),
];
