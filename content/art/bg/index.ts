/*
 * Gathers the backgrounds into picture sets, grouped by name, file format and scale. The same
 * drawings serve twice: directly as pages, and wrapped in `backdrop` for scenes. Pictures are
 * given as functions, so those that need arguments, such as `park`, are wrapped in an arrow
 * function.
 */
import { artSet, picture, put } from '../kit';
import { backyard } from '../yard/scenery';
import { garden } from './garden';
import { cloud } from './nature';
import { day, evening, park } from './park';
import { room } from './room';
import { backdrop, loading } from './scenes';

/** Full-page backgrounds, 720 x 1560. Shorter screens show the middle part. */
const pages = artSet({
  name: 'bg',
  files: 'jpg',
  scale: 1.25,
  pictures: { park: () => park(day), park_evening: () => park(evening), room, garden },
});

/** Layers that drift over them. */
const layers = artSet({
  name: 'bg',
  files: 'png',
  scale: 1,
  pictures: {
    // Has no sky of its own, so it needs png: jpg can't store transparency.
    clouds: () =>
      picture(
        720,
        300,
        put(130, 90, cloud()) +
          put(520, 190, cloud(), { scale: 1.25 }) +
          put(330, 250, cloud(), { scale: 0.5, opacity: 0.8 }),
      ),
  },
});

/** The same backgrounds in the format that scenes load. */
const scenes = [
  artSet({
    name: 'sceneBg',
    files: 'jpg',
    scale: 1.75,
    pictures: {
      img_main_bg: () => backdrop(park(day, false)),
      img_main_bg01: () => backdrop(park(day)),
      img_main_bg02: () => backdrop(park(evening)),
      img_home_bg: () => backdrop(garden()),
    },
  }),
  artSet({
    name: 'sceneBg',
    files: 'png',
    scale: 1.5,
    pictures: { img_gougouhouyuan_bg: () => backdrop(backyard()) },
  }),
  artSet({ name: 'secenani', files: 'jpg', scale: 1.25, pictures: { img_loading_bg: loading } }),
];

/**
 * `scenes` is already a list and is spread, so that the export stays a flat list of sets.
 */
export default [pages, layers, ...scenes];
