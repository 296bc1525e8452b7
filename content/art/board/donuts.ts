import { golden, ice, lava, melon } from './grandRecipes';
import { blueberry, chocolate, cookie, matcha, rainbow, strawberry } from './recipes';

/** All donuts that can appear on the board, centred. */
export const donuts = { strawberry, chocolate, matcha, blueberry, rainbow, cookie, lava, golden, ice, melon };
export type DonutName = keyof typeof donuts;
