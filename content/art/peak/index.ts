import { backdrop } from '../bg/scenes';
import { artSet } from '../kit';
import { parts } from './parts';
import { summit } from './summit';

/** The peak championship. */
export default [
  artSet({ name: 'peakScene', files: 'jpg', scale: 1.75, pictures: { summit: () => backdrop(summit()) } }),
  artSet({ name: 'peak', pictures: parts }),
];
