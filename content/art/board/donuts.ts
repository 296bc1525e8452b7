/*
 * Collects the recipes under the keys that form DonutName, so a new key here also needs crumb
 * colours and gets its own wheel and crumb pictures.
 */
import { golden, ice, lava, melon } from './grandRecipes';
import { galaxy, hearts, honey, ocean, panda, peach, puppy, rose } from './handmadeRecipes';
import { blueberry, chocolate, cookie, matcha, rainbow, strawberry } from './recipes';

/** All donuts that can appear on the board, centred. */
export const donuts = {
  strawberry,
  chocolate,
  matcha,
  blueberry,
  rainbow,
  cookie,
  lava,
  golden,
  ice,
  melon,
  honey,
  peach,
  ocean,
  panda,
  rose,
  puppy,
  galaxy,
  hearts,
};
export type DonutName = keyof typeof donuts;
