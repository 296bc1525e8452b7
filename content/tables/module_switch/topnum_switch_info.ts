import type { Tables } from '#config/Tables';

const usual = { iShowStar: 1, iShowDogFood: 2, iShowCoin: 3, iShowDiamond: 0 };

/** The counters at the top of each scene. */
export default {
  GameScene: usual,
  HomeScene: usual,
  PetBreedScene: usual,
  NewCrownScene: usual,
} satisfies Tables['module_switch/topnum_switch_info'];
