import { backdrop } from '../bg/scenes';
import { artSet } from '../kit';
import { trail } from './trail';

/** The forest through which the dogs follow the trail. */
export default artSet({
  name: 'trail',
  files: 'jpg',
  scale: 1.75,
  pictures: { forest: () => backdrop(trail()) },
});
