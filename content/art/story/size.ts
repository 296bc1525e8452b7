import { box } from '../kit';

/** The size of the story's illustrations. */
export const WIDTH = 656;
export const HEIGHT = 780;

export const ALL = box(0, 0, WIDTH, HEIGHT);
