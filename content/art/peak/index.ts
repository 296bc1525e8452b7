import { artSet } from '../kit';
import { parts } from './parts';
import { summit } from './summit';

/** The peak championship. */
export default [
  artSet({ name: 'peakScene', files: 'jpg', scale: 1.25, pictures: { summit } }),
  artSet({ name: 'peak', pictures: parts }),
];
