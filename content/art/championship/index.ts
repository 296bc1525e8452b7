import { artSet } from '../kit';
import { arrows } from './arrows';
import { divisions } from './divisions';
import { race, tugOfWar } from './scenes';

/** The tournaments' pages. */
export default [
  artSet({ name: 'championship', pictures: arrows }),
  artSet({ name: 'championship/leve', pictures: divisions }),
  artSet({ name: 'championship/pages', files: 'png', pictures: { race, tugOfWar } }),
];
