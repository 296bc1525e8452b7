import { artSet } from '../kit';
import { envelope, paper } from './letter';
import { buildings, shields } from './levels';
import { street } from './street';

/** The families' pages. */
export default [
  artSet({ name: 'unionLevel', scale: 1.75, pictures: { ...buildings, ...shields } }),
  artSet({ name: 'unionLetter', pictures: { envelope, paper } }),
  artSet({ name: 'unionScenes', files: 'png', pictures: { street } }),
];
