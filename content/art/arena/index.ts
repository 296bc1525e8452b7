/*
 * Groups the arena's drawings into four sets, each with its own name and, where needed, its own
 * file type and scale.
 */
import { artSet } from '../kit';
import { divisions } from './divisions';
import { fields } from './fields';
import { replay } from './replay';
import { chests, pages, results } from './scenes';

/**
 * A key repeated among the three spreads would silently replace the earlier drawing.
 */
export default [
  artSet({ name: 'dogBattle', pictures: { ...replay, ...divisions, ...chests } }),
  artSet({ name: 'dogBattle/pages', files: 'png', pictures: pages }),
  artSet({ name: 'scaleGradient', pictures: results }),
  artSet({ name: 'bigColorful', files: 'jpg', scale: 1.25, pictures: fields }),
];
