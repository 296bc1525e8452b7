/*
 * Gathers the event drawings under the names of their pictures. They are passed as functions and
 * not called here; the two named dogs need an arrow because namedDog takes the outcome as its
 * argument.
 */
import { artSet } from '../kit';
import { bigRedBag, coinChest, coinPile, dogRedBag, openRedBag, seal } from './prizes';
import { cottage, mysteryDog, namedDog, prankster, splat } from './stage';

/** The illustrations of the events after a turn. */
export default artSet({
  pictures: {
    red_bag: bigRedBag,
    red_bag_dog: dogRedBag,
    red_bag_open: openRedBag,
    coin_pile: coinPile,
    coin_chest: coinChest,
    seal,
    cottage,
    splat,
    prankster: prankster.sitting,
    prankster_run: prankster.running,
    prankster_treat: prankster.withTreat,
    prankster_trick: prankster.laughing,
    dog_mystery: mysteryDog,
    dog_right: () => namedDog(true),
    dog_wrong: () => namedDog(false),
  },
});
